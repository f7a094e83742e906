import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as chefHat } from 'lucide-react-native/icons/chef-hat';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as textInitial } from 'lucide-react-native/icons/text-initial';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape } from './drawing';

const COUNT = 41;

/** A scale of fine strokes. `look` returns the height and the colour of a stroke for its position, from 0 to 1. */
function ruler(look: (place: number) => { height: number; color: string; thick?: number }): Drawing {
  const strokes = Array.from({ length: COUNT }, (_, index): Shape => {
    const { height, color, thick = 1.6 } = look(index / (COUNT - 1));
    const x = 3 + (index * 194) / (COUNT - 1) - thick / 2;
    return ['rect', { x, y: 50 - height, width: thick, height, rx: thick / 2, fill: color }];
  });
  return { width: 200, height: 52, color: '#ffffff', fit: 'stretch', shapes: strokes };
}

/**
 * The colours of the energy scale: green in the middle, where a meal is in balance, and orange and red towards the ends.
 */
const balance = (place: number): string => `hsl(${Math.round(130 - 250 * Math.abs(place - 0.5))}, 62%, 52%)`;

/** A square with a gradient of two colours, and shapes on top. */
function tile(from: string, to: string, ...shapes: Shape[]): Drawing {
  return croppedDrawing(96, 96, [
    ['defs', {}, [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 1, y2: 1 }, gradientStops(from, to)]]],
    ['rect', { width: 96, height: 96, fill: 'url(#ground)' }],
    ...shapes,
  ]);
}

const badge = (data: Parameters<typeof icon>[0], from: string, to: string): Drawing =>
  tile(from, to, ['g', { transform: 'translate(23 23)' }, icon(data, { size: 50 }).shapes]);

/** A printed photo of a plate. Several of them are drawn as a stack. */
const photo = (turn: number, plate: string, food: string): Shape => [
  'g',
  { transform: `rotate(${turn} 48 50)` },
  [
    ['rect', { x: 23, y: 22, width: 50, height: 56, rx: 4, fill: '#ffffff', stroke: '#00000022', strokeWidth: 1 }],
    ['rect', { x: 27, y: 26, width: 42, height: 40, rx: 2, fill: plate }],
    ['circle', { cx: 48, cy: 46, r: 15, fill: '#f6f1e7' }],
    ['circle', { cx: 48, cy: 46, r: 10, fill: food }],
  ],
];

export const meals = {
  'divider.png': {
    ...croppedDrawing(12, 160, [
      [
        'defs',
        {},
        [
          [
            'linearGradient',
            { id: 'line', x1: 0, y1: 0, x2: 0, y2: 1 },
            gradientStops('#cde1ff00', '#cde1ff', '#cde1ff00'),
          ],
        ],
      ],
      ['rect', { x: 5.5, width: 1, height: 160, fill: 'url(#line)' }],
    ]),
    fit: 'stretch' as const,
  },
  'duzer.png': badge(chefHat, '#35b26f', '#14714a'),
  'method_camera.png': badge(camera, '#3f8cf5', '#1c4fc4'),
  'method_batch.png': tile(
    '#29405c',
    '#15243a',
    photo(-17, '#6b8a5a', '#d9713f'),
    photo(13, '#8a6a4f', '#7fae4a'),
    photo(-3, '#4a6b86', '#e8a33a'),
  ),
  'method_import.png': badge(heart, '#f2698b', '#c22c58'),
  'method_text.png': badge(textInitial, '#8d7cf0', '#5640b8'),
  'energy.png': ruler((place) => ({ height: 12 + 34 * Math.cos((place - 0.5) * Math.PI) ** 2, color: balance(place) })),
  'processing_flipped.png': ruler((place) => ({
    // The strokes are uneven where the scale means processed food, and even and tall where it means whole food.
    height: 20 + 24 * place - (1 - place) * 12 * Math.sin(place * 190),
    color: `hsl(${Math.round(10 + 100 * place)}, 48%, 46%)`,
    thick: 1 + 1.6 * place,
  })),
};
