import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { pickPastMonth } from '#/components/controls/picker/pickDay';
import { px } from '#/theme';

type Props = { month: string; onChange: (month: string) => void };

/** Stands over a list that shows one month, "YYYY-MM", and asks for another one. */
export function MonthChip({ month, onChange }: Props) {
  const choose = async () => {
    const picked = await pickPastMonth(month);
    if (picked) onChange(picked);
  };
  return (
    <ChoiceChip
      text={month}
      onPress={choose}
      style={{ alignSelf: 'flex-start', margin: px(12), backgroundColor: '#fff' }}
    />
  );
}
