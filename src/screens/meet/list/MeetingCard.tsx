/*
 * Draws one meeting of the list as a `RecordCard`, with its start time, its facts and up to two
 * buttons. The entry that `statusInfoOf` returns for the status decides the colour of the time,
 * whether there are buttons and whether there is a menu. Whether the user is the organiser decides
 * about the menu and the edit button as well. The card changes nothing itself: it navigates,
 * launches an app URL or hands the meeting to `onMore`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { RecordCard } from '#/components/media/recording/RecordCard';
import type { Navigation } from '#/components/navigation/routes';
import { Facts } from '#/components/page/Facts';
import { Button, Text } from '#/kit';
import type { MeetingRecord } from '#/screens/meet/requests/meetings';
import { launch } from '#/services/host';
import { isUser, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { statusInfoOf } from './statusInfo';

type Props = { meeting: MeetingRecord; onMore: (meeting: MeetingRecord) => void };

/** A meeting in the list. Its organiser can edit it; everybody can enter it and read its minutes. */
export function MeetingCard({ meeting, onMore }: Props) {
  const { meetingId, subject, status, organizer, location, description, participants } = meeting;
  const navigation = useNavigation<Navigation<'MeetStack'>>();
  // The list may lack an organiser, so the id can be undefined here and in the parameters for
  // `DetailScreen`.
  const isOwn = userStore(isUser(organizer?.userId));
  const statusInfo = statusInfoOf(status);
  // The organiser has a row of their own, so they are left out of the participants. Ids are
  // compared as strings because the same person can come as 401 and as '401'.
  const others = participants?.filter(({ userId }) => String(userId) !== String(organizer?.userId));
  // The id becomes part of a query string, so it is encoded; a character such as `&` would
  // otherwise end the value early.
  const enter = () => launch(`app://app/smartMeeting/meetingRecorder?meetingId=${encodeURIComponent(meetingId)}`);
  return (
    <RecordCard
      statusInfo={statusInfo}
      subject={subject}
      onMore={isOwn && statusInfo.actions.length > 0 ? () => onMore(meeting) : undefined}
      onRead={() => navigation.navigate('DetailScreen', { meetingId, organizerUserId: organizer?.userId })}
    >
      <View style={styles.body}>
        <Start meeting={meeting} />
        <View style={styles.facts}>
          <Facts
            lines={2}
            facts={[
              ['发起：', organizer?.name],
              ['地点：', location || undefined],
              ['说明：', description || undefined],
              ['参与人：', others?.map(({ name }) => name).join('、') ?? ''],
            ]}
          />
        </View>
      </View>
      {statusInfo.isOpen && (
        <View style={styles.buttons}>
          {isOwn && (
            <Button
              type="secondary"
              title="修改会议"
              style={styles.button}
              onPress={() => navigation.navigate('CreateScreen', { meetingId })}
            />
          )}
          <Button title="进入会议" style={styles.button} onPress={enter} />
        </View>
      )}
    </RecordCard>
  );
}

/**
 * The time is split over three lines: month and day, then hour and minute in large type, then the
 * year. Statuses without a `timeColor`, such as 3, set no colour of their own.
 */
const Start = ({ meeting: { startTime, status } }: { meeting: MeetingRecord }) => (
  <View style={styles.start}>
    <Text variant="p4" color="gray300">
      {parseTime(startTime, '{m}-{d}')}
    </Text>
    <Text variant="h1" style={{ color: statusInfoOf(status).timeColor }}>
      {parseTime(startTime, '{h}:{i}')}
    </Text>
    <Text variant="p4" color="gray300">
      {parseTime(startTime, '{y}')}
    </Text>
  </View>
);

/**
 * `facts` takes the width that the start time leaves. `button` shares the row equally, so a single
 * button fills it.
 */
const styles = StyleSheet.create({
  body: { flexDirection: 'row', gap: px(16) },
  start: { alignItems: 'center' },
  facts: { flex: 1 },
  buttons: { flexDirection: 'row', gap: px(12) },
  button: { flex: 1 },
});
