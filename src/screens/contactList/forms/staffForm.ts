import { type CardDraft, cardDrafts, cardNumbers, cardProblem } from '#/screens/contactList/fields/cards';
import { secondsOf } from '#/screens/contactList/fields/days';
import { listToSave } from '#/screens/contactList/fields/listToSave';
import { addTeacher, updateTeacher } from '#/screens/contactList/requests/staff';
import type { StaffDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { isMobile } from '#/utils/text';

type Named = { id: Id; name: string };

type StaffFields = Pick<StaffDetail, 'name' | 'title' | 'mobile' | 'gender'> & {
  entryDate: number;
  role: { id?: Id; roleName?: string };
  departments: Named[];
  classes: Named[];
  cards: CardDraft[];
  /** The loaded record, when an existing member is edited. */
  stored?: StaffDetail;
};

export const newStaff = (today: string): StaffFields => ({
  name: '',
  title: '老师',
  mobile: '',
  gender: 1,
  entryDate: secondsOf(today),
  role: {},
  departments: [],
  classes: [],
  cards: cardDrafts(),
});

export const staffFields = (stored: StaffDetail): Partial<StaffFields> => ({
  name: stored.name,
  title: stored.title,
  mobile: stored.mobile,
  gender: stored.gender ?? 0,
  entryDate: stored.entryDate ?? 0,
  role: { id: stored.role?.id, roleName: stored.role?.name },
  departments: stored.deptList ?? [],
  classes: stored.teachList?.map(({ classId, className }) => ({ id: classId, name: className })),
  cards: cardDrafts(stored.cardList),
  stored,
});

export const namesOf = (chosen: readonly Named[]) => chosen.map(({ name }) => name).join(',');
export const idsOf = (chosen: readonly Named[]) => chosen.map(({ id }) => id);

export const checkStaff = ({ name, title, mobile, gender, role, departments, cards }: StaffFields) => ({
  cards: cardProblem(cards),
  name: name ? undefined : '请输入姓名',
  title: title ? undefined : '请输入称谓',
  mobile: isMobile(mobile) ? undefined : '请输入正确的手机号',
  gender: gender ? undefined : '请选择性别',
  role: role.roleName ? undefined : '请选择角色',
  departments: departments.length > 0 ? undefined : '请选择部门',
});

/** Without an id it is a new member. */
export function saveStaff({ role, departments, classes, cards, stored, ...fields }: StaffFields, id?: Id) {
  const member = {
    ...fields,
    reCode: '86' as const,
    role: role.roleName ?? '',
    roleId: role.id ?? '',
    department: namesOf(departments),
    deptIds: idsOf(departments),
    classIds: idsOf(classes),
    cardList: cardNumbers(cards),
  };
  if (!id) return addTeacher(member);
  return updateTeacher({
    ...member,
    id,
    classIds: listToSave(stored?.teachList, member.classIds),
    cardList: listToSave(stored?.cardList, member.cardList),
  });
}
