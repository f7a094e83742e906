export { sendChatPhoto } from './chatPhoto';
export { fetchFood } from './fetchFood';
export { copyNutrients, type FoodEntry, storeFood } from './food';
export { rescheduleNextReminder } from './reminders';
