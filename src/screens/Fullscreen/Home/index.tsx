import noticeAnimation from '@assets/animations/notice.json';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';

/** One piece of news over the whole screen. Any touch closes it. */
export default function FullscreenNotice({
  data,
  extra,
  componentId,
}: ShownScreenProps<'nuvra.screens.fullscreen.home'>) {
  const { width } = useWindowDimensions();
  const side = width * 0.8;
  const close = () => dismissModal(componentId);

  return (
    <Pressable onPress={close} accessible={false} style={styles.screen}>
      {extra?.image && (
        <PlatformImage
          source={{ uri: extra.image }}
          contentFit="contain"
          style={{ width: side, height: side }}
        />
      )}
      {extra?.text && <Text style={styles.text}>{extra.text}</Text>}
      <VectorAnimation source={noticeAnimation} style={styles.animation} />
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
    padding: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkerPurple,
  },
  text: { ...fontWeightBlack(), color: colors.white, textAlign: 'center' },
  animation: { width: 120, height: 120 },
  title: { ...fontWeightBlack(), fontSize: 28, color: colors.white, textAlign: 'center' },
  subtitle: { fontSize: 12, marginTop: 8, textAlign: 'center' },
  button: { marginTop: 32, backgroundColor: colors.midPurple },
});
