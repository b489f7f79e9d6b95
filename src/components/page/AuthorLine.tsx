import { StyleSheet, View } from 'react-native';
import { Avatar, Text } from '#/kit';
import { px } from '#/theme';
import { type DateInput, parseTime } from '#/utils/dates';

type Props = { avatar?: string; userName?: string; time?: DateInput };

/** Who has written or applied for something, and when. */
export function AuthorLine({ avatar, userName, time }: Props) {
  return (
    <View style={styles.row}>
      <Avatar uri={avatar} size={px(24)} />
      <Text variant="p3" numberOfLines={1} style={{ flex: 1 }}>
        {userName}
      </Text>
      <Text variant="p4" color="gray300">
        {parseTime(time, '{y}-{m}-{d} {h}:{i}')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
});
