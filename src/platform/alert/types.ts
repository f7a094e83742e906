export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** Asks or tells the person something over whatever is on the screen. Without buttons there is one, "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
