/** Sets the clock forward or back, and lets it run on. It is also sent to the browser as text, so it may use nothing from outside. */
export function shiftClock(ms: number): void {
  const realNow = Date.now;
  Date.now = () => realNow() + ms;
  globalThis.Date = new Proxy(Date, {
    construct(RealDate, parts, made) {
      return Reflect.construct(RealDate, parts.length > 0 ? parts : [RealDate.now()], made);
    },
  });
}
