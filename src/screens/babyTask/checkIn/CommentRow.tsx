import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { Avatar, Pressable, Text } from '#/kit';
import { type ClockinComment, deleteCommentApi } from '#/screens/babyTask/requests/checkIns';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import { px, unitWidth } from '#/theme';
import { repliedToName, writerOf } from './commentPeople';

type Props = { comment: ClockinComment; clockinId: Id; onReply: () => void };

/** A tap answers a comment; staff delete it with a long press. */
export function CommentRow({ comment, clockinId, onReply }: Props) {
  const removal = useAction(() => deleteCommentApi({ commentId: comment.id, clockinId }), {
    confirms: { title: '确认框', content: '确认要删除此条评论?' },
    success: '删除成功',
  });
  const canDelete = userStore(isStaff);
  const repliedTo = repliedToName(comment);
  return (
    <Pressable
      onPress={onReply}
      onLongPress={() => canDelete && removal.run()} // without this, a parent's long press would count as a tap
      style={styles.row}
    >
      <Avatar uri={comment.avatar} size={70 * unitWidth} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text variant="p2" color="gray400" numberOfLines={1} style={styles.name}>
            {writerOf(comment)}
          </Text>
          <Text variant="p4" color="gray300">
            {comment.createTime}
          </Text>
        </View>
        <Text variant="p1">
          {repliedTo && (
            <>
              回复<Text color="accentText">{repliedTo}</Text>:{' '}
            </>
          )}
          {comment.content}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px(10), paddingVertical: px(10), paddingHorizontal: 30 * unitWidth },
  texts: { flex: 1, gap: px(4) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  name: { flex: 1 },
});
