import { type CardDraft, cardDrafts, cardNumbers, cardProblem } from '#/screens/contactList/fields/cards';
import { secondsOf } from '#/screens/contactList/fields/days';
import { listToSave } from '#/screens/contactList/fields/listToSave';
import type { ParentDraft } from '#/screens/contactList/requests/parents';
import { addStudent, updateStudent } from '#/screens/contactList/requests/students';
import type { StudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { addParentRow } from './parents';

type StudentForm = Pick<StudentDetail, 'name' | 'polyphone' | 'studentNumber'> & {
  gender: number;
  birthday: number;
  entryDate: number;
  classId: Id;
  className: string;
  cards: CardDraft[];
  /** The relatives of a new child. */
  parentList: ParentDraft[];
  /** The whole record of a child that is edited: fields that the form doesn't show are sent back with it. */
  stored?: StudentDetail;
};

export const newStudent = (today: string): StudentForm => ({
  name: '',
  gender: 1,
  birthday: secondsOf(today),
  entryDate: secondsOf(today),
  classId: '',
  className: '',
  polyphone: '',
  studentNumber: '',
  cards: cardDrafts(),
  parentList: addParentRow([]),
});

/** Unknown values become 0: the defaults of a new child, such as today's date, would be wrong here. */
export const studentFields = (stored: StudentDetail): Partial<StudentForm> => ({
  name: stored.name,
  gender: stored.gender ?? 0,
  birthday: stored.birthday ?? 0,
  entryDate: stored.entryDate ?? 0,
  classId: stored.classInfo?.classId,
  className: stored.classInfo?.className,
  polyphone: stored.polyphone,
  studentNumber: stored.studentNumber,
  cards: cardDrafts(stored.cardList),
  stored,
});

export const checkStudent = ({ name, classId, cards, parentList, stored }: StudentForm) => ({
  name: name ? undefined : '请输入姓名',
  classId: classId ? undefined : '请选择班级',
  parentList: parentProblem(stored ? (stored.parentList ?? []) : parentList),
  cards: cardProblem(cards),
});

type Contact = Pick<ParentDraft, 'name' | 'relation' | 'mobile'>;

export const isInvalid = ({ name, relation, mobile }: Contact) => !/^\d{11}$/.test(mobile) || !name || !relation;

function parentProblem(contacts: readonly Contact[]) {
  const invalidIndex = contacts.findIndex(isInvalid);
  if (invalidIndex >= 0) return `请检查联系人${invalidIndex + 1}的手机号码格式或姓名是否正确`;
  const mobiles = contacts.map(({ mobile }) => mobile);
  const repeated = mobiles.filter((mobile, index) => mobiles.indexOf(mobile) < index);
  return repeated.length > 0 ? `手机号码${repeated.join(',')}重复了！` : undefined;
}

export function saveStudent({ cards, className, parentList, stored, ...fields }: StudentForm) {
  const student = { ...fields, source: 3 as const, cardList: cardNumbers(cards) };
  if (!stored) return addStudent({ ...student, parentList });
  return updateStudent({ ...stored, ...student, cardList: listToSave(stored.cardList, student.cardList) });
}
