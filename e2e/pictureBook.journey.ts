import { journey } from './frame/journey';
import { leafThrough } from './frame/leafThrough';

/** Tall, so that a page holds many cards. */
const PAGE = { width: 390, height: 7000 };

/** The cards' web pages stay covered for a while, and their light comes last. */
const SETTLING = 4500;

export default journey('A developer leafs through the picture book of all cards', async (player) => {
  await player.page.setViewportSize(PAGE);
  await player.opens('/?screen=picture-book');
  await leafThrough(player, { name: 'picture-book', settling: SETTLING });
  await player.sees(/^pack /);
});
