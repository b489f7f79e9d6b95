/*
 * Shows one relative with status and actions. A member who hasn't activated the app gets a button
 * that shares an invitation to it; others show their last login. Removal goes through `useAction`,
 * which is given the question to confirm and the message for success. Whether removing is offered
 * at all is decided by the parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import { useAction } from '#/components/requests/useAction';
import { Button, Pressable, Tag, Text } from '#/kit';
import { appInvitation } from '#/screens/circleOfFriends/invitations';
import { relieveFamilyRelation } from '#/screens/circleOfFriends/requests';
import { share } from '#/services/host';
import type { FamilyMember } from '#/services/requests/school';
import { userStore } from '#/store/userStore';
import { hairlineWidth, themeColors, unitWidth } from '#/theme';
import { relationsFilter } from '#/utils/codeTables';
import { parseTime } from '#/utils/dates';

type Props = { member: FamilyMember; isLast: boolean; canRemove: boolean };

/** A relative of the child: whether they use the app, with buttons to invite and to remove them. */
export function MemberRow({ member, isLast, canRemove }: Props) {
  const { studentId, studentName } = userStore();
  const { id, relation, mobile, isFirst, isActivated, lastLoginTime } = member;
  // The child's name followed by the label for the relation code. The row, the confirmation and
  // the button's accessibility label all use it, so they name the same person.
  const memberName = studentName + relationsFilter(relation);
  // `id` is the relative and `sid` the child, so the request names the one link to be ended.
  const removal = useAction(() => relieveFamilyRelation({ id, sid: studentId }), {
    confirms: { title: '提示', content: `确定将${memberName}从亲友团中移除吗?,该家长将无法查看宝宝的信息` },
    success: '删除成功',
  });

  // Only an `isActivated` of exactly 0 counts as not activated, for the text and the button alike.
  // With any other value, even a missing one, the row shows the login time, which stays blank if
  // it can't be parsed.
  return (
    <View style={[styles.row, !isLast && styles.line]}>
      <View style={styles.texts}>
        <View style={styles.names}>
          <Text variant="p2" style={styles.name}>
            {memberName}({mobile})
          </Text>
          {isFirst === 1 && <Tag text="管理员" />}
        </View>
        <Text variant="p4" color="gray300">
          {isActivated === 0 ? '未激活' : `最后登录时间：${parseTime(lastLoginTime) ?? ''}`}
        </Text>
      </View>
      {isActivated === 0 && (
        <Button size="small" title="邀请激活" onPress={() => share(appInvitation(studentName, relation))} />
      )}
      {canRemove && (
        <Pressable aria-label={`移除${memberName}`} hitSlop={10} onPress={removal.run}>
          <Image source={circleOfFriendsImages.FriendsDel} style={styles.remove} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The name may shrink, so a long one wraps instead of pushing the administrator's tag out of the
 * row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24 * unitWidth,
    marginHorizontal: 30 * unitWidth,
    paddingVertical: 28 * unitWidth,
  },
  line: { borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  texts: { flex: 1, gap: 10 * unitWidth },
  names: { flexDirection: 'row', alignItems: 'center', gap: 12 * unitWidth },
  name: { flexShrink: 1 },
  remove: { width: 40 * unitWidth, height: 40 * unitWidth },
});
