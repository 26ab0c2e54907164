/** @jest-environment node */
import sharp from 'sharp';
import { createWorld } from '../world/World';
import { drawCard } from './card';
import { drawImage } from './index';
import { drawTreatment } from './layers';
import { toPng } from './svg';
import { drawCardById } from './templates';

/**
 * The fixed seed and clock make two worlds alike, which the comparison after a restart depends on.
 */
const newWorld = () => createWorld({ seed: 'art', now: () => Date.parse('2022-06-01T12:00:00Z') });
const world = newWorld();

/** Collects all paths of images and videos in a record. */
function pathsIn(value: unknown, found: Set<string>) {
  if (typeof value === 'string') {
    const path = value.replace(/^https?:\/\/[^/]+\/cdn/, '');
    // Only absolute paths count, once the host and '/cdn' are cut off. Other texts, such as names
    // and colors, are passed over.
    if (/^\/.+\.(png|mp4)$/.test(path)) found.add(path);
  } else if (typeof value === 'object' && value !== null) {
    // Object.values covers arrays as well as records. Nothing stops at a repeated object, so the
    // records must not contain cycles.
    for (const part of Object.values(value)) pathsIn(part, found);
  }
}

test('every kind of image that records refer to is available', async () => {
  const { catalogue } = world;
  const paths = new Set<string>();
  pathsIn([catalogue.cardTemplates, catalogue.stickerTemplates, catalogue.packTemplates], paths);
  pathsIn([catalogue.collections, catalogue.teams, catalogue.streamers], paths);
  // Without this, a search that finds no paths would leave nothing to draw, and the test would
  // pass.
  expect(paths.size).toBeGreaterThan(500);
  // Test one image of each kind. The others differ only in their ids.
  const kinds = new Map(
    [...paths].map((path) => [path.replace(/\/(\d[\d-]*|[\da-f-]{36})(?=[/.])/, '/*'), path]),
  );

  const missing: string[] = [];
  for (const path of kinds.values()) {
    const image = await drawImage(path, world);
    if (!image || image.body.length < 500) missing.push(path);
  }
  expect(missing).toEqual([]);
}, 60_000);

test('a template’s image has two pixels per point, a smaller thumbnail, and looks the same after a restart', async () => {
  const template = world.catalogue.cardTemplates.find(({ properties }) => properties.season === '2019');
  const path = `/card-template/render/402x670/${template?.uuid}.png`;
  const [image, thumbnail, again] = await Promise.all([
    drawImage(path, world),
    drawImage(path.replace('.png', '_thumb.png'), world),
    drawImage(path, newWorld()),
  ]);
  expect(await sharp(image?.body).metadata()).toMatchObject({ format: 'webp', width: 804, height: 1340 });
  // The route asks for 402 * 2 = 804 pixels, and the thumbnail scale of 0.4 brings that to about
  // 321.
  expect((await sharp(thumbnail?.body).metadata()).width).toBeLessThan(402);
  expect(again?.body).toEqual(image?.body);
});

test('a card of a limited edition shows its number and the size of the edition', () => {
  const template = world.catalogue.cardTemplates.find(
    (one) => one.limitedEdition && one.season.id === '2022',
  );
  const card = world.items.mintCard(template?.id ?? 0);
  // The angle brackets make sure that the number is the whole text of an element, not a part of a
  // longer one.
  expect(drawCardById(world, card.id)?.body).toContain(`>${card.mintNumber}/${template?.inCirculation}<`);
});

// Single-image backs get their height from a ratio: 402 / 0.672 = 598.2 for the player of 2020,
// and 402 / 0.725 = 554.5 for 2022, rounded to 598 and 554. The back of 2019 consists of layers
// and keeps the full 670.
test.each([
  ['2020', 'player', 598],
  ['2022', 'team', 554],
  ['2019', 'player', 670],
])('the back of a card of season %s (%s) is %s high', (season, cardType, height) => {
  const { treatmentId = 0 } =
    world.catalogue.cardTemplates.find(
      (one) => one.categoryId === 1 && one.treatment.season === season && one.cardType === cardType,
    ) ?? {};
  expect(drawTreatment(world, treatmentId, 'backBackground')).toMatchObject({ width: 402, height });
});

// Most of these match a route but name an unknown id. The path with dots matches no pattern, as
// ids may contain just word characters and hyphens; 'nothing.mp4' matches, but reading the file
// fails and the error becomes undefined.
test.each([
  '/art/team/99999/team_logo.png',
  '/art/user/99999/avatar.png',
  '/art/player/99999/portrait.png',
  '/art/clip-card/1-99999/portrait.png',
  '/art/skin/99999/customImage.png',
  '/art/signature/nobody.png',
  '/art/map/99999/background.png',
  '/card-template/render/402x670/no-such-card.png',
  '/art/video/../../../package.json',
  '/art/video/nothing.mp4',
  '/elsewhere/picture.png',
])('there is no image at %s', async (path) => {
  expect(await drawImage(path, world)).toBeUndefined();
});

test('special characters in names can’t break a card’s image', async () => {
  const card = await drawCard({
    tier: 'Common',
    season: '2022',
    title: '</text> & "Co"',
    subtitle: '<b>',
    ratio: 1.4,
  });
  // Unescaped, the title would close its element early and leave malformed XML, which the renderer
  // rejects.
  await expect(toPng(card, 100)).resolves.toBeDefined();
});
