import { beforeEach } from 'vitest';

/**
 * Every journey begins on the same evening, whatever the time is, and runs on from there.
 * JOURNEYS_START sets another moment, in the machine's own time zone.
 */
const { JOURNEYS_START = '2026-06-10T20:10' } = process.env;
const start = Date.parse(JOURNEYS_START);
if (Number.isNaN(start)) throw new Error(`JOURNEYS_START is no moment: "${JOURNEYS_START}"`);

let ahead = 0;
beforeEach(() => {
  ahead = start - Date.now();
});

/** What the service's clock shows, in milliseconds. */
export const now = () => Date.now() + ahead;

/** Begins a journey at this minute of the hour, for one that needs a programme under way. */
export function startAtMinute(minute: number) {
  ahead += (minute - new Date(now()).getMinutes()) * 60_000;
}

/** Sets a page's clock as well, before its own scripts run. Timers stay as they are. */
export const pageClock = () => `(() => {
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
