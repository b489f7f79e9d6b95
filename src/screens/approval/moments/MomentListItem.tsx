import { StyleSheet, View } from 'react-native';
import { AuthorLine } from '#/components/page/AuthorLine';
import { ListCard } from '#/components/page/ListCard';
import { Picture, Text } from '#/kit';
import { abstractOf } from '#/screens/approval/abstractOf';
import type { ReviewItem } from '#/screens/approval/requests';
import { launch } from '#/services/host';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';

type Moment = {
  avatar: string;
  userName: string;
  content: string;
  /** `type` 1 is a picture; any other is a video with its `cover`. */
  media: { type: number; url: string; cover?: string }[];
};

/** A class moment; a tap opens it in the host. */
export function MomentListItem({ item }: { item: ReviewItem }) {
  const { avatar, userName, content, media } = abstractOf<Moment>(item);
  const pictures = (Array.isArray(media) ? media : []).map(({ type, url, cover }) => (type === 1 ? url : cover) ?? '');
  const keys = keysOf(pictures);
  return (
    <ListCard onPress={() => launch(`app://app/moment/details?momentId=${encodeURIComponent(item.bizId)}`)}>
      <AuthorLine avatar={avatar} userName={userName} time={item.time} />
      <Text variant="p2" numberOfLines={5}>
        {content || item.title}
      </Text>
      {pictures.length > 0 && (
        <View style={styles.media}>
          {pictures.map((uri, index) => (
            <Picture
              key={keys[index]}
              uri={imageThumbnail(uri, 240, 240)}
              width={px(80)}
              height={px(80)}
              radius={px(4)}
            />
          ))}
        </View>
      )}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  // One row: the rest is seen on the moment's own page.
  media: { flexDirection: 'row', gap: px(8), overflow: 'hidden' },
});
