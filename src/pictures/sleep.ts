import { __iconData as moonStar } from 'lucide-react-native/icons/moon-star';
import { icon } from './drawing';
import { landscape, light, ridge, sky, stars } from './scenery';

/** A bed by the window at night. */
export const bedroom = landscape(
  sky('#0a1330', '#1c2a58', '#3b3f78'),
  stars(34),
  light(236, 74, 18, '#f2efe2'),
  ridge('#141c3d', [206, 196, 204, 192, 202]),
  ['rect', { y: 214, width: 320, height: 106, fill: '#0c1228' }],
  ['path', { d: 'M24 250c0-20 12-32 34-32h40c18 0 28 8 30 24z', fill: '#dfe6f5' }],
  ['path', { d: 'M14 320v-56c0-12 8-20 20-20h232c26 0 40 16 40 40v36z', fill: '#4a5aa8' }],
  ['path', { d: 'M118 244h148c26 0 40 16 40 40v36H96c-2-30 4-60 22-76z', fill: '#6274c9' }],
);

export const sleep = {
  'icon.png': icon(moonStar, { size: 48 }),
  'bed.jpg': bedroom,
};
