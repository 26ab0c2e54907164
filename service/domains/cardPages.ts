import { lookOf } from '../art/looks';
import type { Domain } from '../Domain';
import { cardPreview } from '../pages/cardPreview';

const BLANK = '/cdn/assets/images/blank.png';

/**
 * The web pages that the app embeds to show newer cards: as an SVG image, or as a turning image instead of a 3D model.
 */
export const cardPages: Domain = ({ web, world, dev }) => {
  const { items, catalogue } = world;
  let isMute = false;

  web.get('/svg-preview.html', (context) => {
    const card = items.cardByUuid(context.req.query('uuid') ?? '');
    const level = context.req.query('level') || String(card?.level ?? 1);
    if (!card) return context.html(cardPreview(BLANK, { isMute }));
    const folder = `/cdn/card/${card.id}/${Number.parseInt(level, 10) || 1}`;
    const { treatment } = catalogue.cardTemplate(card.cardTemplateId);
    const foil = lookOf(treatment.tier).frame >= 3 ? `${folder}/foil.png` : undefined;
    return context.html(cardPreview(`${folder}/full.svg`, { foil, isMute }));
  });

  web.get('/3d-preview.html', (context) => {
    // The URL of the 3D model contains the template's uuid.
    const uuid = context.req.query('modelUrl')?.match(/([\w-]+)\.gltf$/)?.[1] ?? '';
    const template = catalogue.findCardTemplateByUuid(uuid);
    const image = template ? `/cdn/card-template/render/402x670/${template.uuid}.png` : BLANK;
    return context.html(cardPreview(image, { isTurning: true, isMute }));
  });

  dev.action(
    'mute-card-pages',
    'Stop card pages from reporting that they’ve loaded',
    { mute: ['true', 'false'] },
    (input) => {
      isMute = input.flag('mute') ?? true;
    },
  );
};
