import type { Reducer } from '@reduxjs/toolkit';
import type { RegisteredScreen } from '@/navigation/navigator';
import type { ScreenId } from '@/navigation/types';
import type { Dispatch, RootState } from '@/network/types';

/** One screen of a section. */
interface ScreenRecord {
  path: ScreenId;
  /** Loads the component's module when the screen is first needed, so that starting evaluates none. */
  load: RegisteredScreen['load'];
  /** Its state lives at `screens.<section name>.<screen key>`. */
  reducer?: Reducer;
  /** Called each time the screen is shown: first, after what lay above it has gone, and on tab switches. */
  onScreenVisibility?: (dispatch: Dispatch, getState: () => RootState) => void;
}

/** One section of the app's screens. */
export interface SectionRecord {
  /** The key of the section's state under `screens`. */
  name: string;
  /** By screen key, in the order in which they are registered. */
  screens: Record<string, ScreenRecord>;
  /**
   * Reads what is shown of the section before its own screens are opened, such as a count on the Home tab.
   * Called at every start, after a category switch and when the service is back.
   */
  preload?: (dispatch: Dispatch) => void;
}
