/*
 * Shows small shared components: ticking times, fasting rings and stages, macro bars, a slanted
 * header with an overlay, and the follow buttons. The times are set relative to one moment taken
 * at load, so the samples show known spans. The fasting samples combine several components that
 * must be given matching hours by hand. The overlay is the one piece with state, opened by a
 * button in the header and closed by a button inside it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import {
  FastingCounter,
  FastingHeading,
  FastingMeal,
  FastingRing,
  FastingStages,
  PreciseFastingTimer,
} from '@/shared/fasting';
import { followUs } from '@/shared/follow';
import { MacroBar } from '@/shared/meals';
import { defineSheet } from '@/shared/styling';
import { SlantedHeader, TopOverlay } from '@/shared/tabFrame';
import { TickingAge, TickingTime } from '@/shared/ticking';
import { Button } from '@/shared/ui';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

/**
 * Taken once at module load rather than per render. Calling now() inside Pieces would move the
 * starting points forward with each render and so hold the elapsed times still.
 */
const opened = now();
/**
 * Used as it is for the first bar, and with fat set to 0 for the second, which shows the case of a
 * missing macro.
 */
const DINNER = { carbohydrates: 30, fat: 10, protein: 12 };

export default function Pieces({ light }: SectionProps) {
  // The sheet is called directly with the light prop, so the styles follow the section's prop.
  const styles = sheet(light);
  // Both buttons write this flag. The hiding button sits inside the overlay, so it is the way back
  // once the overlay is shown.
  const [shown, setShown] = useState(false);
  // The running fast started 870 minutes before opening, which is the 14.5 hours given to its
  // ring, heading and stages. Those are fixed numbers, so they do not advance with the timer. The
  // finished fast agrees with its meals: from 8:00 pm to noon two days later is 24 + 16 = 40
  // hours.
  return (
    <>
      <Specimen name="TickingTime, TickingAge">
        <TickingTime since={opened.subtract(36, 'hours')} suffix="since your run" style={styles.text} />
        <TickingTime until={opened.add(3, 'days')} precision={4} running={false} suffix="left" style={styles.text} />
        <TickingAge viewer={UserStore.getViewer()} suffix="years old" style={styles.text} />
      </Specimen>
      <Specimen name="FastingRing, running and finished">
        <View style={styles.fast}>
          <View style={styles.half}>
            <FastingRing hours={14.5}>
              <PreciseFastingTimer lastFoodTime={opened.subtract(870, 'minutes')} running />
            </FastingRing>
          </View>
          <View style={styles.half}>
            <FastingHeading hours={14.5} title="ENERGY SOURCES" />
            <FastingMeal title="Lentil soup" time="7:40 pm" />
            <FastingStages hours={14.5} />
          </View>
        </View>
        <View style={styles.fast}>
          <View style={styles.half}>
            <FastingRing hours={40}>
              <FastingCounter hours={40} caption="fasting" />
            </FastingRing>
          </View>
          <View style={styles.half}>
            <FastingMeal title="Ate food" time="8:00 pm" />
            <FastingStages hours={40} finished />
            <FastingMeal title="Ate again" time="12:00 pm" />
          </View>
        </View>
      </Specimen>
      <Specimen name="MacroBar">
        <MacroBar food={DINNER} fiberPercent={20} height={8} />
        <MacroBar food={{ ...DINNER, fat: 0 }} leastGrams={0.1} />
      </Specimen>
      <Specimen name="SlantedHeader, TopOverlay">
        <SlantedHeader light={light} style={styles.header}>
          <Button small label="Show the overlay" onPress={() => setShown(true)} />
          <TopOverlay shown={shown} light={light}>
            <Button label="Hide the overlay" onPress={() => setShown(false)} />
          </TopOverlay>
        </SlantedHeader>
      </Specimen>
      <Specimen name="followUs">
        <Button kind="secondary" label="Instagram" onPress={() => followUs('instagram')} />
        <Button kind="secondary" label="Twitter" onPress={() => followUs('twitter')} />
      </Specimen>
    </>
  );
}

/**
 * The halves share each fasting row equally, which keeps the ring and its stages side by side at
 * the same width.
 */
const sheet = defineSheet(({ text }) => ({
  text: text.label,
  fast: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  half: { flex: 1 },
  header: { minHeight: 240, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0f273f' },
}));
