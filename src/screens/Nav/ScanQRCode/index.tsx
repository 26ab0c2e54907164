/*
 * Scans QR codes and opens the RedeemCard screen for those that carry the app's prefix. `read`
 * handles each text from the scanner, and `last` remembers the latest code, its mode and when it
 * was seen, so that a card that stays in view isn't opened twice. Opening a card pauses reading
 * until the other screen calls `readAgain`. Staff also get a switch that decides whether a card is
 * only previewed.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { Switch } from '@/components/ui/Switch';
import { useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { QrScanner } from '@/platform/QrScanner';
import { pushRedeemCard } from '@/routes/nav';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

const STAFF = 1;
/**
 * A code is whatever follows this prefix; texts without it are ignored.
 */
const PREFIX = 'nuvra://qr/';

/** A code can be scanned again after the camera hasn't seen it for this many milliseconds. */
const RESCAN_DELAY = 1500;

export default function ScanQRCode({ componentId }: ShownScreenProps<'nuvra.nav.screens.ScanQRCode'>) {
  const isStaff = useAppSelector(({ auth }) => auth.user?.group === STAFF);
  // Staff start in preview mode, so claiming takes a deliberate switch. Other users start with
  // false and never see the switch. The group counts only on the first render: a later change of
  // it doesn't move this value.
  const [isPreview, setIsPreview] = useState(isStaff);
  const [isReading, setIsReading] = useState(true);
  // A ref, because `read` needs the newest values at once, even for frames that arrive before the
  // next render, and changing them needs no render.
  const last = useRef({ code: '', isPreview, seen: 0 });

  // Counts the return to this screen as a sighting. Otherwise the time spent on the other screen
  // would pass for time out of view: with a read at 0 ms and a return at 10000 ms, a frame at
  // 10100 ms would open the same card again.
  const readAgain = () => {
    last.current.seen = performance.now();
    setIsReading(true);
  };
  const read = (text: string): boolean => {
    const code = text.split(PREFIX)[1];
    if (!code) return false;
    // After going back, the user may still point the camera at the same card. Don't open it again.
    const seen = performance.now();
    // The mode is compared too, so staff can scan the same card again right after moving the
    // switch.
    const isStillThere =
      code === last.current.code &&
      isPreview === last.current.isPreview &&
      seen - last.current.seen < RESCAN_DELAY;
    // Must also happen for ignored frames, as each sighting restarts the delay. For a card seen at
    // 0, 1000 and 2000 ms, the last gap is 1000 ms, so it is still ignored.
    last.current = { code, isPreview, seen };
    if (isStillThere) return false;
    setIsReading(false);
    pushRedeemCard(componentId, { code, isPreview, reactivateScanner: readAgain });
    return true;
  };

  return (
    <QrScanner
      isReading={isReading}
      onRead={read}
      renderWithoutPermission={(askAgain) => (
        <View style={styles.refused}>
          <TranslatedText translationKey="label_cameraNeeded" multiline style={styles.reason}>
            Nuvra needs your camera to scan your card’s code.
          </TranslatedText>
          <PillButton
            look="primary"
            label="ALLOW CAMERA"
            translationKey="button_allowCamera"
            onPress={askAgain}
          />
        </View>
      )}
    >
      <View pointerEvents="none" style={styles.aim}>
        <View style={styles.frame} />
      </View>
      {isStaff && (
        <View style={styles.preview}>
          <Text style={styles.previewLabel}>Preview only</Text>
          <Switch accessibilityLabel="Preview only" value={isPreview} onValueChange={setIsPreview} />
        </View>
      )}
    </QrScanner>
  );
}

/**
 * The margin below `frame` is centred along with it, which lifts the frame 75 above the middle.
 * `aim` clips the huge shadow at its own edges.
 */
const styles = StyleSheet.create({
  aim: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  frame: {
    width: 250,
    height: 250,
    marginBottom: 150,
    borderWidth: 3,
    borderColor: colors.darkPink,
    borderRadius: corner.card,
    // Darkens the camera image around the frame.
    boxShadow: `0 0 0 1000px ${colors.transblack40}`,
  },
  refused: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  reason: { ...texts.body, textAlign: 'center' },
  preview: {
    position: 'absolute',
    bottom: 150,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    height: 48,
    paddingHorizontal: space.l,
    borderRadius: 24,
    backgroundColor: colors.transblack30,
  },
  previewLabel: { ...texts.name },
});
