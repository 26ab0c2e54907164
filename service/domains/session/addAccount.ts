import type { Account, NewAccount } from '../../world/users';
import type { World } from '../../world/World';

/** One of each category, free for every new collector. */
const FIRST_PACKS = ['Starter Pack', 'Streamer Pack', 'Mobile Pack', 'Tier One Pack'];

/** Whose cards are in the pack of the game's tutorial, which says that they are in the Library. */
const FIRST_PLAYERS = ['Glen', 'Ivko', 'Wrenn', 'Lyng', 'Mirou', 'Brixx'];

export function addAccount({ users, catalogue, items }: World, fields: NewAccount): Account {
  const account = users.add(fields);
  for (const { id, name } of catalogue.packTemplates) {
    if (FIRST_PACKS.includes(name)) items.addPack(id, account.id);
  }
  for (const player of FIRST_PLAYERS) {
    const start = `${player} | `.toUpperCase();
    // The newest and commonest come first.
    const template = catalogue.cardTemplates.find(
      (one) => one.title.toUpperCase().startsWith(start) && items.canMint(one),
    );
    if (template) items.mintCard(template.id, account.id);
  }
  return account;
}
