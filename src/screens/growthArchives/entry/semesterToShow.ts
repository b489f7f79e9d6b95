import dayjs from 'dayjs';
import type { Semester } from '#/screens/growthArchives/requests/archives';
import type { Id } from '#/services/serviceAddresses';

/**
 * The semester that the screens show: the one that was chosen, as long as the school has it; else the one that runs, and
 * in the holidays the last of the list. `now` is in ms.
 */
export const semesterToShow = (semesters: readonly Semester[], chosenId: Id, now: number): Semester | undefined =>
  semesters.find(({ semesterId }) => semesterId === chosenId) ??
  semesters.find((semester) => isRunning(semester, now)) ??
  semesters.at(-1);

const isRunning = ({ startDate, endDate }: Semester, now: number) =>
  dayjs(startDate).valueOf() < now && now < lastMoment(endDate);

/** A date alone means the whole day. */
const lastMoment = (date: string) => (date.includes(':') ? dayjs(date) : dayjs(date).endOf('day')).valueOf();
