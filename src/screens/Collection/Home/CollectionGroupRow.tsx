import loadoutBackground from '@assets/images/backgrounds/loadoutBG.png';
import { StyleSheet, View } from 'react-native';
import { Chevron } from '@/components/ui/Chevron';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CollectionGroup } from '@/data/queryHooks';
import { groupName } from '@/routes/collection';
import { colors } from '@/theme/colors';
import { fontWeightRegular } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { groupIcon } from './groupIcons';

interface Props {
  item: CollectionGroup;
  goToCollectionSet: (group: string | undefined) => void;
}

export function CollectionGroupRow({ item: { key, count, collections }, goToCollectionSet }: Props) {
  const isPartners = key === 'Loadout';
  return (
    <Panel onPress={() => goToCollectionSet(key)} style={[styles.row, isPartners && styles.partnersRow]}>
      {isPartners && (
        <PlatformImage
          source={loadoutBackground}
          contentFit="cover"
          // The row isn't tall enough for a whole weapon, so show the part of the image between the weapons.
          contentPosition={{ top: '45%' }}
          style={styles.background}
        />
      )}
      <PlatformImage
        source={groupIcon(key)}
        contentFit="contain"
        tintColor={isPartners ? undefined : colors.inactive}
        style={styles.icon}
      />
      <View style={styles.words}>
        <Text style={styles.name}>{groupName(key)}</Text>
        <Text style={styles.progress}>
          {key === 'Redeemable'
            ? `${count} Owned`
            : `${count}/${collections.length} ${t('label_complete', 'Complete')}`}
        </Text>
      </View>
      <Chevron style={styles.chevron} />
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: {
    marginBottom: space.s,
    paddingVertical: space.l,
    borderWidth: 0.25,
    borderColor: colors.lighterPurple,
    backgroundColor: colors.darkPurple,
  },
  partnersRow: { borderColor: colors.inactive, backgroundColor: colors.lighterPurple },
  background: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '115%', opacity: 0.25 },
  icon: { width: 32, height: 32 },
  // Without `alignItems`, right-to-left text may be at the other end of the row, and not below the name.
  words: { flex: 1, alignItems: 'flex-start' },
  name: { ...texts.figure, textTransform: 'uppercase' },
  progress: { ...texts.note, ...fontWeightRegular(), textTransform: 'uppercase' },
  chevron: { width: 16, height: 16 },
});
