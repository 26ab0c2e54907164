import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useRunAt } from '@/components/ui/useRunAt';
import { useTimer } from '@/components/ui/useTimer';
import { usePackTemplate } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import { dismissAllModals, useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { BuyArea } from './BuyArea';
import { canBeBought } from './countdown';
import { OddsRow } from './OddsRow';
import { sortedOdds } from './odds';
import { PackPageHeader } from './PackPageHeader';

export default function ViewPack({
  packTemplateId,
  initialData,
}: ShownScreenProps<'nuvra.packs.screens.viewPack'>) {
  useCloseModal(dismissAllModals);
  const { data, error, isLoading, refetch } = usePackTemplate(packTemplateId, { initialData });
  useRunAt([data?.purchaseStart, data?.purchaseEnd], refetch);
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(packTemplate) => (
        <View style={styles.page}>
          <Animated.View entering={FadeIn.duration(300)} style={styles.page}>
            <FlashList
              data={sortedOdds(packTemplate.treatmentsChance)}
              keyExtractor={({ treatmentId }) => String(treatmentId)}
              ListHeaderComponent={<PackPageHeader packTemplate={packTemplate} />}
              renderItem={withItemErrorBoundary(({ item }) => <OddsRow odds={item} />)}
              contentContainerStyle={styles.list}
            />
          </Animated.View>
          <SaleArea packTemplate={packTemplate} />
        </View>
      )}
    </LoadedContent>
  );
}

const SaleArea = ({ packTemplate }: { packTemplate: PackTemplate }) =>
  canBeBought(packTemplate, useTimer().getTime()) && <BuyArea packTemplate={packTemplate} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingBottom: space.page },
});
