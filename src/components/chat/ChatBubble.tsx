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
  /** Over the first message of a run. */
  hasName: boolean;
  /** The last message of a run points at its author. */
  chaining: boolean;
}

const STAFF = 1;

/** Of what somebody else has written: line breaks alone could fill many screens. */
export const MOST_LINES = 80;

/** For whoever can’t hold the message. */
const COPY = [{ name: 'longpress', label: 'Copy Text' }];

/** What somebody said. A long press copies it. */
export function ChatBubble({ message: { text, user }, isOwn, hasName, chaining }: Props) {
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
      accessibilityActions={COPY}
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
      {hasName && user.name !== '' && (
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
      <Text selectable={false} numberOfLines={MOST_LINES} style={[styles.text, browserOnly]}>
        {text}
      </Text>
    </Pressable>
  );
}

const CORNER = 20;

/** A browser would rather let a long link leave the screen than break it. */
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
