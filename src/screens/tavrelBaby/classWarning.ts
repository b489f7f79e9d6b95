import { type Watcher, watcherWarning } from '#/components/offers/watcherWarning';
import type { GetWarning } from '#/components/payment/usePayment';
import type { Id } from '#/services/serviceAddresses';
import { getServiceList, type StudentServiceStatus } from './requests/proxyOpen';

/** The children of some classes, or their parents, for whom staff open the service. `people` are their ids. */
type Chosen = { classIds: Id[]; people: readonly Id[]; isForChildren: boolean };

/** Says until when the chosen people already have the service. `seen`: the state of their classes that the user has seen. */
export const classWarning =
  ({ classIds, people, isForChildren }: Chosen, seen: readonly StudentServiceStatus[] = []): GetWarning =>
  async () => {
    const ids = new Set(people.map(String));
    const students = await getServiceList({ schDeptIds: classIds, serviceType: 1 });
    const chosen = watchersOf(students, isForChildren).filter(({ id }) => ids.has(String(id)));
    return watcherWarning(chosen, watchersOf(seen, isForChildren));
  };

/** If the service is opened for children, all parents of a child have the same one. */
const watchersOf = (students: readonly StudentServiceStatus[], isForChildren: boolean): Watcher[] =>
  students.flatMap(({ studentId, studentName, parentList }) =>
    isForChildren
      ? { id: studentId, name: studentName, expireTime: parentList?.[0]?.expirationTime }
      : (parentList ?? []).map(({ parentId, parentName, expirationTime }) => ({
          id: parentId,
          name: parentName,
          expireTime: expirationTime,
        })),
  );
