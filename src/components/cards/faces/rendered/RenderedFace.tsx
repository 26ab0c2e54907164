import { StyleSheet, View } from 'react-native';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { FinishedPicture } from '../../tile/FinishedPicture';
import { GhostMarker } from '../../tile/GhostMarker';
import { LateSpinner } from '../../tile/LateSpinner';
import { NamedFace } from '../../tile/NamedFace';
import { usePictureState } from '../../tile/usePictureState';
import type { PictureSize, ShownCard } from '../../types';
import { FaceMarks, type Marks } from '../FaceMarks';
import { SignatureBlock } from '../SignatureBlock';
import { baseRatioOf, faceHeight } from '../scaledStyles';
import { blastScore, getRating } from '../statistics';
import { mintText } from '../texts';
import type { RenderedDesign, RenderedFamily } from './families';
import { mintPlaces } from './mintPlaces';
import { RatingBlock } from './RatingBlock';

interface Props extends Marks {
  card: ShownCard;
  template: CardTemplate;
  family: RenderedFamily;
  design: RenderedDesign;
  width: number;
  size?: PictureSize;
  /** Not owned: faint, under a sign of its own. */
  ghost?: boolean;
  /** Only faint: the tile around it has the sign. */
  isFaint?: boolean;
}

/** A card of the older seasons in a list: the service's picture of its template, and on it what is its own. */
export function RenderedFace({
  card,
  template,
  family,
  design,
  width,
  size,
  ghost,
  isFaint,
  ...marks
}: Props) {
  const address = family.picture(template, size);
  const { isLoading, hasFailed, wasLoaded, events } = usePictureState(address);
  const baseRatio = baseRatioOf(width);
  const place = { width, height: faceHeight(width) };
  const isWaiting = isLoading && !wasLoaded;
  const content = (
    <>
      {hasFailed ? (
        <NamedFace card={card} {...place} />
      ) : (
        <FinishedPicture address={address} {...place} isLoading={isLoading} {...events} />
      )}
      {!isWaiting && !hasFailed && (
        <OwnTexts card={card} template={template} family={family} design={design} baseRatio={baseRatio} />
      )}
      {isWaiting ? (
        <View style={styles.waiting}>
          <LateSpinner />
        </View>
      ) : (
        <FaceMarks {...marks} baseRatio={baseRatio} />
      )}
    </>
  );
  if (!ghost) return <View style={[place, styles.card, isFaint && styles.faint]}>{content}</View>;
  return (
    <View style={place}>
      <View style={[place, styles.card, styles.faint]}>{content}</View>
      <View style={styles.ghostLayer}>
        <GhostMarker icon={family.ghostIcon} color={colors.darkPink} backgroundColor={colors.darkerPurple} />
      </View>
    </View>
  );
}

/** What the picture can't hold, since it differs from card to card. */
function OwnTexts({
  card,
  template,
  family,
  design,
  baseRatio,
}: Pick<Props, 'card' | 'template' | 'family' | 'design'> & { baseRatio: number }) {
  const mint = mintText({ ...card, limitedEdition: template.limitedEdition, minted: template.minted });
  const score = family.showsBlastScore ? blastScore(template.blastStats) : '';
  return (
    <>
      {design.mint && mint !== '' && <Text style={mintPlaces(baseRatio)[design.mint]}>{mint}</Text>}
      {!design.hidesSignature && <SignatureBlock signatureImage={card.signatureImage} />}
      {design.rating && (
        <RatingBlock rating={getRating(template.playerStats)} place={design.rating} baseRatio={baseRatio} />
      )}
      {score !== '' && <Text style={styles.score}>{score}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  faint: { opacity: 0.3 },
  ghostLayer: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  waiting: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 2,
    borderColor: colors.darkPurple,
    backgroundColor: colors.darkerPurple,
  },
  score: {
    position: 'absolute',
    left: 15,
    top: 125,
    zIndex: 50,
    fontFamily: 'ProximaNova-Black',
    fontSize: 30,
    color: colors.white,
  },
});
