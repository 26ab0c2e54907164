import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillLabel } from '@/components/ui/PillButton';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { manageRosters } from '../manageRosters';

export function RostersBlock() {
  return (
    <DebouncedButton accessibilityLabel="Your Rosters" onPress={manageRosters} style={styles.block}>
      <Text style={texts.heading}>Your Rosters</Text>
      <PillLabel look="primary" label="MANAGE ROSTERS" translationKey="button_manageRosters" />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    marginHorizontal: space.page,
    padding: space.l,
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
});
