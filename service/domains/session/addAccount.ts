import { randomUUID } from 'node:crypto';
import { TUTORIAL_CARDS } from '../../world/catalogue/tutorialCards';
import type { Account, NewAccount } from '../../world/users';
import type { World } from '../../world/World';

const FIRST_PACKS = ['Starter Pack', 'Streamer Pack', 'Mobile Pack', 'Tier One Pack'];

export function addAccount({ users, catalogue, items }: World, fields: NewAccount): Account {
  const account = users.add(fields);
  // After a restart, the seed would give another user the same uuid, and an old session would sign in as that user.
  account.uuid = randomUUID();
  for (const { id, name } of catalogue.packTemplates) {
    if (FIRST_PACKS.includes(name)) items.addPack(id, account.id);
  }
  // The tutorial tells new users that the cards from its pack are in their Library, so add them.
  for (const { handle, tier } of TUTORIAL_CARDS) {
    const template = catalogue.cardTemplates.find(
      (one) =>
        one.title.toLowerCase().startsWith(`${handle} | `) &&
        one.treatment.tier === tier &&
        items.canMint(one),
    );
    if (template) items.mintCard(template.id, account.id);
  }
  return account;
}
