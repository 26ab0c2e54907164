/*
 * Renders a title and a "Coming soon" message in place of a screen. Unless it is the root of a
 * tab, it can be left with its GO BACK button or by going back, and both call `leave` with the
 * screen's own id. A root gets the app's bar around it instead.
 */
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { leave, useBack } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { AppSubHeader } from '../topBar/AppSubHeader';

interface Props {
  componentId: string;
  title: string;
  /** The first of a tab, with nowhere to go back to. */
  isRoot: boolean;
}

/** Stands for a screen that isn't built yet. */
export function PlaceholderScreen({ componentId, title, isRoot }: Props) {
  // An overlay doesn't leave by itself.
  useBack(() => {
    // The result tells whether this handler has left the screen. On a root it does nothing and
    // returns false.
    if (!isRoot) leave(componentId);
    return !isRoot;
  });

  const content = (
    <View style={styles.screen}>
      <View style={styles.line} />
      <TranslatedText accessibilityRole="header" multiline style={styles.title}>
        {title}
      </TranslatedText>
      <TranslatedText style={styles.message}>Coming soon</TranslatedText>
      {!isRoot && <PillButton label="GO BACK" onPress={() => leave(componentId)} style={styles.button} />}
    </View>
  );
  // Only a root is wrapped in the bar.
  return isRoot ? <AppSubHeader>{content}</AppSubHeader> : content;
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.xl,
    backgroundColor: colors.darkerPurple,
  },
  line: { width: 32, height: 3, borderRadius: corner.round, backgroundColor: colors.darkPink },
  title: { ...texts.title, textAlign: 'center' },
  message: texts.body,
  button: { marginTop: space.l },
});
