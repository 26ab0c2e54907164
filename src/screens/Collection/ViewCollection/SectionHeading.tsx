import { StyleSheet, View } from 'react-native';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props {
  title: string;
  /** Templates of which the user owns a copy. */
  count: number;
  total: number;
  percentage: number;
}

/** Over a part of a collection, with how much of it the user has. */
export const SectionHeading = ({ title, count, total, percentage }: Props) => (
  <SectionTitle title={title} label={`${count}/${total} Cards`} style={styles.heading}>
    <CompletionCircle percentage={percentage} size={36} width={3} fontSize={10} />
  </SectionTitle>
);

/** Keeps the place of one that is on its way, and says nothing. */
export const WaitingHeading = () => (
  <View aria-hidden style={styles.waiting}>
    <SectionHeading title="…" count={0} total={0} percentage={0} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { opacity: 0 },
  heading: {
    minHeight: 36,
    paddingTop: space.m,
    paddingBottom: space.s,
    // In line with the cards.
    paddingHorizontal: space.s,
    backgroundColor: colors.darkerPurple,
  },
});
