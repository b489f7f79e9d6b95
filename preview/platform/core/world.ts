import dayjs from 'dayjs';
import type { Moment } from './calendar.ts';
import { counter } from './counter.ts';
import type { Fault } from './faults.ts';
import { refuse } from './reply.ts';
import type { PlatformRequest } from './request.ts';

export type Ports = { main: number; site: number };

/** One school with its own data. Features keep their data with `perWorld`. */
export type World = {
  name: string;
  /** Names the world in addresses. `name` can't: it could contain "test", which the app looks for in addresses. */
  number: number;
  /** What the school holds: "usual", "empty" or "large". Fixed once any of the school's data has been used. */
  scene?: string;
  /** The current time in this world, on its phones as well. After `setTime` it runs on from there. */
  now(): Moment;
  /** Sets the time, such as "2026-11-30 18:00". */
  setTime(text: string): void;
  /** How many ms this world's time is ahead of the computer's. */
  timeShift: number;
  /** The addresses of its pictures, its stored files and its mobile site. */
  mediaUrl: string;
  storeUrl: string;
  siteUrl: string;
  faults: Fault[];
  requests: PlatformRequest[];
};

/** How many worlds are kept, the last used ones. Each takes half a megabyte or more. */
const MAX_WORLDS = 100;
/** The world of addresses that name none. It is never deleted. */
const MAIN = 'main';

export function createWorlds(ports: Ports) {
  /** Ordered by last use, the latest at the end. */
  const worlds = new Map<string, World>();
  const nextNumber = counter(1);

  function markAsUsed(world: World) {
    worlds.delete(world.name);
    worlds.set(world.name, world);
    const oldest = [...worlds.keys()].find((name) => name !== MAIN);
    if (worlds.size > MAX_WORLDS && oldest) worlds.delete(oldest);
    return world;
  }

  return {
    /** Returns the world of that name, which is created when it is first named. */
    named(name: string): World {
      const existing = worlds.get(name);
      if (existing) return markAsUsed(existing);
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
        storeUrl: `http://127.0.0.1:${ports.main}/${number}/store`,
        siteUrl: `http://localhost:${ports.site}/${number}`,
        faults: [],
        requests: [],
      };
      return markAsUsed(world);
    },
    numbered(number: string | undefined): World | undefined {
      const found = [...worlds.values()].find((world) => String(world.number) === number);
      return found && markAsUsed(found);
    },
  };
}

/** A feature's data in each world, made at first use: `const wallet = perWorld(makeWallet)`, then `wallet(world)`. */
export function perWorld<T>(make: (world: World) => T): (world: World) => T {
  const states = new WeakMap<World, { state: T }>();
  return (world) => {
    world.scene ??= 'usual';
    const existing = states.get(world) ?? { state: make(world) };
    states.set(world, existing);
    return existing.state;
  };
}
