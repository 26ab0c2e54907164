/*
 * Shows which creator the user supports on the funds screen. Without a choice, the bar invites the
 * user to choose one; with a choice, it shows the creator and a button to remove it. Pressing the
 * main part opens the creator list in both cases. The choice itself lives in the funds home state,
 * where the list writes it and this bar clears it.
 */
import closeIcon from '@assets/images/icons/close_icon.png';
import { StyleSheet, View } from 'react-native';
import { Chevron } from '@/components/ui/Chevron';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { viewCreatorCodes } from '@/routes/funds';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { CreatorName } from '../CreatorCodeList/CreatorName';
import { setStreamerCode } from '../Home/slice';

export function CreatorBar() {
  const dispatch = useAppDispatch();
  const { streamers, selectedStreamer } = useAppSelector(({ screens }) => screens.funds.Home);
  // Ids are converted to numbers before the comparison. If the selected id is not among the loaded
  // streamers, the bar shows the invitation, as if nothing were selected.
  const creator = streamers.find(({ streamerId }) => Number(streamerId) === selectedStreamer);
  // The remove button stands beside the main button, not inside it, so removing does not also open
  // the list. It has just an icon, hence the spoken label with the creator's name.
  return (
    <View style={styles.bar}>
      <DebouncedButton onPress={viewCreatorCodes} style={styles.choice}>
        {creator ? (
          <CreatorName creator={creator} />
        ) : (
          <>
            <TranslatedText translationKey="button_chooseAStreamer" style={styles.invitation}>
              CHOOSE A STREAMER
            </TranslatedText>
            <Chevron style={styles.icon} />
          </>
        )}
      </DebouncedButton>
      {creator && (
        <DebouncedButton
          accessibilityLabel={`${t('button_remove', 'REMOVE')} ${creator.username}`}
          hitSlop={space.s}
          onPress={() => dispatch(setStreamerCode({}))}
        >
          <PlatformImage source={closeIcon} tintColor={colors.inactive} style={styles.icon} />
        </DebouncedButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.page,
    paddingHorizontal: space.l,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: space.m },
  invitation: { ...texts.button, flex: 1 },
  icon: { width: 14, height: 14 },
});
