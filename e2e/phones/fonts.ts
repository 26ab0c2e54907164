import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import type { Platform } from './phone/Phone';

const FOLDER = join(__dirname, '../../assets/fonts');

/** The phones' own. */
const SYSTEM = ['System', 'sans-serif', 'sans-serif-medium'];

/* The names inside a font file, by their numbers there. */
const FAMILY = 1;
const POSTSCRIPT_NAME = 6;
/** Of a family with many weights. Then the first is the name of this weight alone. */
const WHOLE_FAMILY = 16;

/** By what an iPhone finds a font file. */
function namesInside(file: Buffer): (string | undefined)[] {
  const tables = Array.from({ length: file.readUInt16BE(4) }, (_, place) => 12 + 16 * place);
  const table = tables.find((at) => file.toString('latin1', at, at + 4) === 'name') ?? 0;
  const start = file.readUInt32BE(table + 8);
  const texts = start + file.readUInt16BE(start + 4);
  const names = new Map<number, string>();
  for (let entry = 0; entry < file.readUInt16BE(start + 2); entry += 1) {
    const at = start + 6 + 12 * entry;
    const text = texts + file.readUInt16BE(at + 10);
    const letters = Buffer.from(file.subarray(text, text + file.readUInt16BE(at + 8)));
    // A name may stand there more than once; the last is in this encoding.
    if (letters.length % 2 === 0) names.set(file.readUInt16BE(at + 6), letters.swap16().toString('utf16le'));
  }
  return [names.get(WHOLE_FAMILY) ?? names.get(FAMILY), names.get(POSTSCRIPT_NAME)];
}

export type HasFont = (family: unknown, weight: unknown) => boolean;

/** Tells whether a phone can set text in a font. */
export function fontsOf(platform: Platform): HasFont {
  const files = readdirSync(FOLDER).filter((file) => file.endsWith('.ttf'));
  if (platform === 'ios') {
    const names = new Set<unknown>(files.flatMap((file) => namesInside(readFileSync(join(FOLDER, file)))));
    return (family) => names.has(family) || SYSTEM.includes(String(family));
  }
  // Android goes by the file's name, and for bold text by that of a further file, which we don't have.
  const names = new Set<unknown>(files.map((file) => parse(file).name));
  return (family, weight) =>
    SYSTEM.includes(String(family)) || (names.has(family) && !/bold|[7-9]00/.test(String(weight)));
}
