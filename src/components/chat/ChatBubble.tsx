import verifyIcon from '@assets/images/icons/verify_icon.png';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { ShownMessage } from './messages';

interface Props {
  message: ShownMessage;
  isOwn: boolean;
  showsName: boolean;
  /** Whether this is the author's last message in a row. Its bubble has a sharp corner that points at the avatar. */
  chaining: boolean;
}

const STAFF = 1;

/** Limits the height of a message: with many line breaks, it could fill many screens. */
export const MAX_LINES = 80;

/** Lets users of screen readers copy the text without a long press. */
const ACTIONS = [{ name: 'longpress', label: 'Copy Text' }];

export function ChatBubble({ message: { text, user }, isOwn, showsName, chaining }: Props) {
  const offerCopy = () =>
    showAlert({
      title: user.name,
      message: text,
      buttons: [
        { text: 'Copy Text', onPress: () => void copyText(text) },
        { text: 'Cancel', style: 'cancel' },
      ],
      cancelable: true,
    });
  return (
    <Pressable
      onLongPress={offerCopy}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={offerCopy}
      style={[
        styles.bubble,
        isOwn ? styles.right : styles.left,
        chaining && (isOwn ? styles.pointsRight : styles.pointsLeft),
      ]}
    >
      {isOwn && (
        <LinearGradient
          colors={[colors.darkTeal20, colors.darkTeal10]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {showsName && user.name !== '' && (
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {user.name}
          </Text>
          {user.group === STAFF && (
            <PlatformImage
              source={verifyIcon}
              tintColor={colors.darkPink}
              accessibilityLabel="NUVRA STAFF"
              style={styles.badge}
            />
          )}
        </View>
      )}
      <Text selectable={false} numberOfLines={MAX_LINES} style={[styles.text, browserOnly]}>
        {text}
      </Text>
    </Pressable>
  );
}

const CORNER = 20;

/** Makes browsers break long links, which would otherwise run off the screen. */
const browserOnly = { overflowWrap: 'anywhere' } as object;

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '95%',
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    overflow: 'hidden',
    borderRadius: CORNER,
    backgroundColor: colors.lighterPurple,
  },
  left: { alignSelf: 'flex-start' },
  right: { alignSelf: 'flex-end' },
  pointsLeft: { borderBottomLeftRadius: 0 },
  pointsRight: { borderBottomRightRadius: 0 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { ...texts.name, ...fontWeightBlack(), flexShrink: 1, color: colors.inactive },
  badge: { width: 12, height: 12 },
  text: { color: colors.white, fontSize: 14, lineHeight: 20 },
});
