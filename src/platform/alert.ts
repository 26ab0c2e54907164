import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertContent {
  title: string;
  message?: string;
  /** "OK" alone when absent. */
  buttons?: AlertButton[];
  /** True: a touch beside the alert closes it, on Android and in the browser. */
  cancelable?: boolean;
}

/** The phone's own dialog. */
export function showAlert({ title, message, buttons, cancelable = false }: AlertContent): void {
  Alert.alert(title, message, buttons, { cancelable, userInterfaceStyle: 'dark' });
}
