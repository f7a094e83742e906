/*
 * Keeps a first and a last day as timestamps in milliseconds and opens the map of cities for the
 * days between. Each limits the other in one direction: the first day can be chosen up to the
 * last, and the last up to the end of today. The span derived from them feeds the button's label
 * and decides whether the map opens.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { DateTime, now } from '@/core/time';
import { alert } from '@/platform/alert';
import { DateField, dateDialog } from '@/platform/dateTime';
import { isIos } from '@/platform/os';
import { useNavigation } from '@/shared/navigation';
import { useTheme } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { Panel } from '../parts/Panel';

const MOST_DAYS = 400;

/**
 * Lets the user choose a range of days, and opens the map of cities for it. The range is kept while the panel is closed.
 */
export function TimeSelector({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { navigate } = useNavigation();
  const { text } = useTheme();
  const [end, setEnd] = useState(() => Date.now());
  // Runs on the first render only, so the range starts as the ten days up to the moment of
  // mounting.
  const [start, setStart] = useState(() => DateTime.at(end).subtract(10, 'days').valueOf());
  // A fraction of days, negative when the first day is later than the last. The label then reads 0
  // days, and `openMap` does nothing.
  const span = DateTime.at(end).diff(DateTime.at(start), 'day', true);
  const { ipx, bigPhone } = getSizes();

  function openMap() {
    // Exactly 400 days still opens the map.
    if (span > MOST_DAYS)
      alert(
        'This is too many days to load at the same time',
        'Your phone may freeze or crash if you try to download and show millions of points at the same time. Try a smaller range or choose a specific city.',
      );
    else if (span >= 0) navigate('CitiesMap', { start: DateTime.at(start), end: DateTime.at(end) });
  }

  // Comes after the hooks, since React needs them called in the same order on every render.
  if (!open) return null;
  return (
    <Panel open bounces title="Map from your past" onClose={onClose}>
      {(ipx || bigPhone) && <Text style={text.overline}>Starting from:</Text>}
      <DayChoice label="First day" value={start} latest={end} onChange={setStart} />
      <Button label={`Open ${Math.max(0, Math.trunc(span))} days until...`} onPress={openMap} />
      <DayChoice label="Last day" value={end} latest={now().endOf('day').valueOf()} onChange={setEnd} />
    </Panel>
  );
}

interface DayChoiceProps {
  label: string;
  value: number;
  latest: number;
  onChange: (time: number) => void;
}

function DayChoice({ onChange, ...question }: DayChoiceProps) {
  const { light } = useTheme();
  if (isIos) return <DateField {...question} mode="date" light={light} onChange={onChange} />;
  // A dialog that ends without a date hands back the current value, so the day stays as it was.
  const ask = async () => onChange((await dateDialog.ask({ ...question, mode: 'date' })) ?? question.value);
  return (
    <Button
      kind="secondary"
      label={`Choose date · ${DateTime.at(question.value).format('MMM D, YYYY')}`}
      onPress={ask}
    />
  );
}
