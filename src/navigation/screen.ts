/*
 * Builds the layout object that the navigation commands take, with its props checked against the
 * screen's id.
 */
import type { ScreenId, ScreenLayout, ScreenOptions, ScreenProps } from './types';

/**
 * `props` may be omitted only if all of the screen's props are optional, because only then does
 * `Partial` still satisfy the full type.
 */
type PropsArgument<Id extends ScreenId> =
  Partial<ScreenProps[Id]> extends ScreenProps[Id]
    ? [props?: ScreenProps[Id], place?: { id?: string; options?: ScreenOptions }]
    : [props: ScreenProps[Id], place?: { id?: string; options?: ScreenOptions }];

export function screen<Id extends ScreenId>(name: Id, ...[props, place]: PropsArgument<Id>): ScreenLayout {
  return { name, id: place?.id, props: props ?? {}, options: place?.options ?? {} };
}
