/*
 * Shows one to-do as a card that its owner can edit in place or delete. Typed text is kept in
 * `edits` under a key made from the to-do's id, and saving sends it to the server before the
 * cached summary is changed. Other users get the same card without the edit and delete controls.
 */
import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import { useCardEdit } from '#/components/editing/useCardEdit';
import { useAction } from '#/components/requests/useAction';
import { Icon, Pressable, Text } from '#/kit';
import type { MinutesTab } from '#/screens/meet/minutes/minutesTab';
import { deleteMeetingTodo, type Todo, updateMeetingTodo } from '#/screens/meet/requests/summary';
import { px, themeColors } from '#/theme';
import { useSummaryPart } from './useSummaryPart';

/** `index`: its position in the list, which is part of its title. */
export function TodoItemRender({ item, index, meetingId, isOwn, edits }: MinutesTab & { item: Todo; index: number }) {
  const { id: todoId, description } = item;
  const { loadLatest, showChange } = useSummaryPart(meetingId, 'todos', todoId);
  // Made from the id and not from `index`: when an earlier to-do is deleted, "待办 3" becomes "待办
  // 2", but its draft still belongs to it. Deleting must use the same key as editing.
  const key = `todo ${todoId}`;
  const edit = useCardEdit(edits, key, {
    stored: { description },
    // Trims only for the check: "   " is refused, while " 买水 " passes and is sent with its spaces.
    check: (fields) => (fields.description.trim() ? undefined : '不能为空'),
    loadLatest,
    // The order matters: if the update throws, `showChange` isn't reached, and the cached list
    // keeps the text that the server still has.
    async save(fields) {
      await updateMeetingTodo({ meetingId, todoId, ...fields });
      showChange(fields);
    },
  });
  const deleting = useAction(() => deleteMeetingTodo({ meetingId, todoId }), {
    confirms: { title: '提示', content: '确定要删除该待办事项吗？', confirmText: '删除' },
    success: '删除成功',
    // Clears the draft of the deleted to-do, which would otherwise stay in `edits` with no card to
    // show it.
    next: () => edits.setState({ [key]: undefined }),
  });
  return (
    <EditCard
      head={<Text variant="h3">{`待办 ${index + 1}`}</Text>}
      edit={isOwn ? edit : undefined}
      actions={
        isOwn && (
          <Pressable aria-label={`删除待办 ${index + 1}`} hitSlop={10} onPress={() => void deleting.run()}>
            <Icon name="trash" size={px(20)} color={themeColors.gray400} />
          </Pressable>
        )
      }
    >
      <EditableText {...edit.text('description')} aria-label="待办内容" />
    </EditCard>
  );
}
