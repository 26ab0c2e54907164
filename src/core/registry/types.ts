import type { Reducer } from '@reduxjs/toolkit';
import type { RegisteredScreen } from '@/navigation/navigator';
import type { ScreenId } from '@/navigation/types';
import type { Dispatch, RootState } from '@/network/types';

interface ScreenRecord {
  path: ScreenId;
  /** Loads the component's module on demand, to keep startup fast. */
  load: RegisteredScreen['load'];
  /** The reducer of the screen's state, which is at `screens.<section name>.<screen key>`. */
  reducer?: Reducer;
  /**
   * Called whenever the screen becomes visible: when it opens, when the screen above it closes, and when its tab is
   * selected.
   */
  onScreenVisibility?: (dispatch: Dispatch, getState: () => RootState) => void;
}

export interface SectionRecord {
  /** The key of the section's state under `screens`. */
  name: string;
  /** The section's screens by their keys, such as "ViewPack". */
  screens: Record<string, ScreenRecord>;
  /**
   * Loads what other screens show from this section, such as a count on the Home tab. Called at startup, after a
   * category switch, and when the service is back after an outage.
   */
  preload?: (dispatch: Dispatch) => void;
}
