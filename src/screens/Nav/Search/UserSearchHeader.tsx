import searchIcon from '@assets/images/icons/search_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightMedium } from '@/theme/fonts';
import { TextInput } from '@/theme/TextInput';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

interface Props {
  initialQuery: string;
  setQuery: (text: string) => void;
}

export function UserSearchHeader({ initialQuery, setQuery }: Props) {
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
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', padding: 16, paddingTop: 24 },
  greeting: { ...fontNumberBold(), fontSize: 14, textAlign: 'center', color: colors.white },
  hint: { marginTop: 6, fontSize: 12, textAlign: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    height: 40,
    marginTop: 20,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: 16, height: 16, marginRight: 10, tintColor: colors.darkPink },
  input: {
    ...fontWeightMedium(),
    flex: 1,
    height: 40,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: 14,
    color: colors.white,
  },
});
