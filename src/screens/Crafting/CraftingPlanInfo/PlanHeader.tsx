/*
 * Draws the part of a plan's page above its rewards: the names, the craft cost, a sideways
 * scrolling row of requirements and the title for the rewards that follow. It holds no state and
 * decides nothing about the plan as a whole, because the caller passes in the result of
 * checkMaterials. That result selects the warning below the requirements, while the colour of an
 * owned count depends on its own requirement alone.
 */
import infoIcon from '@assets/images/icons/info_icon.png';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Material } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { CraftCost } from '../CraftCost';
import { ThemeImage } from '../ThemeImage';
import type { Check } from './checkMaterials';

interface Props {
  plan: CraftingPlan;
  materials: readonly Material[];
  /**
   * Must be worked out from the same materials as the ones passed here, or the warning and the
   * coloured counts could contradict each other.
   */
  check: Check;
}

/**
 * A count turns pink on the same comparison that makes checkMaterials return 'incomplete', so a
 * pink count comes with the INCOMPLETE warning. The other warning can appear with no pink count:
 * if a requirement asks for 2 and the user owns 2 copies of one template, 2 is not below 2, but
 * only 2 - 1 = 1 of them is a duplicate.
 */
export function PlanHeader({ plan, materials, check }: Props) {
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <View style={styles.words}>
          <Text role="heading" style={styles.name}>
            {plan.name}
          </Text>
          <Text style={styles.subName}>{plan.subName}</Text>
        </View>
        <View style={styles.cost}>
          <TranslatedText translationKey="label_craftCost" style={styles.costLabel}>
            CRAFT COST
          </TranslatedText>
          <CraftCost plan={plan} />
        </View>
      </View>

      <TranslatedText
        role="heading"
        translationKey="label_requirements"
        style={[styles.section, { color: colors.darkPink }]}
      >
        REQUIREMENTS
      </TranslatedText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.requirements}
      >
        {materials.map(({ requirement, owned }) => (
          <View key={requirement.id} style={styles.requirement}>
            <ThemeImage
              theme={requirement.theme}
              name="requirement"
              width={80}
              badge={`x${requirement.count}`}
            />
            <Text numberOfLines={2} style={styles.kind}>
              {requirement.name}
            </Text>
            <View style={styles.owned}>
              <Text style={[styles.count, owned < requirement.count && styles.tooFew]}>{owned}</Text>
              <TranslatedText translationKey="label_owned" style={styles.ownedLabel}>
                OWNED
              </TranslatedText>
            </View>
          </View>
        ))}
      </ScrollView>
      {check !== 'complete' && <Warning check={check} />}

      <TranslatedText
        role="heading"
        translationKey="label_possibleRewards"
        style={[styles.section, { color: colors.darkTeal }]}
      >
        POSSIBLE REWARDS
      </TranslatedText>
    </View>
  );
}

/**
 * The type leaves out 'complete', so the second branch stands for 'singles'. A further value added
 * to Check would also end up there without a type error, and would need a branch of its own.
 */
const Warning = ({ check }: { check: Exclude<Check, 'complete'> }) => (
  <View style={styles.warning}>
    <PlatformImage source={infoIcon} tintColor={colors.darkPink} contentFit="contain" style={styles.icon} />
    {check === 'incomplete' ? (
      <TranslatedText translationKey="label_incomplete" style={styles.warningText}>
        INCOMPLETE
      </TranslatedText>
    ) : (
      <TranslatedText translationKey="label_notEnoughDupes" style={styles.warningText}>
        NOT ENOUGH DUPES
      </TranslatedText>
    )}
  </View>
);

/**
 * The order of styles counts where they are combined: tooFew follows count in the array, so its
 * colour replaces the teal one. A requirement is 96 wide, 16 more than its image, which gives the
 * name below it some more room before it is cut off after two lines.
 */
const styles = StyleSheet.create({
  header: { gap: space.m, paddingRight: space.s, paddingBottom: space.m },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  name: texts.section,
  subName: texts.body,
  cost: {
    gap: space.xs,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: corner.inner,
    backgroundColor: colors.midPurple,
  },
  costLabel: texts.label,
  section: { ...texts.section, marginTop: space.s },
  // Leaves space for the badges, which stick out to the left.
  requirements: { gap: space.s, paddingLeft: space.xs },
  requirement: { width: 96 },
  kind: { ...texts.note, marginTop: space.m, color: colors.white },
  owned: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: space.xs },
  count: { ...texts.figure, color: colors.darkTeal },
  tooFew: { color: colors.darkPink },
  ownedLabel: texts.label,
  warning: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  icon: { width: 16, height: 16 },
  warningText: { ...texts.button, color: colors.darkPink },
});
