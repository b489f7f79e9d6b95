import type { Id } from '#/services/serviceAddresses';

type Ticks = Record<string, boolean>;

/** The classes that the filter sheet has ticked. */
export type ClassGrade = {
  /** The row at the left: '1' for all grades, a grade, or nothing (0 and ''). */
  leftChecked: Id;
  /** The rows at the right: grades under all grades, else the classes of one. */
  rightChecked: Ticks;
  /** The classes of the ticked grades; null while classes are ticked themselves. */
  idArr?: Ticks | null;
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
  personnel: Ticks;
};

export const noClasses: ClassGrade = { leftChecked: 0, rightChecked: {} };

const ticked = (ticks: Ticks) => Object.keys(ticks).filter((id) => ticks[id]);

/** The ids of the chosen classes; none stands for all. */
export const classIdsOf = ({ idArr, rightChecked }: ClassGrade) => ticked(idArr ?? rightChecked);

/** The ids of the chosen staff; none stands for all. */
export const staffIdsOf = (personnel: Ticks) => ticked(personnel);
