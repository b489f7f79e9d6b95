import { classStore } from './useClassPickerStore';

/** The class chosen on the weekly-plan screens. */
export const useWeeklyPlanStore = classStore();
