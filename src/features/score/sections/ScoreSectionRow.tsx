/*
 * Draws one section of the Health Score as a bar that can be pressed, with its body below while
 * open. The section's key selects title, colours and value function from `SECTIONS`. The score's
 * breakdown and the recent changes are combined into the status word, and the same changes are
 * passed on to the body, so both agree. The row keeps no state: a press only reports the key, and
 * the parent answers with a new `opened`.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { HealthScoreDelta } from '@/core/insights/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, ifSmall, textShadow, textStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { Glow } from '../Glow';
import { SectionBody, type SectionBodyProps } from './SectionBody';
import { getChangeOrGrade, getScoreChanges, SECTIONS, type SectionKey } from './sections';

/**
 * `increasing` and `decreasing` are omitted because the row works them out itself from
 * `scoreDelta`.
 */
interface Props extends Omit<SectionBodyProps, 'increasing' | 'decreasing'> {
  opened: boolean;
  scoreDelta?: HealthScoreDelta;
  /**
   * Receives the key, so one function can serve all rows. It should keep its identity between
   * renders, or `memo` cannot skip any row.
   */
  handleSectionToggle: (section: SectionKey) => void;
}

/** A coloured bar with one word for the status. Its body, and so its charts, are mounted only while it is open. */
export const ScoreSectionRow = memo(function ScoreSectionRow(props: Props) {
  const { opened, scoreDelta, handleSectionToggle, ...body } = props;
  const styles = useSheet(sheet);
  const { title, icon, background, backgroundOpened, glow, value } = SECTIONS[body.section];
  // Without a score, the value function gets an empty object instead of failing.
  const breakdown = body.score?.scoreBreakdown ?? {};
  const changes = getScoreChanges(body.section, scoreDelta?.diffs);
  // Outside iOS, a missing or zero `sleep` value hides the status in every section, not just in
  // sleep. The bubble then disappears and the label is the title alone.
  const status = isIos || breakdown.sleep ? getChangeOrGrade(value(breakdown), changes, body.tl) : undefined;
  const unknown = status === 'Unknown';
  return (
    <View style={[styles.row, { backgroundColor: (opened && backgroundOpened) || background }]}>
      <Glow tint={glow} />
      <Touchable
        label={status ? `${title}: ${status}` : title}
        aria-expanded={opened}
        pressedOpacity={0.64}
        onPress={() => handleSectionToggle(body.section)}
        style={styles.bar}
      >
        <Picture name={opened ? 'arrows/arrow_opened.png' : 'arrows/arrow_closed.png'} style={styles.arrow} />
        <Picture name={icon} style={styles.icon} />
        <Text style={[styles.title, opened && styles.titleOpened]}>{title}</Text>
        {status ? (
          <View style={[styles.bubble, unknown && styles.bubbleUnknown]}>
            <Text style={[styles.status, unknown && styles.statusUnknown]}>{status}</Text>
          </View>
        ) : null}
      </Touchable>
      {opened && <SectionBody {...body} {...changes} />}
    </View>
  );
});

/**
 * Read once when the module loads, so later size changes do not reach it.
 */
const { bigPhone } = getSizes();

const sheet = defineSheet(() => ({
  row: {
    marginHorizontal: ifSmall(4, bigPhone ? 10 : 8),
    marginBottom: ifSmall(6, bigPhone ? 12 : 10),
    borderRadius: isIos ? 24 : 14,
    overflow: 'hidden',
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: ifSmall(58, 66), paddingHorizontal: 14 },
  arrow: { ...iconStyle(14), opacity: 0.5 },
  icon: { ...iconStyle(36), opacity: 0.88 },
  title: { ...textStyle(bold, ifSmall(16, bigPhone ? 20 : 18), '#fff', 28), ...textShadow(0.18), flex: 1 },
  titleOpened: { fontSize: ifSmall(20, 22) },
  bubble: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.2)' },
  bubbleUnknown: { backgroundColor: 'rgba(255,255,255,0.12)', opacity: 0.75 },
  status: { ...textStyle(bold, ifSmall(12, 14)), ...textShadow(0.18) },
  statusUnknown: { fontSize: ifSmall(10, 12) },
}));
