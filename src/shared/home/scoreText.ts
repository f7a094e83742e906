interface Score {
  healthScore?: number | null;
  showHealthScore?: boolean;
  alert?: { type?: string } | null;
  isRetailDemo?: boolean;
}

/** Returns the text over the health icon, and whether a warning replaces the icon. */
export function scoreText({ healthScore, showHealthScore, alert, isRetailDemo }: Score): {
  text: string;
  warning: boolean;
} {
  const warning = !isRetailDemo && alert?.type === 'warning';
  if (!showHealthScore) return { text: '?', warning };
  if (warning) return { text: '!', warning };
  const score = isRetailDemo ? 84 : healthScore;
  if (score === undefined || score === null) return { text: '', warning };
  return { text: score >= 60 ? String(Math.min(score, 99)) : '!', warning };
}
