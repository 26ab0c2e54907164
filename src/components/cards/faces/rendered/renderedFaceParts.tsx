/*
 * Works out what a rendered card's face consists of and leaves the layout to the caller.
 * `renderedFaceParts` picks a family by card type and a design by the template's variation, then
 * passes both to `textsOf`, which builds the texts that the design and the card's data call for.
 * The result is undefined if the card can't be shown in this way.
 */
import type { ReactElement } from 'react';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import type { ImageSize, ShownCard } from '../../types';
import { SignatureBlock } from '../SignatureBlock';
import { baseRatioOf, scaledStyles } from '../scaledStyles';
import { blastScore, getRating } from '../statistics';
import { mintOf } from '../texts';
import { RENDERED_FAMILIES, type RenderedDesign, type RenderedFamily } from './families';
import { mintStyles } from './mintStyles';
import { RatingBlock } from './RatingBlock';

interface RenderedFaceParts {
  imageUrl: string | undefined;
  /** What the app shows on top of the image, such as the mint number. */
  texts: ReactElement[];
  /** Marks a card that the user doesn't own. */
  ghostIcon: number;
}

export function renderedFaceParts(
  card: ShownCard,
  template: CardTemplate,
  width: number,
  size: ImageSize,
): RenderedFaceParts | undefined {
  // Relics have no entry in `RENDERED_FAMILIES`, so they leave before the lookup.
  if (template.cardType === 'relic') return undefined;
  const family = RENDERED_FAMILIES[template.cardType];
  // A player's template without a team ends here, for example. This check has to come before the
  // design is chosen: all four families need `treatment`, which the next line reads without a
  // check.
  if (!family || family.needs.some((part) => !template[part])) return undefined;
  // A player's `full` variation has its mint in the foot line and no rating, while an unlisted
  // variation gets the standard mint and a rating at the foot.
  const design = family.designs[template.treatment.variation] ?? family.standard;
  return {
    imageUrl: family.imageUrl(template, size),
    texts: textsOf(card, template, family, design, baseRatioOf(width)),
    ghostIcon: family.ghostIcon,
  };
}

function textsOf(
  card: ShownCard,
  template: CardTemplate,
  family: RenderedFamily,
  design: RenderedDesign,
  baseRatio: number,
): ReactElement[] {
  const texts: ReactElement[] = [];
  const mint = mintOf(card);
  if (design.mint && mint) {
    texts.push(
      <Text key="mint" style={mintStyles(baseRatio)[design.mint]}>
        {mint}
      </Text>,
    );
  }
  if (card.signatureImage && !design.hidesSignature) {
    texts.push(<SignatureBlock key="signature" signatureImage={card.signatureImage} />);
  }
  if (design.rating) {
    // Missing or unreadable statistics give 0, and the block is added all the same.
    const rating = getRating(template.playerStats);
    texts.push(<RatingBlock key="rating" rating={rating} position={design.rating} baseRatio={baseRatio} />);
  }
  const score = family.showsBlastScore ? blastScore(template.blastStats) : '';
  if (score) {
    texts.push(
      <Text key="score" style={sheet(baseRatio).score}>
        {score}
      </Text>,
    );
  }
  return texts;
}

const sheet = scaledStyles((fraction) => ({
  /** On a tile 100 points wide, the score is 15 points from the left and 125 from the top, with a font size of 30. */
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
