export { sendChatPhoto } from './chatPhoto';
export { fetchFood } from './fetchFood';
export { copyNutrients, type FoodEntry, storeFood, TRYING_AGAIN } from './food';
export { rescheduleNextReminder } from './reminders';
