import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';

// Each URL contains the id of the note, the child or the class: only such a request may be `isForAnyChild`.

/** `relation`: the code of the writer's relation to the child (see `relationsFilter`). */
type Note = { studentName: string; relation: number; content: string };

/** `readStatus` 0: no teacher has read it yet. */
export type EntrustNote = Note & { entrustId: Id; time: string; readStatus: number };

/** `id`: for teachers a class, for parents their child. */
export const apiGetEntrustList = question(
  (params: { page: number; pageSize: number; id: Id }) => ({
    url: eduUrl`/v1/interaction/entrust/${isTeacher ? 'teacher' : 'parent'}/list/${params.id}`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<EntrustNote>,
);

/** `studentDept` is the child's class, if it has one. */
export type EntrustNoteDetail = Note & { studentDept?: string; parentMobile: string; createTime: string };

export const apiGetEntrustDetail = question(
  (params: { entrustId: Id }) => ({
    url: eduUrl`/v1/interaction/entrust/details/${params.entrustId}`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ data }: { data: EntrustNoteDetail }) => data,
);

export const apiDelEntrustItem = (data: { entrustId: Id }) =>
  requestClient({
    url: eduUrl`/v1/interaction/entrust/${data.entrustId}`,
    method: 'delete',
    data,
    isForAnyChild: true,
  });

export const apiAddEntrust = ({ studentId, content }: { studentId: Id; content: string }) =>
  requestClient({
    url: eduUrl`/v1/interaction/entrust/${studentId}`,
    method: 'post',
    data: { content },
    isForAnyChild: true,
  });
