import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FloatingShortcutButtons } from '@/components/shell/FloatingShortcutButtons';
import { withAppSubHeader } from '@/components/shell/withAppSubHeader';
import { growIn } from '@/components/ui/entrances';
import { PageTitle } from '@/components/ui/PageTitle';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { useMaintenance } from '../useMaintenance';
import { ChallengePvpBlock } from './ChallengePvpBlock';
import { GameQuestsBlock } from './GameQuestsBlock';
import { PveBattlesBlock } from './PveBattlesBlock';
import { RostersBlock } from './RostersBlock';

/** The Play tab. */
function GameHome({ componentId }: ShownScreenProps<'nuvra.screens.game.Home'>) {
  const isUnderMaintenance = useMaintenance();
  const [buttonsHeight, setButtonsHeight] = useState(0);
  return (
    <View style={styles.page}>
      <Animated.View style={[styles.page, growIn(250, 250)]}>
        <PageTitle title="Zarn" titleTranslationKey="label_zarn" />
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 2 * space.xl + buttonsHeight }]}>
          <GameQuestsBlock />
          {isUnderMaintenance ? (
            <TranslatedText translationKey="label_maintenance" style={styles.maintenance}>
              Undergoing maintenance
            </TranslatedText>
          ) : (
            <View style={styles.modes}>
              <PveBattlesBlock componentId={componentId} />
              <ChallengePvpBlock componentId={componentId} />
            </View>
          )}
          <RostersBlock />
        </ScrollView>
      </Animated.View>
      <FloatingShortcutButtons componentId={componentId} onHeight={setButtonsHeight} />
    </View>
  );
}

export default withAppSubHeader(GameHome);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space.page },
  modes: { gap: space.page, paddingHorizontal: space.page },
  maintenance: { ...texts.section, marginVertical: 48, textAlign: 'center', textTransform: 'uppercase' },
});
