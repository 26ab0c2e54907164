/*
 * Shows a notification over the full screen, with an optional image and text above an animation, a
 * title and a subtitle. A tap on the background or a press on the button dismisses the modal, both
 * through `close`.
 */
import toastAnimation from '@assets/animations/notice.json';
import { Pressable, StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { acceptPress } from '@/platform/repeatedTaps';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export default function FullscreenNotice({
  data,
  extra,
  componentId,
}: ShownScreenProps<'nuvra.screens.fullscreen.home'>) {
  // Dismisses by this screen's own id, so other open modals are left alone.
  const close = () => dismissModal(componentId);

  // Background taps must first pass `acceptPress`; the button calls `close` directly.
  // `accessible={false}` keeps the wrapper from merging its children into a single element for
  // screen readers, which would hide the button. The live region asks Android to announce the
  // title and subtitle at once, interrupting other speech.
  return (
    <Pressable onPress={(event) => acceptPress(event) && close()} accessible={false} style={styles.screen}>
      {extra?.image && (
        <PlatformImage source={{ uri: extra.image }} contentFit="contain" style={styles.image} />
      )}
      {extra?.text && <Text style={styles.text}>{extra.text}</Text>}
      <VectorAnimation source={toastAnimation} style={styles.animation} />
      <View accessibilityLiveRegion="assertive">
        <Text style={styles.title}>{data?.title ?? 'Example Title'}</Text>
        <Text style={styles.subtitle}>{data?.subtitle ?? 'Example Subtitle'}</Text>
      </View>
      <PillButton label="CLOSE ME" translationKey="button_closeMe" onPress={close} style={styles.button} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.page,
    backgroundColor: colors.darkerPurple,
  },
  // On a small phone, the image shrinks so that the texts fit.
  image: { width: '80%', aspectRatio: 1, flexShrink: 1 },
  text: { ...texts.heading, textAlign: 'center' },
  animation: { width: 120, height: 120 },
  title: { ...texts.display, textAlign: 'center' },
  subtitle: { ...texts.body, marginTop: space.s, textAlign: 'center' },
  button: { marginTop: space.xl, backgroundColor: colors.midPurple },
});
