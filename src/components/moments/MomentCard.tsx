import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar, Text } from '#/kit';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import { px, unitWidth } from '#/theme';

type Props = {
  moment: ArchiveActivity;
  /** Shown beside the publisher. */
  action?: ReactNode;
  hasTitle?: boolean;
  /** The moment's files. */
  children: ReactNode;
};

/** A moment at school: its publisher, its text, its files and its time. */
export function MomentCard({ moment, action, hasTitle, children }: Props) {
  const { publisherAvatar, publisherName, title, textContent, createTime } = moment;
  return (
    <View style={styles.card}>
      <View style={styles.publisher}>
        <Avatar uri={publisherAvatar} size={px(36)} />
        <Text variant="h3" numberOfLines={1} style={styles.name}>
          {publisherName}
        </Text>
        {action}
      </View>
      {hasTitle && title && (
        <Text variant="h2" style={styles.text}>
          {title}
        </Text>
      )}
      {textContent && (
        <Text variant="p1" style={styles.text}>
          {textContent}
        </Text>
      )}
      {children}
      <Text variant="p3" color="gray300" style={styles.text}>
        {createTime}
      </Text>
    </View>
  );
}

const side = 30 * unitWidth; // the same margin as the pictures have

const styles = StyleSheet.create({
  card: { marginBottom: px(8), paddingVertical: px(16), backgroundColor: '#fff' },
  publisher: { flexDirection: 'row', alignItems: 'center', gap: px(8), marginHorizontal: side },
  name: { flex: 1 },
  text: { marginTop: px(10), marginHorizontal: side },
});
