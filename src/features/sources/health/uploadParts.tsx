/*
 * Draws the state of a health upload: a coloured panel for what is being read now, and a row of
 * data kinds with the amounts found. Both components keep no state and work from parts of
 * `Progress`, `currently` for the panel and `totals` for the row. The tables above them turn those
 * values into labels, icons and colour families, so a new kind of data is mostly a new table
 * entry.
 */
import { Text, View } from 'react-native';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { PictureName } from '@/pictures';
import type { UploadStage } from '@/platform/health/types';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Spinner } from '@/shared/ui';
import type { Progress } from './progress';

/**
 * Each `color` must stay in the six-digit form, because `DataKindsRow` appends two digits for the
 * opacity: `#549fdf` becomes `#549fdf24`, which is 36/255 or about 14% opaque.
 */
const FAMILIES = {
  blue: { color: '#549fdf', tint: '#c5d8e8' },
  red: { color: '#e87795', tint: '#f1ccd6' },
  yellow: { color: '#d9c048', tint: '#f4e9b5' },
  purple: { color: '#b888e6', tint: '#ddcaef' },
  green: { color: '#64b45c', tint: '#bfe4bc' },
  grey: { color: '#7996af', tint: '#d2d5d7' },
  orange: { color: '#de713b', tint: '#f3d5be' },
};
type Family = keyof typeof FAMILIES;
type Panel = [label: string, family: Family];

const GATHERING: Panel = ['Gathering Health Data', 'grey'];
const OTHER_DATA: Panel = ['LOADING DATA', 'orange'];
/**
 * The keys are values of `Progress.currently`, not quite the stage names: the reducer turns
 * `workout` into `fitness`. `CurrentUpdate` events pass their text on unchecked, so a key such as
 * `mindfulsession` need not be an upload stage.
 */
const PANELS = createLookupTable<Panel>({
  sleep: ['Loading sleep', 'blue'],
  heartrate: ['Loading heart history', 'red'],
  weight: ['Loading Weight', 'yellow'],
  fitness: ['Loading Workouts', 'purple'],
  bloodpressure: ['Loading blood pressure', 'red'],
  bloodsugar: ['Loading blood sugar', 'red'],
  menstrual: ['Loading health stats', 'red'],
  bodyfat: ['Loading bodyfat', 'yellow'],
  steps: ['Loading steps', 'green'],
  mindfulsession: ['LOADING MEDITATION', 'purple'],
});

export function UploadStagePanel({ currently }: { currently: string }) {
  const styles = useSheet(sheet);
  // An empty `currently` means that nothing has been read yet. A name without an entry gets the
  // general label instead of failing.
  const [label, family] = currently ? (PANELS.get(currently) ?? OTHER_DATA) : GATHERING;
  const { color, tint } = FAMILIES[family];
  return (
    <View aria-live="polite" style={[styles.panel, { backgroundColor: tint }]}>
      <Spinner color={color} />
      <Text style={[styles.panelLabel, { color }]}>{label.toUpperCase()}</Text>
    </View>
  );
}

/**
 * Rounds to whole thousands from 1000 on: 999 stays 999, 1499 gives `1k` and 1500 gives `2k`.
 */
const compactNumberFormat = (count: number) => (count < 1000 ? count : `${Math.round(count / 1000)}k`);

/**
 * The stage in `counter` is the key into `totals` and can differ from the title, as with Fitness
 * and `workout`. A kind without a counter never shows an amount.
 */
type Kind = [title: string, icon: PictureName, family: Family, counter?: [UploadStage, (total: number) => string]];

const KINDS: Kind[] = [
  ['Sleep', 'icons/icon_sleep.png', 'blue', ['sleep', (total) => `${total} nights`]],
  ['Heart', 'icons/icon_heart.png', 'red', ['heartrate', (total) => `${compactNumberFormat(total)} found`]],
  ['Weight', 'icons/icon_scale.png', 'yellow', ['weight', (total) => `${total} weights`]],
  ['Fitness', 'icons/icon_weights.png', 'purple', ['workout', (total) => `${total} workouts`]],
  ['Steps', 'icons/icon_steps.png', 'green', ['steps', (total) => `${total} days`]],
];
const NUTRIENT_KINDS: Kind[] = [
  ['Steps', 'icons/icon_steps.png', 'green'],
  ['Bodyfat', 'icons/icon_scale.png', 'yellow'],
  ['BP', 'icons/icon_heart.png', 'red'],
  ['Sugar', 'icons/icon_heart.png', 'red'],
];

/** The kinds of data that are uploaded. Once there are `totals`, also shows how much was found of each kind. */
export function DataKindsRow({ nutrient, totals }: { nutrient: boolean; totals?: Progress['totals'] }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.kinds}>
      {(nutrient ? NUTRIENT_KINDS : KINDS).map(([title, icon, family, counter]) => {
        const { color } = FAMILIES[family];
        // Undefined until the stage has sent a total. That, 0, and the NaN that step events
        // without dates lead to all show as `0 found`. Steps have a number from the start, since
        // `Started` fills in 30 or 365 days.
        const total = counter && totals?.[counter[0]];
        return (
          <View key={title} style={styles.kind}>
            <View style={[styles.disc, { backgroundColor: `${color}24` }]}>
              <Picture name={icon} style={iconStyle(ifSmall(24, 28), color)} />
            </View>
            <Text style={[styles.kindTitle, { color }]}>{title.toUpperCase()}</Text>
            {totals && counter && <Text style={styles.counter}>{total ? counter[1](total) : '0 found'}</Text>}
          </View>
        );
      })}
    </View>
  );
}

/**
 * Can stand below the components because they read it only while rendering, when the module has
 * finished loading.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: { ...centred, gap: 14, height: 132, borderRadius: 22 },
  panelLabel: { ...text.value, fontSize: ifSmall(17, 19), letterSpacing: 1.2 },
  kinds: { flexDirection: 'row', minHeight: ifSmall(96, 112), marginHorizontal: -10 },
  kind: { flex: 1, alignItems: 'center' },
  disc: { ...centred, ...circle(ifSmall(46, 56)), marginBottom: 8 },
  kindTitle: { ...text.value, fontSize: 12, lineHeight: 16, letterSpacing: 0.8 },
  counter: { ...text.caption, fontSize: ifSmall(10, 12), textAlign: 'center', color: colors.textMuted },
}));
