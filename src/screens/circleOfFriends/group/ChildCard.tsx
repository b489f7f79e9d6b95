/*
 * Shows the child's avatar, name and age above a line inviting relatives to join. The name comes
 * from the user store, while avatar and birthday come from the loaded record passed in.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar, Text } from '#/kit';
import type { StudentDetail } from '#/services/requests/school';
import { userStore } from '#/store/userStore';
import { unitWidth } from '#/theme';
import { dayOf, getAge } from '#/utils/dates';

export function ChildCard({ child: { avatar, birthday } }: { child: StudentDetail }) {
  const studentName = userStore((user) => user.studentName);
  const age = getAge(dayOf(birthday));
  // Without an avatar its place is left out altogether, and the texts take the full width.
  return (
    <View style={styles.card}>
      {Boolean(avatar) && <Avatar uri={avatar} size={120 * unitWidth} />}
      <View style={styles.texts}>
        <View style={styles.names}>
          <Text variant="h1" numberOfLines={1} style={styles.name}>
            {studentName}
          </Text>
          <Text variant="p3" color="gray400">
            {age}
          </Text>
        </View>
        <Text variant="p3" color="gray400">
          邀请亲人关注宝贝，一起呵护宝贝成长
        </Text>
      </View>
    </View>
  );
}

/**
 * The top margin of 270 units leaves the page's background picture visible; that picture is 400
 * high, so the card covers its lowest 130. A long name shrinks to leave room for the age.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24 * unitWidth,
    marginTop: 270 * unitWidth,
    marginHorizontal: 24 * unitWidth,
    marginBottom: 10 * unitWidth,
    padding: 30 * unitWidth,
    borderRadius: 24 * unitWidth,
    backgroundColor: '#fff',
  },
  texts: { flex: 1, gap: 12 * unitWidth },
  names: { flexDirection: 'row', alignItems: 'baseline', gap: 16 * unitWidth },
  name: { flexShrink: 1 },
});
