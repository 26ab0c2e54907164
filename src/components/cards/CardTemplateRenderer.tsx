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
import { named } from './tile/named';
import type { ImageSize, ShownCard } from './types';

interface Props {
  /** With its template. */
  card: ShownCard;
  width: number;
  height: number;
  /** The largest picture to load. */
  imageSize?: ImageSize;
  /** In a list; false shows the card large on its own. */
  thumbnail: boolean;
  ghost?: boolean;
  /** What screen readers call it, unless it lies in a button that tells. */
  name?: string;
  /** Pills and badges that lie on the card. A card that a web page draws shows none. */
  children?: ReactNode;
}

/** Fills a tile: the card's season decides how it is drawn. */
export function CardTemplateRenderer({ children, ghost = false, name, ...card }: Props) {
  const { width, height } = card;
  return (
    <View {...named(name)} style={[styles.frame, { width, height }, ghost && styles.ghostFrame]}>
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
        // One for all seasons: in a list they hand their views on to each other.
        <RenderedCardFace card={card} width={width} height={height} size={imageSize} isFaint={ghost} />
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
