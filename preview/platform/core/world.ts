import dayjs from 'dayjs';
import type { Moment } from './calendar.ts';
import type { Fault } from './faults.ts';
import type { Asked } from './request.ts';

export type Ports = { main: number; site: number };

/** A school of one's own. Its features keep what they hold with `perWorld`. */
export type World = {
  name: string;
  /** Stands for the world in every address; a name could hold "test", which the app looks for in addresses. */
  number: number;
  /** What the school holds when it begins: "usual", "empty" or "large". The first page decides. */
  scene?: string;
  /** What time it is in this world, on its phones as well. It runs on from wherever it is set. */
  now(): Moment;
  setTime(time: Moment): void;
  /** How much later than on this computer it is here, in milliseconds. */
  timeShift: number;
  /** Where its pictures, its stored files and its mobile site are. */
  mediaUrl: string;
  storeUrl: string;
  siteUrl: string;
  faults: Fault[];
  requests: Asked[];
};

export function createWorlds(ports: Ports) {
  const worlds = new Map<string, World>();
  return {
    /** The world of that name, there from the first time someone names it. */
    named(name: string): World {
      const known = worlds.get(name);
      if (known) return known;
      const number = worlds.size + 1;
      const world: World = {
        name,
        number,
        timeShift: 0,
        now: () => dayjs(Date.now() + world.timeShift),
        setTime: (time) => {
          world.timeShift = time.valueOf() - Date.now();
        },
        mediaUrl: `http://localhost:${ports.main}`,
        storeUrl: `http://store-${number}.localhost:${ports.main}`,
        siteUrl: `http://localhost:${ports.site}/${number}`,
        faults: [],
        requests: [],
      };
      worlds.set(name, world);
      return world;
    },
    numbered: (number: string | undefined) => [...worlds.values()].find((world) => String(world.number) === number),
  };
}

/** What one feature holds of a world, made from its seeds at first use: `const wallet = perWorld(makeWallet)`, then `wallet(world)`. */
export function perWorld<T>(make: (world: World) => T): (world: World) => T {
  const made = new WeakMap<World, { state: T }>();
  return (world) => {
    const known = made.get(world) ?? { state: make(world) };
    made.set(world, known);
    return known.state;
  };
}
