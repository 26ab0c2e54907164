import { StyleSheet, View } from 'react-native';
import { CountdownText } from '@/components/ui/CountdownText';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { imageSource, imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useNow } from '@/components/ui/useNow';
import { useCategoryId } from '@/core/store';
import { usePveCircuits } from '@/data/queryHooks';
import type { Circuit } from '@/data/records';
import { DAY } from '@/platform/time';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { liveCircuits } from '../PVEBattles/circuitGroups';

export function LiveCircuits() {
  const { data = [] } = usePveCircuits(useCategoryId());
  const live = liveCircuits(data, useNow(data.flatMap(({ start, end }) => [start, end])));
  if (live.length === 0) return null;
  return (
    <View style={styles.list}>
      <TranslatedText translationKey="label_liveCircuits" style={texts.section}>
        Live Circuits
      </TranslatedText>
      {live.map((circuit) => (
        <ItemErrorBoundary key={circuit.id}>
          <LiveCircuit circuit={circuit} />
        </ItemErrorBoundary>
      ))}
    </View>
  );
}

const MAX_BADGES = 5;
/** The countdown shows days first, and hours once less than this is left. */
const HOURS_SHOWN_FOR = 8 * DAY;

function LiveCircuit({ circuit: { name, end = '', images, properties, allStages } }: { circuit: Circuit }) {
  const hoursStart = Date.parse(end) - HOURS_SHOWN_FOR;
  const format = useNow([hoursStart]) > hoursStart ? 'hours' : 'days';
  return (
    <View style={styles.circuit}>
      <PlatformImage
        source={imageSourceFromList(images, { name: 'background' })}
        contentFit="cover"
        style={styles.background}
      />
      <View style={styles.header}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <PlatformImage
          source={imageSourceFromList(images, { name: 'logo' }, true)}
          contentFit="contain"
          style={styles.logo}
        />
      </View>
      <View style={styles.strip}>
        <View style={styles.badges}>
          {allStages
            .slice(0, MAX_BADGES)
            .reverse()
            .map(({ badge }, index) => (
              <PlatformImage
                // biome-ignore lint/suspicious/noArrayIndexKey: the badge can't be the key, because stages may share one
                key={index}
                source={imageSource(badge, true)}
                contentFit="contain"
                style={styles.badge}
              />
            ))}
        </View>
        <View style={styles.end}>
          <TranslatedText
            translationKey="label_endsIn"
            style={[texts.label, { color: properties?.accent_color ?? colors.darkGreen }]}
          >
            ENDS IN
          </TranslatedText>
          <CountdownText dateTime={end} format={format} style={styles.countdown} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.s, padding: space.m },
  circuit: { overflow: 'hidden', borderRadius: corner.inner, backgroundColor: colors.darkPurple },
  background: { ...StyleSheet.absoluteFill, opacity: 0.4 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingTop: space.s,
    paddingHorizontal: space.m,
  },
  name: { ...texts.name, flex: 1 },
  logo: { width: 22, height: 22 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  badges: { flexDirection: 'row', gap: space.xs },
  badge: { width: 24, height: 24 },
  end: { alignItems: 'flex-end' },
  countdown: { ...texts.figure, fontVariant: ['tabular-nums'] },
});
