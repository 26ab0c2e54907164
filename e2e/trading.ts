import type { LeaderboardListEntry, OwnUser } from '@service/records';
import type { Account, LocalService } from './helpers/LocalService';
import type { User } from './helpers/User';

export async function startTrade(user: User) {
  await user.taps('Trading');
  await user.taps('FIND USERS');
  await user.types('Who are you looking for?', 'rival');
  await user.taps('rival');
  await user.sees('You are offering a trade to');
}

/** `add` is the label of the button to tap first. */
export async function pickCard(user: User, add: string, collection: RegExp) {
  await user.taps(add);
  await user.taps(/^Core/i);
  await user.taps(collection);
  // By default, only cards that the receiver doesn't have are listed. Show all cards.
  await user.taps('NEED ONLY');
  const tiles = user.page.getByTestId('COLLECTION_GRID').getByRole('button').filter({ visible: true });
  await user.tapsElement(tiles.first());
  await user.taps(/, [A-F]\d+$/);
  await user.taps('DONE');
}

/** How the open trade would change the user's score and the partner's, as shown on the screen. */
export async function readScoreChange({ page }: User): Promise<number[]> {
  const bar = page
    .getByLabel(/Delta$/)
    .filter({ visible: true })
    .last();
  return (await bar.innerText()).match(/[+-]?\d+$/gm)?.map(Number) ?? [];
}

/** An account's score in the app's default category, as the app shows it: ten times the service's number. */
export async function fetchScore(service: LocalService, account?: Account): Promise<number> {
  const { id } = await service.get<OwnUser>('user/info', account);
  const rows = await service.get<LeaderboardListEntry[]>(`leaderboards/categories/1/users/${id}`);
  return Math.round(10 * (rows.find(({ user }) => user.id === id)?.score ?? 0));
}
