/**
 * What the service sends, in one place for type imports; nothing here exists at run time. These types ask no more
 * than the service promises (`service/promised/`). A field that it may leave out or send as null is optional: the
 * app reads null as absent.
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
