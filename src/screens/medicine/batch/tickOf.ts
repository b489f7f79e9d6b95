import type { DoseListItem } from '#/screens/medicine/requests';

/** What a tick stands for: a registration in these words. Where its parents change them, the tick goes. */
export const tickOf = ({ id, doseTime, instruction }: DoseListItem) => [id, doseTime, instruction].join();
