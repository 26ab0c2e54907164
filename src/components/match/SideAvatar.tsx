/*
 * Picks the picture for one side of a match. A side with an avatar or an ID gets the shared avatar
 * component. Any other side gets the stage's team logo if there is one, or else the app's icon on
 * a disc.
 */
import nuvraIcon from '@assets/images/icons/nuvra_icon.png';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { GameSide } from '@/data/records';
import type { StageData } from '@/routes/game';
import { colors } from '@/theme/colors';

interface Props {
  side: Pick<GameSide, 'id' | 'avatar'>;
  stageData?: StageData;
}

const SIZE = 40;

/** If the computer plays this side, shows its team's logo or else the app's. */
export function SideAvatar({ side: { id, avatar }, stageData }: Props) {
  // Compares with `undefined`, so that an ID that is falsy, such as 0, still counts as a player's.
  if (avatar || id !== undefined) return <Avatar path={avatar} size={SIZE} />;
  if (stageData?.teamLogo) {
    return (
      <PlatformImage source={imageSource(stageData.teamLogo, true)} contentFit="contain" style={styles.box} />
    );
  }
  return (
    <View style={[styles.box, styles.disc]}>
      <PlatformImage source={nuvraIcon} contentFit="contain" style={styles.icon} />
    </View>
  );
}

/**
 * Half of 40 as the radius makes the disc a full circle, and the icon of 20 leaves 10 points on
 * each side.
 */
const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: SIZE / 2, height: SIZE / 2 },
});
