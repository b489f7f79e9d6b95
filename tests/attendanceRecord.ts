import type { World } from './preview';

/** Lets chance fill a school's days up to this one, as it does up to the first question: later ones hold what is sent. */
export async function fillDaysUntil(world: World, date: string) {
  await world.time(`${date} 18:00`);
  await world.as('principal').get('/v1/affairs/attendance/correction/countBackLogNum');
}

/** Lets the machine at the gate know a child. */
export const passGate = async (world: World, name: string, signTime: string) =>
  world.as('principal').post('/v1/affairs/attendance/machine/punch', {
    userId: await world.id(name),
    userRole: 2,
    signTime,
  });
