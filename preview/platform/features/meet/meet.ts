import { userIdOf } from '../../core/account.ts';
import { refuse } from '../../core/reply.ts';
import type { Asker } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import type { Meeting } from './records.ts';
import { makeMeetings } from './seeds.ts';

export const meetings = perWorld(makeMeetings);

/** A meeting's state for the app: 5 once the minutes are ready. */
export const statusOf = (world: World, { status, readyTime }: Meeting) =>
  status === 4 && readyTime <= world.now().unix() ? 5 : status;

/** The meetings that the user organises or is invited to. */
export const meetingsOf = ({ world, user }: Asker) =>
  meetings(world).list.filter(({ organizerId, userIds }) => [organizerId, ...userIds].includes(userIdOf(user)));

export const findMeeting = (asker: Asker, id: string) =>
  meetingsOf(asker).find(({ meetingId }) => meetingId === Number(id)) ?? refuse(404, '该会议不存在或已删除');

/** Returns the meeting of that id; refuses everyone but its organiser. */
export function ownMeeting(asker: Asker, id: string) {
  const meeting = findMeeting(asker, id);
  return meeting.organizerId === userIdOf(asker.user) ? meeting : refuse(403, '只有会议发起人可以进行此操作');
}
