import { type ReactNode, useId } from 'react';
import { processColor } from 'react-native';
import { type Drawing, type Shape, TINT_PLACEHOLDER } from '@/pictures';
import { getSvgComponent } from './elements';

const Svg = getSvgComponent('svg');
const aspect = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', stretch: 'none' };

interface Props {
  drawing: Drawing;
  tint?: string;
  fit: Drawing['fit'];
}

export function Shapes({ drawing, tint = drawing.color, fit }: Props) {
  // Two pictures on one page may use the same ids for their gradients, so this id is added to each of them.
  const id = useId();
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox={`0 0 ${drawing.width} ${drawing.height}`}
      preserveAspectRatio={aspect[fit]}
    >
      {drawShapes(drawing.shapes, tint, id)}
    </Svg>
  );
}

function drawShapes(shapes: Shape[], tint: string, id: string): ReactNode {
  return shapes.map(([name, attributes, inside], index) => {
    const Element = getSvgComponent(name);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the shapes of a drawing never change places
      <Element key={index} {...fillIn(attributes, tint, id)}>
        {Array.isArray(inside) ? drawShapes(inside, tint, id) : inside}
      </Element>
    );
  });
}

function fillIn(attributes: Shape[1], tint: string, id: string): Record<string, string | number> {
  const filled: Record<string, string | number> = {};
  for (const [key, value] of Object.entries(attributes)) {
    if (value === TINT_PLACEHOLDER && key === 'stopColor')
      Object.assign(filled, seeThrough(tint, attributes.stopOpacity));
    else if (value === TINT_PLACEHOLDER) filled[key] = tint;
    else if (key === 'stopOpacity' && attributes.stopColor === TINT_PLACEHOLDER) continue;
    else if (key === 'id') filled[key] = `${value}${id}`;
    else if (typeof value === 'string') filled[key] = value.replace(/url\(#([^)]+)\)/, `url(#$1${id})`);
    else filled[key] = value;
  }
  return filled;
}

/** iOS and Android ignore the alpha value in the colour of a gradient's stop, so it is passed as `stopOpacity`. */
function seeThrough(tint: string, opacity: string | number = 1) {
  const argb = processColor(tint);
  const alpha = typeof argb === 'number' ? (argb >>> 24) / 255 : 1;
  return {
    stopColor: alpha === 1 ? tint : tint.replace(/^(rgb|hsl)a(.*),[^,]*\)$/, '$1$2)'),
    stopOpacity: Number(opacity) * alpha,
  };
}
