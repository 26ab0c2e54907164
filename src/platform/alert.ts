import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertContent {
  title: string;
  message?: string;
  /** By default, a single "OK" button. */
  buttons?: AlertButton[];
  /** Whether a tap outside the alert closes it. Not on iOS. */
  cancelable?: boolean;
}

export function showAlert({ title, message, buttons, cancelable = false }: AlertContent): void {
  Alert.alert(title, message, buttons, { cancelable, userInterfaceStyle: 'dark' });
}
