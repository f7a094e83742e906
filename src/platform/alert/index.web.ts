import { createElement } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { FRAME_ID } from '../frame/id';
import type { AlertQuestion } from './AlertPanel.web';
import type { ShowAlert } from './types';

export type { AlertButton } from './types';

/**
 * React Native draws no alerts in a browser. One question shows at a time, the others wait. The ending
 * of this file matters: the bundler takes an `index.ts` before an `index.web.tsx`.
 */
const waiting: AlertQuestion[] = [];
let shown: { root: Root; place: HTMLElement; focusBefore: Element | null } | undefined;

export const alert: ShowAlert = (title, message, buttons) => {
  waiting.push({ title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }] });
  if (!shown) showNext();
};

function showNext(): void {
  const question = waiting.shift();
  if (!question) return;
  // Read when it is needed, but there without a network too.
  const { AlertPanel } = require('./AlertPanel.web') as typeof import('./AlertPanel.web');
  const place = document.createElement('div');
  place.style.cssText = 'position:absolute;inset:0;z-index:1000;display:flex';
  // Its own small tree: alerts are raised from stores and requests too, where there is no component to draw in.
  (document.getElementById(FRAME_ID) ?? document.body).append(place);
  shown = { root: createRoot(place), place, focusBefore: document.activeElement };
  shown.root.render(createElement(AlertPanel, { ...question, onAnswer: answer }));
}

function answer(onPress: (() => void) | undefined): void {
  const closing = shown;
  if (!closing) return;
  shown = undefined;
  closing.root.unmount();
  closing.place.remove();
  if (closing.focusBefore instanceof HTMLElement) closing.focusBefore.focus();
  try {
    onPress?.();
  } finally {
    // The answer may have raised an alert of its own, which is then the one that shows.
    if (!shown) showNext();
  }
}
