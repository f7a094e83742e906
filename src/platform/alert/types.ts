export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** Shows an alert above everything else. Without buttons it has a single one, "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
