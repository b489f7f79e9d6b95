import type { Boot } from '../boot.ts';

const RealDate = Date;
let shift = 0;

/**
 * Sets the phone's clock to its world's time, which is `timeShift` ms ahead of the computer's, plus the phone's own error
 * (`ahead`). The clock runs on from there; timers aren't affected.
 */
export function setClock({ ahead }: Boot, timeShift: number) {
  shift = timeShift + ahead * 60_000;
  if (shift === 0 && Date === RealDate) return;
  window.Date = new Proxy(RealDate, {
    construct: (_, args, newTarget) => Reflect.construct(RealDate, args.length > 0 ? args : [now()], newTarget),
    apply: () => new Date().toString(),
    get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
  });
}

const now = () => RealDate.now() + shift;
