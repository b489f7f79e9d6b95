import dayjs from 'dayjs';
import type { Moment } from './calendar.ts';
import { counter } from './counter.ts';
import type { Fault } from './faults.ts';
import { refuse } from './reply.ts';
import type { Asked } from './request.ts';

export type Ports = { main: number; site: number };

/** A school of one's own. Its features keep what they hold with `perWorld`. */
export type World = {
  name: string;
  /** Stands for the world in every address; a name could hold "test", which the app looks for in addresses. */
  number: number;
  /** What the school holds: "usual", "empty" or "large". It is settled once anything of the school is needed. */
  scene?: string;
  /** What time it is in this world, on its phones as well. It runs on from wherever it is set. */
  now(): Moment;
  /** Makes it a time such as "2026-11-30 18:00". */
  setTime(text: string): void;
  /** How much later than on this computer it is here, in milliseconds. */
  timeShift: number;
  /** Where its pictures, its stored files and its mobile site are. */
  mediaUrl: string;
  storeUrl: string;
  siteUrl: string;
  faults: Fault[];
  requests: Asked[];
};

/** A world takes half a megabyte or more: so many are kept, the ones that were used last. */
const KEPT = 100;
/** Where people are who name no world: it is never forgotten. */
const MAIN = 'main';

export function createWorlds(ports: Ports) {
  /** The one that was used last stands last. */
  const worlds = new Map<string, World>();
  const nextNumber = counter(1);

  function use(world: World) {
    worlds.delete(world.name);
    worlds.set(world.name, world);
    const oldest = [...worlds.keys()].find((name) => name !== MAIN);
    if (worlds.size > KEPT && oldest) worlds.delete(oldest);
    return world;
  }

  return {
    /** The world of that name, there from the first time someone names it. */
    named(name: string): World {
      const known = worlds.get(name);
      if (known) return use(known);
      const number = nextNumber();
      const world: World = {
        name,
        number,
        timeShift: 0,
        now: () => dayjs(Date.now() + world.timeShift),
        setTime(text) {
          const time = dayjs(text);
          if (!time.isValid()) refuse(400, `${text} is no time: write it as 2026-11-30 18:00.`);
          world.timeShift = time.valueOf() - Date.now();
        },
        mediaUrl: `http://localhost:${ports.main}`,
        storeUrl: `http://store-${number}.localhost:${ports.main}`,
        siteUrl: `http://localhost:${ports.site}/${number}`,
        faults: [],
        requests: [],
      };
      return use(world);
    },
    numbered(number: string | undefined): World | undefined {
      const found = [...worlds.values()].find((world) => String(world.number) === number);
      return found && use(found);
    },
  };
}

/** What one feature holds of a world, made from its seeds at first use: `const wallet = perWorld(makeWallet)`, then `wallet(world)`. */
export function perWorld<T>(make: (world: World) => T): (world: World) => T {
  const made = new WeakMap<World, { state: T }>();
  return (world) => {
    world.scene ??= 'usual';
    const known = made.get(world) ?? { state: make(world) };
    made.set(world, known);
    return known.state;
  };
}
