import { createElement } from 'react';
import { showLayer } from '../frame/layer.web';
import { preventReload } from '../frame/preventReload';
import type { AlertQuestion } from './AlertPanel.web';
import type { ShowAlert } from './types';

export type { AlertButton } from './types';

/**
 * React Native draws no alerts in a browser. One question shows at a time, the others wait. The ending
 * of this file matters: the bundler takes an `index.ts` before an `index.web.tsx`.
 */
const waiting: AlertQuestion[] = [];
let shown: { hide: () => void; finish: () => void; focusBefore: Element | null } | undefined;

export const alert: ShowAlert = (title, message, buttons) =>
  ask({ title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }] });

export function ask(question: AlertQuestion): void {
  waiting.push(question);
  if (!shown) showNext();
}

function showNext(): void {
  const question = waiting.shift();
  if (!question) return;
  // Read when it is needed, but there without a network too.
  const { AlertPanel } = require('./AlertPanel.web') as typeof import('./AlertPanel.web');
  const panel = createElement(AlertPanel, { ...question, onAnswer: answer });
  shown = {
    focusBefore: document.activeElement,
    hide: showLayer(panel, 'inset:0;z-index:1000;display:flex'),
    // It may say that something was not saved, and goes with the app.
    finish: preventReload(),
  };
}

function answer(onPress: (() => void) | undefined): void {
  const closing = shown;
  if (!closing) return;
  shown = undefined;
  closing.hide();
  closing.finish();
  if (closing.focusBefore instanceof HTMLElement) closing.focusBefore.focus();
  try {
    onPress?.();
  } finally {
    // The answer may have raised an alert of its own, which is then the one that shows.
    if (!shown) showNext();
  }
}
