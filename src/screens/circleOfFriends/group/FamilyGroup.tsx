/*
 * Lays out the family page: the child's card, the ways to invite, and the relatives already in the
 * group. Members come from the child's record, and the current user is looked up among them to
 * decide who gets a remove button.
 */
import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import { Title } from '#/components/page/Title';
import { ScrollView, Text } from '#/kit';
import type { StudentDetail } from '#/services/requests/school';
import { userStore } from '#/store/userStore';
import { themeColors, unitWidth } from '#/theme';
import { ChildCard } from './ChildCard';
import { InviteWays } from './InviteWays';
import { MemberRow } from './MemberRow';

export function FamilyGroup({ child }: { child: StudentDetail }) {
  const userId = userStore((user) => user.userId);
  const members = child.parentList ?? [];
  // The id is turned into a string because `userId` is compared strictly. With user "12" and
  // members 12 (`isFirst` 1) and 15 (`isFirst` 0), this is true: row 15 can be removed, row 12
  // can't, so administrators get no button for themselves.
  const isAdministrator = members.some(({ id, isFirst }) => String(id) === userId && Boolean(isFirst));

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={circleOfFriendsImages.FriendsBg} style={styles.background} />
      <ChildCard child={child} />
      <Title name="邀请方式" />
      <InviteWays />
      {members.length > 0 && (
        <>
          <Title name="已邀请的亲友" />
          <View style={styles.card}>
            {members.map((member, index) => (
              <MemberRow
                key={member.id}
                member={member}
                isLast={index === members.length - 1}
                canRemove={isAdministrator && member.isFirst !== 1}
              />
            ))}
          </View>
        </>
      )}
      <Text variant="p4" color="gray300" textAlign="center" style={styles.foot}>
        {'每个宝贝下第一个创建的家长作为亲友团管理员，\n管理员有移除亲友团的权限'}
      </Text>
    </ScrollView>
  );
}

/**
 * The background is absolute, so it takes no room in the scroll content and the card is drawn over
 * it.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 40 * unitWidth },
  background: { position: 'absolute', width: 750 * unitWidth, height: 400 * unitWidth },
  card: { marginHorizontal: 24 * unitWidth, borderRadius: 24 * unitWidth, backgroundColor: themeColors.white },
  foot: { marginTop: 40 * unitWidth, lineHeight: 40 * unitWidth },
});
