/** Returns the SVG path of an arc. `from` and `to` are fractions of the full circle, clockwise from the top. */
export function arc(cx: number, cy: number, r: number, from: number, to: number): string {
  const at = (share: number) => {
    const angle = 2 * Math.PI * share - Math.PI / 2;
    return `${(cx + r * Math.cos(angle)).toFixed(2)} ${(cy + r * Math.sin(angle)).toFixed(2)}`;
  };
  // An arc that ends where it begins is not drawn at all, so a full circle ends a little earlier.
  const end = Math.min(to, from + 0.9999);
  return `M${at(from)}A${r} ${r} 0 ${end - from > 0.5 ? 1 : 0} 1 ${at(end)}`;
}

/** Returns the colour for a value of 0 to 100, from red to green. */
export const scoreColor = (score: number): string => `hsl(${score + 18}, 74%, 48%)`;
