import { FormItem, pickDate, useSay } from '#/kit';
import { parseTime } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';
import { wholeMinute } from './meetingForm';

type Props = {
  /** Unix seconds; 0 until it is chosen. */
  time: number;
  isDisabled: boolean;
  onChange: (time: number) => void;
};

const thisMinute = () => wholeMinute(platformTime() / 1000);

/** When a meeting begins: not before now. */
export function StartRow({ time, isDisabled, onChange }: Props) {
  const say = useSay();
  const choose = async () => {
    const picked = await pickDate({
      title: '选择会议开始时间',
      mode: 'datetime',
      value: time ? new Date(time * 1000) : undefined,
      minimum: new Date(thisMinute() * 1000),
    });
    if (!picked) return;
    const chosen = wholeMinute(picked.getTime() / 1000);
    if (chosen < thisMinute()) say('会议时间不能早于当前时间');
    else onChange(chosen);
  };
  return (
    <FormItem
      title="会议时间"
      isRequired
      value={parseTime(time, '{y}-{m}-{d} {h}:{i}')}
      placeholder="选择会议时间"
      isDisabled={isDisabled}
      hasArrow={!isDisabled}
      onPress={choose}
    />
  );
}
