import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import type { ShownScreenProps } from '@/navigation/types';
import { DropPage } from './DropPage';

/** If there are several packs, this shows only the first. */
export default function FreePacks({
  packTemplateIds: [id] = [],
  packTemplates = [],
}: ShownScreenProps<'nuvra.funds.screens.FreePacks'>) {
  // Compare the ids as strings, in case only one of them is a number.
  const packTemplate = packTemplates.find((template) => String(template.id) === String(id));
  return (
    <DropPage name={packTemplate?.name}>
      <PackTemplateImage packTemplate={packTemplate} />
    </DropPage>
  );
}
