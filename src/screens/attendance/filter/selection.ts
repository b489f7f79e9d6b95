import type { GradeClassNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';

type Marks = Record<string, boolean>;

/** The classes that the filter sheet has ticked. */
export type ClassGrade = {
  /** The row at the left: '1' for all grades, a grade, or nothing (0 and ''). */
  leftChecked: Id;
  /** The rows at the right: grades under all grades, else the classes of one. */
  rightChecked: Marks;
  /** The classes of the ticked grades; null while classes are ticked themselves. */
  idArr?: Marks | null;
};

/** What the filter sheet hands back; each screen asks for some of it. */
export type FilterSelection = {
  classGrade: ClassGrade;
  /** 1 all, 2 coming, 3 leaving. */
  checkInType: number;
  /** 0 all, 1 signed in, 2 not yet, 3 late, 4 signed out, 5 not yet, 6 left early. */
  checkInState: number;
  /** 0 all, 1 leave, 2 fill-card. */
  applyType: number;
  /** A month, or '' for all. */
  filterDate?: string;
  /** The staff who are ticked. */
  personnel: Marks;
};

export const noClasses: ClassGrade = { leftChecked: 0, rightChecked: {} };

const ticked = (ticks: Marks) => Object.keys(ticks).filter((id) => ticks[id]);

/** The ids of the chosen classes; none stands for all. */
export const classIdsOf = ({ idArr, rightChecked }: ClassGrade) => ticked(idArr ?? rightChecked);

/** The ids of the chosen staff; none stands for all. */
export const staffIdsOf = (personnel: Marks) => ticked(personnel);

/** The first row at the left. */
export const ALL_GRADES = '1';

/** The rows at the right: the classes of the chosen grade, else the grades. */
export const rowsBeside = (leftChecked: Id, grades: readonly GradeClassNode[]) =>
  grades.find(({ id }) => id === leftChecked)?.children ?? grades;

/** A press at the left starts anew with the first row at the right; on the chosen row it clears the choice. */
export function chooseLeft(choice: ClassGrade, row: Id, grades: readonly GradeClassNode[]): ClassGrade {
  if (choice.leftChecked === row) return { leftChecked: 0, rightChecked: {}, idArr: {} };
  const first = rowsBeside(row, grades)[0];
  const rightChecked = first ? { [first.id]: true } : {};
  return { leftChecked: row, rightChecked, idArr: row === ALL_GRADES ? ticksOfClasses(rightChecked, grades) : null };
}

/** A press at the right ticks a grade or a class, and its owner at the left with it. */
export function toggleRight(choice: ClassGrade, row: GradeClassNode, grades: readonly GradeClassNode[]): ClassGrade {
  const rightChecked = { ...choice.rightChecked, [row.id]: !choice.rightChecked[row.id] };
  const isGrade = grades.includes(row);
  const owner = isGrade ? ALL_GRADES : row.parentId;
  return {
    leftChecked: ticked(rightChecked).length > 0 ? owner : '',
    rightChecked,
    idArr: isGrade ? ticksOfClasses(rightChecked, grades) : null,
  };
}

/** Each class has its grade's tick. */
const ticksOfClasses = (rightChecked: Marks, grades: readonly GradeClassNode[]) =>
  Object.fromEntries(
    grades.flatMap(({ id, children }) => {
      const tick = rightChecked[id];
      return tick === undefined ? [] : children.map((one) => [one.id, tick]);
    }),
  );
