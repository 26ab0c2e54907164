import { journey } from './helpers/journey';
import { screenshotPages } from './helpers/screenshotPages';

/** Tall, so that a screenshot shows many cards. */
const WINDOW = { width: 390, height: 7000 };

/** Cards that are web pages take this long to appear with all their effects, in milliseconds. */
const DELAY = 4500;

export default journey(
  'The developer page with every kind of card, sticker and pack shows every image',
  async (user) => {
    await user.page.setViewportSize(WINDOW);
    await user.opensApp('/?screen=picture-book');
    await screenshotPages(user, { name: 'picture-book', delay: DELAY });
    await user.sees(/^pack /);
  },
);
