/*
 * Lists the creators held in the funds home state and lets the user pick one. A press closes the
 * modal and dispatches the chosen id to the same state, from which `CreatorBar` then shows the
 * creator.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { setStreamerCode } from '../Home/slice';
import { CreatorName } from './CreatorName';

export default function CreatorCodeList({
  componentId,
}: ShownScreenProps<'nuvra.funds.screens.CreatorCodes'>) {
  const dispatch = useAppDispatch();
  const creators = useAppSelector(({ screens }) => screens.funds.Home.streamers);
  // Takes the id as a number because `CreatorBar` compares with `===` against a number; a string
  // id in the state would match no creator there.
  const choose = (streamer: number) => {
    dismissModal(componentId);
    dispatch(setStreamerCode({ streamer }));
  };
  // The rows come straight from the store, without a request from this screen. If there are no
  // creators, the list is empty.
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.list}>
      {creators.map((creator) => (
        <DebouncedButton
          key={creator.streamerId}
          onPress={() => choose(Number(creator.streamerId))}
          style={styles.row}
        >
          <CreatorName creator={creator} />
        </DebouncedButton>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  list: { gap: space.s, padding: space.page },
  row: { padding: space.m, borderRadius: corner.round, backgroundColor: colors.midPurple },
});
