import { pickOption } from '#/components/controls/picker/pickOption';
import { platformTime } from '#/utils/platformTime';
import { pastMonths } from './pastMonths';

/** Asks for this month or one of the eleven before it, "YYYY-MM". */
export const pickMonth = (shown: string) =>
  pickOption(
    '选择月份',
    pastMonths(platformTime()).map((month) => ({ title: month, value: month })),
    shown,
  );
