/*
 * Asks a new user for a first category and passes control on. The categories, their loading count
 * and the error come from this screen's slice, and `LoadedContent` chooses what to show for them.
 * Pressing a band saves the category, then calls `onSelectCategory`, which decides how the sign-up
 * continues. While Zuq's page is being requested, a flag of the Welcome slice disables the bands.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackCircle } from '@/components/ui/BackCircle';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { setCategory } from '@/core/app/operations';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { CategoryBand } from './CategoryBand';
import { fetchCategories } from './slice';

export default function OnboardingCategory({
  componentId,
  onSelectCategory,
}: ShownScreenProps<'nuvra.screens.auth.onboarding.OnboardingCategory'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { categories, loading, validationMessage } = useAppSelector(
    ({ screens }) => screens.auth.OnboardingCategory,
  );
  const isOpeningPage = useAppSelector(({ screens }) => screens.auth.Welcome.zuqLoading);
  // Only needed to place the spinner: the loading flag doesn't tell which band was pressed.
  const [chosen, setChosen] = useState<number>();
  // Stays 0 until the heading has been laid out; the first band then grows by the measured height.
  // That height includes the heading's padding, and with it the top inset, so the inset must not
  // be added again.
  const [headingHeight, setHeadingHeight] = useState(0);

  // The category is dispatched before the callback runs, since the callback may open another
  // screen. The callback gets this screen's id to navigate from.
  const choose = (id: number) => {
    setChosen(id);
    dispatch(setCategory(id));
    onSelectCategory?.(componentId);
  };

  // An empty list is passed as undefined, so that it counts as missing data and not as a list
  // without bands. If there is just one category, it is both first and last and gets both covered
  // heights. The back button is outside `LoadedContent`, so it remains while loading or after an
  // error.
  return (
    <View style={styles.screen}>
      <LoadedContent
        data={categories.length > 0 ? categories : undefined}
        error={validationMessage}
        isLoading={loading > 0}
        onRetry={() => dispatch(fetchCategories())}
      >
        {(bands) => (
          <>
            {bands.map((category, index) => (
              <CategoryBand
                key={category.id}
                category={category}
                onPress={() => choose(category.id)}
                isBusy={isOpeningPage && category.id === chosen}
                disabled={isOpeningPage}
                coveredTop={index === 0 ? headingHeight : 0}
                coveredBottom={index === bands.length - 1 ? insets.bottom : 0}
              />
            ))}
            <LinearGradient
              colors={[colors.darkestPurple, colors.transparent]}
              onLayout={({ nativeEvent }) => setHeadingHeight(nativeEvent.layout.height)}
              style={[styles.heading, { paddingTop: insets.top + space.s }]}
            >
              <TranslatedText
                translationKey="onboardingLabel_WhichCategory"
                role="heading"
                multiline
                style={styles.question}
              >
                Which category would you like to collect first?
              </TranslatedText>
            </LinearGradient>
          </>
        )}
      </LoadedContent>
      <BackCircle onPress={() => pop(componentId)} style={[styles.back, { top: insets.top + space.s }]} />
    </View>
  );
}

/**
 * The heading lies over the first band, so it needs `pointerEvents: 'none'` to let presses through
 * to that band.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  heading: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingBottom: 20,
    pointerEvents: 'none',
  },
  question: {
    ...fontWeightBlack(),
    maxWidth: '64%',
    fontSize: 20,
    lineHeight: 22.8,
    color: colors.white,
    textAlign: 'center',
  },
  back: { position: 'absolute', left: space.page },
});
