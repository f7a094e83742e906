/*
 * Draws a box that names the service behind the daily step count, with a radio list that opens
 * under it to choose another one. The current source comes in as a prop, and a press on an entry
 * goes through the shared write request to the user action creators. The component keeps no copy
 * of the choice, so the box changes its name only when the parent passes a new `source`. Its own
 * state is just whether the list is open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { CardLayoutHelpers } from '@/shared/cards';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, useSheet } from '@/shared/styling';
import { Spinner, Touchable, UnscaledText } from '@/shared/ui';

/**
 * The keys are compared with `source`, sent to the back end and used to pick the icon, so they
 * must stay as they are. The labels belong to the list alone, which shows them in this order.
 */
const SOURCES = [
  { key: 'healthkit', label: 'Apple Health (Most Popular)' },
  { key: 'fitbit', label: 'Fitbit' },
  { key: 'garmin', label: 'Garmin' },
  { key: 'google', label: 'Google Fit' },
];

interface Props {
  /**
   * With null or undefined, no entry is checked.
   */
  source: string | null | undefined;
  /** Whether Apple Health has synced to this account. */
  hasApple: boolean;
}

/** Where the daily step count comes from. It shows a new choice only once the back end has it. */
export function StepsSource({ source, hasApple }: Props) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const [open, setOpen] = useState(false);
  // An empty name leaves out the second text of the box.
  const name = source === 'healthkit' ? 'Apple Health' : TextUtils.serviceName(source);
  // Apple Health is left out if it has not synced, unless it is the current source, which must
  // stay visible as the checked entry. With "fitbit" and no Apple data, three entries remain; with
  // "healthkit" and no Apple data, all four do.
  const offered = SOURCES.filter(({ key }) => key !== 'healthkit' || key === source || hasApple);

  function handleStepsServicePress(key: string) {
    // The list closes on a press in any case, also on the current entry. As the box is disabled
    // while the write is busy, the list can't be opened for a second choice until the first is
    // settled.
    setOpen(false);
    // A press on the current source sends nothing.
    if (key !== source)
      write.run(() => UserActionCreators.setStepsService(key), { alert: 'Your steps source was not changed' });
  }

  return (
    <View>
      <Touchable
        label={`Tracking Steps from ${name}`}
        aria-expanded={open}
        disabled={write.busy}
        onPress={() => setOpen(!open)}
        style={styles.box}
      >
        <Picture name="icons/icon_steps.png" style={styles.steps} />
        <View style={styles.words}>
          <UnscaledText style={styles.lead}>Tracking Steps from</UnscaledText>
          {name ? <UnscaledText style={styles.source}>{name}</UnscaledText> : null}
        </View>
        {write.busy ? (
          <Spinner />
        ) : (
          <Picture name="arrows/arrow_opened.png" style={[styles.arrow, open && styles.dim]} />
        )}
      </Touchable>
      {open && (
        <View role="radiogroup" style={styles.list}>
          {offered.map(({ key, label }) => (
            <Touchable
              key={key}
              role="radio"
              label={label}
              aria-checked={key === source}
              onPress={() => handleStepsServicePress(key)}
              style={[styles.option, key === source && styles.current]}
            >
              <View style={key !== source && styles.otherLogo}>{CardLayoutHelpers.renderIcon(key)}</View>
              <UnscaledText style={[styles.label, key !== source && styles.otherLabel]}>{label}</UnscaledText>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * `as const` keeps "row" and "center" as literal types, which the style types ask for instead of
 * plain strings.
 */
const row = { flexDirection: 'row', alignItems: 'center', gap: 14 } as const;

const sheet = defineSheet(({ colors, text }) => ({
  box: { ...row, minHeight: 76, paddingHorizontal: 18, borderRadius: 18, backgroundColor: colors.panelSoft },
  steps: iconStyle(30, colors.selected),
  words: { flex: 1 },
  lead: text.detail,
  source: { ...text.heading, fontFamily: bold },
  arrow: iconStyle(20, colors.textSoft),
  dim: { opacity: 0.1 },
  list: { marginTop: 6, padding: 6, borderRadius: 18, backgroundColor: 'rgba(14,24,38,0.9)' },
  option: { ...row, paddingHorizontal: 10, paddingVertical: 8, borderRadius: 13 },
  current: { backgroundColor: '#09adf9' },
  otherLogo: { opacity: 0.8 },
  label: { ...text.label, flex: 1, fontSize: 16 },
  otherLabel: { color: 'rgba(255,255,255,0.6)' },
}));
