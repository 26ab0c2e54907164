import challengeIcon from '@assets/images/icons/challenge_icon.png';
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import type { SliceList } from '@/core/slices/pagedList';
import { useLoadedList } from '@/core/slices/useSliceList';
import { useAppDispatch } from '@/core/store';
import type { Challenge } from '@/data/records';
import type { AppAction } from '@/network/types';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { ChallengeCard } from './ChallengeCard';
import type { ChallengeAction } from './ChallengeFooter';

interface Props {
  /** The screen must load this list in its `onScreenVisibility`, because `ChallengeList` doesn't. */
  list: SliceList<Challenge>;
  actions: readonly ChallengeAction[];
  /** Reloads all lists of the screen. */
  reload: () => AppAction;
}

export function ChallengeList({ list, actions, reload }: Props) {
  const dispatch = useAppDispatch();
  return (
    <PagedList
      {...useLoadedList(list)}
      reload={() => void dispatch(reload())}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <ChallengeCard challenge={item} actions={actions} />}
      ItemSeparatorComponent={Gap}
      empty={
        <EmptyMessage icon={challengeIcon} message={t('label_noChallenges', 'No challenges available.')} />
      }
      contentContainerStyle={styles.list}
    />
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { paddingTop: space.s, paddingHorizontal: space.page, paddingBottom: space.m },
  gap: { height: space.m },
});
