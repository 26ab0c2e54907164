import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { confirmCreateRoster } from '@/routes/rosters';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/** `componentId`: the roster picker, on whose stack the new roster opens. */
export const NoRosters = ({ componentId }: { componentId: string }) => (
  <View style={styles.middle}>
    <TranslatedText translationKey="label_noRostersAvailable" style={texts.body}>
      No rosters available.
    </TranslatedText>
    <PillButton
      look="primary"
      label="PLEASE CREATE A ROSTER"
      translationKey="button_createARoster"
      onPress={() => confirmCreateRoster(componentId)}
    />
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l },
});
