import { Hono } from 'hono';
import type { Account } from '../accounts.ts';
import { readBody } from '../answers.ts';
import type { Service } from '../service.ts';
import { forAccount } from './account.ts';
import { notFound, pageOf, sizeOf } from './lists.ts';

type Option = { value: string; displayName: string };
type Type = {
  name: string;
  displayName: string;
  mappingKey: string;
  max: number;
  options: Option[];
};

const BIRDS = 'Owls Ravens Herons Gulls Terns Falcons Plovers Puffins Swifts Finches'.split(' ');
const TOWNS = ['', 'Skerrow', 'Tessaly', 'Northgate', 'Old Quay'];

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

const types: Type[] = [
  { name: 'team', displayName: 'Team', mappingKey: 'favTeam', max: 1, options: teams },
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

/** What the platform lets each viewer choose, and what they chose. */
export const partitionRoutes = (service: Service): Hono => {
  const app = new Hono();

  const optionsPage = (
    type: Type,
    viewer: Account,
    origin: string,
    size: number,
    lastSeen = '',
  ) => {
    const { list, paging } = pageOf(type.options, size, lastSeen);
    const chosen = viewer.partitions[type.mappingKey] ?? [];
    return {
      items: list.map(({ value, displayName }) => ({
        value,
        displayName,
        status: chosen.includes(value) ? 'SELECTED' : 'AVAILABLE',
        selectionLogoUri: `${origin}/images/original/logo/${value}.png`,
        selectionHighlightColour: '#204080',
      })),
      pagingResponse: paging,
    };
  };

  app.get(
    '/api/v4/partition',
    forAccount(service, (c, viewer) => {
      const { list, paging } = pageOf(types, sizeOf(c, 'rpp', 20), c.req.query('lastSeen'));
      const size = sizeOf(c, 'optionRpp', 20);
      return c.json({
        items: list.map((type) => ({
          name: type.name,
          displayName: type.displayName,
          mappingKey: type.mappingKey,
          minOptions: 0,
          maxOptions: type.max,
          userCanChangePartitions: 'ALLOWED',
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
      const body = await readBody<Record<string, Record<string, string[]>>>(c.req);
      const { partitionDataToAdd: added = {}, partitionDataToDelete: deleted = {} } = body;
      for (const key of new Set([...Object.keys(added), ...Object.keys(deleted)])) {
        const kept = (viewer.partitions[key] ?? []).filter((one) => !deleted[key]?.includes(one));
        viewer.partitions[key] = [...new Set([...kept, ...(added[key] ?? [])])];
      }
      const profile = service.session(c)?.profile;
      const { authorisationToken } = service.signIn(viewer, profile);
      return c.json({ authorisationToken });
    }),
  );
  return app;
};
