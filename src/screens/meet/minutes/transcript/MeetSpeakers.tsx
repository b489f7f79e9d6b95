/*
 * Lists the speakers of a meeting, each in an item where the name can be edited. Drafts are kept
 * in `edits` under keys made from the speaker's label, so renaming a speaker leaves a key that no
 * item uses; an effect removes such keys whenever the list changes.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { removeDrafts } from '#/components/editing/edits';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { KeyboardScrollView } from '#/kit';
import { Hint } from '#/screens/meet/minutes/Hint';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { getMeetingSpeakerStatistics } from '#/screens/meet/requests/transcript';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { draftOf, SpeakerItem } from './SpeakerItem';

export function MeetSpeakers(props: MinutesTab) {
  const { meetingId, edits } = props;
  const speakers = useRequest(getMeetingSpeakerStatistics, [{ meetingId }]);
  const { data } = speakers;
  useEffect(() => {
    // Until the list has loaded, nobody can tell which drafts are out of date.
    if (!data) return;
    // Forgets the drafts of speakers who aren't listed any more, such as one who was renamed although the response was lost.
    const drafts = data.map(({ speakerLabel }) => draftOf(speakerLabel));
    // `draftOf('')` serves as the common start of the speakers' keys, so entries of `edits` with
    // another start are left alone.
    removeDrafts(edits, (key) => key.startsWith(draftOf('')) && !drafts.includes(key));
  }, [data, edits]);
  return (
    <>
      <Hint text="提示：此处修改发言人后，会议记录对应的发言人名都会改变" />
      <Loaded request={speakers}>
        {(rows) => {
          // The rows are identified by label here, so the React keys are made from all labels
          // together and matched to the rows by position.
          const keys = keysOf(rows.map(({ speakerLabel }) => speakerLabel));
          return (
            <KeyboardScrollView contentContainerStyle={styles.page}>
              {rows.map(({ speakerLabel }, index) => (
                <SpeakerItem key={keys[index]} {...props} speaker={speakerLabel} />
              ))}
            </KeyboardScrollView>
          );
        }}
      </Loaded>
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: px(12), paddingHorizontal: px(12), paddingBottom: px(16) } });
