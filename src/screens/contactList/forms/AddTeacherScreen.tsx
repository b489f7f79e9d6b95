import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { FormItem, ListSection, pickDate, TextItem } from '#/kit';
import { CardSection } from '#/screens/contactList/fields/CardSection';
import { dayText, secondsOf } from '#/screens/contactList/fields/days';
import { GenderRow } from '#/screens/contactList/fields/GenderRow';
import { getTeacherInfo } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { useToday } from '#/services/useToday';
import { startDay } from '#/utils/dates';
import { PersonForm } from './PersonForm';
import { checkStaff, idsOf, namesOf, newStaff, saveStaff, staffFields } from './staffForm';

/** Without an id it adds a member of staff. */
type Params = { id: Id };

/** Adds or edits a member of staff, with role, departments, classes and cards. */
export function AddTeacherScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { id } = route.params ?? {};
  const editor = useRecordForm({
    empty: newStaff(useToday()),
    record: id ? { question: getTeacherInfo, args: [{ id }], read: staffFields } : undefined,
    check: checkStaff,
    save: (fields) => saveStaff(fields, id),
    unsaved: '教师信息尚未保存',
    success: id ? '修改成功' : '添加成功',
    closes: true,
    creates: false, // safe to send twice: the platform accepts a mobile number only once
  });
  const { form, change, text, problems } = editor;

  const chooseEntryDate = async () => {
    const date = await pickDate({ title: '入职日期', value: startDay(form.entryDate) });
    if (date) change({ entryDate: secondsOf(date) });
  };
  const chooseRole = () =>
    navigate('CommonStack', {
      screen: 'SelectRoleScreen',
      params: { selectedData: form.role, disableAdmin: true, callback: (role) => change({ role }) },
    });
  const chooseDepartments = () =>
    navigate('CommonStack', {
      screen: 'SelectDepartmentScreen',
      params: { selectedData: form.departments, callback: (departments) => change({ departments }) },
    });
  const chooseClasses = () =>
    navigate('CommonStack', {
      screen: 'SelectClassScreen',
      params: { classDatas: idsOf(form.classes), callback: (classes) => change({ classes }) },
    });

  return (
    <PersonForm title={id ? '编辑教师' : '添加教师'} form={editor}>
      <ListSection>
        <TextItem title="姓名" isRequired {...text('name')} placeholder="请输入真实姓名" maxLength={10} />
        <TextItem title="称谓" isRequired {...text('title')} placeholder="请输入称谓" maxLength={10} />
        <TextItem
          title="手机号码"
          isRequired
          {...text('mobile')}
          placeholder="请输入该老师的手机号码"
          maxLength={11}
          keyboardType="number-pad"
        />
        <GenderRow
          isRequired
          problem={problems.gender}
          gender={form.gender}
          onChange={(gender) => change({ gender })}
        />
        <FormItem title="入职日期" isRequired value={dayText(form.entryDate)} onPress={chooseEntryDate} />
        <FormItem
          title="角色"
          isRequired
          problem={problems.role}
          value={form.role.roleName}
          placeholder="请选择"
          onPress={chooseRole}
        />
        <FormItem
          title="部门"
          isRequired
          problem={problems.departments}
          value={namesOf(form.departments)}
          placeholder="请选择"
          onPress={chooseDepartments}
        />
        <FormItem title="任教班级" value={namesOf(form.classes)} placeholder="请选择" onPress={chooseClasses} />
      </ListSection>
      <CardSection
        cards={form.cards}
        problem={problems.cards}
        onChange={(edit) => change(({ cards }) => ({ cards: edit(cards) }))}
      />
    </PersonForm>
  );
}
