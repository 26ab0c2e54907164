import type { Random } from './random';
import { DAY } from './time';
import { type Account, hashPassword, type NewAccount } from './users';
import type { World } from './World';

const PASSWORD = 'collector';
/** Shared by all worlds, because hashing a password is slow on purpose. */
const HASHED = hashPassword(PASSWORD);

type WorldParts = Pick<World, 'users' | 'funds' | 'clock' | 'random'>;

/** The accounts that you can sign in with. `npm start` prints the first one. */
export const DEMO = { email: 'demo@nuvra.test', username: 'collector', password: PASSWORD };
export const RIVAL = { email: 'rival@nuvra.test', username: 'rival', password: PASSWORD };
export const UNVERIFIED = { email: 'new@nuvra.test', username: 'newcomer', password: PASSWORD };
export const STAFF = { email: 'staff@nuvra.test', username: 'curator', password: PASSWORD };
export const TWO_FACTOR = { email: 'secure@nuvra.test', username: 'carefulcat', password: PASSWORD };

/** Whether the user starts with results in the game: `DEMO`, `RIVAL` and all users that no one can sign in as. */
export const hasPlayedBefore = ({ email }: Account) =>
  !email || email === DEMO.email || email === RIVAL.email;

/** Enter this secret in any authenticator app to get sign-in codes for `TWO_FACTOR`. */
const TWO_FACTOR_SECRET = 'JBSWY3DPEHPK3PXPJBSWY3DPEHPK3PXP';

const FIRST_WORDS = [
  ...[
    'amber',
    'brave',
    'cosmic',
    'dusty',
    'early',
    'fancy',
    'golden',
    'hidden',
    'icy',
    'jolly',
    'keen',
    'lucky',
  ],
  ...['misty', 'noble', 'odd', 'proud', 'quick', 'rusty', 'silent', 'tidy'],
];
const LAST_WORDS = [
  ...['badger', 'comet', 'drifter', 'falcon', 'gecko', 'harbor', 'juggler', 'lantern', 'magpie', 'nomad'],
  ...['orbit', 'pirate', 'ranger', 'sparrow', 'tinker', 'walrus'],
];
const DEMO_COUNTRY = 'de';
const COUNTRIES = ['us', 'de', 'br', 'se', 'pl', 'in', 'gb', 'fr', 'dk', 'th', 'au', 'ua', 'id', 'ca'];

/** Number of users that no one can sign in as. They fill leaderboards, the market and the game. */
const CROWD = 110;

/** Puts about half of the users in the demo user's country, so that its regional leaderboard has several pages. */
const countryOf = (place: number, random: Random) =>
  place % 2 === 0 ? DEMO_COUNTRY : random.pick(COUNTRIES);

function seedCrowd({ users }: WorldParts, random: Random) {
  const names = FIRST_WORDS.flatMap((first) => LAST_WORDS.map((last) => `${first}_${last}`));
  random.some(names, CROWD).forEach((username, place) => {
    const user = users.add({
      username,
      country: countryOf(place, random),
      verifiedEmail: true,
      // The first six are staff, professional players and influencers.
      group: place < 6 ? (place % 3) + 1 : 0,
    });
    if (place % 5 !== 0) user.avatar = `/art/user/${user.id}/avatar.png`;
  });
}

function addSignIn({ users }: WorldParts, { email, username }: typeof DEMO, more: Partial<NewAccount> = {}) {
  const account: Account = users.add({ email, username, verifiedEmail: true, ...more });
  account.avatar = `/art/user/${account.id}/avatar.png`;
  account.password = HASHED;
  return account;
}

function seedReferrals({ users }: WorldParts, demo: Account) {
  for (const user of users.all().slice(-7)) {
    user.referredBy = demo.id;
    user.referredEarnings = 1.5;
    demo.referralEarnings += 1.5;
  }
}

function seedFunds({ funds, clock }: WorldParts, demo: Account, rival: Account) {
  clock.ago(40 * DAY, () => {
    funds.change(
      demo.id,
      { usd: 260, deruduvi: 9000, silvercoins: 90_000, craftingcoins: 900 },
      'Welcome to Nuvra',
    );
    funds.change(
      rival.id,
      { usd: 500, deruduvi: 20_000, silvercoins: 150_000, craftingcoins: 500 },
      'Welcome to Nuvra',
    );
  });
  for (let day = 30; day > 0; day--) {
    clock.ago(day * DAY, () => {
      if (day % 2 === 0) funds.change(demo.id, { silvercoins: -250 }, 'Bought pack', 'Season 2022 Pack');
      else funds.change(demo.id, { deruduvi: 15 }, 'Quest reward', 'Play 3 matches');
    });
  }
}

export function seedUsers(world: WorldParts) {
  const random = world.random('people');
  const demo = addSignIn(world, DEMO, { country: DEMO_COUNTRY });
  const rival = addSignIn(world, RIVAL, { country: 'se' });
  addSignIn(world, UNVERIFIED, { verifiedEmail: false, country: 'us' });
  addSignIn(world, TWO_FACTOR, {
    country: 'gb',
    twoFactorEnabled: true,
    twoFactor: { secret: TWO_FACTOR_SECRET, backupCode: '40718236' },
  });
  seedCrowd(world, random);
  seedReferrals(world, demo);
  addSignIn(world, STAFF, { group: 1, country: undefined });
  seedFunds(world, demo, rival);
}
