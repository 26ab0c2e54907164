import plus from '@assets/images/icons/plus_circle_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { getCardImageUrls } from './cardImages';
import { LargeCardFace } from './faces/LargeCardFace';
import { RenderedCardFace } from './faces/RenderedCardFace';
import { isOldSeason } from './seasons';
import { CardPage } from './tile/CardPage';
import { GhostMarker } from './tile/GhostMarker';
import { imageRole } from './tile/imageRole';
import type { ImageSize, ShownCard } from './types';

interface Props {
  /** Must include `cardTemplate`. */
  card: ShownCard;
  width: number;
  height: number;
  /** Use `large` only where few cards are shown: it can add placeholders, which are too slow for long lists. */
  imageSize?: ImageSize;
  /** Whether to show the card as in lists, instead of its large face. */
  thumbnail: boolean;
  ghost?: boolean;
  /** Label for screen readers. Omit it inside a button that has its own label. */
  name?: string;
  /** Label, badges and count on top of the card. Not shown if a web page renders the card. */
  children?: ReactNode;
}

/**
 * Shows a card's face, which is everything on its front:
 * - large, from an older season: layers that the app puts together (`LargeCardFace`)
 * - large, with an SVG image or a 3D model: a web page (`CardPage`)
 * - otherwise: usually an image that the service has rendered (`RenderedCardFace`)
 */
export function CardTemplateRenderer({ children, ghost = false, name, ...card }: Props) {
  const { width, height } = card;
  return (
    <View {...imageRole(name)} style={[styles.frame, { width, height }, ghost && styles.ghostFrame]}>
      <Content {...card} ghost={ghost}>
        {children}
      </Content>
    </View>
  );
}

function Content({
  card,
  width,
  height,
  imageSize = 'medium',
  thumbnail,
  ghost = false,
  children,
}: Omit<Props, 'name'>) {
  const template = card.cardTemplate;
  const isOld = isOldSeason(template?.properties?.season);
  const { svg } = isOld ? {} : getCardImageUrls(card, imageSize);
  if (!thumbnail && (svg || (!isOld && template?.models))) {
    return <CardPage card={card} svg={svg} width={width} height={height} />;
  }
  return (
    <>
      {children}
      {ghost && isOld && thumbnail && (
        <GhostMarker
          icon={plus}
          color={colors.inactive}
          backgroundColor={colors.darkermorePurple}
          width={width}
          style={styles.ghostMarker}
        />
      )}
      {isOld && !thumbnail ? (
        <LargeCardFace card={card} width={width} height={height} ghost={card.isGhost} />
      ) : (
        // The same component for all seasons, so that lists can reuse its views.
        <RenderedCardFace card={card} width={width} height={height} size={imageSize} isDimmed={ghost} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.transparent,
  },
  ghostMarker: { position: 'absolute', top: '5%', left: '7%', zIndex: 1 },
  ghostFrame: { borderColor: colors.darkGreen20, backgroundColor: colors.lightPurple },
});
