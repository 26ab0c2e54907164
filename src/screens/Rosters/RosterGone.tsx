import { EmptyMessage } from '@/components/ui/EmptyMessage';

/** Stands where a roster was that has been deleted. */
export const RosterGone = () => (
  <EmptyMessage translate messageTranslationKey="label_rosterGone" message="This roster no longer exists." />
);
