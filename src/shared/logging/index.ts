export { sendChatPhoto } from './chatPhoto';
export { copyNutrients, type FoodEntry, storeFood } from './food';
export { rescheduleNextReminder } from './reminders';
