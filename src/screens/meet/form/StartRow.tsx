import { FormItem, pickDate, toast } from '#/kit';
import { parseTime } from '#/utils/dates';
import { thisMinute, wholeMinute } from './meetingForm';

type Props = {
  /** Unix seconds; 0 until it is chosen. */
  time: number;
  isDisabled: boolean;
  /** There is a recording, so the meeting is over. */
  hasRecording: boolean;
  onChange: (time: number) => void;
};

/** The start of a meeting: not in the past, unless the meeting has been recorded already. */
export function StartRow({ time, isDisabled, hasRecording, onChange }: Props) {
  const choose = async () => {
    const picked = await pickDate({
      title: '选择会议开始时间',
      mode: 'datetime',
      value: time ? new Date(time * 1000) : undefined,
      minimum: hasRecording ? undefined : new Date(thisMinute() * 1000),
    });
    if (!picked) return;
    const chosen = wholeMinute(picked.getTime() / 1000);
    if (!hasRecording && chosen < thisMinute()) toast.middle('会议时间不能早于当前时间');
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
