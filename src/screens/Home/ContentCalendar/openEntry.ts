import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';
import { pushCrafting } from '@/routes/crafting';
import { type CalendarEntry, openArticle, openSpinner } from '@/routes/home';
import { pushStore } from '@/routes/packs';

/** Leads to what an event has to say: its page on the web, its article, or else the screen of its kind. */
export function openEntry(componentId: string, entry: CalendarEntry): void {
  const { externalLink, content, type } = entry;
  if (externalLink) openUrl(externalLink).catch((error) => logError('The page was not opened', error));
  else if (content) openArticle(componentId, entry);
  else if (type === 'spinner') openSpinner(componentId);
  else if (type === 'pack') pushStore(componentId);
  else if (type === 'crafting') pushCrafting(componentId);
}
