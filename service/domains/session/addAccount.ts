import type { Account, NewAccount } from '../../world/users';
import type { World } from '../../world/World';

/** One of each category, free for every new collector. */
const FIRST_PACKS = ['Starter Pack', 'Streamer Pack', 'Mobile Pack', 'Tier One Pack'];

export function addAccount({ users, catalogue, items }: World, fields: NewAccount): Account {
  const account = users.add(fields);
  for (const { id, name } of catalogue.packTemplates) {
    if (FIRST_PACKS.includes(name)) items.addPack(id, account.id);
  }
  return account;
}
