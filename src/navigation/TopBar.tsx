import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/theme/Text';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { topBarButtonPressed } from './events';
import { closeHandlers } from './handlers';
import { dismissModal, pop } from './navigator';
import type { ScreenInstance } from './screenInstances';
import { TopBarButton } from './TopBarButton';
import type { TopBarButton as Button } from './types';

/** Height in points, without the status bar. */
export const TOP_BAR_HEIGHT = 48;

export function TopBar({ instance }: { instance: ScreenInstance }) {
  const {
    title,
    titleColor,
    background,
    backButton = true,
    ...buttons
  } = useValue(instance.options).topBar ?? {};
  const look = useValue(defaults)?.topBar;
  const { top } = useSafeAreaInsets();

  const press = ({ id, closes }: Button) => {
    topBarButtonPressed.tell({ componentId: instance.key, buttonId: id });
    if (closes && !closeHandlers.isHandledBy(instance)) void dismissModal(instance.key);
  };
  const draw = (button: Button) => (
    <TopBarButton key={button.id} button={button} onPress={() => press(button)} />
  );
  const hasArrow = backButton && !instance.isFirst && !buttons.leftButtons;
  // Both sides get the same width, so that the title stays centered.
  const most = Math.max(1, buttons.leftButtons?.length ?? 0, buttons.rightButtons?.length ?? 0);
  const side = [styles.side, { minWidth: most * TOP_BAR_HEIGHT }];
  const arrow = { id: 'back', icon: look?.backIcon, accessibilityLabel: look?.backLabel ?? 'Back' };

  return (
    <View
      style={[styles.bar, { paddingTop: top, backgroundColor: background ?? look?.background }]}
      pointerEvents="box-none"
    >
      <View style={side} pointerEvents="box-none">
        {hasArrow && <TopBarButton button={arrow} onPress={() => pop(instance.key)} />}
        {buttons.leftButtons?.map(draw)}
      </View>
      <Text
        role={title ? 'heading' : undefined}
        numberOfLines={2}
        adjustsFontSizeToFit
        // Larger text wouldn't fit the bar in two lines.
        maxFontSizeMultiplier={1.1}
        style={[styles.title, look?.titleStyle, titleColor !== undefined && { color: titleColor }]}
      >
        {title}
      </Text>
      <View style={[side, styles.right]} pointerEvents="box-none">
        {buttons.rightButtons?.map(draw)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
  },
  side: { flex: 1, height: TOP_BAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  // Without this, a long word, such as a roster's name, would push the buttons out of the bar in browsers.
  title: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
});
