import { lookOf } from '../art/looks';
import type { Domain } from '../Domain';
import { cardPreview } from '../pages/cardPreview';

const BLANK = '/cdn/assets/images/blank.png';

/** The pages that show newer cards: drawn ones and moving ones. */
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
    // The model's address names the template.
    const uuid = context.req.query('modelUrl')?.match(/([\w-]+)\.gltf$/)?.[1] ?? '';
    const template = catalogue.findCardTemplateByUuid(uuid);
    const picture = template ? `/cdn/card-template/render/402x670/${template.uuid}.png` : BLANK;
    return context.html(cardPreview(picture, { isTurning: true, isMute }));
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
