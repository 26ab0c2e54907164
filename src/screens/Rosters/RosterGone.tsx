import { EmptyMessage } from '@/components/ui/EmptyMessage';

/** Shown instead of a roster that has been deleted. */
export const RosterGone = () => (
  <EmptyMessage translate messageTranslationKey="label_rosterGone" message="This roster no longer exists." />
);
