import { fontWeightExtraBold } from '@/theme/fonts';
import { scaledStyles } from '../scaledStyles';
import { CENTERED, faceText, fromLeft, fromRight, shadow } from '../textStyles';

const heavy = fontWeightExtraBold();

/** Keeps the mint number just above the number of copies. */
const FOOT = '8%';

/** Styles of the mint number, for the different positions in which the rendered images leave room for it. */
export const mintStyles = scaledStyles((fraction) => {
  const soft = shadow(fraction(350));
  return {
    /** The mint number is level with the rating, and above the number of copies. */
    standard: faceText(fraction(70), { ...fromRight('11%'), ...soft, bottom: '9.5%' }),
    footLine: faceText(fraction(55), { ...CENTERED, bottom: FOOT }),
    headLine: faceText(fraction(55), { ...CENTERED, top: '6.5%' }, heavy),
    lowerHeadLine: faceText(fraction(55), { ...CENTERED, top: '7.5%' }, heavy),
    footLeft: faceText(fraction(80), { ...fromLeft('14%'), bottom: '9%' }),
    insertFootLeft: faceText(fraction(80), { ...fromLeft('14%'), bottom: '9.5%' }),
    footRight: faceText(fraction(80), { ...fromRight('11%'), ...soft, bottom: '6%' }),
    headRight: faceText(fraction(70), { ...fromRight('13%'), top: '8%', zIndex: 11 }, heavy),
    smallFootRight: faceText(fraction(100), { ...fromRight('10.25%'), bottom: '5.25%', zIndex: 11 }),
    footMiddle: faceText(fraction(65), { ...CENTERED, ...soft, bottom: FOOT }),
    streamerFootRight: faceText(fraction(65), { ...fromRight('12.5%'), ...soft, bottom: '7.5%' }),
    underTeam: faceText(fraction(100), { ...CENTERED, bottom: '21%', zIndex: 11 }),
  };
});

export type MintPosition = keyof ReturnType<typeof mintStyles>;
