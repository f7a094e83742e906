export { sendChatPhoto, sendChatVideo } from './chatFiles';
export { fetchFood } from './fetchFood';
export { copyNutrients, type FoodEntry, storeFood } from './food';
export { rescheduleNextReminder } from './reminders';
export { updateUnreadCount } from './unread';
