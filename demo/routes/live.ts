import { type Context, Hono } from 'hono';
import type { Item } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { audienceOf, numberedPageOf, sizeOf } from './lists.ts';

/** A timer holds no more than some 24 days. */
const LONGEST_WAIT = 2 ** 31 - 1;

/** What is on air and what will be. */
export const liveRoutes = (demo: Demo): Hono => {
  const app = new Hono();
  /** The address at which televisions last asked; pictures in announcements begin with it. */
  let origin = '';

  const list = (c: Context, items: Item[], size: number) => {
    origin = demo.origin(c);
    const page = numberedPageOf(items, sizeOf(c, 'rpp', size), sizeOf(c, 'p', 1));
    const { list: events, ...paging } = page;
    return c.json({ events, ...paging });
  };
  app.get('/api/v2/event/live', (c) => list(c, demo.catalogue.liveNow(audienceOf(demo, c)), 10));
  app.get('/api/v2/event/upcoming', (c) =>
    list(c, demo.catalogue.upcoming(audienceOf(demo, c)), 25),
  );

  announceEvents(demo);
  announceProgrammes(demo, () => origin);
  return app;
};

export const at = ({ now }: Pick<Demo, 'now'>, time: number, act: () => void) => {
  const wait = time - now();
  if (wait > 0 && wait <= LONGEST_WAIT) setTimeout(act, wait).unref();
};

const hereAndNow = ({ now }: Demo, origin = '') => ({ origin, now: now() });

/** Tells the listening televisions when an event begins and ends. */
const announceEvents = (demo: Demo) => {
  const announce = (id: number, live: boolean) => () => {
    // Tests may have moved the event meanwhile.
    if (demo.catalogue.item('LIVE', id, hereAndNow(demo))?.live !== live) return;
    const topic = live ? 'events_live' : 'events_not_live';
    demo.publish(topic, { id, type: 'LIVE', live });
  };
  for (const { id, channelId, startDate, endDate } of demo.catalogue.allOf(
    'LIVE',
    hereAndNow(demo),
  )) {
    if (channelId !== undefined) continue;
    at(demo, Number(startDate), announce(id, true));
    at(demo, Number(endDate), announce(id, false));
  }
};

type OnAir = Record<string, unknown> & { endDate: string };
type Channel = Item & {
  programmingInfo: { channelId: number; currentProgramme?: OnAir; nextProgramme?: OnAir };
};

const localised = (programme: OnAir | undefined) => {
  if (!programme) return undefined;
  const texts = ['programme', 'episode', 'genre', 'description'].map((name) => [
    name,
    { localisedValues: { en_US: programme[name] } },
  ]);
  return { ...programme, ...Object.fromEntries(texts) };
};

/** Tells them what each channel shows now, whenever a programme has ended somewhere. */
const announceProgrammes = (demo: Demo, origin: () => string) => {
  const channels = () =>
    demo.catalogue
      .liveNow(hereAndNow(demo, origin()))
      .filter((item): item is Channel => item.programmingInfo !== undefined);

  const waitForNext = (before: Channel[]) => {
    const ends = before.flatMap(({ programmingInfo: { currentProgramme } }) =>
      currentProgramme ? [Date.parse(currentProgramme.endDate)] : [],
    );
    // Timers may fire a little early, when nothing has changed yet.
    at(demo, Math.min(...ends) + 50, () => {
      const current = channels();
      const programmingInfo = current
        .filter(
          ({ programmingInfo: info }, index) =>
            info.currentProgramme?.id !== before[index]?.programmingInfo.currentProgramme?.id,
        )
        .map(({ id, programmingInfo: info }) => ({
          liveEventId: id,
          channelId: info.channelId,
          defaultLocale: { language: 'en', region: 'US' },
          currentProgramme: localised(info.currentProgramme),
          nextProgramme: localised(info.nextProgramme),
        }));
      demo.publish('epg_now_playing', JSON.stringify({ programmingInfo }));
      waitForNext(current);
    });
  };
  waitForNext(channels());
};
