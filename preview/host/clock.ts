import type { Boot } from '../boot.ts';

const RealDate = Date;
let shift = 0;

/**
 * Sets the phone's clock by its world's, which is that many milliseconds ahead of the computer's. Time runs on, and timers
 * are not moved.
 */
export function setClock({ ahead }: Boot, timeShift: number) {
  shift = timeShift + ahead * 60_000;
  if (shift === 0 && Date === RealDate) return;
  window.Date = new Proxy(RealDate, {
    construct: (_, args, made) => Reflect.construct(RealDate, args.length > 0 ? args : [now()], made),
    apply: () => new Date().toString(),
    get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
  });
}

const now = () => RealDate.now() + shift;
