import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissModal, dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { sendPVPChallenge } from './sendPVPChallenge';

export default function ConfirmSendChallenge({
  componentId,
  enemyPlayer,
  challengePayload,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.market.ConfirmSendChallenge'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.game.ConfirmSendChallenge.loading > 0);

  const close = () => dismissOverlay(componentId);
  const closeAll = () => {
    if (close()) void dismissModal(rootComponentId);
  };
  return (
    <BottomActionSheet
      title="Send Challenge"
      titleTranslationKey="screenTitle_sendChallenge"
      text={false}
      message={
        <Text style={styles.message}>
          {t('label_sureYouWantToChallenge', 'Are you sure you want to send a challenge to')}{' '}
          <Text style={styles.name}>{enemyPlayer.username}</Text>?
        </Text>
      }
      actions={[
        {
          label: 'SEND',
          primary: true,
          loading: isSending,
          handlePress: () => dispatch(sendPVPChallenge(challengePayload, enemyPlayer, closeAll)),
        },
      ]}
      onCancel={close}
      isSending={isSending}
    />
  );
}

const styles = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  name: { fontFamily: 'Russo One', color: colors.white },
});
