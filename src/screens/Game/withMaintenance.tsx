import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { MatchKind } from './Home/slice';
import { useMaintenance } from './useMaintenance';

export function withMaintenance<Props extends object>(Screen: ComponentType<Props>, ownBoard?: MatchKind) {
  return function GameScreen(props: Props) {
    if (!useMaintenance(ownBoard)) return <Screen {...props} />;
    return (
      <View style={styles.middle}>
        <TranslatedText translationKey="label_undergoingMaintenance" multiline style={styles.maintenance}>
          Undergoing maintenance
        </TranslatedText>
      </View>
    );
  };
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.page },
  maintenance: { ...texts.section, textTransform: 'uppercase', textAlign: 'center' },
});
