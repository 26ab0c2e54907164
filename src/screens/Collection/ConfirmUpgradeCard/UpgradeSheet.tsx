import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { confirmUpgradeCardStyles } from './styles';

interface Props {
  children: ReactNode;
  canUpgrade: boolean;
  isSending: boolean;
  onUpgrade: () => void;
  onClose: () => void;
}

export function UpgradeSheet({ children, canUpgrade, isSending, onUpgrade, onClose }: Props) {
  return (
    <BottomActionSheet
      title="LEVEL CARD"
      titleTranslationKey="levelCard"
      text={false}
      message={
        <View style={[confirmUpgradeCardStyles.content, styles.body]}>
          <View>
            <TranslatedText
              translationKey="label_upgradingWillBoostStats"
              multiline
              style={confirmUpgradeCardStyles.message}
            >
              Upgrading your card will apply a small boost to stats.
            </TranslatedText>
            <TranslatedText translationKey="label_areYouSure" style={confirmUpgradeCardStyles.message}>
              Are you sure?
            </TranslatedText>
          </View>
          {children}
        </View>
      }
      actions={[
        {
          label: 'UPGRADE',
          success: true,
          loading: isSending,
          disabled: !canUpgrade,
          handlePress: onUpgrade,
        },
      ]}
      onCancel={onClose}
      isSending={isSending}
    />
  );
}

const styles = StyleSheet.create({ body: { gap: space.l } });
