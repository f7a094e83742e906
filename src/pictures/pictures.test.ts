/*
 * Loads all pictures and checks that each gradient reference points to an id within the same
 * picture.
 */
import { findDrawing, loadAllPictures, type Shape } from '.';

function collect(shapes: Shape[], defined: Set<string>, used: Set<string>): void {
  for (const [, attributes, inside] of shapes) {
    if (attributes.id) defined.add(String(attributes.id));
    for (const value of Object.values(attributes)) {
      const reference = /url\(#(.+)\)/.exec(String(value))?.[1];
      if (reference) used.add(reference);
    }
    // Groups and definitions hold nested shapes; text holds a string, which is skipped.
    if (Array.isArray(inside)) collect(inside, defined, used);
  }
}

test('every picture defines the gradients that its shapes use: otherwise phones draw the shapes black', async () => {
  const names = await loadAllPictures();
  // Without this, an empty list of names would let the test pass unnoticed.
  expect(names.length).toBeGreaterThan(300);
  const broken = names.filter((name) => {
    const [defined, used] = [new Set<string>(), new Set<string>()];
    collect(findDrawing(name)?.shapes ?? [], defined, used);
    return [...used].some((id) => !defined.has(id));
  });
  expect(broken).toEqual([]);
});
