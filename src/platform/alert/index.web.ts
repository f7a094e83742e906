import { createElement } from 'react';
import { showLayer } from '../frame/layer.web';
import { preventReload } from '../frame/preventReload';
import type { AlertQuestion } from './AlertPanel.web';
import type { ShowAlert } from './types';

export type { AlertButton } from './types';

/**
 * React Native for Web has no alerts, so the app renders its own. It shows one at a time, and these are the next ones. This
 * file must not end in ".tsx": the bundler prefers an `index.ts` to an `index.web.tsx`.
 */
const waiting: AlertQuestion[] = [];
let shown: { hide: () => void; finish: () => void; focusBefore: Element | null } | undefined;

export const alert: ShowAlert = (title, message, buttons) =>
  queueAlert({ title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }] });

export function queueAlert(question: AlertQuestion): void {
  waiting.push(question);
  if (!shown) showNext();
}

function showNext(): void {
  const question = waiting.shift();
  if (!question) return;
  // `require` runs the panel's code only when it is needed. The code is still part of the bundle, so alerts also work
  // offline.
  const { AlertPanel } = require('./AlertPanel.web') as typeof import('./AlertPanel.web');
  const panel = createElement(AlertPanel, { ...question, onAnswer: answer });
  shown = {
    focusBefore: document.activeElement,
    hide: showLayer(panel, 'inset:0;z-index:1000;display:flex'),
    // The alert may say that something was not saved. If the app reloaded, the user would never read it.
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
    // `onPress` may have raised another alert, which is shown already.
    if (!shown) showNext();
  }
}
