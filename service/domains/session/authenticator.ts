import { createHmac, randomBytes } from 'node:crypto';

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const STEP_SECONDS = 30;

const randomText = (length: number, alphabet: string) =>
  [...randomBytes(length)].map((byte) => alphabet[byte % alphabet.length]).join('');

/** Creates a base32 secret, as authenticator apps expect it. */
export const newSecret = () => randomText(32, ALPHABET);

/** Creates a code without O, 0, I and 1, because they are easily confused. */
export const newCode = (length: number) => randomText(length, 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789');

function decodeSecret(secret: string) {
  const bits = [...secret].map((letter) => ALPHABET.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
}

/** Creates a code with digits only, because the app shows a number pad for it. */
export const newBackupCode = () => randomText(8, '0123456789');

/** The six-digit code that an authenticator app shows at this time. */
export function authenticatorCode(secret: string, milliseconds: number): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(milliseconds / 1000 / STEP_SECONDS)));
  const digest = createHmac('sha1', decodeSecret(secret)).update(counter).digest();
  const offset = digest.readUInt8(digest.length - 1) & 15;
  const number = (digest.readUInt32BE(offset) & 0x7fffffff) % 1_000_000;
  return String(number).padStart(6, '0');
}

/** Also accepts the previous and the next code, because the phone's clock may be off. */
export const isAuthenticatorCode = (secret: string, code: string, now: number) =>
  [-1, 0, 1].some((step) => authenticatorCode(secret, now + step * STEP_SECONDS * 1000) === code.trim());
