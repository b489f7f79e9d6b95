import { StyleSheet, View } from 'react-native';
import { AuthorLine } from '#/components/page/AuthorLine';
import { ListCard } from '#/components/page/ListCard';
import { Picture, Text } from '#/kit';
import { abstractOf } from '#/screens/approval/abstractOf';
import type { ReviewItem } from '#/screens/approval/requests';
import { launch } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Comment = {
  avatar: string;
  userName: string;
  commentContent: string;
  momentId: Id;
  momentImage: string;
  momentUserName: string;
  momentContent: string;
};

/** A comment, with its moment below; a tap opens the moment in the host. */
export function MomentCommentListItem({ item }: { item: ReviewItem }) {
  const comment = abstractOf<Comment>(item);
  const { momentId = '', momentImage, momentContent } = comment;
  return (
    <ListCard onPress={() => launch(`app://app/moment/details?momentId=${encodeURIComponent(momentId)}`)}>
      <AuthorLine avatar={comment.avatar} userName={comment.userName} time={item.time} />
      <Text variant="p2" numberOfLines={5}>
        {comment.commentContent}
      </Text>
      <View style={styles.moment}>
        {momentImage && (
          <Picture uri={imageThumbnail(momentImage, 108, 108)} width={px(36)} height={px(36)} radius={px(4)} />
        )}
        <View style={styles.texts}>
          <Text variant="p4" color="gray300" numberOfLines={1}>
            {comment.momentUserName}
          </Text>
          {momentContent && (
            <Text variant="p4" numberOfLines={1}>
              {momentContent}
            </Text>
          )}
        </View>
      </View>
    </ListCard>
  );
}

const styles = StyleSheet.create({
  moment: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    padding: px(8),
    borderRadius: px(4),
    backgroundColor: themeColors.gray50,
  },
  texts: { flex: 1, gap: px(2) },
});
