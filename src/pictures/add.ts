import { __iconData as gauge } from 'lucide-react-native/icons/gauge';
import { __iconData as notebookPen } from 'lucide-react-native/icons/notebook-pen';
import { __iconData as settings } from 'lucide-react-native/icons/settings';
import { icon } from './drawing';

/** What only the menu of entries shows. */
export const add = {
  'journal.png': icon(notebookPen),
  'pressure.png': icon(gauge),
  'settings.png': icon(settings),
};
