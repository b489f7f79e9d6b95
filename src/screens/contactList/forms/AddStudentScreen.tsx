import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { FormItem, ListSection, TextItem } from '#/kit';
import { CardSection } from '#/screens/contactList/fields/CardSection';
import { ChildDates } from '#/screens/contactList/fields/ChildDates';
import { dayText, secondsOf } from '#/screens/contactList/fields/days';
import { GenderRow } from '#/screens/contactList/fields/GenderRow';
import type { GradeClassNode } from '#/services/requests/school';
import { getStudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { useToday } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { AddParentComp } from './AddParentComp';
import { PersonForm } from './PersonForm';
import { checkStudent, isInvalid, newStudent, saveStudent, studentFields } from './studentForm';

/** Without an id it adds a child. */
type Params = { studentId: Id };

/** Staff add a child with its family, or edit a child's record. */
export function AddStudentScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { studentId } = route.params ?? {};
  const canEditCards = userStore((user) => user.brandCard === 0);
  const editor = useRecordForm({
    empty: newStudent(useToday()),
    record: studentId ? { question: getStudentDetail, args: [studentId], read: studentFields } : undefined,
    check: checkStudent,
    save: saveStudent,
    unsaved: '学生信息尚未保存',
    success: studentId ? '更新成功' : '添加成功',
    closes: true,
  });
  const { form, change, text, problems } = editor;

  const setClass = ([chosen]: GradeClassNode[]) => {
    if (chosen) change({ classId: chosen.id, className: chosen.name });
  };
  const chooseClass = () =>
    navigate('CommonStack', {
      screen: 'SelectClassScreen',
      params: { alone: true, classDatas: [form.classId], callback: setClass },
    });

  return (
    <PersonForm title={studentId ? '编辑学生信息' : '新增学生'} form={editor}>
      <ListSection>
        <TextItem title="姓名" isRequired {...text('name')} placeholder="请输入真实姓名" maxLength={10} />
        <TextItem
          title="学生编号"
          {...text('studentNumber')}
          placeholder="请输入学生编号"
          maxLength={10}
          keyboardType="number-pad"
        />
        <TextItem title="多音字" {...text('polyphone')} placeholder="学生姓名多音字" maxLength={10} />
        <ChildDates
          birthday={dayText(form.birthday)}
          entryDate={dayText(form.entryDate)}
          onChange={(field, day) => change({ [field]: secondsOf(day) })}
        />
        <GenderRow isRequired gender={form.gender} onChange={(gender) => change({ gender })} />
        <FormItem
          title="班级"
          isRequired
          problem={problems.classId}
          value={form.className}
          placeholder="请选择"
          onPress={studentId ? undefined : chooseClass}
        />
      </ListSection>
      {!studentId && (
        <AddParentComp
          parentList={form.parentList}
          pickerTitle="选择与宝贝的关系"
          problem={problems.parentList}
          isInvalid={isInvalid}
          onChange={(edit) => change(({ parentList }) => ({ parentList: edit(parentList) }))}
        />
      )}
      {canEditCards && (
        <CardSection
          cards={form.cards}
          problem={problems.cards}
          onChange={(edit) => change(({ cards }) => ({ cards: edit(cards) }))}
        />
      )}
    </PersonForm>
  );
}
