import { croppedDrawing, type Drawing, type Shape } from './drawing';

const bars: Shape[] = [18, 30, 24, 40, 34, 50, 44, 58].map((height, index) => [
  'rect',
  { x: 74 + index * 11, y: 104 - height, width: 6, height, rx: 2, fill: index === 7 ? '#29befc' : '#2f6f96' },
]);

export const screenshots: { 'laptop.png': Drawing } = {
  'laptop.png': {
    ...croppedDrawing(240, 150, [
      ['rect', { x: 30, y: 8, width: 180, height: 116, rx: 8, fill: '#25313d' }],
      ['rect', { x: 36, y: 14, width: 168, height: 102, rx: 3, fill: '#0a141e' }],
      ['rect', { x: 44, y: 22, width: 18, height: 86, rx: 3, fill: '#14283a' }],
      ['rect', { x: 74, y: 24, width: 54, height: 5, rx: 2.5, fill: '#5f7884' }],
      ...bars,
      [
        'path',
        {
          d: 'M168 70c6-14 10-4 14-16s8-2 14-12',
          fill: 'none',
          stroke: '#3cc780',
          strokeWidth: 2.5,
          strokeLinecap: 'round',
        },
      ],
      ['path', { d: 'M8 124h224l-6 14c-1 3-4 5-8 5H22c-4 0-7-2-8-5z', fill: '#3a4a59' }],
      ['rect', { x: 98, y: 124, width: 44, height: 5, rx: 2.5, fill: '#25313d' }],
    ]),
    fit: 'contain',
  },
};
