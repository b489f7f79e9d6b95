import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Button, Pressable, Tag, Text } from '#/kit';
import type { MeetingRecord } from '#/screens/meet/requests/meetings';
import { launch } from '#/services/host';
import { isUser, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { standingOf } from './standings';

type Props = { meeting: MeetingRecord; onMore: (meeting: MeetingRecord) => void };

/** A meeting with what can be done with it: its organiser changes it, everybody enters it and reads its minutes. */
export function MeetingCard({ meeting, onMore }: Props) {
  const { subject, status, organizer } = meeting;
  const isOwn = userStore(isUser(organizer?.userId));
  const { text, kind, isDeletable } = standingOf(status);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.tag}>
          <Tag text={text} kind={kind} />
        </View>
        <Text variant="h2" numberOfLines={2} style={styles.subject}>
          {subject}
        </Text>
        {isOwn && isDeletable && (
          <Pressable aria-label="更多" hitSlop={12} onPress={() => onMore(meeting)}>
            <Image source={commonImages.moreIcon} style={styles.more} />
          </Pressable>
        )}
      </View>
      <View style={styles.body}>
        <Start meeting={meeting} />
        <About meeting={meeting} />
      </View>
      <Foot meeting={meeting} isOwn={isOwn} />
    </View>
  );
}

function Start({ meeting: { startTime, status } }: { meeting: MeetingRecord }) {
  return (
    <View style={styles.start}>
      <Text variant="p4" color="gray300">
        {parseTime(startTime, '{m}-{d}')}
      </Text>
      <Text variant="h1" style={{ color: standingOf(status).timeColor }}>
        {parseTime(startTime, '{h}:{i}')}
      </Text>
      <Text variant="p4" color="gray300">
        {parseTime(startTime, '{y}')}
      </Text>
    </View>
  );
}

function About({ meeting: { organizer, location, description, participants } }: { meeting: MeetingRecord }) {
  const others = participants?.filter(({ userId }) => String(userId) !== String(organizer?.userId));
  const facts = [
    ['发起：', organizer?.name],
    ['地点：', location],
    ['说明：', description],
    ['参与人：', others?.map(({ name }) => name).join('、')],
  ] as const;
  return (
    <View style={styles.about}>
      {facts.map(
        ([label, text]) =>
          Boolean(text) && (
            <Text key={label} variant="p2" numberOfLines={2}>
              <Text variant="p2" color="gray300">
                {label}
              </Text>
              {text}
            </Text>
          ),
      )}
    </View>
  );
}

function Foot({ meeting: { meetingId, status, organizer }, isOwn }: { meeting: MeetingRecord; isOwn: boolean }) {
  const navigation = useNavigation<Navigation<'MeetStack'>>();
  if (status === 4) {
    return (
      <Text variant="p2" color="gray300" textAlign="center">
        生成会议纪要中，请耐心等待。
      </Text>
    );
  }
  if (status === 5) {
    const read = () => navigation.navigate('DetailScreen', { meetingId, organizerUserId: organizer?.userId });
    return <Button type="secondary" title="查看会议纪要" onPress={read} />;
  }
  if (!standingOf(status).isOpen) return null;
  const change = () => navigation.navigate('CreateScreen', { status, meetingId });
  const enter = () => launch(`app://app/smartMeeting/meetingRecorder?meetingId=${encodeURIComponent(meetingId)}`);
  return (
    <View style={styles.foot}>
      {isOwn && <Button type="secondary" title="修改会议" style={styles.button} onPress={change} />}
      <Button title="进入会议" style={styles.button} onPress={enter} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(12), marginBottom: px(12), padding: px(12), borderRadius: px(12), backgroundColor: '#fff' },
  head: { flexDirection: 'row', gap: px(8) },
  tag: { paddingTop: 3 }, // on the subject's first line
  subject: { flex: 1 },
  more: { width: px(20), height: px(20) },
  body: { flexDirection: 'row', gap: px(16) },
  start: { alignItems: 'center' },
  about: { flex: 1, gap: px(4) },
  foot: { flexDirection: 'row', gap: px(12) },
  button: { flex: 1 },
});
