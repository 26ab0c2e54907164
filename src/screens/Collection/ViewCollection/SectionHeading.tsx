import { StyleSheet, View } from 'react-native';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props {
  title: string;
  /** How many of the section's templates the user owns. */
  count: number;
  total: number;
  percentage: number;
}

export const SectionHeading = ({ title, count, total, percentage }: Props) => (
  <SectionTitle title={title} label={`${count}/${total} Cards`} style={styles.heading}>
    <CompletionCircle percentage={percentage} size={36} width={3} fontSize={10} />
  </SectionTitle>
);

/**
 * Opacity 0 keeps the space that a heading takes, and aria-hidden keeps its meaningless 0/0 from
 * screen readers.
 */
export const HeadingPlaceholder = () => (
  <View aria-hidden style={styles.invisible}>
    <SectionHeading title="…" count={0} total={0} percentage={0} />
  </View>
);

const styles = StyleSheet.create({
  invisible: { opacity: 0 },
  heading: {
    minHeight: 36,
    paddingTop: space.m,
    paddingBottom: space.s,
    paddingHorizontal: space.s,
    backgroundColor: colors.darkerPurple,
  },
});
