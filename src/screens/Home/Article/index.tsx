import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useTimer } from '@/components/ui/useTimer';
import { usePackTemplate } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { packIdOf } from '../Home/events/selectEvents';
import { ArticlePackWidget } from './ArticlePackWidget';
import { Markdown } from './Markdown';

export default function Article({ item }: ShownScreenProps<'nuvra.screens.Home.Article'>) {
  const { bottom } = useSafeAreaInsets();
  const now = useTimer().getTime();
  const { start = '', content = '' } = item;
  const isAhead = Date.parse(start) > now;
  const { data: pack } = usePackTemplate(item.type === 'pack' && isAhead ? packIdOf(item) : undefined);
  const cover = imageSourceFromList(item.images, { name: 'cover' });
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={{ paddingBottom: space.page + bottom }}>
        {cover && <PlatformImage source={cover} contentFit="cover" style={styles.cover} />}
        <View style={styles.text}>
          <Markdown text={content} />
        </View>
      </ScrollView>
      {pack && isAhead && <ArticlePackWidget pack={pack} start={start} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { width: '100%', height: 200 },
  text: { padding: space.page },
});
