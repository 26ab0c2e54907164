import type { ComponentType } from 'react';
import type { ImageRequireSource, TextStyle } from 'react-native';

/**
 * The properties that each screen takes, by screen id. Every file in `routes/` adds its section's
 * screens here, so the opener, `push` and the component itself are checked against one declaration.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ScreenProps {}

export type ScreenId = keyof ScreenProps & string;

/** What the screen's component receives: its own properties, and the id that means this one showing alone. */
export type ShownScreenProps<Id extends ScreenId> = ScreenProps[Id] & { componentId: string };

export interface TopBarButton {
  /** Told to `onTopBarButtonPressed`. */
  id: string;
  /** Closes the modal, unless its screen takes the press with `useCloseModal`. */
  closes?: boolean;
  icon?: ImageRequireSource;
  text?: string;
  color?: string;
  accessibilityLabel: string;
  enabled?: boolean;
  testID?: string;
}

/** How one screen looks and moves. `mergeOptions` changes them while it is shown. */
export interface ScreenOptions {
  topBar?: {
    visible?: boolean;
    title?: string;
    titleColor?: string;
    background?: string;
    /** The content reaches up under the bar. */
    drawBehind?: boolean;
    /** False hides the arrow that leads back. */
    backButton?: boolean;
    leftButtons?: TopBarButton[];
    rightButtons?: TopBarButton[];
  };
  /** Colour behind the whole screen; `transparent` lets a modal show what is beneath, as overlays do anyway. */
  background?: string;
  /** How the screen comes and goes; the platform's own way by default. */
  animation?: 'default' | 'none' | 'fade' | 'slideFromBottom';
  /** False keeps the swipe, the hardware button and the browser's button from leaving the screen. */
  canGoBack?: boolean;
  /** False on a pushed screen keeps the bottom tabs visible beneath it. */
  hidesBottomTabs?: boolean;
}

/** One screen to show. Made by `screen()`, which checks its properties. */
export interface ScreenLayout {
  name: ScreenId;
  /** By which others can name it. Several shown screens may carry the same id; the uppermost is meant. */
  id?: string;
  props: object;
  options: ScreenOptions;
}

export interface StackLayout {
  id?: string;
  /** The first is at the bottom, the last is shown. */
  screens: ScreenLayout[];
}

export interface TabLayout extends StackLayout {
  id: string;
  icon: ImageRequireSource;
  selectedIcon: ImageRequireSource;
  /** Read out by screen readers; never drawn. */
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
  /** `fullScreen` covers all; `overFullScreen` keeps what is beneath drawn; `sheet` is the platform's card. */
  presentation?: 'fullScreen' | 'overFullScreen' | 'sheet';
  animation?: 'default' | 'none' | 'fade';
  /** Set it for modals that the app opens by itself. Otherwise, if the same screen is opened twice at once, only the first opens. */
  severalAtOnce?: boolean;
}

export interface OverlayLayout {
  screen: ScreenLayout;
  /** True: touches beside the overlay's own content reach what lies beneath (notices). */
  passTouches?: boolean;
}

/** The text beside a tab's icon, where there is one. */
export interface TabStyle {
  color: string;
  selectedColor: string;
  font: Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontSize'>;
}

/** What every screen starts from; a screen's own options win. */
export interface DefaultOptions {
  background: string;
  /** Colour of the clock and signs at the top of the phone; light by default. */
  statusBar?: 'light' | 'dark';
  topBar: {
    background: string;
    /** The title is centred and flat on its bar; this is its text. */
    titleStyle: TextStyle;
    buttonColor: string;
    backIcon: ImageRequireSource;
    /** What screen readers call the arrow; "Back" by default. */
    backLabel?: string;
    /** The same for a modal's X; "Close" by default. */
    closeLabel?: string;
  };
  bottomTabs: { background: string };
  /** `beside`: how much of the screen beneath stays to be seen beside the open side menu. */
  drawer: { beside: number };
  /** Stands for a screen that is shown before its code is there. */
  lateScreen: ComponentType<LateScreenProps>;
}

export interface LateScreenProps {
  /** Puts the screen in its place. Fails when the code doesn't come. */
  load: () => Promise<void>;
  /** Absent when there is nowhere to go. */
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
