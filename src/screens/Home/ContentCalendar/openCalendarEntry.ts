/*
 * Decides where pressing an event of the calendar leads.
 */
import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';
import { pushCrafting } from '@/routes/crafting';
import { type CalendarEntry, openArticle, openSpinner } from '@/routes/home';
import { pushStore } from '@/routes/packs';

export function openCalendarEntry(componentId: string, entry: CalendarEntry): void {
  const { externalLink, content, type } = entry;
  // The order matters: a link wins over content, and content over the type. An empty link or
  // content counts as none, and an entry of another type with neither does nothing.
  if (externalLink)
    openUrl(externalLink).catch((error) => logError("Couldn't open the event's web page", error));
  else if (content) openArticle(componentId, entry);
  else if (type === 'spinner') openSpinner(componentId);
  else if (type === 'pack') pushStore(componentId);
  else if (type === 'crafting') pushCrafting(componentId);
}
