import { startService } from '@/testing/startService';
import type { StreamerFrame } from '../records';
import { formatCard, formatCardTemplate } from './cards';
import { formatStreamerFrame } from './frames';
import { formatSeason, formatSeasonsParam } from './seasons';

const FOUNDERS = { id: '2017', name: 'Zaruvavi Vaveziv', _id: '2017' };

test.each([
  [2017, FOUNDERS],
  ['2017', FOUNDERS],
  ['Founders Edition', FOUNDERS],
  ['Zaruvavi Vaveziv', FOUNDERS],
  [2021, { id: '2021', name: 'Season 2021', _id: '2021' }],
  ['founders', { id: 'founders', name: 'founders', _id: 'founders' }],
  [
    { id: '2019', name: 'The third' },
    { id: '2019', name: 'The third', _id: '2019' },
  ],
  [undefined, undefined],
  [null, undefined],
])('the season %j is formatted as %j', (value, season) => {
  expect(formatSeason(value)).toEqual(season);
});

test.each([
  [['2021', '2017', '2018'], '2021,Zaruvavi Vaveziv,2018'],
  [[2017], 'Zaruvavi Vaveziv'],
  ['2017', 'Zaruvavi Vaveziv'],
  [2020, '2020'],
  [[], ''],
  [undefined, undefined],
])('for the seasons %j, a request sends %j', (seasons, param) => {
  expect(formatSeasonsParam(seasons)).toBe(param);
});

/** Freezes a record with everything in it, so that changing it throws. */
function frozen<Value>(value: Value): Value {
  if (typeof value === 'object' && value !== null) Object.values(Object.freeze(value)).forEach(frozen);
  return value;
}

describe('with the service’s cards', () => {
  const { items, catalogue } = startService().service.world;
  const { cards } = items;

  test('every kind of card is formatted without changing the original', () => {
    const byKind = new Map(catalogue.cardTemplates.map((template) => [template.treatmentId, template]));
    const owned = cards.all();
    for (const template of byKind.values()) {
      const card = owned.find(({ cardTemplateId }) => cardTemplateId === template.id) ?? owned[0];
      if (!card) throw new Error('No cards');
      const source = frozen(structuredClone({ ...items.shown(card), cardTemplate: template }));
      const { cardTemplate, ...formatted } = formatCard(source);
      expect(formatted).toMatchObject({
        _id: String(card.id),
        id: card.id,
        cardTemplateId: card.cardTemplateId,
      });
      expect(JSON.parse(formatted.history)).toEqual(JSON.parse(JSON.stringify(card.history)));
      expect(JSON.parse(cardTemplate.properties ?? '')).toMatchObject({ season: template.properties.season });
      expect(cardTemplate.treatment?.images?.length).toBe(template.treatment.images.length);
    }
  });

  test('cards and templates may lack fields', () => {
    const [card] = cards.all();
    if (!card) throw new Error('No cards');
    const bare = { ...card, images: undefined, history: undefined, cardTemplate: undefined };
    expect(formatCard(JSON.parse(JSON.stringify(bare)))).toMatchObject({
      images: '{}',
      history: '[]',
      cardTemplate: {},
      render: undefined,
    });
    const [template] = catalogue.cardTemplates;
    const odd = { ...template, properties: undefined, treatment: null, player: null, images: null };
    expect(formatCardTemplate(JSON.parse(JSON.stringify(odd)))).toMatchObject({
      season: undefined,
      images: '{}',
    });
  });

  test('a frame’s id contains its period, except for streamers with images', () => {
    const team = catalogue.cardTemplates.find((template) => template.team)?.team;
    const period = team && { ...team, id: 7, dateStart: '2021-01-01', dateEnd: undefined };
    const [template] = catalogue.cardTemplates;
    if (!template) throw new Error('No templates');
    expect(formatCardTemplate({ ...template, team: period }).team).toMatchObject({
      id: '7_2021-01-01_current',
      teamId: 7,
    });

    const streamer = catalogue.cardTemplates.find((one) => one.streamer)?.streamer;
    const { images, ...frame } = streamer as StreamerFrame;
    expect(formatStreamerFrame({ ...frame, images })).toMatchObject({ id: images[0]?.parentId });
    expect(formatStreamerFrame({ ...frame, images: [], videos: [], dateEnd: '2022' }).id).toBe(
      `${frame.id}_${frame.dateStart}_2022`,
    );
  });
});
