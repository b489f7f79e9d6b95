/*
 * Shows one child as a row whose parts depend on the state of the review. Reviews still to be
 * written or sent get a tick, and a press on the row opens the editor or the finished review.
 * Ticks go to the store that the list shares with its bar, while the send button acts on this
 * child alone.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { commBookImages } from '#/assets/images/commBook';
import { type TickStore, toggled } from '#/components/choosing/ticks';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { Arrow, Avatar, CheckMark, Pressable, Text } from '#/kit';
import { AT_HOME } from '#/screens/commBook/kinds';
import { batchSend, type ReviewStudentRow } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import type { ReviewState } from './reviewStates';

type Props = { student: ReviewStudentRow; behaveType: number; state: ReviewState; ticks: TickStore };

/** A child of a period, with the button for the next step. */
export function StudentListItem({ student, behaveType, state: { batch, reminder }, ticks }: Props) {
  const { student_id: studentId, student_name: studentName = '', avatar, period_id: periodId } = student;
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const open = () => {
    const params = { periodId, studentId, studentName };
    // Only an unwritten review opens the editor. In the other states the detail screen opens, at
    // page 1 for the review at home and at page 0 otherwise.
    if (batch === 'write') navigation.navigate('CommentEditScreen', params);
    else navigation.navigate('CommentDetailScreen', { ...params, initialPage: behaveType === AT_HOME ? 1 : 0 });
  };
  // The tick and the send button are siblings of the pressable part, not children of it, so
  // pressing them doesn't open the review. The arrow appears only in states with neither a batch
  // action nor a reminder.
  return (
    <View style={styles.row}>
      {batch && <Tick id={studentId} name={studentName} ticks={ticks} />}
      <Pressable aria-label={studentName} onPress={open} style={styles.student}>
        <Avatar uri={avatar} />
        <Text variant="p1" numberOfLines={2} style={styles.name}>
          {studentName}
        </Text>
        {batch === 'write' && <Action icon={commBookImages.commentIcon} title="去点评" />}
        {!batch && !reminder && <Arrow />}
      </Pressable>
      {batch === 'send' && <SendButton periodId={periodId} studentId={studentId} />}
    </View>
  );
}

function Tick({ id, name, ticks }: { id: Id; name: string; ticks: TickStore }) {
  // The selector returns a boolean, so a tick elsewhere in the list doesn't render this one again.
  const isChecked = useStore(ticks, ({ ids }) => ids.has(id));
  return (
    <CheckMark
      aria-label={name}
      isChecked={isChecked}
      onPress={() => ticks.setState(({ ids }) => ({ ids: toggled(ids, [id]) }))}
    />
  );
}

/**
 * A component of its own, so that the action exists only in rows that can send, and each row is
 * disabled by its own sending alone.
 */
function SendButton({ periodId, studentId }: { periodId: Id; studentId: Id }) {
  const sending = useAction(() => batchSend({ periodId, studentIds: [studentId] }), { success: '发送成功' });
  return (
    <Pressable aria-label="发送" hitSlop={12} disabled={sending.isBusy} onPress={() => sending.run()}>
      <Action icon={commBookImages.sendIcon} title="发送" />
    </Pressable>
  );
}

/**
 * Only draws the icon and its title; the press is handled by the pressable around it.
 */
const Action = ({ icon, title }: { icon: ImageSourcePropType; title: string }) => (
  <View style={styles.action}>
    <Image source={icon} style={styles.icon} />
    <Text variant="p2" color="accentText">
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray50,
  },
  student: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(64) },
  name: { flex: 1 },
  action: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  icon: { width: px(16), height: px(16), tintColor: themeColors.accentText },
});
