/*
 * Draws the inputs of the sign-up form below the header. The values live in `SignupScreen`: an
 * edit goes up through `onEmail` or `onChange` and comes back in `form`. The return key leads from
 * the first name to the last name and on through both passwords, by way of refs. The lower end of
 * the second password field is measured here and handed up on focus, so that the page can scroll.
 */
import { type ComponentProps, useRef } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { useAnnouncement } from '@/platform/accessibility';
import { Picture } from '@/shared/picture';
import { Input, Touchable } from '@/shared/ui';
import { PillButton } from '../parts/PillButton';
import type { SignupForm } from './signupForm';
import { PLACEHOLDER_COLOR, signupStyles as styles } from './styles';

/**
 * Serves both as the visible warning and as the announcement, so the two can't differ.
 */
const TAKEN =
  'This email has already been used to sign up. You should log back in to your account instead of creating a new one...';

interface Props {
  form: SignupForm;
  /** Whether an earlier screen has already asked for the email address. */
  knowsEmail: boolean;
  /**
   * Separate from `onChange` because the address has its own state in `SignupScreen`, where it is
   * also filtered and checked.
   */
  onEmail: (text: string) => void;
  /**
   * Takes just the changed values; `SignupScreen` merges them, so `{ lastName: 'Lee' }` leaves the
   * first name alone.
   */
  onChange: (change: Partial<SignupForm>) => void;
  /** Receives the y coordinate at which the second password field ends in the form. */
  onPasswordFocus: (end: number) => void;
  onLogin: () => void;
}

/**
 * The props are spread last, so a caller can override the defaults. `style` is taken out first and
 * merged; otherwise a caller's style would replace `styles.field`.
 */
function Entry({ style, ...props }: ComponentProps<typeof Input>) {
  return (
    <Input
      autoCorrect={false}
      placeholderTextColor={PLACEHOLDER_COLOR}
      returnKeyType="done"
      style={[styles.field, style]}
      {...props}
    />
  );
}

/**
 * Both password fields need the same hints: `new-password` tells password managers to offer a
 * fresh password instead of filling in a stored one.
 */
const NEW_PASSWORD = {
  secureTextEntry: true,
  autoCapitalize: 'none',
  autoComplete: 'new-password',
  textContentType: 'newPassword',
  style: styles.password,
} as const;

/**
 * The warning stands outside the `knowsEmail` condition, so a taken address is reported even when
 * its field isn't shown.
 */
export function SignupFields({ form, knowsEmail, onEmail, onChange, onPasswordFocus, onLogin }: Props) {
  // Targets of the return key. The fields that lead to them use `submitBehavior="submit"`, which
  // keeps the field from blurring first, so the keyboard stays open while the focus moves.
  const lastName = useRef<TextInput>(null);
  const password1 = useRef<TextInput>(null);
  const password2 = useRef<TextInput>(null);
  // A ref, since a new measurement needs no new render. It stays 0 until the second password field
  // has been laid out.
  const passwordsEnd = useRef(0);
  const taken = form.emailWarning === 'taken';
  // Hooks must run on every render, so the condition is in the argument and not around the call.
  useAnnouncement(taken && TAKEN);
  return (
    <>
      {knowsEmail ? null : (
        <Entry
          label="Your email address"
          value={form.email}
          onChangeText={onEmail}
          autoFocus={!form.email}
          autoCapitalize="none"
          keyboardType="email-address"
          autoComplete="email"
          textContentType="emailAddress"
          style={[styles.email, form.validEmail && styles.emailValid, taken && styles.emailTaken]}
        />
      )}
      {taken ? (
        <View style={styles.warning} role="status">
          <Text style={styles.warningText}>{TAKEN}</Text>
          <PillButton label="Log In" onPress={onLogin} />
        </View>
      ) : null}
      <Text style={styles.label}>What is your name?</Text>
      <View style={styles.names}>
        <Entry
          label="First name"
          value={form.firstName}
          onChangeText={(firstName) => onChange({ firstName })}
          autoCapitalize="words"
          autoComplete="given-name"
          textContentType="givenName"
          submitBehavior="submit"
          onSubmitEditing={() => lastName.current?.focus()}
          style={styles.name}
        />
        <Entry
          ref={lastName}
          label="Last name"
          value={form.lastName}
          onChangeText={(text) => onChange({ lastName: text })}
          autoCapitalize="words"
          autoComplete="family-name"
          textContentType="familyName"
          submitBehavior="submit"
          onSubmitEditing={() => password1.current?.focus()}
          style={styles.name}
        />
      </View>
      <Text style={styles.label}>Set your password</Text>
      <Entry
        {...NEW_PASSWORD}
        ref={password1}
        label="Choose a password"
        value={form.password1}
        onChangeText={(text) => onChange({ password1: text })}
        onFocus={() => onPasswordFocus(passwordsEnd.current)}
        submitBehavior="submit"
        onSubmitEditing={() => password2.current?.focus()}
      />
      <Entry
        {...NEW_PASSWORD}
        ref={password2}
        label="Repeat password"
        value={form.password2}
        onChangeText={(text) => onChange({ password2: text })}
        onLayout={({ nativeEvent: { layout } }) => {
          // Counted from the top of the form, to which `SignupScreen` adds the form's own
          // position. With y 500 and height 48 this is 548; a form starting at 300 in a window 800
          // high then scrolls to 300 + 548 - 400 = 448.
          passwordsEnd.current = layout.y + layout.height;
        }}
      />
      <Touchable
        role="checkbox"
        label="I accept the privacy policy & terms"
        aria-checked={form.accepted}
        onPress={() => onChange({ accepted: !form.accepted })}
        style={styles.accept}
      >
        <View style={[styles.box, form.accepted && styles.boxTicked]}>
          <Picture name="check.png" style={[styles.check, !form.accepted && styles.checkFaint]} />
        </View>
        <Text style={styles.acceptText}>I accept the privacy policy & terms</Text>
      </Touchable>
    </>
  );
}
