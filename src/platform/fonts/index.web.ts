import { faces } from './faces';

const addressOf = (file: unknown): string => (typeof file === 'string' ? file : (file as { uri: string }).uri);

const sheet = document.createElement('style');
sheet.textContent = Object.entries(faces)
  .map(([name, file]) => `@font-face{font-family:"${name}";src:url("${addressOf(file)}");font-display:swap}`)
  .join('');
document.head.append(sheet);

/** A browser draws at once and changes the face when it has it. */
export const useFaces = (): boolean => true;
