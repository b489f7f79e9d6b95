export { ColumnPicker } from './ColumnPicker';
export { DateTimePicker, type PickedDate } from './DateTimePicker';
