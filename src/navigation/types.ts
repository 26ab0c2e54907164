import type { ComponentType } from 'react';
import type { ImageRequireSource, TextStyle } from 'react-native';

/**
 * Each screen's props, by screen id. The files in `routes/` add their sections' screens here, so that the types of the
 * function that opens a screen and of its component always match.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ScreenProps {}

export type ScreenId = keyof ScreenProps & string;

export type ShownScreenProps<Id extends ScreenId> = ScreenProps[Id] & { componentId: string };

export interface TopBarButton {
  /** Passed to the listeners of `onTopBarButtonPressed`. */
  id: string;
  /** Closes the modal, unless its screen handles the press with `useCloseModal`. */
  closes?: boolean;
  icon?: ImageRequireSource;
  text?: string;
  color?: string;
  accessibilityLabel: string;
  enabled?: boolean;
  testID?: string;
}

/** `mergeOptions` changes these options while the screen is open. */
export interface ScreenOptions {
  topBar?: {
    visible?: boolean;
    title?: string;
    titleColor?: string;
    background?: string;
    /** Extends the screen's content behind the top bar. */
    drawBehind?: boolean;
    backButton?: boolean;
    leftButtons?: TopBarButton[];
    rightButtons?: TopBarButton[];
  };
  /** Overlays are transparent by default. */
  background?: string;
  animation?: 'default' | 'none' | 'fade' | 'slideFromBottom';
  /**
   * False disables the swipe back, and the back buttons of Android and the browser. It doesn't affect the top bar's
   * back arrow: hide that with `topBar.backButton`.
   */
  canGoBack?: boolean;
  /** Pushed screens hide the bottom tabs by default. */
  hidesBottomTabs?: boolean;
}

/** A screen to open. Create it with `screen()`, which checks the types of its props. */
export interface ScreenLayout {
  name: ScreenId;
  /** Lets other code refer to the screen. If several open screens share an id, it means the topmost one. */
  id?: string;
  props: object;
  options: ScreenOptions;
}

export interface StackLayout {
  id?: string;
  /** From bottom to top. */
  screens: ScreenLayout[];
}

export interface TabLayout extends StackLayout {
  id: string;
  icon: ImageRequireSource;
  selectedIcon: ImageRequireSource;
  /** For screen readers only. */
  title: string;
  testID: string;
  style?: TabStyle;
}

export interface DrawerLayout {
  id: string;
  left: ScreenLayout;
  center: { id: string; tabs: TabLayout[] };
}

export type RootLayout = { screen: ScreenLayout } | { stack: StackLayout } | { drawer: DrawerLayout };

export interface ModalLayout extends StackLayout {
  /** `overFullScreen` keeps rendering the screen below; `sheet` fills the screen, except on iPhones. */
  presentation?: 'fullScreen' | 'overFullScreen' | 'sheet';
  animation?: 'default' | 'none' | 'fade';
  /**
   * Normally, if the same screen is opened twice at once, only the first one opens. Set this for modals that the app
   * opens by itself, so that none of them is lost.
   */
  severalAtOnce?: boolean;
}

export interface OverlayLayout {
  screen: ScreenLayout;
  /** Lets touches outside the overlay's content reach the screen below. For toasts. */
  passTouches?: boolean;
}

/** Has no effect at the moment, because the tabs show only icons. */
export interface TabStyle {
  color: string;
  selectedColor: string;
  font: Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontSize'>;
}

export interface DefaultOptions {
  background: string;
  /** Color of the status bar's text; light by default. */
  statusBar?: 'light' | 'dark';
  topBar: {
    background: string;
    titleStyle: TextStyle;
    buttonColor: string;
    backIcon: ImageRequireSource;
    /** The back arrow's label for screen readers; "Back" by default. */
    backLabel?: string;
    /** Label of a modal's X for screen readers; "Close" by default. */
    closeLabel?: string;
  };
  bottomTabs: { background: string };
  /** `beside`: width of the strip that stays visible next to the open side menu, in points. */
  drawer: { beside: number };
  screenLoader: ComponentType<ScreenLoaderProps>;
}

export interface ScreenLoaderProps {
  /** Loads the screen's code and shows the screen. Rejects if that fails. */
  load: () => Promise<void>;
  /** Absent if there is no screen to go back to. */
  onLeave?: () => void;
}

export interface ScreenShownEvent {
  componentId: string;
  name: ScreenId;
}

export interface TopBarButtonEvent {
  componentId: string;
  buttonId: string;
}

export interface TabSelectedEvent {
  tabId: string;
  previousTabId: string;
}
