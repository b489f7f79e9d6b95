import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListCard } from '#/components/page/ListCard';
import { Picture, Tag, Text } from '#/kit';
import type { NoticeItem } from '#/screens/notice/requests/notices';
import { settings } from '#/settings';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  notice: Pick<NoticeItem, 'title' | 'cover' | 'createTime'>;
  sender?: string;
  isPinned?: boolean;
  /** A tag at the corner of the card. */
  badge?: Pick<ComponentProps<typeof Tag>, 'text' | 'kind'>;
  onPress: () => void;
  /** Shown at the bottom of the card. */
  children?: ReactNode;
};

const noCover = `${settings.mediaUrl}/production/app/notice/draft.png`;

/** The card of a notice, in all lists. */
export function NoticeCard({ notice, sender, isPinned, badge, onPress, children }: Props) {
  return (
    <ListCard onPress={onPress}>
      <View style={styles.body}>
        <Picture
          uri={imageThumbnail(notice.cover, 222, 222) || noCover}
          width={px(74)}
          height={px(74)}
          radius={px(8)}
        />
        <View style={styles.texts}>
          <View style={styles.title}>
            {isPinned && <Tag text="置顶" />}
            <Text variant="p1" numberOfLines={2} style={{ flex: 1 }}>
              {notice.title}
            </Text>
          </View>
          <View style={styles.origin}>
            <Text variant="p4" color="gray300">
              {parseTime(notice.createTime, '{y}-{m}-{d} {h}:{i}')}
            </Text>
            <Text variant="p4" color="gray300" numberOfLines={2} style={styles.sender}>
              {sender}
            </Text>
          </View>
        </View>
      </View>
      {children}
      {badge && <Tag {...badge} corner="left" />}
    </ListCard>
  );
}

/** The content style of a list of cards. */
export const cardListStyle = { flexGrow: 1, padding: px(16) };

const styles = StyleSheet.create({
  body: { flexDirection: 'row', gap: px(12) },
  texts: { flex: 1, justifyContent: 'space-between', gap: px(4) },
  title: { flexDirection: 'row', gap: px(6) },
  origin: { flexDirection: 'row', alignItems: 'flex-end', gap: px(12) },
  sender: { flex: 1, textAlign: 'right' },
});
