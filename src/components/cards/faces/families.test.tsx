/*
 * Renders whole card faces from example templates and checks which texts and images come out. The
 * first table covers the rendered image with the texts that the app adds to it, and the second
 * covers the face that is built from layers. Both reduce the tree to one string with `words`, in
 * which names from the example data become placeholders. The other tests take data away or change
 * the treatment, to check what is left out, how the background is placed and which portrait is
 * chosen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardType } from '@/data/records';
import { aCard, aTemplate, imagesIn } from '@/testing/exampleCards';
import { LayeredCardFace } from './LayeredCardFace';
import { layerUrls } from './layered/content';
import { RenderedCardFace } from './RenderedCardFace';

/** Returns all texts on a card's face, with placeholders for names that depend on the example data. */
function words(template: ReturnType<typeof aTemplate>): string {
  const { player, streamer, playerStatsV2 } = template;
  // The keys are whole texts, so a name inside a longer text isn't replaced. If the player or
  // streamer is missing, the key for the name is `undefined`, which never equals a text.
  const names = new Map([
    [player?.handle, 'HANDLE'],
    [player?.name, 'NAME'],
    [streamer?.handle, 'HANDLE'],
    [streamer?.name, 'NAME'],
    [String(playerStatsV2?.rating.score), 'SCORE'],
  ]);
  // The pattern skips empty texts. The children of a text can be one string or several pieces, and
  // `flat` with `join` handles both: `['A', 12]` becomes `A12`. The order of the words is that of
  // the tree, not that of their positions on the card.
  return screen
    .queryAllByText(/./)
    .map(({ props }) => [props.children].flat().join(''))
    .map((text) => names.get(text) ?? text)
    .join(' ');
}

const aBlast = (score: number) => ({ score, form: 0, multikill: 0, damage: 0, effective: 0, entry: 0 });

/** Statistics that result in a rating of 84. */
const playerStats = [{ name: 'rating2', value: 1.05 }];

// Every template here has the statistics for a rating of 84, so a row without 84 shows that its
// design leaves the rating out. The Blast design shows its own score of 61 instead. An empty
// string means that the app adds no text at all.
test.each<[CardType, string, string]>([
  ['player', 'standard', 'A12 84'],
  ['player', 'relic_2019', 'A12 84'],
  ['player', 'full', 'A12'],
  ['player', 'full_2019_both', 'A12'],
  ['player', 'blast_istanbul_2018_player_card', 'A12 61'],
  ['player', 'faceit_major_2018_player_card', 'A12 84'],
  ['insert', 'standard', 'A12'],
  ['insert', 'insert2019', ''],
  ['insert', 'streamer_mintBottomMiddle', 'A12'],
  ['team', 'base_2019', 'A12'],
  ['streamer', 'tier2_streamer', ''],
  ['streamer', 'streamer_clips', 'A12'],
  ['streamer', 'unheard_of', 'A12'],
])(
  'in lists, cards of type %s with the design "%s" show the text "%s" on their rendered image',
  (cardType, variation, text) => {
    const blastStats = variation.startsWith('blast') ? aBlast(61) : undefined;
    const template = aTemplate(cardType, variation, { playerStats, blastStats, limitedEdition: false });
    render(<RenderedCardFace card={aCard(template, { relic: undefined })} width={300} size="large" />);
    // With `size="large"`, there can be a placeholder until the image has loaded, so the load is
    // reported before anything is checked. `UNSAFE_getByType` throws unless there is exactly one
    // `PlatformImage`.
    fireEvent(screen.UNSAFE_getByType(PlatformImage), 'load');
    expect(words(template)).toBe(text);
    // The width is 300 in each row, so the expected size varies only with the card type: inserts
    // and teams get half the width and height of players and streamers.
    const size = cardType === 'player' || cardType === 'streamer' ? '402x670' : '201x335';
    expect(imagesIn(screen.toJSON())).toEqual([`/card-template/render/${size}/${template.uuid}.png`]);
  },
);

// Each template gets all three kinds of statistics, and the design decides which of them appear:
// 84 from `playerStats`, 61 from `blastStats`, or 777 from `playerStatsV2`, which `words` replaces
// with `SCORE`. In the Blast row, `BLAST SCORE` is the printed title and not this placeholder.
test.each<[CardType, string, string]>([
  ['player', 'standard', 'A12 Season 2018 HANDLE 84'],
  ['player', 'full', 'A12 Season 2018 HANDLE'],
  ['player', 'blast_istanbul_2018_player_card', 'A12 HANDLE BLAST SCORE 61'],
  ['player', 'faceit_major_2018_player_card', 'A12 HANDLE 84'],
  ['player', 'base_2019', 'A12 Season 2018 HANDLE NAME SCORE ACC 1 IMP 2 AST 3 ENT 4 UTL 5 EXP 6'],
  ['player', 'full_2019', 'A12 Season 2018 HANDLE SCORE ACC 1 IMP 2 AST 3 ENT 4 UTL 5 EXP 6'],
  ['player', 'full_minimal', 'A12'],
  ['player', 'relic_2019', 'A12'],
  ['insert', 'standard', 'A12 Season 2018'],
  ['insert', 'base_2019', 'A12'],
  ['insert', 'currency_2019', ''],
  ['insert', 'streamer_mintBottomMiddle', 'A12 Season 2018'],
  ['team', 'base_2019', 'A12 Season 2018'],
  ['team', 'full_2019', 'A12'],
  ['streamer', 'tier3_streamer', 'A12 HANDLE NAME'],
  ['streamer', 'streamer_full', 'A12'],
  ['streamer', 'streamer_clips', 'A12'],
  ['streamer', 'streamer_millions', 'A12 1,200 NAME HANDLE'],
])('large cards of type %s with the design "%s" show the text "%s"', (cardType, variation, text) => {
  // Each axis gets a different score, so that two swapped axes would change the expected text.
  const axis = (score: number) => ({ name: '', short: '', score });
  const template = aTemplate(cardType, variation, {
    playerStats,
    blastStats: aBlast(61),
    limitedEdition: false,
    properties: { season: 2018 },
    playerStatsV2: {
      rating: axis(777),
      accuracy: axis(1),
      impact: axis(2),
      assists: axis(3),
      entry: axis(4),
      utility: axis(5),
      experience: axis(6),
    },
    streamerTwitch: { followers: 1200 },
  });
  const card = aCard(template, { relic: undefined, signatureImage: '/signature.png' });
  render(<LayeredCardFace card={card} width={300} />);
  expect(words(template)).toBe(text);
  // Images that aren't loaded in advance would appear too late.
  const fetched = Object.values(layerUrls(card))
    .flat()
    .map((uri) => ({ props: { source: { uri } }, children: null }));
  // The addresses were wrapped like rendered images so that `imagesIn` treats both sides alike.
  // `layerUrls` may list more images than the face shows, but not fewer.
  expect(imagesIn(fetched)).toEqual(expect.arrayContaining(imagesIn(screen.toJSON())));
});

test.each<[CardType, string, object]>([
  ['player', 'standard', { team: undefined }],
  ['player', 'standard', { player: undefined }],
  ['team', 'standard', { team: undefined }],
  ['streamer', 'streamer_full', { streamer: undefined }],
  ['relic', 'standard', { player: undefined }],
  ['player', 'standard', { cardType: undefined }],
])('cards of type %s with the design "%s" and %p render nothing', (cardType, variation, lack) => {
  // Assigning the missing part last puts `undefined` over whatever `aTemplate` has filled in.
  const card = aCard(Object.assign(aTemplate(cardType, variation), lack));
  render(
    <>
      <LayeredCardFace card={card} width={300} />
      <RenderedCardFace card={card} width={300} />
    </>,
  );
  // Both faces share one fragment, so the result is null only if neither of them renders anything.
  expect(screen.toJSON()).toBeNull();
});

test('unknown values are left out: country, followers, mint number', () => {
  const player = aTemplate('player', 'standard', { playerStats });
  // Destructuring drops the key `country` and keeps the rest of the player. The fallback object is
  // there for the type, as a template's player is optional.
  const { country: _, ...stateless } = player.player ?? { country: '' };
  const nobody = Object.assign({ ...player }, { player: stateless });
  render(<LayeredCardFace card={{ cardTemplate: nobody }} width={300} />);
  expect(imagesIn(screen.toJSON()).join()).not.toContain('flags');
  // The pattern finds the word `undefined` and texts that begin with digits and a slash, such as
  // `7/100`.
  expect(screen.queryByText(/undefined|^\d+\//)).toBeNull();
  const streamer = aTemplate('streamer', 'streamer_millions', { streamerTwitch: undefined });
  screen.rerender(<LayeredCardFace card={{ cardTemplate: streamer }} width={300} />);
  // Compared with `A12 1,200 NAME HANDLE` in the table above, both the mint number and the
  // followers are gone.
  expect(words(streamer)).toBe('NAME HANDLE');
});

test('the background of an event’s card covers the whole card', () => {
  const template = aTemplate('player', 'full_2019_both');
  // The background is expected to be the first image in the tree. Each call renders anew, and
  // `screen` then refers to the latest result.
  const backgroundOf = (designation: string) => {
    const treatment = { ...template.treatment, designation };
    render(<LayeredCardFace card={{ cardTemplate: { ...template, treatment } }} width={300} />);
    return screen.UNSAFE_getAllByType(PlatformImage)[0]?.props.style;
  };
  expect(backgroundOf('Event')).toMatchObject({ left: '0%', width: '100%' });
  // A margin of 6% on both sides leaves 88% for the background.
  expect(backgroundOf('Player')).toMatchObject({ left: '6%', width: '88%' });
});

test('a portrait for the card’s own treatment takes precedence over the general one', () => {
  const template = aTemplate('player', 'full');
  const owner = { id: 1, parentType: 'player', parentId: 1 };
  const portrait = (url: string, treatmentId?: number) => ({ ...owner, name: 'portrait', url, treatmentId });
  // The three portraits differ only in their address and treatment. The card's own one comes last,
  // so that simply taking the first portrait would fail the test.
  const images = [
    portrait('/general.png'),
    portrait('/other.png', -5),
    portrait('/own.png', template.treatment.id),
  ];
  const player = template.player && { ...template.player, images };
  render(<LayeredCardFace card={{ cardTemplate: { ...template, player } }} width={300} />);
  const shownImages = imagesIn(screen.toJSON()).join();
  expect(shownImages).toContain('/own.png');
  expect(shownImages).not.toMatch(/general|other/);
});
