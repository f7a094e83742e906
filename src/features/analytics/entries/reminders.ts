export { syncStoredReminders } from '../reminders';
