import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { pickOption } from '#/components/controls/picker/pickOption';
import { platformTime } from '#/utils/platformTime';
import { generatePastMonths } from './generatePastMonths';

type Props = {
  /** "YYYY-MM" */
  month: string;
  onConfirm: (month: string) => void;
};

/** Shows the chosen month; a press offers the last twelve months. */
export function MonthPicker({ month, onConfirm }: Props) {
  const pick = async () => {
    const options = generatePastMonths(platformTime()).map((each) => ({ title: each, value: each }));
    const chosen = await pickOption('选择月份', options, month);
    if (chosen) onConfirm(chosen);
  };
  return <ChoiceChip text={month} onPress={pick} />;
}
