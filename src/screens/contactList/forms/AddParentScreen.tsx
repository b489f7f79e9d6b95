import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useAnswers } from '#/components/requests/useAnswers';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useStudentName } from '#/components/school/useName';
import { toast } from '#/kit';
import { batchAddParentInfo, type ParentDraft } from '#/screens/contactList/requests/parents';
import { getStudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { AddParentComp } from './AddParentComp';
import { PersonForm } from './PersonForm';
import { acceptedOf, withParent } from './parents';

type Params = {
  /** The child's. */
  id: Id;
  studentName: string;
  /** The relations that its family has. */
  relationIds: string[];
};

/** Staff add relatives to a child's family. What is refused stays here, and is sent again alone. */
export function AddParentScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { id = '', relationIds } = route.params ?? {};
  const studentName = useStudentName(id, route.params?.studentName);
  const answers = useAnswers();
  const [accepted, setAccepted] = useState<ParentDraft[]>([]);
  const [first] = useState(() => withParent([], relationIds));

  const save = async ({ parentList }: { parentList: ParentDraft[] }) => {
    const rows = parentList.filter((row) => !accepted.includes(row));
    if (rows.length === 0) return;
    const name = studentName ?? (await answers.ask(getStudentDetail, id)).name;
    const refused = await batchAddParentInfo({ sid: id, name, parentList: rows, source: 3 });
    if (refused.length === 0) return;
    setAccepted([...accepted, ...acceptedOf(rows, refused)]);
    toast.hide();
    toast.middle(refused.map(({ mobile, reason }) => `${mobile}添加失败：${reason}`).join('\n'), 3000);
    return false;
  };
  const editor = useRecordForm({
    empty: { parentList: first },
    check: checkParents,
    save,
    success: '添加成功',
    closes: true,
    creates: false, // who is in the family already is refused
  });
  const { form, change, problems } = editor;

  return (
    <PersonForm form={editor} unsaved="家长尚未添加">
      <AddParentComp
        parentList={form.parentList}
        relationIds={relationIds}
        wheelTitle="请选择与宝贝的关系"
        problem={problems.parentList}
        isFaulty={isFaulty}
        onChange={(edit) => change(({ parentList }) => ({ parentList: edit(parentList) }))}
      />
    </PersonForm>
  );
}

/** The platform says itself what else is wrong. */
const isFaulty = ({ mobile }: ParentDraft) => !/^\d+$/.test(mobile);

function checkParents({ parentList }: { parentList: ParentDraft[] }) {
  const faulty = parentList.findIndex(isFaulty);
  return { parentList: faulty < 0 ? undefined : `请检查联系人${faulty + 1}的手机号码格式是否正确` };
}
