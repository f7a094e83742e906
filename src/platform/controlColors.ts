const DARK = { accent: '#29befc', track: 'rgba(205,225,255,0.2)', field: 'rgba(205,225,255,0.09)', text: '#ffffff' };
const LIGHT = { accent: '#0a93cf', track: 'rgba(20,50,80,0.18)', field: 'rgba(20,50,80,0.07)', text: '#0b1a26' };

/**
 * The colors of native controls. The colors of the theme can't be used here, because this folder must not import from
 * `src/shared`.
 */
export const controlColors = (light?: boolean): typeof DARK => (light ? LIGHT : DARK);
