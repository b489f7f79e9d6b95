import type { GradeClassNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';

type Ticks = Record<string, boolean>;

/** The classes that the filter sheet has ticked. */
export type ClassGrade = {
  /** The selected row on the left: `ALL_GRADES`, the id of a grade, or 0 or '' for none. */
  leftChecked: Id;
  /** The ticked rows on the right: grades if all grades are selected on the left, otherwise classes of the selected grade. */
  rightChecked: Ticks;
  /** The classes of the ticked grades; null if classes are ticked one by one. */
  idArr?: Ticks | null;
};

/** The values of all filters in the sheet. Each screen uses only some of them. */
export type FilterSelection = {
  classGrade: ClassGrade;
  /** 1 all, 2 coming, 3 leaving. */
  checkInType: number;
  /** 0 all, 1 signed in, 2 not signed in, 3 late, 4 signed out, 5 not signed out, 6 left early. */
  checkInState: number;
  /** 0 all, 1 leave, 2 fill-card. */
  applyType: number;
  /** A month, or '' for all. */
  filterDate?: string;
  /** The staff who are ticked. */
  personnel: Ticks;
};

export const noClasses: ClassGrade = { leftChecked: 0, rightChecked: {} };

const tickedIds = (ticks: Ticks) => Object.keys(ticks).filter((id) => ticks[id]);

/** The ids of the chosen classes; an empty list means all classes. */
export const classIdsOf = ({ idArr, rightChecked }: ClassGrade) => tickedIds(idArr ?? rightChecked);

/** The ids of the chosen staff; an empty list means all staff. */
export const staffIdsOf = (personnel: Ticks) => tickedIds(personnel);

/** The id of the first row on the left. */
export const ALL_GRADES = '1';

/** The rows on the right: the classes of the selected grade, otherwise all grades. */
export const rightRowsFor = (leftChecked: Id, grades: readonly GradeClassNode[]) =>
  grades.find(({ id }) => id === leftChecked)?.children ?? grades;

/** A press on the left selects the row and ticks the first row on the right. A press on the selected row clears everything. */
export function chooseLeft(choice: ClassGrade, row: Id, grades: readonly GradeClassNode[]): ClassGrade {
  if (choice.leftChecked === row) return { leftChecked: 0, rightChecked: {}, idArr: {} };
  const first = rightRowsFor(row, grades)[0];
  const rightChecked = first ? { [first.id]: true } : {};
  return { leftChecked: row, rightChecked, idArr: row === ALL_GRADES ? ticksOfClasses(rightChecked, grades) : null };
}

/** A press on the right ticks or unticks a grade or a class, and selects the row on the left that it belongs to. */
export function toggleRight(choice: ClassGrade, row: GradeClassNode, grades: readonly GradeClassNode[]): ClassGrade {
  const rightChecked = { ...choice.rightChecked, [row.id]: !choice.rightChecked[row.id] };
  const isGrade = grades.includes(row);
  const leftRow = isGrade ? ALL_GRADES : row.parentId;
  return {
    leftChecked: tickedIds(rightChecked).length > 0 ? leftRow : '',
    rightChecked,
    idArr: isGrade ? ticksOfClasses(rightChecked, grades) : null,
  };
}

/** Gives each class the tick of its grade. */
const ticksOfClasses = (rightChecked: Ticks, grades: readonly GradeClassNode[]) =>
  Object.fromEntries(
    grades.flatMap(({ id, children }) => {
      const tick = rightChecked[id];
      return tick === undefined ? [] : children.map((one) => [one.id, tick]);
    }),
  );
