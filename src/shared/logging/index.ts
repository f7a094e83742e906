export { sendChatPhoto, sendChatVideo } from './chatFiles';
export { fetchFood } from './fetchFood';
export { copyNutrients, type FoodEntry, uploadFood } from './food';
export { rescheduleNextReminder } from './reminders';
export { updateUnreadCount } from './unread';
