import dayjs from 'dayjs';
import { ChoiceChip } from '#/components/controls/ChoiceChip';
import { pickDay } from '#/components/controls/picker/pickDay';
import { platformTime } from '#/utils/platformTime';

/** Shows the day of a roll call, "YYYY-MM-DD". A tap lets the user pick another one, up to today. */
export function DayPicker({ day, onChange }: { day: string; onChange: (day: string) => void }) {
  const choose = async () => {
    const chosen = await pickDay({ value: dayjs(day).toDate(), maximum: new Date(platformTime()) });
    if (chosen && chosen !== day) onChange(chosen);
  };
  return <ChoiceChip text={day} onPress={choose} />;
}
