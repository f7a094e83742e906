import { useFonts } from 'expo-font';
import { faces } from './faces';

/**
 * A phone keeps the face that a text was first drawn with, so the first screen waits the few
 * milliseconds that the built-in files take.
 */
export function useFaces(): boolean {
  const [loaded, error] = useFonts(faces);
  return loaded || error !== null;
}
