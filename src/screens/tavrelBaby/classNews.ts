import { type Watcher, watcherNews } from '#/components/offers/watcherNews';
import type { News } from '#/components/payment/usePayment';
import type { Id } from '#/services/serviceAddresses';
import { getServiceList, type StudentServiceStatus } from './requests/proxyOpen';

/** For whom staff open the service: children of some classes, or parents of theirs. */
type Chosen = { classIds: Id[]; people: readonly Id[]; isForChildren: boolean };

/** Until when people of some classes have the service already; `seen` are their classes as the user has seen them. */
export const classNews =
  ({ classIds, people, isForChildren }: Chosen, seen: readonly StudentServiceStatus[] = []): News =>
  async () => {
    const ids = new Set(people.map(String));
    const students = await getServiceList({ schDeptIds: classIds, serviceType: 1 });
    const chosen = watchersOf(students, isForChildren).filter(({ id }) => ids.has(String(id)));
    return watcherNews(chosen, watchersOf(seen, isForChildren));
  };

/** A child's service is that of any of the parents. */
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
