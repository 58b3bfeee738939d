/**
 * Journeys begin on the same evening at any hour of the day, and run on from there. JOURNEYS_START
 * sets another moment, in the machine's own time zone.
 */
const { JOURNEYS_START = '2026-06-10T20:10' } = process.env;
const ahead = Date.parse(JOURNEYS_START) - Date.now();
if (Number.isNaN(ahead)) throw new Error(`JOURNEYS_START is no moment: "${JOURNEYS_START}"`);

/** What the service's clock shows, in milliseconds. */
export const now = () => Date.now() + ahead;

/** Sets a page's clock as well, before its own scripts. Timers stay as they are. */
export const setPageClock = `(() => {
  const RealDate = Date;
  const now = () => RealDate.now() + ${ahead};
  window.Date = new Proxy(RealDate, {
    get: (date, name) => (name === 'now' ? now : date[name]),
    apply: () => String(new RealDate(now())),
    construct: (date, values, maker) =>
      Reflect.construct(date, values.length ? values : [now()], maker),
  });
  RealDate.prototype.constructor = window.Date;
})();`;
