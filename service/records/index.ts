/**
 * Types of all records that this service sends. Most are the app's own, from `@/data/records`. The others are stricter,
 * because this service sends more than the app relies on.
 */
export type * from './achievements';
export type * from './calendar';
export type * from './cards';
export type * from './cardTemplates';
export type * from './catalogue';
export type * from './collections';
export type * from './crafting';
export type * from './frames';
export type * from './game';
export type * from './images';
export type * from './liveEvents';
export type * from './market';
export type * from './packs';
export type * from './profiles';
export type * from './relics';
export type * from './rosters';
export type * from './settings';
export type * from './spinner';
export type * from './stickers';
export type * from './store';
export type * from './trades';
export type * from './treatments';
export type * from './users';
