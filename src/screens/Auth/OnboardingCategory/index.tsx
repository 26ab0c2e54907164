import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { setCategory } from '@/core/app/operations';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { hasHomeIndicator } from '@/platform/device';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { CategoryBand } from './CategoryBand';
import { fetchCategories } from './slice';

/** Asks a new user what to collect first, then lets whoever opened it go on. */
export default function OnboardingCategory({
  componentId,
  onSelectCategory,
}: ShownScreenProps<'nuvra.screens.auth.onboarding.OnboardingCategory'>) {
  const dispatch = useAppDispatch();
  const { categories, loading, validationMessage } = useAppSelector(
    ({ screens }) => screens.auth.OnboardingCategory,
  );

  const load = () => dispatch(fetchCategories());
  useEffect(() => {
    load();
  }, []);

  const choose = (id: number) => {
    dispatch(setCategory(id));
    onSelectCategory?.(componentId);
  };

  if (categories.length === 0)
    return validationMessage && loading === 0 ? <LoadFailure onRetry={load} /> : null;
  return (
    <View style={styles.screen}>
      {categories.map((category, place) => (
        <CategoryBand
          key={category.id}
          category={category}
          onPress={() => choose(category.id)}
          style={place === 0 && styles.first}
        />
      ))}
      <LinearGradient colors={[colors.darkestPurple, colors.transparent]} style={styles.heading}>
        <TranslatedText
          translationKey="onboardingLabel_WhichCategory"
          role="heading"
          multiline
          style={styles.question}
        >
          Which category would you like to collect first?
        </TranslatedText>
      </LinearGradient>
    </View>
  );
}

const TOP = hasHomeIndicator ? 54 : 30;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The question lies over it.
  first: { paddingTop: TOP + 45 },
  heading: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingTop: TOP,
    paddingBottom: 20,
    pointerEvents: 'none',
  },
  question: {
    ...fontWeightBlack(),
    maxWidth: '64%',
    color: colors.white,
    fontSize: 20,
    lineHeight: 22.8,
    textAlign: 'center',
  },
});
