export { ColumnPicker } from './ColumnPicker';
export { DateTimePicker } from './DateTimePicker';
