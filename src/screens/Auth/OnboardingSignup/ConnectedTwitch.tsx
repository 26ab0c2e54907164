/*
 * Draws the card for a linked Twitch account: the icon on a dark block at the left, and the
 * avatar, username and confirmation beside it. It keeps no state and takes everything it shows
 * from the account's fields.
 */
import twitchIcon from '@assets/images/icons/twitch_icon.png';
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { LinkedAccount } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/**
 * Without an avatar, no empty space is kept for it and the texts move to the left. A username too
 * long for one line is cut short instead of wrapping.
 */
export function ConnectedTwitch({ username, avatar }: LinkedAccount) {
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        <PlatformImage
          source={twitchIcon}
          contentFit="contain"
          tintColor={colors.white}
          style={styles.icon}
        />
      </View>
      <View style={styles.account}>
        {avatar ? <PlatformImage source={imageSource(avatar)} style={styles.avatar} /> : null}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {username}
          </Text>
          <TranslatedText
            translationKey="onboardingLabel_SuccessToConnect"
            multiline
            style={styles.connected}
          >
            Successfully Connected
          </TranslatedText>
        </View>
      </View>
    </View>
  );
}

/**
 * `overflow` clips the two coloured blocks to the row's rounded corners, which their square
 * corners would otherwise cover. `flexShrink` lets a long username give way instead of running out
 * of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 60, borderRadius: corner.card, overflow: 'hidden' },
  mark: {
    width: 60,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.twitchPurpleDark,
  },
  icon: { width: 26, height: 26 },
  account: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    backgroundColor: colors.twitchPurple,
  },
  avatar: { width: 40, height: 40, borderRadius: corner.round },
  texts: { flexShrink: 1 },
  name: texts.name,
  connected: { ...texts.note, color: colors.transwhite70 },
});
