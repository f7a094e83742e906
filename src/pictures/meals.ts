import type { Drawing, Shape } from './drawing';

const COUNT = 41;

/** A ruler of fine strokes, each with its own height and colour by its place from 0 to 1. */
function ruler(look: (place: number) => { height: number; color: string; thick?: number }): Drawing {
  const strokes = Array.from({ length: COUNT }, (_, index): Shape => {
    const { height, color, thick = 1.6 } = look(index / (COUNT - 1));
    const x = 3 + (index * 194) / (COUNT - 1) - thick / 2;
    return ['rect', { x, y: 50 - height, width: thick, height, rx: thick / 2, fill: color }];
  });
  return { width: 200, height: 52, color: '#ffffff', fit: 'stretch', shapes: strokes };
}

/** Green where a meal is in balance, orange and red the further it is off. */
const balance = (place: number): string => `hsl(${Math.round(130 - 250 * Math.abs(place - 0.5))}, 62%, 52%)`;

export const meals = {
  'energy.png': ruler((place) => ({ height: 12 + 34 * Math.cos((place - 0.5) * Math.PI) ** 2, color: balance(place) })),
  'processing_flipped.png': ruler((place) => ({
    // Ragged on the processed side, even and full on the whole one.
    height: 20 + 24 * place - (1 - place) * 12 * Math.sin(place * 190),
    color: `hsl(${Math.round(10 + 100 * place)}, 48%, 46%)`,
    thick: 1 + 1.6 * place,
  })),
};
