import type { Kind } from './names.ts';

export type Family = {
  children: { id: number; name: string; kind: Kind; className: string }[];
  parents: (Member & { relation: number })[];
};

export type Colleague = Member & { role: string; department: string; className?: string };

/** The names of all accounts, as the preview's address takes them. */
export type AccountName =
  | ('parent' | 'father' | 'siblings' | 'joint' | 'audit')
  | ('principal' | 'director' | 'teacher' | 'otherTeacher' | 'nurse' | 'cook');

/** `account` is set if the preview can sign in as this person. */
type Member = { id: number; account?: AccountName; name: string; kind: Kind };

/**
 * The families that have accounts. Every school has them, even a new one. Children, parents and staff share ids here, so that tests
 * notice if the app takes one for another. But no parent has the id of the principal or of a child's teacher: in a leave that one
 * of them sends to the other, the app can't tell the two apart.
 */
export const families: Family[] = [
  {
    children: [{ id: 511, name: '李沐辰', kind: 'boy', className: '小一班' }],
    parents: [
      { id: 512, account: 'parent', name: '王雨晴', kind: 'woman', relation: 2 },
      { id: 513, account: 'father', name: '李志远', kind: 'man', relation: 1 },
      { id: 514, name: '赵秀兰', kind: 'grandma', relation: 4 },
    ],
  },
  {
    children: [
      { id: 521, name: '陈一诺', kind: 'girl', className: '大一班' },
      { id: 522, name: '陈一鸣', kind: 'boy', className: '小二班' },
    ],
    parents: [{ id: 521, account: 'siblings', name: '林晓燕', kind: 'woman', relation: 2 }],
  },
  {
    children: [{ id: 531, name: '赵子墨', kind: 'boy', className: '中一班' }],
    parents: [{ id: 531, account: 'joint', name: '周婷', kind: 'woman', relation: 2 }],
  },
  {
    children: [{ id: 541, name: '安小朵', kind: 'girl', className: '中二班' }],
    parents: [{ id: 542, account: 'audit', name: '安宁', kind: 'man', relation: 1 }],
  },
];

/** The staff who have accounts. */
export const colleagues: Colleague[] = [
  { id: 541, account: 'principal', name: '林慧敏', kind: 'woman', role: '园长', department: '园长室' },
  { id: 521, account: 'director', name: '陈思远', kind: 'man', role: '教学主任', department: '教研室' },
  {
    id: 511,
    account: 'teacher',
    name: '张雨婷',
    kind: 'woman',
    role: '主班老师',
    department: '小班组',
    className: '小一班',
  },
  {
    id: 522,
    account: 'otherTeacher',
    name: '刘佳怡',
    kind: 'woman',
    role: '主班老师',
    department: '中班组',
    className: '中二班',
  },
  { id: 512, account: 'nurse', name: '何静', kind: 'woman', role: '保健医生', department: '保健室' },
  { id: 531, account: 'cook', name: '孙大伟', kind: 'man', role: '厨师', department: '厨房' },
];
