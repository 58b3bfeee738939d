/*
 * Turns two fixed lists of menu entries into the menus for one audience, with titles in its
 * language and icon addresses under its origin. The same lists yield menuIcons, so the icon ids
 * listed there and the ones the menus point to stay in step.
 */
import { picture } from './pictures.ts';
import { translate } from './translations.ts';
import type { Audience } from './types.ts';

type Entry = { title: string; icon: string; section?: string; view?: string };

const primary: Entry[] = [
  { title: 'Home', icon: 'home', section: 'home' },
  { title: 'Browse', icon: 'browse', section: 'browse' },
  { title: 'Schedule', icon: 'schedule', section: 'schedule' },
  { title: 'Guide', icon: 'guide', section: 'epg' },
  { title: 'Docs', icon: 'docs', section: 'docs' },
  { title: 'Kids & Family', icon: 'family', section: 'Kids & Family' },
  { title: 'Search', icon: 'search', view: 'search' },
  { title: 'Live Now', icon: 'live', view: 'liveNow' },
  { title: 'Releases', icon: 'releases', view: 'releases' },
  { title: 'All Titles', icon: 'grid', view: 'grid' },
];
const secondary: Entry[] = [{ title: 'Account', icon: 'account', view: 'account' }];

/**
 * Two pictures per entry, idle and active: 'home' gives the ids home and home-on, the same two
 * that entry below puts into its addresses.
 */
export const menuIcons = [...primary, ...secondary].flatMap(({ icon, title }) => [
  { id: icon, title },
  { id: `${icon}-on`, title },
]);

export const createMenus = ({ origin, language }: Audience) => {
  // If an entry had both a section and a view, the section would win and the view be dropped.
  // Spreading false adds nothing, so only 'home' carries a default key.
  const entry = ({ title, icon, section, view }: Entry) => ({
    title: translate(title, language),
    type: section ? 'SECTION' : 'VIEW',
    ...(section === 'home' && { default: true }),
    data: section ? { section } : { view },
    style: {
      featured: false,
      iconUrl: picture(origin, 'icon', icon),
      activeIconUrl: picture(origin, 'icon', `${icon}-on`),
    },
  });
  return [
    { type: 'PRIMARY', layout: 'SIDEBAR', items: primary.map(entry) },
    { type: 'SECONDARY', layout: 'TOP_RIGHT', items: secondary.map(entry) },
  ];
};
