import { __iconData as flower } from 'lucide-react-native/icons/flower';
import { icon } from './drawing';
import { landscape, light, ridge, sky } from './scenery';

/** Calm landscapes, and the icon of mindfulness. */
export const mindfulness = {
  'beach1.jpg': landscape(
    sky('#29456b', '#c9798a', '#ffc08a', '#ffd9a0'),
    light(226, 176, 20, '#fff0cf'),
    ridge('#58749a', [196, 190, 194, 190, 195]),
    ridge('#3f5f86', [214, 210, 216, 211, 214]),
    ridge('#f0cfa2', [300, 282, 262, 250, 240]),
    ridge('#d9ac7c', [318, 306, 292, 280, 272]),
  ),
  'beach2.jpg': landscape(
    sky('#0f5d86', '#2fa3b8', '#a8e3dc', '#e8f7ea'),
    light(88, 92, 17, '#ffffff'),
    ridge('#2b8fa6', [186, 184, 187, 184, 186]),
    ridge('#1f7690', [214, 206, 214, 208, 214]),
    ridge('#5cc0c4', [246, 252, 244, 254, 246]),
    ridge('#f1e3c4', [272, 284, 274, 288, 280]),
  ),
  'mountains.jpg': landscape(
    sky('#1b2c52', '#5a5f95', '#e39aa0', '#ffd2ae'),
    light(210, 150, 16, '#ffe9c9'),
    ridge('#7d7ba6', [210, 150, 186, 118, 176, 138, 206], false),
    ridge('#55588a', [230, 190, 214, 168, 222, 176, 226], false),
    ridge('#333b62', [262, 232, 250, 226, 256, 234, 250]),
    ridge('#1a2340', [292, 276, 288, 270, 284, 274, 290]),
  ),
  'people.jpg': landscape(
    sky('#123052', '#3c6e86', '#e7b27a', '#f7dca6'),
    light(160, 188, 26, '#fff2d0'),
    ridge('#3a6070', [222, 214, 222, 212, 220]),
    ridge('#17303e', [262, 250, 254, 250, 262]),
    // A person who sits in front of the sun.
    [
      'path',
      {
        d: 'M160 196a10 10 0 1 1 .1 0zM146 204c4-5 24-5 28 0l7 30 12 14c4 6-2 10-8 8l-25-6-25 6c-6 2-12-2-8-8l12-14z',
        fill: '#0d1c26',
      },
    ],
  ),
  'icon.png': icon(flower, { size: 48 }),
};
