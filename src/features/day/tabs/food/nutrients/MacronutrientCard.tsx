/*
 * Draws the card for carbohydrates, fat and protein as three columns side by side.
 * `macronutrients` turns the totals into finished texts, colours and sections, so the components
 * here do no arithmetic and only lay the results out. `simple` is handed on to it unchanged and
 * decides there how detailed the columns are.
 */
import { Text, View } from 'react-native';
import type { NutrientWorkspace } from '@/core/food/records';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { cardStyles } from '../cardStyles';
import { type Column, macronutrients, type NutrientAmount } from './macronutrients';
import { Amount, NutrientHeading } from './parts';

/**
 * Returns a bare list of views, so the figures become direct children of the block that contains
 * them. The label is the key, so it must be unique within one list. It may recur in another
 * column, as "Grams" does.
 */
const NutrientAmounts = ({ figures }: { figures: readonly NutrientAmount[] }) =>
  figures.map(({ label, value, unit }) => (
    <View key={label} style={styles.figure}>
      <Text style={styles.label}>{label}</Text>
      <Amount value={value} unit={unit} />
    </View>
  ));

/**
 * The percent sign is nested in the number's text, which keeps both on one line in different
 * sizes. Sections are keyed by subtitle, so two sections of a column need different subtitles.
 * Without `chemicals`, the heading is left out together with the figures.
 */
const NutrientColumn = ({ title, color, percent, dim, sections, chemicals }: Column) => (
  <View style={styles.column}>
    <NutrientHeading title={title} color={color} />
    <Text style={[styles.percent, dim && styles.dim]}>
      {percent}
      <Text style={styles.sign}>%</Text>
    </Text>
    {sections.map(({ subtitle, figures }) => (
      <View key={subtitle} style={styles.section}>
        <Text numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
        <NutrientAmounts figures={figures} />
      </View>
    ))}
    {chemicals && (
      <View style={styles.chemicals}>
        <NutrientHeading title="CHEMICALS" color="#eb901a" small />
        <NutrientAmounts figures={chemicals} />
      </View>
    )}
  </View>
);

export function MacronutrientCard({ totals, simple }: { totals: NutrientWorkspace; simple: boolean }) {
  return (
    <View style={cardStyles.card}>
      <Text style={cardStyles.title}>Macronutrient Profile</Text>
      <Text style={cardStyles.subtitle}>
        The major building blocks of the food that are digested and used by your body as fuel
      </Text>
      <View style={styles.columns}>
        {macronutrients(totals, simple).map((column) => (
          <NutrientColumn key={column.title} {...column} />
        ))}
      </View>
    </View>
  );
}

/**
 * Each column has the same flex, so the three share the width equally whatever their content.
 */
const styles = lazySheet({
  columns: { flexDirection: 'row', marginTop: 16 },
  column: { flex: 1, alignItems: 'center' },
  percent: { marginTop: 8, fontFamily: fonts.bold, fontSize: 30, color: '#ffffff' },
  sign: { fontSize: 16, color: 'rgba(205,225,255,0.55)' },
  dim: { opacity: 0.5 },
  section: { alignItems: 'center', marginTop: 10 },
  subtitle: { fontFamily: fonts.medium, fontSize: 10, letterSpacing: 1.2, color: 'rgba(205,225,255,0.64)' },
  figure: { alignItems: 'center', marginTop: 6 },
  label: { fontFamily: fonts.regular, fontSize: 12, color: 'rgba(205,225,255,0.7)' },
  chemicals: { alignItems: 'center', marginTop: 20 },
});
