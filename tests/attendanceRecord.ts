import type { World } from './preview';

/** Fills the attendance of all days up to `date` with random records. Later days hold only what the journey sends. */
export async function fillDaysUntil(world: World, date: string) {
  await world.time(`${date} 18:00`);
  await world.as('principal').get('/v1/affairs/attendance/correction/countBackLogNum');
}

/** Begins a Wednesday, 2026-12-02, on which nobody has punched yet. */
export async function startSchoolDay(world: World, time = '07:40') {
  await fillDaysUntil(world, '2026-12-01');
  await world.time(`2026-12-02 ${time}`);
}

/** Records that a child has passed the attendance machine at the gate. */
export const passGate = async (world: World, name: string, signTime: string) =>
  world.as('principal').post('/v1/affairs/attendance/machine/punch', {
    userId: await world.id(name),
    userRole: 2,
    signTime,
  });
