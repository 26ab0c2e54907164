import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { CountdownText } from '@/components/ui/CountdownText';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { percentageOf } from '@/data/format/percentageOf';
import type { Circuit } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { StageRewards } from '../circuits/StageRewards';
import { nextStageOf } from '../circuits/stages';
import { CircuitLock } from './CircuitLock';
import { useLock } from './useLock';

interface Props {
  circuit: Circuit;
  /** The previous circuit in the group, which must be completed first. */
  previous?: Circuit;
  width: number;
  onPress: () => void;
}

export function CircuitCard({ circuit, previous, width, onPress }: Props) {
  const { name, isCore, end, images, rules, stagesCompleted, totalStages, stages } = circuit;
  const stage = nextStageOf(circuit) ?? stages[0];
  const lock = useLock(circuit, previous);
  const accent = { color: circuit.properties?.accent_color ?? colors.darkGreen };
  const isComplete = stagesCompleted === totalStages;
  const rosterLevel = rules?.rosterLevel || 0;
  return (
    <DebouncedButton disabled={lock !== undefined} onPress={onPress} style={[styles.card, { width }]}>
      <View style={[styles.content, lock && styles.locked]}>
        <PlatformImage
          source={imageSourceFromList(images, { name: 'background' })}
          contentFit="cover"
          style={styles.background}
        />
        <LinearGradient colors={[colors.transparent, colors.transblack70]} style={StyleSheet.absoluteFill} />
        <View style={styles.header}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <PlatformImage
            source={imageSourceFromList(images, { name: 'logo' }, true)}
            contentFit="contain"
            contentPosition="right"
            style={styles.logo}
          />
        </View>
        <Text style={[texts.label, accent]}>
          {isComplete ? 'COMPLETE' : lock ? 'FIRST STAGE' : 'ACTIVE STAGE'}
        </Text>
        <View style={styles.stage}>
          <PlatformImage
            source={imageSourceFromList(stage?.images, { name: 'badge' }, true)}
            contentFit="contain"
            style={styles.badge}
          />
          <View style={styles.words}>
            <Text numberOfLines={2} style={texts.name}>
              {stage?.name ?? '–'}
            </Text>
            <Text numberOfLines={2} style={styles.objective}>
              {stage?.objective ?? '–'}
            </Text>
          </View>
          <CompletionCircle percentage={percentageOf(stagesCompleted, totalStages)} size={44} width={3} />
        </View>
        <View style={styles.facts}>
          <View style={styles.fact}>
            <Text style={styles.progress}>{`${stagesCompleted}/${totalStages}`}</Text>
            <TranslatedText translationKey="label_complete" style={styles.factLabel}>
              Complete
            </TranslatedText>
          </View>
          <View style={styles.fact}>
            <TranslatedText translationKey="label_minRosterLevel" style={styles.factLabel}>
              Required Roster Level:
            </TranslatedText>
            <Text style={styles.level}>{rosterLevel > 0 ? `LV ${rosterLevel}` : 'ANY'}</Text>
          </View>
        </View>
        <View style={styles.footer}>
          <View style={styles.rewards}>
            <TranslatedText translationKey="label_stageRewards" style={[texts.label, accent]}>
              Stage Rewards
            </TranslatedText>
            <StageRewards stage={stage} />
          </View>
          {end && !isCore && (
            <View style={styles.end}>
              <TranslatedText translationKey="label_endsInMinutes" style={[texts.label, accent]}>
                ENDS IN
              </TranslatedText>
              <CountdownText dateTime={end} format="days" style={styles.countdown} />
            </View>
          )}
        </View>
      </View>
      {lock && <CircuitLock lock={lock} circuit={circuit} previous={previous} />}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: corner.card, backgroundColor: colors.midPurple },
  // Fills the card, which is as tall as the tallest one in the carousel.
  content: { flexGrow: 1, gap: space.s, padding: space.l },
  locked: { opacity: 0.25 },
  background: { ...StyleSheet.absoluteFill, opacity: 0.6 },
  header: { height: 30, flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { ...texts.heading, flexGrow: 1, flexShrink: 1 },
  // Shrinks before the name does.
  logo: { width: 80, minWidth: 30, height: 30, flexShrink: 1000 },
  stage: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  badge: { width: 44, height: 44 },
  words: { flex: 1 },
  objective: { ...texts.note, color: colors.transwhite70 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.m },
  fact: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  factLabel: { ...texts.label, color: colors.transwhite70 },
  progress: { ...texts.figure, fontFamily: 'Russo One' },
  level: { ...texts.label, color: colors.white },
  footer: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m, minHeight: 42 },
  rewards: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  end: { alignItems: 'flex-end', gap: space.xs },
  countdown: { ...texts.figure, fontVariant: ['tabular-nums'] },
});
