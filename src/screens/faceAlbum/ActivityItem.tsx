import { StyleSheet, View } from 'react-native';
import { Pictures } from '#/components/media/mediaFiles';
import { Avatar, Text } from '#/kit';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import { px, unitWidth } from '#/theme';

/** One moment at school with its pictures. */
export function ActivityItem({ title, textContent, createTime, actionMedia, ...publisher }: ArchiveActivity) {
  const pictures = (actionMedia ?? []).map(({ type, url, size = 0 }) => ({ resourceType: type, url, fileSize: size }));
  return (
    <View style={styles.card}>
      <View style={styles.publisher}>
        <Avatar uri={publisher.publisherAvatar} size={px(36)} />
        <Text variant="h3" numberOfLines={1} style={styles.name}>
          {publisher.publisherName}
        </Text>
      </View>
      {title && (
        <Text variant="h2" style={styles.text}>
          {title}
        </Text>
      )}
      {textContent && (
        <Text variant="p1" style={styles.text}>
          {textContent}
        </Text>
      )}
      <Pictures resource={pictures} canSave />
      <Text variant="p3" color="gray300" style={styles.text}>
        {createTime}
      </Text>
    </View>
  );
}

const side = 30 * unitWidth; // as the pictures have it

const styles = StyleSheet.create({
  card: { marginBottom: px(8), paddingVertical: px(16), backgroundColor: '#fff' },
  publisher: { flexDirection: 'row', alignItems: 'center', gap: px(8), marginHorizontal: side },
  name: { flex: 1 },
  text: { marginTop: px(10), marginHorizontal: side },
});
