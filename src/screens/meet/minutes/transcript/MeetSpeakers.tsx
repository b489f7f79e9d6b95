import { StyleSheet } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { KeyboardScrollView } from '#/kit';
import { Hint } from '#/screens/meet/minutes/Hint';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { getMeetingSpeakerStatistics } from '#/screens/meet/requests/transcript';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { SpeakerItem } from './SpeakerItem';

/** Who has said something. */
export function MeetSpeakers(props: MinutesTab) {
  const speakers = useRequest(getMeetingSpeakerStatistics, [{ meetingId: props.meetingId }]);
  return (
    <>
      <Hint text="提示：此处修改发言人后，会议记录对应的发言人名都会改变" />
      <Loaded request={speakers}>
        {(rows) => {
          const keys = keysOf(rows.map(({ speakerLabel }) => speakerLabel));
          return (
            <KeyboardScrollView contentContainerStyle={styles.page}>
              {rows.map(({ speakerLabel }, place) => (
                <SpeakerItem key={keys[place]} {...props} speaker={speakerLabel} />
              ))}
            </KeyboardScrollView>
          );
        }}
      </Loaded>
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: px(12), paddingHorizontal: px(12), paddingBottom: px(16) } });
