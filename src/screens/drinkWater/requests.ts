import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** There are no records before this day. */
export const firstDay = '2022-01-01';

/** Amounts are millilitres. */
type Total = { drinkingTimes: number; drinkingAmount: number };

type Child = { studentId: Id; studentName: string; avatar: string };

type ClassTotal = { list: (Child & Total)[] | null; totalStudent: number; totalDrinkingAmount: number };

/** What a class has drunk on a day, "YYYY-MM-DD". */
export const apiGetDrinkCensus = question(
  (params: { classId: Id; date: string }) => ({
    url: eduUrl`/v1/hardware/classes/${params.classId}/students-drinking-stats`,
    method: 'get',
    params,
  }),
  // The answer may be empty for a class without children.
  ({ list, totalStudent = 0, totalDrinkingAmount = 0 }: Partial<ClassTotal>) => ({
    list: list ?? [],
    totalStudent,
    totalDrinkingAmount,
  }),
);

/** `cupNo` is missing where the child has no cup. */
export type StudentCup = Child & { cupNo?: string };

/** The children of a class: `status` 1 with a cup, 2 without one. */
export const apiGetStudents = question(
  (params: { classId: Id; status: 1 | 2; studentName?: string }) => ({
    url: eduUrl`/v1/hardware/classes/${params.classId}/student-cups`,
    method: 'get',
    params,
  }),
  ({ studentCups }: { studentCups?: StudentCup[] | null }) => studentCups ?? [],
);

/** Binds the cup with this code to a child, or unbinds it. */
export const apiChangeBindWaterCup = (data: { studentId: Id; cupNo: string }, isBinding = true) =>
  requestClient({
    url: isBinding
      ? eduUrl`/v1/hardware/students/${data.studentId}/cups`
      : eduUrl`/v1/hardware/students/${data.studentId}/cups/${data.cupNo}`,
    method: isBinding ? 'post' : 'delete',
    data,
  });

export type DailyDrinking = Total & {
  date: string;
  /** Times are Unix seconds. */
  drinkingRecords?: { drinkingAmount: number; drinkingTime: number }[] | null;
};

/** What a child has drunk in a month; `curDate` is "YYYY-MM". */
export const apiGetDrinkDetail = question(
  (params: { studentId: Id; curDate: string }) => ({
    url: eduUrl`/v1/hardware/students/${params.studentId}/drinking-info`,
    method: 'get',
    params,
  }),
  nonEmpty<Child & { cupNo: string; dailyDrinkings?: DailyDrinking[] | null }>,
);

/** Whether the school has a device of that kind. */
export const apiGetBindDrinkStatus = question(
  (params: { machineType: number; instId: Id }) => ({
    url: eduUrl`/v1/hardware/institutions/${params.instId}/binding-check`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ isBind }: { isBind?: unknown }) => Boolean(isBind),
);

/** The arguments to ask for the school's water dispenser. */
export const dispenserArgs = (instId: Id): Parameters<typeof apiGetBindDrinkStatus> => [{ machineType: 27, instId }];
