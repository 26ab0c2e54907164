/*
 * Finds the background picture for a tier's look by its name. There is no fallback, so each name
 * that a look can have needs an entry under exactly that key.
 */
import common from '@assets/images/backgrounds/packopening/common.jpg';
import crafting from '@assets/images/backgrounds/packopening/crafting.jpg';
import epic from '@assets/images/backgrounds/packopening/epic.jpg';
import legendary from '@assets/images/backgrounds/packopening/legendary.jpg';
import superior from '@assets/images/backgrounds/packopening/superior.jpg';
import uncommon from '@assets/images/backgrounds/packopening/uncommon.jpg';
import type { TierLook } from '@/components/cards/tierLook';

const BACKGROUNDS = { common, uncommon, superior, epic, legendary, crafting };

export const backgroundOf = ({ name }: TierLook): number => BACKGROUNDS[name];
