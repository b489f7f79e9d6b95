const RealDate = Date;
let shift = 0;

/** Makes it that many milliseconds later on this phone than on the computer. Time runs on, and timers are not moved. */
export function shiftClock(milliseconds: number) {
  shift = milliseconds;
  if (shift === 0 && Date === RealDate) return;
  window.Date = new Proxy(RealDate, {
    construct: (_, args, made) => Reflect.construct(RealDate, args.length > 0 ? args : [now()], made),
    apply: () => new Date().toString(),
    get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
  });
}

const now = () => RealDate.now() + shift;
