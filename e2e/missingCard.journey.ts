import { journey } from './frame/journey';

/** As after hard swipes: the cards wait until the list is calm. */
async function flyToEndAndBack(list: Element) {
  const end = list.scrollHeight - list.clientHeight;
  for (let way = 0; way < 2 * end; way += 300) {
    list.scrollTop = way < end ? way : 2 * end - way;
    await new Promise(requestAnimationFrame);
  }
  list.scrollTop = 0;
}

export default journey(
  'A collector finds a card that is missing, and where to get it',
  async (player) => {
    player.expectsError(/Failed to load resource/);
    await player.opensSignedIn();
    await player.taps('Library');
    await player.taps(/^Core/);

    // Both attempts of the app to read the cards fail.
    await player.service.fault({ path: 'collections/8/card-templates', kind: 'lose', times: 2 });
    await player.taps(/Tier 3 Legendary/i);
    await player.sees('0/4 Collected');
    await player.taps('TRY AGAIN');
    await player.shows('collection');

    await player.taps(/NEED$/);
    await player.sees('Acquire Card');
    await player.sees('Market Listings');
    await player.shows('missing card');
    await player.taps('Close');

    await player.taps('Back');
    await player.taps(/\bCommon/);
    await player.sees('x99+');
    await player.page.getByTestId('COLLECTION_GRID').evaluate(flyToEndAndBack);
    await player.swipes([195, 700], [195, 300]);
    // The bar has taken up the name that has left with the cards.
    await player.sees(/^COMMON$/);
    await player.taps(/x99\+$/);
    await player.sees('Stack');
    await player.shows('stack');
  },
  { isLean: true },
);
