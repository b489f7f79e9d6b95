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

/** What a meeting is about, who takes part, when and where. */
export function MeetingRows({ fields, onChange, onInvite }: Props) {
  const { kept } = fields;
  const { startTime, ...texts } = { ...fields, ...kept };
  const text = (name: 'subject' | 'description' | 'location') => ({
    value: texts[name],
    onChangeText: (typed: string) => onChange({ [name]: typed }),
    ...(kept && { editable: false, textStyle: { color: themeColors.gray300 } }),
  });
  return (
    <ListSection>
      <TextItem title="会议主题" isRequired {...text('subject')} placeholder="输入会议主题" maxLength={40} counter />
      <FormItem title="会议说明" isStacked>
        <TextArea {...text('description')} placeholder="输入会议说明" maxLength={200} counter boxed />
      </FormItem>
      <ParticipantsRow people={fields.participants} onChange={onInvite} />
      <StartRow time={startTime} isDisabled={Boolean(kept)} onChange={(time) => onChange({ startTime: time })} />
      <TextItem title="会议地点" {...text('location')} placeholder="输入会议地点" maxLength={15} counter />
    </ListSection>
  );
}
