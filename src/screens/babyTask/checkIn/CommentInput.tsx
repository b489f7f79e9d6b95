import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { Button, Modal, TextArea, toast } from '#/kit';
import { commentApi } from '#/screens/babyTask/requests/checkIns';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import type { ReplyTarget } from './commentPeople';

type Props = {
  clockinId: Id;
  /** The input is open while this is set. */
  replyTarget?: ReplyTarget;
  onClose: () => void;
};

/** The input for a comment, above the keyboard. */
export function CommentInput({ clockinId, replyTarget, onClose }: Props) {
  const [content, setContent] = useState('');
  const [comment, setComment] = useState({}); // for `creates`: the next comment isn't the same one sent again
  const close = () => {
    setContent('');
    setComment({});
    onClose();
  };
  const sending = useAction((replayId: Id) => commentApi({ replayId, content, clockinId }), {
    success: '评论成功',
    creates: comment,
    next: () => {
      Analytics.track('homework_details_interactiveData', { interaction_type: '评论' });
      close();
    },
  });
  const send = async () => {
    if (content === '') return toast.top('请填写评论');
    // Refused: the comment that it answers may have been deleted. The text is still there when the input opens again.
    if ((await sending.run(replyTarget?.replayId ?? 0)) === undefined) onClose();
  };
  return (
    <Modal visible={replyTarget !== undefined} position="bottom" onClose={sending.isBusy ? undefined : close}>
      <View style={styles.row}>
        <TextArea
          autoFocus
          boxed
          rows={2}
          maxLength={40}
          counter
          value={content}
          onChangeText={setContent}
          placeholder={replyTarget?.name ? `回复: ${replyTarget.name}` : '请输入评论内容'}
          style={styles.field}
        />
        <Button size="small" title="发表" loading={sending.isBusy} onPress={send} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: px(12), padding: px(16) },
  field: { flex: 1 },
});
