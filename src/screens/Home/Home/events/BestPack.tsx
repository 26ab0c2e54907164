import { StyleSheet } from 'react-native';
import { PillLabel } from '@/components/ui/PillButton';
import type { PackTemplate } from '@/data/records';
import { openPackPage } from '@/routes/packs';
import { PackStoreImage } from '@/screens/Packs/shared';
import { EventAction } from './EventAction';
import { EventSlide } from './EventSlide';

export function BestPack({ pack }: { pack: PackTemplate }) {
  return (
    <EventSlide
      title={pack.name}
      image={<PackStoreImage packTemplate={pack} thumbnail />}
      badge={
        <PillLabel look="success" label="BEST PACK" translationKey="label_bestPack" style={styles.best} />
      }
      onPress={() => openPackPage(pack.id, pack)}
    >
      <EventAction pack={pack} />
    </EventSlide>
  );
}

const styles = StyleSheet.create({ best: { minHeight: 20, paddingVertical: 0 } });
