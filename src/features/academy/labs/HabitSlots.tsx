/*
 * Shows the slots for long-term habits, and the panel that puts a habit into one of them.
 * `HabitSlots` only reports the number of the pressed slot; `InstallHabitPanel` takes such a
 * number with the habits on offer. Before it stores a choice, the panel fetches the slots again
 * and checks them through `buildLabsState`, because the props may be out of date. Only then is the
 * habit written, as a user attribute named after the slot.
 */
import { ScrollView, Text, View } from 'react-native';
import { type Outcome, unsentFailure } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { ModalPanel } from '@/shared/modal';
import { centred, defineSheet, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { Button, Spinner, Touchable } from '@/shared/ui';
import { EmojiPlate, NBSP, rowStyle } from '../parts';
import { buildLabsState, type LabsState } from './labsState';

interface SlotsProps {
  slots: LabsState['slots'];
  /** Whether the stored slots are loaded. Until then, no habit can be installed. */
  known: boolean;
  /**
   * Receives the slot's own `number`, not its position in the list.
   */
  onInstall: (slot: number) => void;
}

/**
 * `habitId` decides whether a slot is filled. A filled slot 2 shows its title and the pill "Habit
 * #2"; an empty one shows a dimmed "Habit 2" with an install button, or no pill at all until the
 * slots are known.
 */
export function HabitSlots({ slots, known, onInstall }: SlotsProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.heading}>
        Your Long Term Habits
      </Text>
      <Text style={styles.detail}>
        {`Test an experiment twice to install it as a${NBSP}permanent habit to repeat daily. You can track up to 3 new habits at a time.`}
      </Text>
      <View style={styles.slots}>
        {slots.map(({ number, title, habitId }) => (
          <View key={number} style={styles.slot}>
            <EmojiPlate emoji={TextUtils.getHabitIcon(title ?? '')} size={64} style={!title && styles.empty} />
            <Text style={[styles.slotTitle, !habitId && styles.dimmed]}>{habitId ? title : `Habit ${number}`}</Text>
            {habitId ? (
              <View style={[styles.pill, styles.installed]}>
                <Text style={styles.pillText}>Habit #{number}</Text>
              </View>
            ) : (
              known && (
                <Touchable
                  label={`Install Habit ${number}`}
                  hitSlop={6}
                  onPress={() => onInstall(number)}
                  style={[styles.pill, styles.outlined]}
                >
                  <Text style={styles.pillText}>Install Habit</Text>
                </Touchable>
              )
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `slot` becomes part of the attribute's name, so it must be the number of a real slot. `habits`
 * can include ones that are already installed, which carry a flag.
 */
interface PanelProps {
  userId: string;
  slot: number;
  open: boolean;
  habits: LabsState['installable'];
  onClose: () => void;
}

/**
 * One write request serves the whole list, so its state is shared by the rows and the Cancel
 * button, which is disabled while a write runs.
 */
export function InstallHabitPanel({ userId, slot, open, habits, onClose }: PanelProps) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  // Ends in one of three ways: a failed fetch counts as 'lost' and writes nothing, a conflict
  // alerts and is not sent, and otherwise the attribute is set. For slot 2 that attribute is
  // `habit2`, with the title as its value and the habit's id beside it.
  async function store(id: string, title: string): Promise<Outcome> {
    // Fetches the slots first, because another device may have filled this one.
    if (!(await UserActionCreators.getAttributesForUser(userId, true))) return { ok: false, reason: 'lost' };
    // Builds the state anew after the fetch, since the props still describe the earlier render.
    // Both conflicts matter: slot 2 may be filled by now, or the same habit may already sit in
    // slot 1. Empty slots are skipped.
    if (buildLabsState().slots.some(({ number, habitId }) => habitId && (number === slot || habitId === id)))
      return unsentFailure(() => alert('Already installed'));
    return UserActionCreators.setAttribute(userId, `habit${slot}`, title, id);
  }
  // The habit's id names the button, which lets the list below show the spinner in the pressed
  // row.
  const install = (id: string, title: string) =>
    write.run(() => store(id, title), {
      button: id,
      alert: 'Your habit was not saved',
      // Runs only after the write is stored, so the panel stays open with its spinner until then.
      onStored() {
        alert('Installing habit!', 'Let’s make this a new part of your daily routine!');
        onClose();
      },
      // An unsent write means that the slot or the habit is already taken, and `store` has told
      // the user, so the panel closes. After other failures it stays open for another try.
      onFailed: ({ reason }) => reason === 'unsent' && onClose(),
    });
  return (
    <ModalPanel isVisible={open} close={onClose} useScaleAnimation style={styles.panel}>
      <Text role="heading" style={styles.heading}>
        Set Up Habit #{slot}
      </Text>
      <ScrollView contentContainerStyle={styles.section}>
        {habits.map(({ id, title, icon, tests, installed }) => {
          // An installed habit is dimmed but can still be pressed, so that it can explain itself
          // with an alert. Only the request's state disables a row.
          const { busy, disabled } = write.buttonProps(id);
          return (
            <Touchable
              key={id}
              label={`Install ${title}`}
              aria-busy={busy}
              disabled={disabled}
              onPress={() => (installed ? alert('Already installed') : install(id, title))}
              style={[styles.choice, (installed || disabled) && styles.dimmed]}
            >
              <EmojiPlate emoji={icon} size={44} />
              <View style={styles.texts}>
                <Text style={styles.label}>{title}</Text>
                <Text style={styles.detail}>Tested {tests} times</Text>
              </View>
              {busy && <Spinner />}
            </Touchable>
          );
        })}
        {habits.length === 0 && (
          <>
            <Text style={styles.label}>No habits are ready to install yet!</Text>
            <Text style={styles.detail}>
              To properly validate an experiment, test it at least twice with a successful result. Then you will be able
              to install it in your daily habits to keep repeating it forever!
            </Text>
            <Text style={styles.detail}>
              Since you can only focus on a few things at a time, we suggest testing a few habits and picking the one
              that provided the best results and was most sustainable.
            </Text>
          </>
        )}
      </ScrollView>
      <Button kind="plain" label="Cancel" disabled={write.busy} onPress={onClose} />
    </ModalPanel>
  );
}

/**
 * The panel takes at most 85% of the window's height, such as 680 of 800, and a longer list
 * scrolls inside it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  section: { gap: 8 },
  heading: text.value,
  label: text.label,
  detail: text.detail,
  slots: { flexDirection: 'row', gap: 8, marginTop: 10 },
  slot: { flex: 1, alignItems: 'center', gap: 8 },
  empty: { opacity: 0.42 },
  slotTitle: { ...text.detail, flexGrow: 1, lineHeight: 18, textAlign: 'center', color: colors.text },
  dimmed: { opacity: 0.6 },
  pill: { ...centred, minHeight: 30, paddingHorizontal: ifSmall(8, 12), borderRadius: 15 },
  installed: { backgroundColor: '#0e8850' },
  outlined: { borderWidth: 1, borderColor: colors.selected },
  pillText: textStyle(medium, ifSmall(12, 14)),
  panel: {
    width: '90%',
    maxHeight: 0.85 * getSizes().windowHeight,
    gap: 14,
    padding: 20,
    paddingBottom: 8,
    borderRadius: 22,
    backgroundColor: '#0f1c2b',
  },
  choice: { ...rowStyle(12), padding: 12, borderRadius: 16, backgroundColor: colors.card },
  texts: { flex: 1 },
}));
