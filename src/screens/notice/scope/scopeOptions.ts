import type { Id } from '#/services/serviceAddresses';

/** A type of recipients; `type` is the `scopeType` of the form. */
export type ScopeOption = {
  type: number;
  title: string;
  /** The button to the screen where they are selected; missing for the whole school. */
  actionTitle?: string;
  picker?: 'SelectClassScreen' | 'SelectStudentScreen' | 'SelectTeacherScreen';
  selected: Id[];
  /** The chosen ones by name. */
  placeholder: string;
};

export const scopeOptions: ScopeOption[] = [
  {
    type: 1,
    title: '班级可见',
    actionTitle: '选择班级',
    picker: 'SelectClassScreen',
    selected: [],
    placeholder: '请选择班级',
  },
  {
    type: 2,
    title: '部分学生可见',
    actionTitle: '选择学生',
    picker: 'SelectStudentScreen',
    selected: [],
    placeholder: '请选择学生',
  },
  {
    type: 3,
    title: '部分老师可见',
    actionTitle: '选择老师',
    picker: 'SelectTeacherScreen',
    selected: [],
    placeholder: '请选择老师',
  },
  { type: 4, title: '全园可见', selected: [], placeholder: '全园可见' },
];

type Chosen = { id: Id; name: string }[];

/** Applies the result of a picker: a list, or for students an object with a list. An empty result changes nothing. */
export function withResult(option: ScopeOption, result: Chosen | { data: Chosen }): ScopeOption {
  const list = Array.isArray(result) ? result : result.data;
  if (list.length === 0) return option;
  return { ...option, selected: list.map(({ id }) => id), placeholder: list.map(({ name }) => name).join(',') };
}
