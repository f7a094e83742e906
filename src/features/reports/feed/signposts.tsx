/*
 * Draws the feed's ways into older history and to a coach: two pressable panels and a box of date
 * shortcuts. Both panels share one layout, to which they add only their own words, icon and outer
 * style. The box reuses the icon and texts, but leaves presses to its own buttons. Nothing here
 * keeps state, as a press goes straight to a handler from the props.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { now } from '@/core/time';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { CARD_MARGIN } from '../cards/FeedCardFrame';
import type { FeedActions } from './useFeedActions';

interface SignProps {
  icon: PictureName;
  title: string;
  subtitle: string;
}

/**
 * Returns a fragment, so the parent must supply the row that places the disc beside the texts. The
 * texts take all the remaining width, which pushes an arrow that follows them to the far edge.
 */
function Sign({ icon, title, subtitle }: SignProps) {
  const styles = useSheet(sheet);
  return (
    <>
      <View style={styles.disc}>
        <Picture name={icon} style={styles.icon} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
    </>
  );
}

/**
 * The caller's `style` comes last in the array, so it wins over the panel's: `floating` replaces
 * the background in this way. `onPress` is wrapped so that the handler receives no argument from
 * the press.
 */
function Signpost({ onPress, style, ...sign }: SignProps & { onPress: () => void; style: StyleProp<ViewStyle> }) {
  const styles = useSheet(sheet);
  return (
    <Touchable
      label={sign.title}
      pressedOpacity={0.85}
      onPress={() => onPress()}
      style={[styles.panel, styles.row, style]}
    >
      <Sign {...sign} />
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

export function TimeMachineButton({ onPress }: { onPress: () => void }) {
  return (
    <Signpost
      icon="algo/time_machine.png"
      title="Your Time Machine"
      subtitle="See all your older history"
      onPress={onPress}
      style={useSheet(sheet).floating}
    />
  );
}

export function ConsultationRow({ onPress }: { onPress: () => void }) {
  return (
    <Signpost
      icon="icons/icon_chat.png"
      title="Free consultation"
      subtitle="Talk your goals over with a coach"
      onPress={onPress}
      style={useSheet(sheet).inList}
    />
  );
}

/**
 * Each amount and unit is subtracted from the current time. The labels must differ, because they
 * are also the React keys.
 */
const OLDER_DAYS = [
  ['2 days ago', 2, 'days'],
  ['3 days ago', 3, 'days'],
  ['1 month ago', 1, 'month'],
  ['2 months ago', 2, 'months'],
  ['3 months ago', 3, 'months'],
  ['1 year ago', 1, 'year'],
] as const;

/**
 * The day is worked out on the press, not on rendering, so a feed left open past midnight counts
 * from the new day. On 15 March, "2 days ago" passes the key of 13 March.
 */
export function OlderReportsBox({ actions }: { actions: FeedActions }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.panel, styles.older]}>
      <View style={styles.row}>
        <Sign icon="algo/time_machine.png" title="Older Reports" subtitle="View reports for previous history" />
      </View>
      <View style={styles.links}>
        {OLDER_DAYS.map(([label, amount, unit]) => (
          <Button
            key={label}
            small
            kind="secondary"
            label={label}
            onPress={() => actions.handleDayPress(now().subtract(amount, unit).dayKey())}
            style={styles.link}
          />
        ))}
      </View>
      <Button label="View all your history" onPress={actions.handleTimeMachinePress} />
    </View>
  );
}

/**
 * Two links fit in a row: their bases take 80% plus the gap, while a third would need 120%.
 * `flexGrow` then stretches both to fill the row.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  panel: {
    marginHorizontal: CARD_MARGIN,
    padding: 12,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.backgroundRaised,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  floating: { backgroundColor: pick('#16253a', '#fff'), boxShadow: '0 6px 18px rgba(0,0,0,0.35)' },
  inList: { marginBottom: 10 },
  disc: {
    ...circle(getSizes().bigPhone ? 49 : 42),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.selectedSoft,
  },
  icon: iconStyle(22, colors.selected),
  texts: { flex: 1 },
  title: text.label,
  subtitle: { ...text.caption, color: colors.textMuted },
  arrow: iconStyle(20, colors.textQuiet),
  older: { gap: 16, marginTop: 16, marginBottom: 64, padding: 16 },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  link: { flexBasis: '40%', flexGrow: 1, minHeight: 42 },
}));
