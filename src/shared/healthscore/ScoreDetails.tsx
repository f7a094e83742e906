/*
 * Draws the breakdown of a health score as sections of factors, each with a coloured header and a
 * closing sentence. A constant table sets the order, colours and row limits of the sections, and
 * the analysis supplies the factors for each. Sections without factors are left out, and each
 * remaining factor becomes a row with its type, icon and message.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import type { HealthScoreAnalysis, HealthScoreFactor } from '@/core/insights/records';
import { invertToLookupTable } from '@/core/text/tables/lookupTable';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { HealthScoreStyles as styles } from './HealthScoreStyles';

/**
 * Sections appear in this order. `list` names the field of the analysis to read, and `as const`
 * keeps it a literal type, so that `analysis[list]` type-checks. `rows` caps the factors shown.
 * The last section has no colours of its own, so it keeps the grey of the base styles.
 */
const SECTIONS = [
  {
    list: 'good',
    title: 'GREAT',
    rows: 5,
    color: styles.breakdownSectionHeaderTitleGreen,
    rule: styles.breakdownSectionHeaderGreenBorder,
    closing: 'These are healthy things you’re doing that\u00a0are increasing your score',
  },
  {
    list: 'ok',
    title: 'AVERAGE',
    rows: 5,
    color: styles.breakdownSectionHeaderTitleOrange,
    rule: styles.breakdownSectionHeaderOrangeBorder,
    closing: 'These factors could be improved, but\u00a0are\u00a0within normal ranges',
  },
  {
    list: 'bad',
    title: 'ISSUES',
    rows: 3,
    color: styles.breakdownSectionHeaderTitleRed,
    rule: styles.breakdownSectionHeaderRedBorder,
    closing: 'These need immediate attention, and may\u00a0be\u00a0reducing your lifespan',
  },
  {
    list: 'missing',
    title: 'MISSING',
    rows: 3,
    color: undefined,
    rule: undefined,
    closing: 'Missing or outdated data will make your health score less accurate',
  },
] as const;

/**
 * Written as picture to icon names, because several names can share a picture, then inverted to be
 * looked up by name: both `food` and `protein` find the hollow food icon.
 */
const ICONS = invertToLookupTable<PictureName>({
  'icons/icon_heart.png': ['hrv'],
  'icons/icon_brain.png': ['brain'],
  'icons/icon_sleep.png': ['sleep'],
  'icons/icon_plane.png': ['plane'],
  'icons/icon_weights.png': ['weights'],
  'icons/icon_food_hollow.png': ['food', 'protein'],
  'icons/icon_glucose2.png': ['glucose', 'sugar'],
  'icons/icon_heart_single.png': ['heart'],
  'icons/icon_scale.png': ['weight', 'scale'],
  'icons/icon_core.png': ['abs'],
  'icons/icon_alcohol.png': ['alcohol'],
  'icons/icon_camera.png': ['camera'],
  'icons/icon_cup.png': ['coffee', 'caffeine'],
});

/**
 * An icon name that isn't in the table gets the steps icon, and a factor without a type leaves its
 * title empty.
 */
function Factor({ type, message, icon }: HealthScoreFactor) {
  return (
    <View style={styles.breakdownItem}>
      <View style={styles.breakdownItemTitle}>
        <Text style={styles.breakdownItemTitleText}>{type?.toUpperCase()}</Text>
        <Picture name={ICONS.get(icon) ?? 'icons/icon_steps.png'} style={styles.breakdownItemTitleIcon} />
      </View>
      <View style={styles.breakdownItemContentArea}>
        <Text style={styles.breakdownMessageText}>{message}</Text>
        <View style={styles.breakdownItemBottomBorder} />
      </View>
    </View>
  );
}

/** Lists what raises and what lowers the score. It needs a light background. */
export function renderHealthScoreDetails(analysis: HealthScoreAnalysis | null | undefined): ReactElement | null {
  if (!analysis) return null;
  // Drops lists that are absent as well as empty ones, since a length of 0 is falsy. A header or
  // closing sentence therefore never appears without a factor.
  const sections = SECTIONS.filter(({ list }) => analysis[list]?.length);
  // Factors are shown in the order they come in, without sorting, so a list of seven with `rows`
  // of 5 loses its last two. Their types serve as React keys and so need to differ within a list.
  return (
    <View style={styles.scoreBreakdown}>
      {sections.map(({ list, title, rows, color, rule, closing }) => (
        <View key={list} style={styles.breakdownSection}>
          <View style={styles.breakdownSectionHeader}>
            <Text style={[styles.breakdownSectionHeaderTitle, color]}>{title}</Text>
            <View style={styles.breakdownSectionHeaderContentArea}>
              <View style={[styles.breakdownSectionHeaderTopBorder, rule]} />
            </View>
          </View>
          {analysis[list]?.slice(0, rows).map((factor) => (
            <Factor key={`breakdown-${factor.type}`} {...factor} />
          ))}
          <Text style={styles.breakdownSectionBottomSubtitle}>{closing}</Text>
        </View>
      ))}
      <View style={styles.bottomSpacer} />
    </View>
  );
}
