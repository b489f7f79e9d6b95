import { useState } from 'react';
import { EditableText } from '#/components/editing/EditableText';
import { EditCard } from '#/components/editing/EditCard';
import { EditsGuard } from '#/components/editing/EditsGuard';
import { createEdits } from '#/components/editing/edits';
import { useCardEdit } from '#/components/editing/useCardEdit';

/** A card whose two texts are changed in place. */
export function EditableNote() {
  const [edits] = useState(createEdits);
  const [stored, setStored] = useState({ name: '李沐辰', note: '今天午睡很好，\n醒来自己穿好了鞋。' });
  const edit = useCardEdit(edits, 'note', {
    stored,
    check: ({ name }) => (name ? undefined : '不能为空'),
    save: async (fields) => setStored(fields),
  });
  return (
    <>
      <EditsGuard edits={edits} />
      <EditCard head={<EditableText {...edit.text('name')} aria-label="姓名" maxLength={15} />} edit={edit}>
        <EditableText {...edit.text('note')} aria-label="记录" multiline />
      </EditCard>
    </>
  );
}
