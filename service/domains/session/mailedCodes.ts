/*
 * Keeps one-time codes that prove a user can read the mail of an address. mailCode stores a code
 * and puts the mail in the outbox, hasValidCode tells whether the stored code still works, and
 * consumeCode checks what the user typed and removes the code after a match.
 */
import { refuse } from '../../core/Refusal';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';
import { newCode } from './authenticator';

const VALID_MILLISECONDS = 10 * 60 * 1000;
/** After this many wrong tries, the code becomes invalid, so that it can't be guessed. */
const MAX_TRIES = 10;

interface MailedCode {
  code: string;
  ends: number;
  tries: number;
}

/** The latest code for each purpose and email address, until it is used. */
const mailedCodes = domainState(() => new Map<string, MailedCode>());

type Purpose = 'verify' | 'reset';

const SUBJECTS: Record<Purpose, string> = {
  verify: 'Confirm your email address',
  reset: 'Choose a new password',
};

const keyOf = (purpose: Purpose, email: string) => `${purpose} ${email.trim().toLowerCase()}`;

export function hasValidCode(world: World, purpose: Purpose, email: string) {
  const known = mailedCodes(world).get(keyOf(purpose, email));
  return known !== undefined && known.ends > world.clock.now() && known.tries < MAX_TRIES;
}

export function mailCode(world: World, purpose: Purpose, email: string) {
  const { clock, outbox } = world;
  const code = newCode(6);
  // Overwrites an earlier code for the same key, and the wrong tries start again at 0.
  mailedCodes(world).set(keyOf(purpose, email), { code, ends: clock.now() + VALID_MILLISECONDS, tries: 0 });
  outbox.mails.unshift({ to: email, subject: SUBJECTS[purpose], code, sent: clock.date() });
}

export function consumeCode(world: World, purpose: Purpose, email: string, code: string) {
  const key = keyOf(purpose, email);
  const known = mailedCodes(world).get(key);
  if (!known || !hasValidCode(world, purpose, email))
    return refuse('This code has expired. Ask for a new one.');
  // Codes consist of capitals and digits, so small letters and surrounding spaces are forgiven.
  if (known.code !== code.trim().toUpperCase()) {
    known.tries += 1;
    return refuse('This code is not valid.');
  }
  mailedCodes(world).delete(key);
}
