/**
 * Types of the records that the service sends. They expect no more than the service promises: see `service/promised/`.
 * Fields that may be null are optional here, because the app drops nulls from responses.
 */
export type * from './achievements';
export type * from './amount';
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
