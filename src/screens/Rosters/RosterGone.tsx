import { EmptyMessage } from '@/components/ui/EmptyMessage';

export const RosterGone = () => (
  <EmptyMessage translate messageTranslationKey="label_rosterGone" message="This roster no longer exists." />
);
