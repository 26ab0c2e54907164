/*
 * Puts a card's own texts over a picture that its template shares with other cards. `RenderedFace`
 * gets the picture's address from the family and follows its loading with two hooks: one decides
 * between the picture and the fallback `NamedFace`, the other holds back the texts. `ownTexts`
 * builds those texts as a keyed list from the card, its template and the design. A ghost gets one
 * more layer, with the marker, around whichever face was chosen.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { sharpSize } from '../../cardImages';
import { FinishedPicture } from '../../tile/FinishedPicture';
import { GhostMarker } from '../../tile/GhostMarker';
import { NamedFace } from '../../tile/NamedFace';
import { OVER_FRAME, WaitingFrame } from '../../tile/TileFrame';
import { useIsThere, usePictureState } from '../../tile/usePictureState';
import type { PictureSize, ShownCard } from '../../types';
import { SignatureBlock } from '../SignatureBlock';
import { baseRatioOf, faceHeight, scaledStyles } from '../scaledStyles';
import { blastScore, getRating } from '../statistics';
import { mintOf } from '../texts';
import type { RenderedDesign, RenderedFamily } from './families';
import { mintPlaces } from './mintPlaces';
import { RatingBlock } from './RatingBlock';

interface Props {
  card: ShownCard;
  template: CardTemplate;
  family: RenderedFamily;
  design: RenderedDesign;
  width: number;
  /** The largest picture to load. */
  size?: PictureSize;
  /** Not owned: faint, under a sign of its own. */
  ghost?: boolean;
  /** Only faint: the tile around it has the sign. */
  isFaint?: boolean;
}

/** A card of the older seasons in a list: the service's picture of its template, and on it what is its own. */
export function RenderedFace({ card, template, family, design, width, size, ghost, isFaint }: Props) {
  const address = family.picture(template, sharpSize(width, size));
  const picture = usePictureState(address);
  // Kept apart from the picture's own state, so that the texts stay hidden until the picture under
  // them has loaded.
  const texts = useIsThere(address);
  const place = { width, height: faceHeight(width) };
  // Built before the picture has loaded, because `onLoad` needs to know whether there are any
  // texts.
  const own = ownTexts({ card, template, family, design, width });
  // Falsy for an owned card, which React Native ignores in a style. The faint look applies to the
  // fallback face as well.
  const look = (ghost || isFaint) && styles.faint;
  const face = picture.hasFailed ? (
    <NamedFace card={card} {...place} style={look} />
  ) : (
    <WaitingFrame template={template} {...place} style={look}>
      <View style={[place, OVER_FRAME, styles.card]}>
        <FinishedPicture
          address={address}
          {...place}
          onLoad={() => {
            picture.onLoad();
            // With an empty list there is nothing to reveal, so the second hook isn't told about
            // the load.
            if (own.length > 0) texts.onLoad();
          }}
          onError={picture.onError}
        />
        {texts.isThere && own}
      </View>
    </WaitingFrame>
  );
  // The marker is a sibling of the face and not its child, since the face's opacity of 0.3 would
  // dim it too.
  if (!ghost) return face;
  return (
    <View>
      {face}
      <View style={styles.ghostLayer}>
        <GhostMarker
          icon={family.ghostIcon}
          color={colors.darkPink}
          backgroundColor={colors.darkerPurple}
          width={width}
        />
      </View>
    </View>
  );
}

/** What the picture can't hold, since it differs from card to card. */
function ownTexts({
  card,
  template,
  family,
  design,
  width,
}: Pick<Props, 'card' | 'template' | 'family' | 'design' | 'width'>): ReactElement[] {
  // For a width of 100 this is 350, so a `fraction(70)` in the mint's styles gives a font size of
  // 5.
  const baseRatio = baseRatioOf(width);
  const mint = mintOf(card);
  // Empty both for families without this score and for templates whose statistics lack it, so one
  // check below covers both.
  const score = family.showsBlastScore ? blastScore(template.blastStats) : '';
  const parts: ReactElement[] = [];
  // The design must have a place for the mint and the card must have a number. `mintOf` returns an
  // empty string for a card without one.
  if (design.mint && mint)
    parts.push(
      <Text key="mint" style={mintPlaces(baseRatio)[design.mint]}>
        {mint}
      </Text>,
    );
  if (card.signatureImage && !design.hidesSignature)
    parts.push(<SignatureBlock key="signature" signatureImage={card.signatureImage} />);
  // Depends on the design alone: if the statistics have no rating, `getRating` returns 0 and the
  // block is still added.
  if (design.rating) {
    const rating = getRating(template.playerStats);
    parts.push(<RatingBlock key="rating" rating={rating} place={design.rating} baseRatio={baseRatio} />);
  }
  if (score)
    parts.push(
      <Text key="score" style={scoreSheet(baseRatio).score}>
        {score}
      </Text>,
    );
  return parts;
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  faint: { opacity: 0.3 },
  ghostLayer: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** 15 points from the left, 125 from the top and 30 high on a tile 100 points wide. */
const scoreSheet = scaledStyles((fraction) => ({
  score: {
    position: 'absolute',
    left: fraction(23.3),
    top: fraction(2.8),
    zIndex: 50,
    fontFamily: 'ProximaNova-Black',
    fontSize: fraction(11.7),
    color: colors.white,
  },
}));
