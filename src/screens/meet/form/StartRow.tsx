import { FormItem, pickDate, toast } from '#/kit';
import { parseTime } from '#/utils/dates';
import { thisMinute, wholeMinute } from './meetingForm';

type Props = {
  /** Unix seconds; 0 until it is chosen. */
  time: number;
  isDisabled: boolean;
  /** The meeting is over: there is a recording of it. */
  isHeld: boolean;
  onChange: (time: number) => void;
};

/** The start of a meeting: not in the past, unless it has been held already. */
export function StartRow({ time, isDisabled, isHeld, onChange }: Props) {
  const choose = async () => {
    const picked = await pickDate({
      title: '选择会议开始时间',
      mode: 'datetime',
      value: time ? new Date(time * 1000) : undefined,
      minimum: isHeld ? undefined : new Date(thisMinute() * 1000),
    });
    if (!picked) return;
    const chosen = wholeMinute(picked.getTime() / 1000);
    if (!isHeld && chosen < thisMinute()) toast.middle('会议时间不能早于当前时间');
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
