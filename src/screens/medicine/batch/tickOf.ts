import type { DoseListItem } from '#/screens/medicine/requests';

/** The key of a tick: a registration with its time and its text. If the parents change them, the tick disappears. */
export const tickOf = ({ id, doseTime, instruction }: DoseListItem) => [id, doseTime, instruction].join();
