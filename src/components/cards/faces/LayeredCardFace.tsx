/*
 * Chooses how to draw a card from separate layers: relics go to `RelicFace`, and other cards to
 * `LayeredFace`, with the family that matches their card type.
 */
import type { ShownCard } from '../types';
import { faceContent } from './layered/content';
import { insertFaces } from './layered/inserts';
import { LayeredFace } from './layered/LayeredFace';
import { playerFaces } from './layered/players';
import { streamerFaces } from './layered/streamers';
import { teamFaces } from './layered/teams';
import { RelicFace } from './RelicFace';

const FAMILIES = { player: playerFaces, insert: insertFaces, team: teamFaces, streamer: streamerFaces };

interface Props {
  card: ShownCard;
  width?: number;
  ghost?: boolean;
  thumbnail?: boolean;
  /** On a relic card, shows the video and the details of its in-game item. By default, true for wide cards. */
  fullView?: boolean;
}

export function LayeredCardFace({ card, width, ghost, thumbnail, fullView }: Props) {
  const template = card.cardTemplate;
  if (!template) return null;
  // This must come before the lookup: `FAMILIES` has no entry for relics, and `RelicFace` can do
  // without a width.
  if (card.relic || template.cardType === 'relic') {
    return <RelicFace card={card} width={width} ghost={ghost} fullView={fullView} />;
  }
  const family = FAMILIES[template.cardType];
  // A family lists in `needs` the template parts it depends on, so an incomplete template draws
  // nothing.
  if (!family || !width || family.needs.some((part) => !template[part])) return null;
  const content = faceContent(card, template, width, thumbnail);
  return <LayeredFace family={family} content={content} width={width} ghost={ghost} />;
}
