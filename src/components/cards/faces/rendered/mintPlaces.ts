import { fontWeightExtraBold } from '@/theme/fonts';
import { scaledStyles } from '../scaledStyles';
import { ACROSS, fromLeft, fromRight, overFace, shadow } from '../textStyles';

const heavy = fontWeightExtraBold();

/** Just above the count that hangs over a small tile's lower edge. */
const FOOT = '8%';

/** Where a finished picture leaves room for the mint. */
export const mintPlaces = scaledStyles((fraction) => {
  const soft = shadow(fraction(350));
  return {
    /** On a line with the rating, and clear of the tile's count. */
    standard: overFace(fraction(70), { ...fromRight('11%'), ...soft, bottom: '9.5%' }),
    footLine: overFace(fraction(55), { ...ACROSS, bottom: FOOT }),
    headLine: overFace(fraction(55), { ...ACROSS, top: '6.5%' }, heavy),
    lowerHeadLine: overFace(fraction(55), { ...ACROSS, top: '7.5%' }, heavy),
    footLeft: overFace(fraction(80), { ...fromLeft('14%'), bottom: '9%' }),
    insertFootLeft: overFace(fraction(80), { ...fromLeft('14%'), bottom: '9.5%' }),
    footRight: overFace(fraction(80), { ...fromRight('11%'), ...soft, bottom: '6%' }),
    headRight: overFace(fraction(70), { ...fromRight('13%'), top: '8%', zIndex: 11 }, heavy),
    smallFootRight: overFace(fraction(100), { ...fromRight('10.25%'), bottom: '5.25%', zIndex: 11 }),
    footMiddle: overFace(fraction(65), { ...ACROSS, ...soft, bottom: FOOT }),
    streamerFootRight: overFace(fraction(65), { ...fromRight('12.5%'), ...soft, bottom: '7.5%' }),
    underTeam: overFace(fraction(100), { ...ACROSS, bottom: '21%', zIndex: 11 }),
  };
});

export type MintPlace = keyof ReturnType<typeof mintPlaces>;
