import dayjs from 'dayjs';
import type { Semester } from '#/screens/growthArchives/requests/archives';
import type { Id } from '#/services/serviceAddresses';

/**
 * The semester to show: the chosen one if the school still has it, otherwise the current one, or the last in the list during
 * the holidays. `now` is in ms.
 */
export const semesterToShow = (semesters: readonly Semester[], chosenId: Id, now: number): Semester | undefined =>
  semesters.find(({ semesterId }) => semesterId === chosenId) ??
  semesters.find((semester) => isRunning(semester, now)) ??
  semesters.at(-1);

const isRunning = ({ startDate, endDate }: Semester, now: number) =>
  dayjs(startDate).valueOf() < now && now < lastMoment(endDate);

/** A date without a time stands for the end of that day. */
const lastMoment = (date: string) => (date.includes(':') ? dayjs(date) : dayjs(date).endOf('day')).valueOf();
