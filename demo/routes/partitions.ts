/*
 * Offers lists of options, such as teams and leagues, and stores what a viewer picks from them.
 * The types and their options are built once, when the module loads; the picks live in the
 * `partitions` of the account, under the `mappingKey` of each type. Both reading routes go through
 * `optionsPage`, which marks the picks among the options. The writing route lets `change` work out
 * the complete new set, and replaces the old one only when the whole change is allowed.
 */
import { Hono } from 'hono';
import type { Account } from '../accounts.ts';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';
import { forAccount } from './account.ts';
import { notFound, pageOf, sizeOf } from './lists.ts';

type Option = { value: string; displayName: string };
type Type = {
  name: string;
  displayName: string;
  mappingKey: string;
  /**
   * The most options that may be chosen at the same time.
   */
  max: number;
  /** Chosen once, with the account. */
  isFixed?: boolean;
  options: Option[];
};

const BIRDS = 'Owls Ravens Herons Gulls Terns Falcons Plovers Puffins Swifts Finches'.split(' ');
/**
 * The empty name gives plain "Owls", once trimmed, where the next gives "Skerrow Owls". Five names
 * times ten birds make 50, and the cut at 45 leaves "Old Quay" with the first five birds.
 */
const TOWNS = ['', 'Skerrow', 'Tessaly', 'Northgate', 'Old Quay'];

/**
 * The value is what gets stored and compared: "Old Quay Owls" becomes "old-quay-owls".
 */
const toOption = (displayName: string): Option => ({
  value: displayName.toLowerCase().replaceAll(' ', '-'),
  displayName,
});

/** Forty-five teams, so that they come in pages. */
const teams = TOWNS.flatMap((town) =>
  BIRDS.map((bird) => toOption(`${town} ${bird}`.trim())),
).slice(0, 45);

const SUBJECTS =
  'Weather Cooking Sailing Gardens Trains Chess Pottery Astronomy Folklore Cycling Birds Jazz Maps Bridges Lighthouses Cinema Poetry Surfing Bread Clocks Kites Islands Theatre'.split(
    ' ',
  );

/**
 * The four written out here and the 23 subjects make 27 types, so at 20 to a page they fill two.
 */
const types: Type[] = [
  { name: 'team', displayName: 'Team', mappingKey: 'favTeam', max: 1, options: teams },
  {
    name: 'league',
    displayName: 'League',
    mappingKey: 'favLeagues',
    max: 3,
    options: ['Coast League', 'Coast Cup', 'Island Shield', 'Harbour Fives', 'Highland Trophy'].map(
      toOption,
    ),
  },
  {
    name: 'country',
    displayName: 'Country',
    mappingKey: 'country',
    max: 1,
    isFixed: true,
    options: ['Lantern Isles', 'Mainland', 'Highlands'].map(toOption),
  },
  {
    name: 'sport',
    displayName: 'Sports',
    mappingKey: 'favSports',
    max: 3,
    options: ['Football', 'Boxing', 'Rowing', 'Sailing', 'Curling'].map(toOption),
  },
  ...SUBJECTS.map((subject) => ({
    name: subject.toLowerCase(),
    displayName: subject,
    mappingKey: `fav${subject}`,
    max: 1,
    options: ['Now and then', 'Every week', 'All day long'].map(toOption),
  })),
];

/**
 * Option values under the `mappingKey` of their type.
 */
type Choices = Record<string, string[]>;

/** What is chosen after a change; nothing when the change is not allowed. */
function change(chosen: Choices, added: Choices, deleted: Choices): Choices | undefined {
  // Works on a copy, so a refusal halfway leaves the viewer's choices untouched. Keys that the
  // change doesn't name are carried over.
  const changed = { ...chosen };
  for (const key of new Set([...Object.keys(added), ...Object.keys(deleted)])) {
    const type = types.find(({ mappingKey }) => mappingKey === key);
    const more = added[key] ?? [];
    const before = chosen[key] ?? [];
    // Deletions come before additions, so a value named in both stays chosen. From football and
    // boxing, deleting boxing and adding rowing and football leaves football and rowing. For a
    // type with one choice, adding "ravens" to "owls" gives "ravens" alone, with no deletion
    // needed.
    const kept = before.filter((one) => !deleted[key]?.includes(one));
    // Where there is one choice, the new one takes the place of the old.
    const all = type?.max === 1 && more.length ? more : [...new Set([...kept, ...more])];
    // Looks at the values kept as well as the new ones. An empty list passes, which is how a
    // choice is cleared.
    const areKnown = all.every((one) => type?.options.some(({ value }) => value === one));
    // A list of all choices names those that stay as they are, too.
    if (type?.isFixed && String(all) === String(before)) continue;
    // One key that breaks a rule refuses the whole change. An unknown key needs its own test,
    // since an empty list under it would count as known.
    if (!type || type.isFixed || !areKnown || all.length > type.max) return undefined;
    changed[key] = all;
  }
  return changed;
}

/** What the platform lets each viewer choose, and what they chose. */
export const partitionRoutes = (service: Service): Hono => {
  const app = new Hono();

  // The list of types passes no `lastSeen` on to here, as the one in its query counts types and
  // not options.
  const optionsPage = (
    type: Type,
    viewer: Account,
    origin: string,
    size: number,
    lastSeen = '',
  ) => {
    const { list, paging } = pageOf(type.options, size, lastSeen);
    // A viewer who never chose in this type sees all options as available.
    const chosen = viewer.partitions[type.mappingKey] ?? [];
    return {
      items: list.map(({ value, displayName }) => ({
        value,
        displayName,
        status: chosen.includes(value) ? 'SELECTED' : 'AVAILABLE',
        // Drawn with the initials of the name.
        selectionLogoUri: `${origin}/images/original/crest/${displayName.replaceAll(' ', '-')}.png`,
        selectionHighlightColour: '#204080',
      })),
      pagingResponse: paging,
    };
  };

  app.get(
    '/api/v4/partition',
    forAccount(service, (c, viewer) => {
      // Two sizes are read: `rpp` for the types and `optionRpp` for the options within each.
      const { list, paging } = pageOf(types, sizeOf(c, 'rpp', 20), c.req.query('lastSeen'));
      const size = sizeOf(c, 'optionRpp', 20);
      return c.json({
        items: list.map((type) => ({
          name: type.name,
          displayName: type.displayName,
          mappingKey: type.mappingKey,
          minOptions: 0,
          maxOptions: type.max,
          userCanChangePartitions: type.isFixed ? 'DISALLOWED' : 'ALLOWED',
          options: optionsPage(type, viewer, service.demo.origin(c), size),
        })),
        pagingResponse: paging,
      });
    }),
  );
  app.get(
    '/api/v4/partition/:name/options',
    forAccount(service, (c, viewer) => {
      const type = types.find(({ name }) => name === c.req.param('name'));
      if (!type) return notFound();
      const { lastSeen } = c.req.query();
      return c.json(
        optionsPage(type, viewer, service.demo.origin(c), sizeOf(c, 'rpp', 20), lastSeen),
      );
    }),
  );
  app.put(
    '/api/v4/partition',
    forAccount(service, async (c, viewer) => {
      const { partitionDataToAdd = {}, partitionDataToDelete = {} } = await readBody<{
        partitionDataToAdd: Choices;
        partitionDataToDelete: Choices;
      }>(c.req);
      const changed = change(viewer.partitions, partitionDataToAdd, partitionDataToDelete);
      if (!changed) return refuse(400, 'anErrorOccured');
      viewer.partitions = changed;
      const profile = service.session(c)?.profile;
      // Signs in again under the profile of the current session, so that changing choices doesn't
      // change the profile; just the authorisation token is passed on.
      const { authorisationToken } = service.signIn(viewer, profile);
      return c.json({ authorisationToken });
    }),
  );
  return app;
};
