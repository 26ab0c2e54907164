import trophyIcon from '@assets/images/icons/score_icon.png';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Card from '@/components/cards/Card';
import { StickerView } from '@/components/cards/StickerView';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { tierName } from '@/components/ui/tierName';
import { pointsOf } from '@/data/format/points';
import type { CardTemplate, StickerTemplate } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

export default function ViewShowcaseItem({
  item,
  template,
}: ShownScreenProps<'nuvra.profile.screens.ViewShowcaseItem'>) {
  const { bottom } = useSafeAreaInsets();
  const width = 0.75 * useWindowDimensions().width;
  const isCard = 'cardTemplateId' in item;
  // 0 means that the edition is unlimited.
  const { inCirculation } = template;
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: space.page + bottom }]}>
      {isCard ? (
        <Card
          card={{ ...item, cardTemplate: template as CardTemplate }}
          width={width}
          imageSize="large"
          thumbnail={false}
        />
      ) : (
        <StickerView
          stickerTemplate={item.stickerTemplate ?? (template as StickerTemplate)}
          fullSticker={item}
          width={width}
        />
      )}
      <View style={styles.details}>
        {isCard && (
          <Detail translationKey="label_rarity" label="RARITY">
            <Text style={styles.rarity}>{tierName(template.rarity).replaceAll('_', ' ')}</Text>
          </Detail>
        )}
        <Detail translationKey="label_trophyScore" label="TROPHY SCORE">
          <PlatformImage source={trophyIcon} contentFit="contain" style={styles.trophy} />
          <Text style={texts.largeFigure}>{pointsOf(item)}</Text>
        </Detail>
        <Detail translationKey="label_inCirculation" label="IN CIRCULATION">
          <Text style={texts.largeFigure}>{inCirculation ? inCirculation.toLocaleString() : '-'}</Text>
        </Detail>
      </View>
    </ScrollView>
  );
}

interface DetailProps {
  translationKey: string;
  label: string;
  children: ReactNode;
}

const Detail = ({ translationKey, label, children }: DetailProps) => (
  <View style={styles.detail}>
    <TranslatedText translationKey={translationKey} style={texts.label}>
      {label}
    </TranslatedText>
    <View style={styles.value}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.page, padding: space.page },
  details: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    // Some cards with a relic (an in-game item) have a long rarity, which needs a line of its own.
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.midPurple,
  },
  detail: { gap: space.xs },
  value: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  rarity: { ...texts.name, textTransform: 'capitalize' },
  trophy: { width: 17, height: 17, tintColor: colors.darkGreen },
});
