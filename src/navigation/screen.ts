import type { ScreenId, ScreenLayout, ScreenOptions, ScreenProps } from './types';

type PropsArgument<Id extends ScreenId> =
  Partial<ScreenProps[Id]> extends ScreenProps[Id]
    ? [props?: ScreenProps[Id], place?: { id?: string; options?: ScreenOptions }]
    : [props: ScreenProps[Id], place?: { id?: string; options?: ScreenOptions }];

/** Names a screen to show, with its properties, and optionally a fixed component id and options. */
export function screen<Id extends ScreenId>(name: Id, ...[props, place]: PropsArgument<Id>): ScreenLayout {
  return { name, id: place?.id, props: props ?? {}, options: place?.options ?? {} };
}
