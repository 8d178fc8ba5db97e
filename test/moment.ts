/** The simulated cars live by the clock: in the morning none has finished a trip yet, and at midnight a new day
 * begins. So every test begins at this moment, a Wednesday at half past one in the afternoon in their town. */
const BEGINNING = Date.UTC(2026, 9, 14, 18, 30)

export const timeShift = BEGINNING - Date.now()

/** Moves the clock by so many milliseconds. Pages and phones run it too, each of which has a clock of its own, so
 * that nothing in it may come from outside. */
export function shiftTime(shift: number) {
  const RealDate = Date
  const realNow = RealDate.now
  RealDate.now = () => realNow() + shift
  globalThis.Date = new Proxy(RealDate, {
    apply: () => new Date().toString(),
    construct: (_, given, target) =>
      Reflect.construct(RealDate, given.length > 0 ? given : [RealDate.now()], target),
  })
  // Some compare it, to tell a date from other objects.
  RealDate.prototype.constructor = globalThis.Date
}

shiftTime(timeShift)
