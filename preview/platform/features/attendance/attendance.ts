import { perWorld, type World } from '../../core/world.ts';
import { randomPunches } from './randomPunches.ts';
import { type Leave, type Person, type Punch, recordIdOf, type Slot, sources } from './records.ts';
import { makeAttendance } from './seeds.ts';
import { daysIn, isWorkday, slotsOf } from './shifts.ts';

/** The raw data of a school's attendance. Use `readAttendance` for the results of a day or month. */
export const attendance = perWorld(makeAttendance);

/** One slot of one person's day. */
export type Result = {
  recordId: string;
  slot: Slot;
  punch?: Punch;
  /** The approved leave that the slot lies in. */
  leave?: Leave;
  /** Whether a fill-card for the missing punch is pending. */
  isRequested: boolean;
  /** 0 not punched yet, 1 normal, 2 late, 3 left early, 4 missing. */
  status: 0 | 1 | 2 | 3 | 4;
};

/** `results` is empty if the person isn't expected that day. `leaves` are the approved leaves that touch the day. */
export type Day = { date: string; results: Result[]; leaves: Leave[] };

/**
 * The only place that works out how someone's day went; all lists, calendars and statistics use it. It reads the data once:
 * call it again for each request.
 */
export function readAttendance(world: World) {
  const { firstDay, lastRandomDay, punches, leaves, fillCards } = attendance(world);
  const [today = '', now = ''] = world.now().format('YYYY-MM-DD HH:mm').split(' ');
  const approved = Map.groupBy(
    leaves.filter(({ state }) => state === 'approved'),
    ({ role, userId }) => `${role}-${userId}`,
  );

  const requested = new Set(
    fillCards
      .filter(({ state }) => state === 'pending')
      .map(({ role, userId, signDate, timeSlotNum }) => recordIdOf(role, userId, signDate, timeSlotNum)),
  );

  /** A child who is in no class yet isn't expected. */
  const belongs = ({ role, classId, entryDate }: Person, date: string) =>
    date >= firstDay && date >= entryDate && (role === 1 || classId > 0);

  const isPast = (date: string, time: string) => date < today || (date === today && time <= now);

  function dayOf(person: Person, date: string): Day {
    if (!belongs(person, date) || !isWorkday(date)) {
      return { date, results: [], leaves: [] };
    }
    const leaves = (approved.get(`${person.role}-${person.id}`) ?? []).filter(
      ({ startTime, endTime }) => startTime.slice(0, 10) <= date && date <= endTime.slice(0, 10),
    );
    const punchesOfDay = date <= lastRandomDay ? randomPunches(person, date) : [];
    const results = slotsOf(person.role).map((slot, index): Result => {
      const id = recordIdOf(person.role, person.id, date, slot.timeSlotNum);
      const leave = leaves.find((one) => covers(one, `${date} ${slot.time}`));
      const randomPunch = punchesOfDay[index];
      const hasPunched = randomPunch && !leave && isPast(date, randomPunch.time);
      const punch = punches.has(id) ? punches.get(id) : hasPunched ? randomPunch : undefined;
      const status = statusOf(slot, punch, leave, isPast(date, slot.closes));
      return { recordId: id, slot, punch, leave, status, isRequested: requested.has(id) };
    });
    return { date, results, leaves };
  }

  /** Returns a function that lists a person's days in a month, up to today, without those before they joined the school. */
  function monthOf(month: string) {
    const dates = daysIn(month).filter((date) => date <= today);
    return (person: Person) => dates.filter((date) => belongs(person, date)).map((date) => dayOf(person, date));
  }

  return { dayOf, monthOf, today };
}

const covers = ({ startTime, endTime }: Leave, time: string) => startTime.slice(0, 16) <= time && time <= endTime;

function statusOf(slot: Slot, punch: Punch | undefined, leave: Leave | undefined, isOver: boolean) {
  if (!punch) return isOver && !leave ? 4 : 0;
  if (leave || punch.source === sources.correction) return 1;
  if (slot.isEnd) return punch.time < slot.time ? 3 : 1;
  return punch.time > slot.time ? 2 : 1;
}
