import { RIVAL } from '@service/world/seedUsers';
import { journey } from './helpers/journey';
import type { User } from './helpers/User';

export default journey('Users can chat with everyone and with a trading partner', async (user) => {
  const rival = await user.addsPhone();
  await Promise.all([user.opensAppSignedIn(), rival.opensAppSignedIn(RIVAL)]);
  const write = async (sender: User, text: string) => {
    await sender.types('Type your message here', text);
    await sender.taps('Send');
  };

  for (const one of [user, rival]) {
    await one.taps('Trading');
    await one.taps('TRADE CHAT');
    await one.sees('Who collects stickers?');
  }
  await write(user, 'I do!');
  await rival.sees('I do!');
  await write(rival, 'Then have a look at your offers');
  await user.sees('Then have a look at your offers');
  await user.takesScreenshot('public chat');

  // After sending a message, closing an alert must not focus the text field, or the phone's keyboard would open again.
  await user.service.do('live-event', { user: 'collector', type: 'fullscreen-alert' });
  await user.taps('CLOSE ME');
  await user.noLongerSees('CLOSE ME');
  await user.page.locator(':focus').waitFor();
  if (await user.page.locator('textarea:focus').count()) throw new Error('The keyboard has opened again');

  const findBox = async (text: string) =>
    (await user.page.getByText(text).boundingBox()) ?? { x: 0, y: 0, height: 0 };
  // A long press on a message asks whether to copy it. Lifting the finger must not press a button of that dialog.
  const { x, y: top } = await findBox('Then have a look at your offers');
  await user.swipes([x, top], [x, top], { steps: 50 });
  await user.taps('Cancel');
  await user.service.do('rival-writes', { text: `My cat${'\n'.repeat(1000)}!` });
  // Measure this tall message before more arrive: messages far outside the screen aren't rendered.
  const { height } = await findBox('My cat');
  if (height < 1000 || height > 2000) throw new Error(`A message is ${height} points high`);

  // When many messages arrive, the chat keeps showing the newest.
  const messages = Array.from({ length: 12 }, (_, count) => `Meow${' meow'.repeat(count * 5)}`);
  for (const text of [...messages, 'It wants to trade too']) await user.service.do('rival-writes', { text });
  await user.sees('It wants to trade too');
  // Wait until the list has stopped scrolling.
  await user.page.waitForTimeout(1000);
  await user.takesScreenshot('newest messages');
  const { y } = await findBox('It wants to trade too');
  if (y > 844) throw new Error(`The newest message is at ${y}, below the screen`);

  for (const one of [user, rival]) await one.taps('Close');
  await rival.taps('OUTGOING');
  await rival.taps(/^You have sent an offer to/);
  await rival.taps('Trade Chat, collector');
  await user.taps(/^rival has sent an offer/);
  await user.taps('Trade Chat, rival');
  await write(rival, 'Two stickers for one pack?');
  await user.sees('Two stickers for one pack?');
  await user.takesScreenshot('private chat');
  await write(user, 'Deal');
  await rival.sees('Deal');

  // When the user leaves the chat while typing, the focus must return to the button that opened it. No focus ring may
  // show, because the user tapped that button.
  await user.page.getByLabel('Type your message here').last().tap();
  await user.page.keyboard.type('But');
  await user.goesBack();
  await user.finds('Trade Chat, rival').and(user.page.locator(':focus')).waitFor();
  if (await user.page.locator(':focus-visible').count()) throw new Error('There is a focus ring');
});
