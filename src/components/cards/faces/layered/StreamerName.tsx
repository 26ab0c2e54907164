import { colors } from '@/theme/colors';
import { fontWeightExtraBold, fontWeightMedium } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { scaledStyles } from '../scaledStyles';
import { overFace } from '../textStyles';
import type { FaceContent } from './content';

/** A streamer's handle over the name in the treatment's colour. */
export function StreamerName({ content }: { content: FaceContent }) {
  const { streamer, treatment } = content.template;
  const styles = sheet(content.baseRatio);
  return (
    <>
      <Text style={styles.handle}>{streamer?.handle}</Text>
      <Text style={[styles.name, { color: treatment.accentColor ?? colors.white }]}>{streamer?.name}</Text>
    </>
  );
}

const sheet = scaledStyles((fraction) => ({
  handle: overFace(fraction(70), { left: '11.5%', bottom: '9%' }, fontWeightExtraBold()),
  name: overFace(fraction(100), { left: '11.5%', bottom: '6.75%' }, fontWeightMedium()),
}));
