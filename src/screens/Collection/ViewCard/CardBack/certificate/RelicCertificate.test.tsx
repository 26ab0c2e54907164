/*
 * Renders the certificate for a relic card minted in a seeded service and checks which texts
 * appear. The tests change single template fields through `show` and then look up texts with
 * `isThere`.
 */
import { createService } from '@service/createService';
import { render, screen } from '@testing-library/react-native';
import type { CardTemplate } from '@/data/records';
import type { PaneProps } from '../PaneProps';
import { RelicCertificate } from './RelicCertificate';

const { catalogue, items } = createService({ seed: 'relics' }).world;
const design = catalogue.cardTemplates.find(
  ({ cardType, treatment }) => cardType === 'player' && treatment.variation === 'relic_2019',
);
/**
 * The cast promises the template that `PaneProps` requires.
 */
const card = items.whole(items.mintCard(design?.id ?? 0)) as PaneProps['card'];

/**
 * Written out instead of imported, so the tests don't silently follow a change of the constant.
 */
const UNUSED = 'non-game_used,_unredeemed_relics';
const show = (parts: Partial<CardTemplate> = {}, relic = card.relic) =>
  render(
    <RelicCertificate
      card={{ ...card, relic, cardTemplate: { ...card.cardTemplate, ...parts } }}
      baseRatio={1}
    />,
  );
/**
 * `queryByText` returns null where `getByText` would throw, so absence can be checked too. A
 * string has to match the whole text, a pattern just a part.
 */
const isThere = (text: string | RegExp) => screen.queryByText(text) !== null;

test('the certificate of an item that was used in a game names the player and the tournament', () => {
  show();
  const { player } = card.cardTemplate;
  // The pattern stops at the first digit of the time, which leaves the hour open.
  expect(
    [player?.handle ?? '', 'Game Used Location', 'September 20th 2019', /^Oct 2nd 2019, \d/].map(isThere),
  ).toEqual([true, true, true, true]);
  expect(isThere(`"${card.relic?.name}"`)).toBe(true);
});

test.each(['rarity', 'cardRarity', 'card_rarity'])(
  'the certificate of an unused item, recognized by its %s, doesn’t mention a game',
  (field) => {
    show({ [field]: UNUSED });
    // The name tag row proves that the certificate was rendered at all.
    expect(['Game Date', /used in game/, 'Name Tag'].map(isThere)).toEqual([false, false, true]);
  },
);

test('there is no player’s signature for an unused relic, and no values for a card without an item', () => {
  const { treatment, player } = card.cardTemplate;
  show({ treatment: { ...treatment, designation: UNUSED } });
  expect(isThere(player?.handle ?? '')).toBe(false);
  show({ player: undefined }, undefined);
  expect(['Certificate of Origin', 'Relic Minted', /Invalid|undefined/].map(isThere)).toEqual([
    true,
    true,
    false,
  ]);
});
