import type { Random } from './random';
import { DAY } from './time';
import { type Account, hashed, type NewAccount } from './users';
import type { World } from './World';

const PASSWORD = 'collector';
/** Hashing is slow by intent, so all worlds share this. */
const HASHED = hashed(PASSWORD);

type People = Pick<World, 'users' | 'funds' | 'clock' | 'random'>;

/** The accounts to sign in with; `npm start` shows the first. */
export const DEMO = { email: 'demo@nuvra.test', username: 'collector', password: PASSWORD };
export const RIVAL = { email: 'rival@nuvra.test', username: 'rival', password: PASSWORD };
export const UNVERIFIED = { email: 'new@nuvra.test', username: 'newcomer', password: PASSWORD };
export const STAFF = { email: 'staff@nuvra.test', username: 'curator', password: PASSWORD };
export const TWO_FACTOR = { email: 'secure@nuvra.test', username: 'carefulcat', password: PASSWORD };

/** The crowd and the two players; whoever else signs in has their first match before them. */
export const hasPlayedBefore = ({ email }: Account) =>
  !email || email === DEMO.email || email === RIVAL.email;

/** The second factor of the account that has one: an ordinary authenticator secret. */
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

const CROWD = 110;

/** Every other one lives where the demonstration user does, whose regional board so has several pages. */
const countryOf = (place: number, random: Random) =>
  place % 2 === 0 ? DEMO_COUNTRY : random.pick(COUNTRIES);

function seedCrowd({ users }: People, random: Random) {
  const names = FIRST_WORDS.flatMap((first) => LAST_WORDS.map((last) => `${first}_${last}`));
  random.some(names, CROWD).forEach((username, place) => {
    const user = users.add({
      username,
      country: countryOf(place, random),
      verifiedEmail: true,
      // A few staff, professionals and influencers.
      group: place < 6 ? (place % 3) + 1 : 0,
    });
    if (place % 5 !== 0) user.avatar = `/art/user/${user.id}/avatar.png`;
  });
}

function addSignIn({ users }: People, { email, username }: typeof DEMO, more: Partial<NewAccount> = {}) {
  const account: Account = users.add({ email, username, verifiedEmail: true, ...more });
  account.avatar = `/art/user/${account.id}/avatar.png`;
  account.password = HASHED;
  return account;
}

/** Some of the crowd came through the demonstration user. */
function seedReferrals({ users }: People, demo: Account) {
  for (const user of users.all().slice(-7)) {
    user.referredBy = demo.id;
    user.referredEarnings = 1.5;
    demo.referralEarnings += 1.5;
  }
}

function seedFunds({ funds, clock }: People, demo: Account, rival: Account) {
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

export function seedUsers(people: People) {
  const random = people.random('people');
  const demo = addSignIn(people, DEMO, { country: DEMO_COUNTRY });
  const rival = addSignIn(people, RIVAL, { country: 'se' });
  addSignIn(people, UNVERIFIED, { verifiedEmail: false, country: 'us' });
  addSignIn(people, TWO_FACTOR, {
    country: 'gb',
    twoFactorEnabled: true,
    twoFactor: { secret: TWO_FACTOR_SECRET, backupCode: '40718236' },
  });
  seedCrowd(people, random);
  seedReferrals(people, demo);
  addSignIn(people, STAFF, { group: 1, country: undefined });
  seedFunds(people, demo, rival);
}
