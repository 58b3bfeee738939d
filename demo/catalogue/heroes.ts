/*
 * Holds the large banners shown at the top of sections and turns them into answers for one
 * audience. A section name selects a list, and each entry in it gets its title, description,
 * tagline and button texts in the wanted language, with the English of the table as the last
 * resort for the description. The table is shared by all calls, so answers are built as new
 * objects and the entries stay as they are. The flat list of all entries serves those who need
 * them without regard to section.
 */
import { heroDescriptionsOf } from './descriptions.ts';
import { picture } from './pictures.ts';
import { titlesOf } from './titles.ts';
import { translate } from './translations.ts';
import type { Audience, ItemType } from './types.ts';

/**
 * The presence of `event` tells the two forms apart, and the code below tests for that rather than
 * for `type`.
 */
type Link =
  | { type: 'ContentLink'; event: { id: number; type: string } }
  | { type: 'SectionNameLink'; name: string };

type Hero = {
  id: number;
  title: string;
  tagline: string;
  description: string;
  mood: string;
  /**
   * Its link also decides the title: when it leads to an item, the names of that item come before
   * the title given here.
   */
  primary: [text: string, link: Link];
  secondary: [text: string, link: Link];
  /**
   * Left out means enabled; an entry with false is still part of the answer, carrying that flag.
   */
  enabled?: boolean;
  /**
   * Just an explicit false empties the image address; left out, the picture is named by the hero's
   * id.
   */
  picture?: boolean;
};

/**
 * The type is a plain string here and is cast to an item type later, so the compiler does not
 * catch a misspelt one.
 */
const to = (type: string, id: number): Link => ({ type: 'ContentLink', event: { id, type } });
const section = (name: string): Link => ({ type: 'SectionNameLink', name });

/**
 * The keys are matched exactly, capitals and ampersand included. The order within a list is the
 * order of the answer.
 */
const heroes: Record<string, Hero[]> = {
  home: [
    {
      id: 1,
      title: 'Harbour Lights',
      tagline: 'NEW FILM',
      description:
        'For forty years the keeper has watched other people come home. On the last night of the lamp, he takes the boat himself.',
      mood: 'harbour dusk',
      primary: ['Watch', to('VOD', 1001)],
      secondary: ['More like this', to('PLAYLIST', 42)],
    },
    {
      id: 2,
      title: 'The Lightkeepers',
      tagline: 'FINAL SEASON',
      description:
        'Electric light is coming to Skerrow. Two keepers have one summer left, and a cellar full of things they never told each other.',
      mood: 'island dusk',
      primary: ['Start watching', to('VOD_SERIES', 7)],
      secondary: ['Explore Docs', section('docs')],
    },
    {
      id: 3,
      title: 'Coast Cup: Winter Special',
      tagline: 'RETURNS IN DECEMBER',
      description: 'Snow on the pitch, orange ball, warm gloves for the goalkeeper.',
      mood: 'snow night',
      primary: ['Schedule', section('schedule')],
      secondary: ['Browse', section('browse')],
      enabled: false,
    },
    {
      id: 4,
      title: 'Pier Nine Fight Night',
      tagline: 'LIVE NOW',
      description:
        'The ring stands on the water, the bell came off a ferry, and nobody in the first row stays dry.',
      mood: 'stage night',
      primary: ['Watch live', to('LIVE', 2025)],
      secondary: ['Schedule', section('schedule')],
    },
    {
      id: 5,
      title: 'Radio Without Pictures',
      tagline: 'LISTEN IN',
      description:
        'Night Desk is on the air, as it is every night, whether or not anybody listens.',
      mood: 'room night',
      primary: ['Watch live', to('LIVE', 2023)],
      secondary: ['Browse', section('browse')],
      picture: false,
    },
  ],
  docs: [
    {
      id: 11,
      title: 'Wild Skerrow',
      tagline: 'SIX PARTS',
      description:
        'In one March night forty thousand puffins come home, and the camera crew has to give back its burrow.',
      mood: 'island dawn',
      primary: ['Start watching', to('VOD_SERIES', 12)],
      secondary: ['Browse', section('browse')],
    },
  ],
  'Kids & Family': [
    {
      id: 12,
      title: 'Pip the Tugboat',
      tagline: 'TWO SEASONS',
      description:
        'He is small, he is loud, and the biggest ship in the harbour is afraid of the dark.',
      mood: 'harbour day',
      primary: ['Start watching', to('VOD_SERIES', 14)],
      secondary: ['Browse', section('browse')],
    },
  ],
};

/**
 * Includes entries that are disabled and those with `picture: false`, as nothing is filtered here.
 */
export const allHeroes = Object.values(heroes).flat();

/**
 * One object shared by every hero in every answer, so changing it in one answer would change it in
 * all.
 */
const SHOWN = { showPrimaryCta: 'ENABLED', showTitle: 'ENABLED', showDescription: 'ENABLED' };

/** Named as the item that it leads to. */
const titleOf = ({ title, primary: [, link] }: Hero, language: string) => {
  // A link to a section has no item to take names from, so the empty object sends the lookup on to
  // the translation of the hero's own title. Hero 1 asks for the names of VOD 1001, while hero 3,
  // which leads to the schedule, is translated directly.
  const names = 'event' in link ? titlesOf(link.event.type as ItemType, link.event.id) : {};
  return names[language] ?? translate(title, language);
};

/** The heroes of a section, switched-off ones included: the client leaves those out. */
export const heroesOf = (sectionName: string, { origin, language = 'en' }: Audience) => {
  // The extra fields go into a copy of the event, so the shared table is not altered: VOD 1001
  // becomes an event with id 1001, type VOD and accessLevel GRANTED. A link to a section is passed
  // on as it is, without an access level.
  const button = ([text, link]: [string, Link], granted: Record<string, unknown> = {}) => ({
    ctaText: translate(text, language),
    link: 'event' in link ? { ...link, event: { ...link.event, ...granted } } : link,
  });
  // A section without heroes gives an empty list, not an error.
  return (heroes[sectionName] ?? []).map((hero) => ({
    heroId: hero.id,
    enabled: hero.enabled ?? true,
    title: titleOf(hero, language),
    description: heroDescriptionsOf(hero.id)[language] ?? hero.description,
    tagline: translate(hero.tagline, language),
    titleImage: '',
    channelLogo: '',
    background: {
      imageUrl: hero.picture === false ? '' : picture(origin, 'hero', hero.id),
      gradientTop: false,
      gradientBottom: true,
      gradientLeft: true,
      gradientRight: false,
      animatedBackground: { entityId: '', entityType: 'VOD' },
    },
    alignmentHorizontal: 'LEFT',
    alignmentVertical: 'MIDDLE',
    textAlignment: 'LEFT',
    heroComponentsDisplay: SHOWN,
    primaryButton: button(hero.primary, { accessLevel: 'GRANTED' }),
    secondaryButton: button(hero.secondary, { accessLevel: 'GRANTED' }),
  }));
};
