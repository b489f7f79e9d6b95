import { userIdOf } from '../../core/account.ts';
import { refuse } from '../../core/reply.ts';
import type { Asker } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { transcriptOf } from '../../school/talks.ts';
import type { Listening, Results } from './records.ts';
import { makeRecords } from './seeds.ts';
import { report, support, talk } from './talk.ts';

export const records = perWorld(makeRecords);

/** A record's state for the app: 4 while the platform is working, 6 until the speakers have been named, then 5. */
export function statusOf(world: World, { status, readyTime, isNamed }: Listening) {
  if (status !== 4 || readyTime > world.now().unix()) return status;
  return isNamed ? 5 : 6;
}

/** Returns the record of that id. All staff may read all records. */
export const findRecord = (world: World, id: string) =>
  records(world).list.find(({ listeningId }) => listeningId === Number(id)) ?? refuse(404, '该记录不存在或已删除');

/** Returns the record of that id; refuses everyone but the teacher who made it. */
export function ownRecord({ world, user }: Asker, id: string) {
  const record = findRecord(world, id);
  return record.staffId === userIdOf(user) ? record : refuse(403, '只有记录的发起老师可以进行此操作');
}

/** The children of a record who are still at the school. */
export const childrenOf = (world: World, { studentIds }: Listening) =>
  studentIds.flatMap((id) => school(world).students.get(id) ?? []);

export const namesOf = (world: World, record: Listening) =>
  childrenOf(world, record)
    .map(({ name }) => name)
    .join('、');

/** The transcript and the report of a recording. */
export function resultsOf(world: World, record: Listening): Results {
  record.results ??= {
    segments: transcriptOf(world, talk),
    summaryContents: report,
    todos: support,
  };
  return record.results;
}

/** Starts the platform's next step, which takes two seconds. */
export function startNextStep(world: World, record: Listening) {
  record.readyTime = world.now().unix() + 2;
}
