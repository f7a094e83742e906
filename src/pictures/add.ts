import { __iconData as bandage } from 'lucide-react-native/icons/bandage';
import { __iconData as gauge } from 'lucide-react-native/icons/gauge';
import { __iconData as notebookPen } from 'lucide-react-native/icons/notebook-pen';
import { __iconData as settings } from 'lucide-react-native/icons/settings';
import { __iconData as thermometer } from 'lucide-react-native/icons/thermometer';
import { icon } from './drawing';

/** Icons that only the menu of new entries and its forms use. */
export const add = {
  'injury.png': icon(bandage),
  'journal.png': icon(notebookPen),
  'pressure.png': icon(gauge),
  'settings.png': icon(settings),
  'symptom.png': icon(thermometer),
};
