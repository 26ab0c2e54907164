import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { useAppSelector } from '@/core/store';
import type { ScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

type PickerProps = ScreenProps['nuvra.screens.rosters.SelectRoster'];

interface Props {
  type: PickerProps['type'];
  rules: PickerProps['circuitRules'];
}

/**
 * The roster and card levels that a circuit requires. Matches between users require none, so this shows the signed-in
 * user instead.
 */
export function Requirements({ type, rules }: Props) {
  const user = useAppSelector(({ auth }) => auth.user);
  if (type !== 'pve') {
    return (
      <View style={styles.row}>
        <Avatar path={user?.avatar} size={36} />
        <Text style={texts.heading}>{user?.username}</Text>
      </View>
    );
  }
  const { rosterLevel = 0, cardLevel } = rules ?? {};
  return (
    <>
      {rosterLevel > 0 && (
        <View style={styles.row}>
          <TranslatedText translationKey="label_minRosterLevel" style={texts.body}>
            Required Roster Level:
          </TranslatedText>
          <Text style={texts.figure}>{`LV ${rosterLevel}`}</Text>
        </View>
      )}
      {cardLevel && (
        <View style={styles.row}>
          <TranslatedText translationKey="label_requiredCardLevel" style={texts.body}>
            Required Card Level:
          </TranslatedText>
          <Text style={texts.figure}>{`LV ${cardLevel.min}-${cardLevel.max}`}</Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.s,
    paddingBottom: space.m,
  },
});
