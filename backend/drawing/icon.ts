import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const icons = new Map<string, string>();
const find = createRequire(join(process.cwd(), 'package.json'));

/**
 * The strokes of an icon of the app's icon set, on a 24 by 24 sheet. The set's modules import React Native, which doesn't
 * run here, so the files are read as text.
 */
function iconShapes(name: string): string {
  const known = icons.get(name);
  if (known !== undefined) return known;
  const source = readFileSync(find.resolve(`lucide-react-native/icons/${name}`), 'utf8');
  const shapes = [...source.matchAll(/\[\s*"(\w+)",\s*\{([^}]*)\}\s*\]/g)]
    .map(([, shape, members = '']) => {
      const attributes = [...members.matchAll(/(\w+): "([^"]*)"/g)].filter(([, key]) => key !== 'key');
      return `<${shape} ${attributes.map(([, key, value]) => `${key}="${value}"`).join(' ')}/>`;
    })
    .join('');
  icons.set(name, shapes);
  return shapes;
}

/** The icon at a size, its top left corner at x and y. */
export const icon = (name: string, x: number, y: number, size: number, color: string, stroke = 2) =>
  `<g transform="translate(${x} ${y}) scale(${size / 24})" fill="none" stroke="${color}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round">${iconShapes(name)}</g>`;
