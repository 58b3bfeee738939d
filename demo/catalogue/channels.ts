import { type ChannelText, channelTexts } from './channelTexts.ts';
import { readTable } from './table.ts';

export type Show = {
  /** "201-sunrise": the id of the show's picture. */
  id: string;
  genre: string;
  mood: string;
  title: string;
  description: string;
  episodes: string[];
};

export type Channel = Omit<ChannelText, 'shows' | 'weekday' | 'weekend'> & {
  categoryId: number;
  /** The live item that plays the channel. */
  eventId: number;
  shows: Show[];
};

export type Programme = {
  id: number;
  channelId: number;
  show: Show;
  episode: string;
  /** Milliseconds. */
  start: number;
  end: number;
};

const DAYS_BACK = 2;
const DAYS_AHEAD = 8;
const HOUR = 3_600_000;

const readShows = ({ id, shows }: ChannelText): Show[] =>
  readTable(shows).map(
    ([name, genre = '', mood = '', title = '', description = '', list = '']) => ({
      id: `${id}-${name}`,
      genre,
      mood,
      title,
      description,
      episodes: list.split(';').map((episode) => episode.trim()),
    }),
  );

export const channels: Channel[] = channelTexts.map((text) => {
  const { weekday, weekend, ...channel } = text;
  return { ...channel, categoryId: 10001, eventId: channel.id + 1800, shows: readShows(text) };
});

const readPlan = (plan: string): [hour: number, show: string][] =>
  [...plan.matchAll(/([\d.]+) (\w+)/g)].map(([, hour, show = '']) => [Number(hour), show]);

/** All programmes of a channel, without a gap but for its pause, from two days back to the end of the eighth day ahead. */
const schedule = (channel: Channel, text: ChannelText, startedAt: number): Programme[] => {
  const today = new Date(startedAt);
  const dayStart = (offset: number, hour = 0) =>
    new Date(
      today.getFullYear(),
      today.getMonth(),
      today.getDate() + offset,
      0,
      hour * 60,
    ).getTime();

  const slots: { start: number; name: string }[] = [];
  // The plan of the day before fills the hours up to six in the morning.
  for (let offset = -DAYS_BACK - 1; offset <= DAYS_AHEAD; offset += 1) {
    const weekday = new Date(dayStart(offset, 12)).getDay();
    const plan = weekday === 0 || weekday === 6 ? text.weekend : text.weekday;
    for (const [hour, name] of readPlan(plan)) slots.push({ start: dayStart(offset, hour), name });
  }

  const shown = new Map<Show, number>();
  return slots.flatMap(({ start, name }, index) => {
    const show = channel.shows.find(({ id }) => id === `${channel.id}-${name}`);
    if (!show) throw new Error(`${channel.name} has no show "${name}"`);
    const turn = shown.get(show) ?? 0;
    shown.set(show, turn + 1);
    const end = slots[index + 1]?.start ?? dayStart(DAYS_AHEAD + 1, 6);
    // Seven digits, of which the first three are the channel's.
    const id = channel.id * 10_000 + index;
    const episode = show.episodes[turn % show.episodes.length] ?? show.title;
    const pause = channel.pause && channel.pause * HOUR;
    const isPaused = pause && start < startedAt + pause && end > startedAt - pause;
    return end > dayStart(-DAYS_BACK) && !isPaused
      ? [{ id, channelId: channel.id, show, episode, start, end }]
      : [];
  });
};

export const createSchedule = (startedAt: number): Map<number, Programme[]> =>
  new Map(
    channels.map((channel, index) => [
      channel.id,
      schedule(channel, channelTexts[index] as ChannelText, startedAt),
    ]),
  );
