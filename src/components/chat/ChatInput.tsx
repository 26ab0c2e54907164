import sendIcon from '@assets/images/icons/trade_sent_icon.png';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TextInput } from '@/theme/TextInput';
import { t } from '@/translations/t';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
}

export function ChatInput({ text, onChangeText, onSend }: Props) {
  const { bottom } = useSafeAreaInsets();
  const placeholder = t('label_typeYourMessageHere', 'Type your message here');
  const isEmpty = text.trim() === '';
  return (
    <View style={[styles.bar, { paddingBottom: space.s + bottom }]}>
      <TextInput
        multiline
        value={text}
        onChangeText={onChangeText}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        placeholderTextColor={colors.inactive70}
        selectionColor={colors.darkPink}
        style={[styles.field, browserOnly]}
      />
      <DebouncedButton
        accessibilityLabel={t('button_send', 'Send')}
        disabled={isEmpty}
        cooldown={300}
        onPress={onSend}
        style={[styles.send, isEmpty && styles.disabled]}
      >
        <PlatformImage source={sendIcon} tintColor={colors.white} contentFit="contain" style={styles.icon} />
      </DebouncedButton>
    </View>
  );
}

const HEIGHT = 44;

/** Without this, text fields in browsers don't grow with their text. */
const browserOnly = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.s,
    paddingTop: space.s,
    paddingHorizontal: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.midPurple,
    backgroundColor: colors.darkPurple,
  },
  field: {
    ...texts.body,
    flex: 1,
    minWidth: 0,
    minHeight: HEIGHT,
    maxHeight: 120,
    paddingVertical: 12,
    paddingHorizontal: space.l,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.darkestPurple,
    color: colors.white,
  },
  send: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.darkPink,
  },
  disabled: { backgroundColor: colors.midPurple, opacity: 0.6 },
  icon: { width: 20, height: 20 },
});
