import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import type { ShownScreenProps } from '@/navigation/types';
import { DropPage } from './DropPage';

/** Announces a free pack: the first of those that are named. */
export default function FreePacks({
  packTemplateIds: [id] = [],
  packTemplates = [],
}: ShownScreenProps<'nuvra.funds.screens.FreePacks'>) {
  // An id may come as text.
  const packTemplate = packTemplates.find((template) => String(template.id) === String(id));
  return (
    <DropPage name={packTemplate?.name}>
      <PackTemplateImage packTemplate={packTemplate} />
    </DropPage>
  );
}
