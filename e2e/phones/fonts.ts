import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import type { Platform } from './phone/Phone';

const FOLDER = join(__dirname, '../../assets/fonts');

const SYSTEM_FONTS = ['System', 'sans-serif', 'sans-serif-medium'];

/* Ids of the names in a font file's `name` table. */
const FAMILY = 1;
const POSTSCRIPT_NAME = 6;
/** The family's name in fonts with more than the usual four styles. Their `FAMILY` includes the weight. */
const TYPOGRAPHIC_FAMILY = 16;

/** Reads the names by which iPhones find a font: its family and its PostScript name. */
function readFontNames(file: Buffer): (string | undefined)[] {
  const tables = Array.from({ length: file.readUInt16BE(4) }, (_, index) => 12 + 16 * index);
  const table = tables.find((at) => file.toString('latin1', at, at + 4) === 'name') ?? 0;
  const start = file.readUInt32BE(table + 8);
  const texts = start + file.readUInt16BE(start + 4);
  const names = new Map<number, string>();
  for (let entry = 0; entry < file.readUInt16BE(start + 2); entry += 1) {
    const at = start + 6 + 12 * entry;
    const text = texts + file.readUInt16BE(at + 10);
    const characters = Buffer.from(file.subarray(text, text + file.readUInt16BE(at + 8)));
    // The file may contain a name in several encodings. Read it as UTF-16, which comes last and overwrites the others.
    if (characters.length % 2 === 0)
      names.set(file.readUInt16BE(at + 6), characters.swap16().toString('utf16le'));
  }
  return [names.get(TYPOGRAPHIC_FAMILY) ?? names.get(FAMILY), names.get(POSTSCRIPT_NAME)];
}

export type HasFont = (family: unknown, weight: unknown) => boolean;

export function fontCheck(platform: Platform): HasFont {
  const files = readdirSync(FOLDER).filter((file) => file.endsWith('.ttf'));
  if (platform === 'ios') {
    const names = new Set<unknown>(files.flatMap((file) => readFontNames(readFileSync(join(FOLDER, file)))));
    return (family) => names.has(family) || SYSTEM_FONTS.includes(String(family));
  }
  // Android finds a font by its file name. For bold text it looks for another file, which the app doesn't include.
  const names = new Set<unknown>(files.map((file) => parse(file).name));
  return (family, weight) =>
    SYSTEM_FONTS.includes(String(family)) || (names.has(family) && !/bold|[7-9]00/.test(String(weight)));
}
