import background from '@assets/images/backgrounds/game/challenge_background.png';
import character from '@assets/images/backgrounds/game/challenge_character.png';
import { openPve } from '@/routes/game';
import { colors } from '@/theme/colors';
import { LiveCircuits } from './LiveCircuits';
import { ModeBlock } from './ModeBlock';

export const PveBattlesBlock = ({ componentId }: { componentId: string }) => (
  <ModeBlock
    tag={{ key: 'label_updated', text: 'UPDATED!' }}
    title={{ key: 'label_pveBattles', text: 'PVE Battles' }}
    subtitle={{ key: 'label_takeOnPros', text: 'Take on the pros with our epic circuit system.' }}
    color={colors.legendaryTier}
    fadeColor={colors.transblack70}
    background={background}
    character={character}
    onPress={() => openPve(componentId)}
  >
    <LiveCircuits />
  </ModeBlock>
);
