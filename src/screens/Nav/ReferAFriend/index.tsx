/*
 * Shows the user's referral code with a button to copy it, the bonus terms, and the users they
 * have referred. The terms come from the app settings, with defaults for missing values. The
 * referrals come from the LeftDrawer slice, which this screen only reads: it fills them by calling
 * the `getReferralsUser` prop on mount, on a retry, and when the service recovers after a failure.
 * The stored list, loading flag and error then decide whether the list, a loader, a failure or an
 * empty message appears.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { flagOf } from '@/components/cards/faces/flag';
import { Avatar } from '@/components/shell/Avatar';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { PriceView } from '@/components/ui/PriceView';
import { DEFAULT_SETTINGS } from '@/core/app/defaultSettings';
import { useAppSelector } from '@/core/store';
import type { ReferralsSummary } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { copyText } from '@/platform/clipboard';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

export default function ReferAFriend({
  getReferralsUser,
}: ShownScreenProps<'nuvra.nav.screens.ReferAFriend'>) {
  const { bottom } = useSafeAreaInsets();
  // Without a signed-in user this is an empty string, which is then both shown and copied.
  const username = useAppSelector(({ auth }) => auth.user?.username ?? '');
  const defaults = DEFAULT_SETTINGS.referral;
  // Defaults apply at two levels. If `referral` is missing or null, the whole default object
  // replaces it. If it is there but lacks a field, only that field falls back: `{ bonusDays: 20 }`
  // keeps 20 days and takes both percentages from the defaults. A field that is null isn't
  // replaced, because destructuring defaults apply only to undefined.
  const {
    bonusDays = defaults.bonusDays,
    recruiterBonus = defaults.recruiterBonus,
    recruiteeBonus = defaults.recruiteeBonus,
  } = useAppSelector(({ app }) => app.settings.referral ?? defaults);
  const { referralsData, referralLoading, error } = useAppSelector(({ screens }) => screens.nav.LeftDrawer);
  // An effect event calls the prop of the latest render without being a dependency, so a new
  // function from the opener doesn't start another load.
  const read = useEffectEvent(getReferralsUser);
  // The effect passes on what `read` returns, and React expects that to be nothing or a cleanup
  // function. So `getReferralsUser` must not return a promise; an opener that dispatches a thunk
  // has to discard the result.
  useEffect(() => read(), []);
  const hasFailed = Boolean(error);
  // Loads again once the service has recovered, but only if the last load left an error.
  useRetryOnRecovery(hasFailed, getReferralsUser);

  // Referrals that are already in the store stay visible during a reload, with the loader above
  // them, and also after a failed one. With an empty list, only the loader shows while loading;
  // the failure or the empty message has to wait until loading ends, so neither flashes up too
  // early.
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: space.page + bottom }]}>
      <TranslatedText
        translationKey="label_shreYourReferralCode"
        role="heading"
        multiline
        style={styles.heading}
      >
        SHARE YOUR REFERRAL CODE
      </TranslatedText>
      <View style={styles.code}>
        <Text selectable style={styles.name}>
          {username}
        </Text>
        <PillButton
          look="primary"
          label="COPY"
          translationKey="button_copy"
          onPress={() => copyText(username)}
        />
      </View>
      <Note
        textKey="label_moreFunWithFriends"
        text="Collecting is more fun with friends! Invite your friends to join Nuvra and you’ll both be rewarded with bonus Deruduvi.*"
      />
      <Note
        text={[
          `- You Get: ${recruiterBonus}% Bonus Deruduvi`,
          `- They Get: ${recruiteeBonus}% Bonus Deruduvi`,
          `- Days Limit: ${bonusDays} Days From Account Creation`,
        ].join('\n')}
      />
      <Note
        textKey="label_bothGetRewarded"
        text="Have your friends use your referral code when signing up and you’ll both get rewarded."
      />
      <Note
        text={`* Bonus Deruduvi based on In-App Purchases made in the first ${bonusDays} days from user sign-up. Deruduvi will be rewarded immediately after purchases made by the referred user.`}
      />
      {referralLoading && <Loader size={20} />}
      {referralsData.referrals.length > 0 ? (
        <Referrals {...referralsData} />
      ) : (
        !referralLoading && <NoReferrals hasFailed={hasFailed} onRetry={getReferralsUser} />
      )}
    </ScrollView>
  );
}

/**
 * `textKey` is left out for notes whose text contains numbers from the settings, since these are
 * put together in English by the caller.
 */
const Note = ({ textKey, text }: { textKey?: string; text: string }) => (
  <Panel style={styles.note}>
    <TranslatedText translationKey={textKey} multiline style={styles.noteText}>
      {text}
    </TranslatedText>
  </Panel>
);

/**
 * An empty list can mean that the load failed or that there are no referrals. The two are kept
 * apart so that a failure doesn't tell users that they have referred nobody.
 */
const NoReferrals = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) =>
  hasFailed ? (
    <LoadFailure onRetry={onRetry} />
  ) : (
    <TranslatedText translationKey="label_noReferredUsersYet" multiline style={styles.noReferrals}>
      You have not referred any users yet.
    </TranslatedText>
  );

/**
 * `total` is shown as it was received and isn't derived from the length of `referrals`. Usernames
 * serve as React keys, so they have to be unique within the list. A user without a country gets no
 * flag.
 */
function Referrals({ referrals, total, recruiterCoins }: ReferralsSummary) {
  return (
    <>
      <View style={styles.sums}>
        <Text style={texts.name}>{total} </Text>
        <TranslatedText translationKey="label_referrals" style={styles.name}>
          REFERRALS
        </TranslatedText>
        <View style={styles.earnings}>
          <PriceView price={recruiterCoins} costType="usd" priceStyle={texts.figure} />
          <TranslatedText translationKey="label_total" style={texts.figure}>
            TOTAL
          </TranslatedText>
        </View>
      </View>
      {referrals.map(({ username, avatar, country }) => (
        <View key={username} style={styles.referral}>
          <Avatar path={avatar} size={40} />
          {country && <PlatformImage source={flagOf(country)} style={styles.flag} />}
          <Text numberOfLines={1} style={styles.name}>
            {username}
          </Text>
        </View>
      ))}
    </>
  );
}

/**
 * `name` is used for the referral code, the REFERRALS label and the rows; its `flexShrink` lets a
 * long username give way instead of pushing its neighbours out. The automatic left margin of
 * `earnings` moves the sum to the right edge.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: space.page },
  heading: { ...texts.section, textAlign: 'center' },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: space.page,
    paddingLeft: space.page,
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  name: { ...texts.name, flexShrink: 1 },
  note: { marginBottom: space.page, padding: space.m },
  noteText: { ...fontWeightSemiBold(), fontSize: 12, lineHeight: 18 },
  noReferrals: { ...texts.body, textAlign: 'center' },
  sums: { flexDirection: 'row', alignItems: 'center', marginBottom: space.m },
  earnings: {
    flexDirection: 'row',
    gap: space.xs,
    marginLeft: 'auto',
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  referral: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.s },
  flag: { width: 20, height: 14 },
});
