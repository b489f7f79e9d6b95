import { StyleSheet, View } from 'react-native';
import { Avatar, Button, Text } from '#/kit';
import { groupInvitation } from '#/screens/circleOfFriends/invitations';
import { share } from '#/services/host';
import { userStore } from '#/store/userStore';
import { hairlineWidth, themeColors, unitWidth } from '#/theme';
import { relationsFilter } from '#/utils/codeTables';

/** One row for each relation for which the child has no relative yet. */
export function MissingRelatives({ relations }: { relations: readonly number[] }) {
  const user = userStore();
  return relations.map((relation, index) => (
    <View key={relation} style={[styles.row, index > 0 && styles.line]}>
      <Avatar uri={user.userAvatar} size={76 * unitWidth} />
      <Text variant="p1" style={styles.relation}>
        {relationsFilter(relation)}
      </Text>
      <Button size="small" title="立即邀请" onPress={() => share(groupInvitation(user))} />
    </View>
  ));
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24 * unitWidth,
    marginHorizontal: 30 * unitWidth,
    paddingVertical: 24 * unitWidth,
  },
  line: { borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  relation: { flex: 1 },
});
