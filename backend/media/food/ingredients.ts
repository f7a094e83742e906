import { circle, ellipse, group, line, mix, n, path, rect } from '../../drawing/svg';
import type { Dice } from '../../life/seed';

/** Draws one part of a dish around the middle (0, 0), within about 200 units. */
export type Part = (luck: Dice) => string;

/** Places copies of a small thing at random within a circle, farther ones first. */
function scatter(luck: Dice, count: number, radius: number, thing: (luck: Dice) => string, x = 0, y = 0): string {
  return Array.from({ length: count }, () => {
    const angle = luck.between(0, Math.PI * 2);
    const distance = Math.sqrt(luck.next()) * radius;
    const turn = luck.between(0, 360);
    return group(
      {
        transform: `translate(${n(x + Math.cos(angle) * distance)} ${n(y + Math.sin(angle) * distance)}) rotate(${n(turn)})`,
      },
      thing(luck),
    );
  }).join('');
}

const shadowed = (shape: string, drawn: string) =>
  path(shape, '#000', { opacity: '.18', transform: 'translate(5 7)' }) + drawn;

export const leaf = (luck: Dice) => {
  const color = luck.pick(['#4f8f3a', '#6aa84a', '#86bd5a', '#3c7a36']);
  const d = 'M-46 0C-30 -34 20 -38 46 0C20 34 -30 36 -46 0Z';
  return shadowed(d, path(d, color) + line('M-40 0H36M-14 0l14 -18M-14 0l14 18', mix(color, '#ffffff', 0.35), 2));
};
export const tomato = () =>
  circle(4, 5, 25, '#000', { opacity: '.18' }) +
  circle(0, 0, 25, '#d8412f') +
  circle(0, 0, 19, '#ef6b4e') +
  [0, 90, 180, 270].map((turn) => ellipse(9, 0, 6, 4, '#f7b27a', { transform: `rotate(${turn + 45})` })).join('');
export const cucumber = () =>
  circle(3, 4, 24, '#000', { opacity: '.15' }) +
  circle(0, 0, 24, '#4d8b3f') +
  circle(0, 0, 20, '#cfe8b0') +
  circle(0, 0, 9, '#b5d996');
export const avocado = () => {
  const d = 'M-44 12C-36 -28 30 -30 46 8C30 -6 -24 -8 -44 12Z';
  return shadowed(d, path(d, '#4c7a34') + path('M-40 8C-32 -20 28 -22 42 4C28 -8 -24 -8 -40 8Z', '#c9dc82'));
};
export const egg = () =>
  ellipse(4, 6, 46, 38, '#000', { opacity: '.16' }) +
  ellipse(0, 0, 46, 38, '#fffdf6') +
  circle(2, -1, 19, '#f6a91c') +
  circle(-4, -7, 6, '#ffd477');
export const berry = (luck: Dice) =>
  luck.chance(0.55)
    ? circle(3, 4, 13, '#000', { opacity: '.2' }) + circle(0, 0, 13, '#35427a') + circle(-4, -4, 4, '#8d9cd0')
    : circle(3, 4, 17, '#000', { opacity: '.2' }) + circle(0, 0, 17, '#c62f48') + circle(-5, -6, 5, '#ee8796');
export const banana = () =>
  circle(3, 4, 22, '#000', { opacity: '.15' }) +
  circle(0, 0, 22, '#f4dd92') +
  circle(0, 0, 17, '#fbeebd') +
  circle(0, 0, 4, '#cfae62');
export const nut = () =>
  ellipse(2, 3, 15, 9, '#000', { opacity: '.2' }) + ellipse(0, 0, 15, 9, '#b07a44') + line('M-9 0H9', '#8c5c2e', 1.5);
const grain = () => ellipse(0, 0, 8, 3.4, '#fbf7ea');
export const broccoli = (luck: Dice) =>
  rect(-6, 6, 12, 26, '#8fbf62', { rx: 5 }) +
  Array.from({ length: 9 }, () =>
    circle(
      luck.between(-20, 20),
      luck.between(-18, 8),
      luck.between(9, 14),
      luck.pick(['#2f7034', '#3f8a40', '#54a04b']),
    ),
  ).join('');
const slice = (color: string) => () => {
  const d = 'M-58 -16C-30 -30 34 -28 58 -10C60 12 34 22 0 22C-36 22 -60 8 -58 -16Z';
  return shadowed(
    d,
    path(d, color) + line('M-40 -10l70 26M-20 -18l66 24', mix(color, '#3a1f12', 0.35), 4, { opacity: '.6' }),
  );
};
export const prawn = () =>
  line('M-20 10a22 22 0 1 1 34 8', '#f28b66', 14) + line('M-20 10a22 22 0 1 1 34 8', '#ffc4a6', 4);
export const crouton = () =>
  rect(-10, -10, 24, 24, '#000', { rx: 4, opacity: '.15' }) +
  rect(-13, -13, 24, 24, '#d59a4e', { rx: 4 }) +
  rect(-8, -8, 14, 14, '#ebc07e', { rx: 3 });

export const salmon: Part = () => {
  const d = 'M-100 -44C-40 -66 70 -58 104 -26C112 10 90 42 40 48C-20 54 -96 42 -108 4C-112 -18 -108 -36 -100 -44Z';
  return shadowed(
    d,
    path(d, '#ee8a5f') +
      line('M-70 -40q14 40 -6 74M-30 -50q16 50 -4 92M14 -52q16 48 0 96M58 -46q12 40 0 80', '#fbc7a6', 7),
  );
};
export const fan =
  (color: string, count: number): Part =>
  () =>
    Array.from({ length: count }, (_, i) =>
      group({ transform: `translate(${-70 + i * 32} ${i * 5 - 10}) rotate(${64 + i * 3})` }, slice(color)()),
    ).join('');
export const rice: Part = (luck) =>
  ellipse(4, 8, 92, 72, '#000', { opacity: '.14' }) + ellipse(0, 0, 92, 72, '#efe8d4') + scatter(luck, 130, 80, grain);
export const noodles =
  (color: string): Part =>
  (luck) =>
    ellipse(0, 0, 150, 140, mix(color, '#7a4a1e', 0.3)) +
    Array.from({ length: 44 }, () => {
      const radius = luck.between(18, 128);
      const turn = luck.between(0, 360);
      return line(
        `M${n(-radius)} 0a${n(radius)} ${n(radius * 0.86)} 0 0 1 ${n(radius * 1.6)} ${n(-radius * 0.45)}`,
        luck.chance(0.5) ? color : mix(color, '#ffffff', 0.25),
        8,
        {
          transform: `rotate(${n(turn)})`,
        },
      );
    }).join('');

export const at =
  (x: number, y: number, part: Part): Part =>
  (luck) =>
    group({ transform: `translate(${x} ${y})` }, part(luck));
export const many =
  (count: number, radius: number, thing: (luck: Dice) => string, x = 0, y = 0): Part =>
  (luck) =>
    scatter(luck, count, radius, thing, x, y);
export const pool =
  (color: string, radius = 178): Part =>
  () =>
    circle(0, 0, radius, color) +
    line(
      `M${-radius * 0.7} ${-radius * 0.3}a${radius * 0.8} ${radius * 0.8} 0 0 1 ${radius * 0.9} ${-radius * 0.42}`,
      '#ffffff',
      7,
      { opacity: '.25' },
    );

export const toast: Part = () => {
  const d = 'M-120 -84C-150 -130 -60 -146 0 -136C60 -146 150 -130 120 -84V104Q120 128 96 128H-96Q-120 128 -120 104Z';
  return shadowed(d, path(d, '#b9743a') + path(d, '#eccb96', { transform: 'scale(.9)' }));
};
export const bun: Part = (luck) =>
  circle(8, 12, 150, '#000', { opacity: '.2' }) +
  circle(0, 0, 158, '#5c9a41') +
  circle(0, 0, 148, '#c8782f') +
  circle(-18, -20, 116, '#dc9445') +
  many(70, 120, () => ellipse(0, 0, 7, 4, '#fbeccb'))(luck);
export const pie: Part = (luck) =>
  circle(8, 12, 182, '#000', { opacity: '.2' }) +
  circle(0, 0, 184, '#c98a45') +
  circle(0, 0, 164, '#c23b27') +
  circle(0, 0, 158, '#f2c14e') +
  many(9, 128, () => circle(0, 0, 27, '#b22d23') + circle(-5, -6, 9, '#d95a45'))(luck) +
  many(12, 134, () => ellipse(0, 0, 18, 9, '#3c7a36'))(luck) +
  [0, 45, 90, 135]
    .map((turn) => line('M-182 0H182', '#9d642c', 3, { transform: `rotate(${turn})`, opacity: '.6' }))
    .join('');
export const sushi: Part = () =>
  [-110, -36, 38, 112]
    .map((x, i) =>
      [-62, 62]
        .map((y) =>
          group(
            { transform: `translate(${x} ${y})` },
            circle(5, 7, 35, '#000', { opacity: '.18' }) +
              circle(0, 0, 35, '#1c2a26') +
              circle(0, 0, 29, '#f7f4ea') +
              circle(0, 0, 12, (i + (y > 0 ? 1 : 0)) % 2 ? '#ee7f55' : '#8fbf52'),
          ),
        )
        .join(''),
    )
    .join('');
