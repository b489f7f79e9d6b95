import { FormItem, ListSection, TextArea, TextItem } from '#/kit';
import type { Participant } from '#/screens/meet/requests/meetings';
import { themeColors } from '#/theme';
import type { MeetingFields } from './meetingForm';
import { ParticipantsRow } from './ParticipantsRow';
import { StartRow } from './StartRow';

type Props = {
  fields: MeetingFields;
  onChange: (edit: Partial<MeetingFields>) => void;
  onInvite: (people: Participant[]) => void;
};

/** The form rows of a meeting: subject, description, participants, time and place. */
export function MeetingRows({ fields, onChange, onInvite }: Props) {
  const { fixed } = fields;
  const { startTime, ...texts } = { ...fields, ...fixed };
  const isDisabled = Boolean(fixed);
  const text = (name: 'subject' | 'description' | 'location', placeholder: string, maxLength: number) => ({
    value: texts[name],
    onChangeText: (typed: string) => onChange({ [name]: typed }),
    ...(fixed
      ? { editable: false, textStyle: { color: themeColors.gray300 } }
      : { placeholder, maxLength, counter: true }),
  });
  return (
    <ListSection>
      <TextItem
        title="会议主题"
        isWrapped
        isRequired
        isDisabled={isDisabled}
        {...text('subject', '输入会议主题', 40)}
      />
      <FormItem title="会议说明" isStacked isDisabled={isDisabled}>
        <TextArea {...text('description', '输入会议说明', 200)} boxed rows={isDisabled ? 1 : 4} />
      </FormItem>
      <ParticipantsRow people={fields.participants} onChange={onInvite} />
      <StartRow
        time={startTime}
        isDisabled={isDisabled}
        hasRecording={fields.recording !== undefined}
        onChange={(time) => onChange({ startTime: time })}
      />
      <TextItem title="会议地点" isDisabled={isDisabled} {...text('location', '输入会议地点', 15)} />
    </ListSection>
  );
}
