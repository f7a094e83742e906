import { useFonts } from 'expo-font';
import { faces } from './faces';

/**
 * Whether the fonts are loaded, or can't be. On phones a text keeps the font that it was first rendered with, so the first
 * screen waits for them. They are part of the app, and take a few milliseconds.
 */
export function useFontsLoaded(): boolean {
  const [loaded, error] = useFonts(faces);
  return loaded || error !== null;
}
