import zuqIcon from '@assets/images/icons/zuq_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { openLinkZuq } from '@/routes/auth';
import { getOAuthUrl } from '@/screens/Auth/shared';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/** The linked partner account, or the way to link one. */
export function ZuqEntry({ username }: { username?: string }) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ screens }) => screens.auth.Welcome.zuqLoading);
  const icon = (
    <View style={styles.square}>
      <PlatformImage source={zuqIcon} contentFit="contain" style={styles.icon} />
    </View>
  );

  if (username !== undefined) {
    return (
      <View style={styles.entry}>
        {icon}
        <Text style={styles.username}>{username}</Text>
      </View>
    );
  }
  return (
    <DebouncedButton
      disabled={isLoading}
      onPress={() => dispatch(getOAuthUrl(({ url }) => openLinkZuq(url), 'zuq'))}
      style={[styles.entry, isLoading && styles.loading]}
    >
      {icon}
      <TranslatedText translationKey="settings_connectZuq" style={styles.text}>
        Connect Zuq ID
      </TranslatedText>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  loading: { opacity: 0.6 },
  square: {
    width: 24,
    height: 24,
    marginRight: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.zuqPrimary,
  },
  icon: { width: 18, height: 18, tintColor: colors.darkPurple },
  username: { ...fontWeightExtraBold(), fontSize: 18, color: colors.white },
  text: { fontSize: 16, color: colors.grey },
});
