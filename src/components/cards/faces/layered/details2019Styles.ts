/*
 * Holds the style sheets for the details of the 2019 player designs: the rating, the statistics,
 * and the flag and team logo. `columnsSheet` and `rowSheet` have the same keys, so a component can
 * switch between the two arrangements by choosing a sheet. A key added to one is therefore needed
 * in the other too. `roleIconSheet` holds the sizes of the role icon separately.
 */
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { scaledStyles } from '../scaledStyles';
import { russoOne } from '../textStyles';

/**
 * `as const` keeps 'center' a literal type. As a plain string, it wouldn't be accepted as a text
 * alignment.
 */
const ratingNumber = (fontSize: number) =>
  ({ ...russoOne, fontSize, color: colors.white, textAlign: 'center' }) as const;

/**
 * Statistics wrap into rows of three: three times 33% is 99%, and a fourth no longer fits. Six
 * statistics thus fill two rows. Within a statistic, the first child is on the left, and both
 * texts share a baseline although their font sizes differ.
 */
export const columnsSheet = scaledStyles((fraction) => ({
  block: { position: 'absolute', left: '6%', top: '10%', right: '6%', bottom: '10%', zIndex: 10 },
  rating: { position: 'absolute', top: 0, left: '16%', alignItems: 'center', zIndex: 10 },
  ratingRight: { position: 'absolute', top: 0, right: '16%', alignItems: 'center', zIndex: 10 },
  ratingNumber: ratingNumber(fraction(25)),
  stats: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '1%',
    padding: fraction(60),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  stat: { width: '33%', flexDirection: 'row', alignItems: 'baseline', paddingBottom: fraction(200) },
  label: {
    ...fontWeightExtraBold(),
    fontSize: fraction(100),
    color: colors.grey,
    marginRight: fraction(400),
  },
  number: { ...russoOne, fontSize: fraction(40), color: colors.white },
  flagAndTeam: {
    position: 'absolute',
    bottom: fraction(9.5),
    right: fraction(75),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    zIndex: 3,
  },
  flag: { width: fraction(40), height: fraction(40) },
  team: { width: fraction(30), height: fraction(30), marginLeft: fraction(100) },
}));

/**
 * All statistics share one row in equal parts, however many there are. The reversed directions
 * matter for the order of children: the first child of `stat` ends up at the bottom, and the first
 * child of `flagAndTeam` at the right edge.
 */
export const rowSheet = scaledStyles((fraction) => ({
  block: { position: 'absolute', left: '7%', top: '10%', right: '7%', bottom: '7%', zIndex: 10 },
  rating: { position: 'absolute', bottom: '17%', left: 0, right: 0, alignItems: 'center', zIndex: 10 },
  ratingRight: { position: 'absolute', top: 0, right: '16%', alignItems: 'center', zIndex: 10 },
  ratingNumber: ratingNumber(fraction(25)),
  stats: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: '2%',
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  stat: { flex: 1, flexDirection: 'column-reverse', alignItems: 'center', paddingBottom: fraction(200) },
  label: {
    ...fontWeightExtraBold(),
    fontSize: fraction(100),
    color: colors.transwhite70,
    textAlign: 'center',
  },
  number: { ...russoOne, fontSize: fraction(60), color: colors.white, textAlign: 'center' },
  flagAndTeam: {
    position: 'absolute',
    bottom: '10%',
    left: '2%',
    right: '2%',
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    zIndex: 3,
  },
  flag: { width: fraction(30), height: fraction(30), marginRight: fraction(60) },
  team: { width: fraction(30), height: fraction(30), marginLeft: fraction(70) },
}));

/**
 * The number passed to `fraction` is a divisor, so 15 gives the largest icon and 28 the smallest.
 * `aside` is as big as `small` but outside the layout, with its lower edge below its parent by 60%
 * of the parent's height.
 */
export const roleIconSheet = scaledStyles((fraction) => ({
  large: { width: fraction(15), height: fraction(15) },
  middle: { width: fraction(22), height: fraction(22) },
  small: { width: fraction(28), height: fraction(28) },
  aside: {
    position: 'absolute',
    bottom: '-60%',
    left: '4.5%',
    width: fraction(28),
    height: fraction(28),
  },
}));
