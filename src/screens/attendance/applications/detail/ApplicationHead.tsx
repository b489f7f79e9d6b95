import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Avatar, Text } from '#/kit';
import { StatusTag } from '#/screens/attendance/applications/StatusTag';
import { px } from '#/theme';

type Props = {
  username: string;
  /** The class or the department. */
  className: string;
  avatar: string;
  /** 1 a leave, 2 a fill-card. */
  type: number;
  status: number;
};

/** The person whom an application is about, and the application's status. */
export function ApplicationHead({ username, className, avatar, type, status }: Props) {
  return (
    <View style={styles.head}>
      <Avatar uri={avatar} fallback={commonImages.babyHeaderIcon} />
      <View style={styles.texts}>
        <Text variant="h2" numberOfLines={1}>
          {username}
        </Text>
        {className !== '' && (
          <Text variant="p3" color="gray300" numberOfLines={1}>
            {className}
          </Text>
        )}
      </View>
      <StatusTag type={type} status={status} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  texts: { flex: 1, gap: 2 },
});
