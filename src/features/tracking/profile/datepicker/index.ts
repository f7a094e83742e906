export { GDatePicker } from './GDatePicker';
export type { PickedDate } from './pickedDate';
