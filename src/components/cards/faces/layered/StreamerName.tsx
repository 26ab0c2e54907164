/*
 * Draws the streamer's handle and, a little lower, the name, both starting at the card's left
 * side. They share one width, which ends where the mint number needs its room.
 */
import { colors } from '@/theme/colors';
import { fontWeightExtraBold, fontWeightMedium } from '@/theme/fonts';
import { FittedText } from '../FittedText';
import { scaledStyles } from '../scaledStyles';
import { faceText } from '../textStyles';
import { widthBesideMint } from './blocks';
import type { FaceContent } from './content';

export function StreamerName({ content }: { content: FaceContent }) {
  const { streamer, treatment } = content.template;
  const styles = sheet(content.baseRatio);
  // The 80 has to match the font size of the mint number in the streamer designs that show this
  // block. With a `baseRatio` of 480, the mint size is 6 and the width is 100 minus the mint's
  // text width.
  const width = widthBesideMint(content, content.baseRatio / 80);
  const color = treatment.accentColor ?? colors.white;
  return (
    <>
      <FittedText style={{ ...styles.handle, width }}>{streamer?.handle}</FittedText>
      <FittedText style={{ ...styles.name, width, color }}>{streamer?.name}</FittedText>
    </>
  );
}

const sheet = scaledStyles((fraction) => ({
  handle: faceText(fraction(70), { left: '11.5%', bottom: '9%' }, fontWeightExtraBold()),
  name: faceText(fraction(100), { left: '11.5%', bottom: '6.75%' }, fontWeightMedium()),
}));
