/*
 * Renders the top of the user search: a greeting, a hint, the search field and, if the caller says
 * so, a message that no one was found. It holds no state and does no searching. Each edit goes to
 * the caller through `setQuery`, and the caller works out `hasNoResults` from the answer.
 */
import searchIcon from '@assets/images/icons/search_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TextInput } from '@/theme/TextInput';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

interface Props {
  /**
   * Fills the field only when it is first mounted; later changes have no effect on its text.
   */
  initialQuery: string;
  /**
   * Receives the whole text after each edit, not just the typed part, and isn't delayed here.
   */
  setQuery: (text: string) => void;
  /**
   * Should be true only for a finished search, since the message appears as soon as this is set.
   */
  hasNoResults: boolean;
}

/**
 * The field is uncontrolled: it gets a default value and keeps its own text, so a late render
 * can't overwrite what the user is typing. It takes the focus only if it starts empty; with a
 * given query, the results can be seen first without the keyboard. Correction and capitalization
 * are off because usernames aren't ordinary words.
 */
export function UserSearchHeader({ initialQuery, setQuery, hasNoResults }: Props) {
  return (
    <View style={styles.header}>
      <TranslatedText translationKey="label_whoAreYouLookingFor" multiline style={styles.greeting}>
        Who are you looking for?
      </TranslatedText>
      <TranslatedText translationKey="label_FindFriendsToTradeOrBuy" multiline style={styles.hint}>
        Find friends to initiate a trade or view their market listings.
      </TranslatedText>
      <View style={styles.field}>
        <PlatformImage source={searchIcon} contentFit="contain" style={styles.icon} />
        <TextInput
          accessibilityLabel={t('label_whoAreYouLookingFor', 'Who are you looking for?')}
          defaultValue={initialQuery}
          onChangeText={setQuery}
          autoFocus={initialQuery === ''}
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          returnKeyType="search"
          selectionColor={colors.darkPink}
          style={styles.input}
        />
      </View>
      {hasNoResults && (
        <TranslatedText translationKey="label_nobodyFound" role="status" multiline style={styles.noResults}>
          No one found.
        </TranslatedText>
      )}
    </View>
  );
}

/**
 * `header` centres its children, so `field` needs `alignSelf` to span the full width. Inside it,
 * `flex` gives the input the space that the icon leaves.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', padding: space.l, paddingTop: space.page },
  greeting: { ...texts.section, textAlign: 'center' },
  hint: { marginTop: space.xs, fontSize: 12, lineHeight: 18, textAlign: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    alignSelf: 'stretch',
    height: 40,
    marginTop: space.l,
    paddingHorizontal: space.l,
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  noResults: { ...texts.body, marginTop: space.m, color: colors.white, textAlign: 'center' },
  icon: { width: 16, height: 16, tintColor: colors.darkPink },
  input: {
    ...fontWeightMedium(),
    flex: 1,
    // Without this, browsers make the field at least 20 characters wide.
    minWidth: 0,
    height: 40,
    fontSize: 14,
    color: colors.white,
  },
});
