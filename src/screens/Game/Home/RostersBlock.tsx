import { StyleSheet } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { PillLabel } from '@/components/ui/PillButton';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { manageRosters } from '../manageRosters';

export function RostersBlock() {
  return (
    <Panel accessibilityLabel="Your Rosters" onPress={manageRosters} style={styles.block}>
      <Text style={texts.heading}>Your Rosters</Text>
      <PillLabel look="primary" label="MANAGE ROSTERS" translationKey="button_manageRosters" />
    </Panel>
  );
}

const styles = StyleSheet.create({
  block: {
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: space.s,
    marginHorizontal: space.page,
    padding: space.l,
  },
});
