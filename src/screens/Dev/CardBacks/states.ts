import type { Card } from '@/data/records';

const LONG = 'Wolfeschlegelsteinhausen the Unforgettable';

export function withLongNames(card: Card): Card {
  const { cardTemplate: template, history } = card;
  const person = { username: LONG.replaceAll(' ', '_'), avatar: '/assets/images/default.png' };
  return {
    ...card,
    mintNumber: 1_234_567,
    history: history?.map((entry) => ({ ...entry, receiver: person, sender: person })),
    cardTemplate: template && {
      ...template,
      title: `${LONG} | ${template.title}`,
      inCirculation: 1_000_000,
      treatment: { ...template.treatment, name: LONG, tier: 'Blast Pro Series 2018 Holographic' },
      player: template.player && { ...template.player, handle: LONG, name: LONG },
      streamer: template.streamer && { ...template.streamer, handle: LONG },
    },
  };
}

export const withoutOptionalData = (card: Card): Card => ({
  ...card,
  rating: undefined,
  relic: undefined,
  history: [],
  cardTemplate: card.cardTemplate && {
    ...card.cardTemplate,
    treatment: { ...card.cardTemplate.treatment, images: [] },
    player: undefined,
    team: undefined,
    streamer: undefined,
    playerStats: undefined,
    playerStatsBack: undefined,
    playerStatsV2: undefined,
    blastStats: undefined,
  },
});
