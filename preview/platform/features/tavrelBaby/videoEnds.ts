import { userIdOf } from '../../core/account.ts';
import type { Asker } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import { parentOrders } from './parentOrders.ts';
import { videoService } from './service.ts';

/** Returns a function that tells until when a parent can watch a child; 0: never opened. */
export function videoEnds(world: World) {
  parentOrders(world); // Transfers may have been reviewed since.
  const { ends } = videoService(world);
  return (parentId: number, studentId = 0) =>
    Math.max(ends.get(`parent ${parentId}`) ?? 0, ends.get(`child ${studentId}`) ?? 0);
}

/** Until when a parent can watch the child that is chosen in the host. */
export const videoEndOf = ({ world, user }: Asker) => videoEnds(world)(userIdOf(user), chosenChild(world, user)?.id);
