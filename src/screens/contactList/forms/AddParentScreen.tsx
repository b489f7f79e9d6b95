import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { toast } from '#/kit';
import { relationsOf } from '#/screens/contactList/fields/relations';
import { batchAddParentInfo, type ParentDraft } from '#/screens/contactList/requests/parents';
import { getStudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { AddParentComp } from './AddParentComp';
import { PersonForm } from './PersonForm';
import { acceptedOf, addParentRow } from './parents';

type Params = {
  /** The child's id. */
  id: Id;
  studentName: string;
  /** The relations that the family has already. */
  relationIds: string[];
};

/** Staff add relatives to a child's family. If a link passes only the child's id, the page loads the rest first. */
export function AddParentScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { id = '', studentName, relationIds } = route.params ?? {};
  const hasParams = studentName !== undefined && relationIds !== undefined;
  const child = useRequest(getStudentDetail, [id], { when: !hasParams, hold: 'page' });
  if (hasParams) return <NewParents id={id} studentName={studentName} relationIds={relationIds} />;
  return (
    <Loaded request={child}>
      {(record) => <NewParents id={id} studentName={record.name} relationIds={relationsOf(record)} />}
    </Loaded>
  );
}

/** The next save sends only the relatives that the platform hasn't accepted yet. */
function NewParents({ id, studentName, relationIds }: Params) {
  const [accepted, setAccepted] = useState<ParentDraft[]>([]);
  const [initialRows] = useState(() => addParentRow([], relationIds));

  const save = async ({ parentList }: { parentList: ParentDraft[] }) => {
    const rows = parentList.filter((row) => !accepted.includes(row));
    if (rows.length === 0) return;
    const refused = await batchAddParentInfo({ sid: id, name: studentName, parentList: rows, source: 3 });
    if (refused.length === 0) return;
    setAccepted([...accepted, ...acceptedOf(rows, refused)]);
    toast.hide();
    toast.middle(refused.map(({ mobile, reason }) => `${mobile}添加失败：${reason}`).join('\n'), 3000);
    return false;
  };
  const editor = useRecordForm({
    empty: { parentList: initialRows },
    check: checkParents,
    save,
    unsaved: '家长尚未添加',
    success: '添加成功',
    closes: true,
    creates: false, // safe to send twice: the platform refuses people who are in the family already
  });
  const { form, change, problems } = editor;

  return (
    <PersonForm form={editor}>
      <AddParentComp
        parentList={form.parentList}
        relationIds={relationIds}
        pickerTitle="请选择与宝贝的关系"
        problem={problems.parentList}
        isInvalid={isInvalid}
        onChange={(edit) => change(({ parentList }) => ({ parentList: edit(parentList) }))}
      />
    </PersonForm>
  );
}

/** Checks for digits only: the platform checks the rest. */
const isInvalid = ({ mobile }: ParentDraft) => !/^\d+$/.test(mobile);

function checkParents({ parentList }: { parentList: ParentDraft[] }) {
  const invalidIndex = parentList.findIndex(isInvalid);
  return { parentList: invalidIndex < 0 ? undefined : `请检查联系人${invalidIndex + 1}的手机号码格式是否正确` };
}
