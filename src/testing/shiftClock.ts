/**
 * Sets the clock forward or back, and lets it run on. The end-to-end tests also send this function to the browser as text,
 * so it can't use anything from outside.
 */
export function shiftClock(ms: number): void {
  const realNow = Date.now;
  Date.now = () => realNow() + ms;
  globalThis.Date = new Proxy(Date, {
    construct(RealDate, parts, made) {
      return Reflect.construct(RealDate, parts.length > 0 ? parts : [RealDate.now()], made);
    },
  });
}
