import { journey } from './helpers/journey';

/** Scrolls as fast as a hard swipe does. At that speed, the list shows only the cards' frames. */
async function scrollToEndAndBack(list: Element) {
  const end = list.scrollHeight - list.clientHeight;
  for (let distance = 0; distance < 2 * end; distance += 300) {
    list.scrollTop = distance < end ? distance : 2 * end - distance;
    await new Promise(requestAnimationFrame);
  }
  list.scrollTop = 0;
}

export default journey(
  'Users can open a missing card and see where to get it',
  async (user) => {
    user.expectsError(/Failed to load resource/);
    await user.opensAppSignedIn();
    await user.taps('Library');
    await user.taps(/^Core/);

    // The app retries once by itself, so two failures are needed.
    await user.service.injectFault({ path: 'collections/8/card-templates', kind: 'lose', times: 2 });
    await user.taps(/Tier 3 Legendary/i);
    await user.sees('0/4 Collected');
    await user.taps('TRY AGAIN');
    await user.takesScreenshot('collection');

    await user.taps(/NEED$/);
    await user.sees('Acquire Card');
    await user.sees('Market Listings');
    await user.takesScreenshot('missing card');
    await user.taps('Close');

    await user.taps('Back');
    await user.taps(/\bCommon/);
    await user.sees('x99+');
    await user.page.getByTestId('COLLECTION_GRID').evaluate(scrollToEndAndBack);
    await user.swipes([195, 700], [195, 300]);
    // The heading has scrolled away, so the top bar shows the collection's name.
    await user.sees(/^COMMON$/);
    await user.taps(/x99\+$/);
    await user.sees('Stack');
    await user.takesScreenshot('stack');
  },
  { isLean: true },
);
