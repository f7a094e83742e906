/*
 * Shows the last slide of the tour, where the answers turn into a personal title and the user asks
 * for the guide by e-mail. `useFreeGuideRequest` holds the address and the progress of the
 * request, and this component only draws them. The foot of the slide starts as a form and becomes
 * a confirmation with a sign-up button once `readyToSignup` is set.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { useAnnouncement } from '@/platform/accessibility';
import { Picture } from '@/shared/picture';
import type { MainGoal } from '@/shared/questionnaire';
import { defineSheet, ifSmall, useSheet } from '@/shared/styling';
import { lightColors } from '@/shared/theme';
import { Input, Spinner } from '@/shared/ui';
import type { TourAnswers } from './answers';
import { ContinueButton, Hint, SlideLayout } from './slideParts';
import { useFreeGuideRequest } from './useFreeGuideRequest';

/**
 * Each phrase must read well in the middle of two sentences: the title and the hint under the
 * e-mail field. 'none' stands in when the user reached this slide without choosing a goal.
 */
const AIMS: Record<MainGoal | 'none', { phrase: string; icon: PictureName }> = {
  stronger: { phrase: 'to get stronger', icon: 'icons/icon_gym.png' },
  bodyfat: { phrase: 'to lose bodyfat', icon: 'icons/icon_core.png' },
  mind: { phrase: 'to be more productive', icon: 'icons/icon_brain.png' },
  healthy: { phrase: 'to increase longevity', icon: 'icons/icon_dna.png' },
  none: { phrase: 'to track your health', icon: 'icons/icon_dna.png' },
};

/** The slide's title names the first of these devices that the user has selected. */
const DEVICE_PHRASES = [
  ['apple_watch', 'your Apple\u00a0Watch'],
  ['fitbit', 'Quorvel & Fitbit'],
  ['garmin', 'your devices'],
] as const;

/**
 * The props are the answers themselves and go to the request whole. Because of memo, the slide
 * renders again only when one of them or its own state changes.
 */
export const GuideSlide = memo(function GuideSlide(answers: TourAnswers) {
  const styles = useSheet(sheet);
  const guide = useFreeGuideRequest(answers);
  const { email, validEmail, taken, sending, readyToSignup } = guide;
  const { goal, workouts, devices } = answers;
  const { phrase, icon } = AIMS[goal ?? 'none'];
  const sent = `Your free guide has been sent to ${email}! Check your email to see the full guide`;
  // Passes false until the guide is sent, and then the same sentence that the confirmation shows,
  // so what is heard and seen cannot differ.
  useAnnouncement(readyToSignup && sent);
  // The order of the table decides, not the order of selection. With the goal 'bodyfat' and both
  // garmin and fitbit selected, the title is 'Get your free guide to lose bodyfat with Quorvel &
  // Fitbit!'. With no listed device it ends in 'the app'.
  const device = DEVICE_PHRASES.find(([key]) => devices.includes(key))?.[1] ?? 'the app';

  // The keyboard's done key and the button both call `handleSubmit`. The button replaces the hint
  // when the address is valid or already taken, and `taken` decides its words and colour. The
  // field is locked while sending, so the address cannot change under a running request.
  const form = (
    <>
      <Input
        label="Enter your email address"
        placeholderTextColor="#1e71fc"
        value={email}
        onChangeText={guide.handleEmailChange}
        onSubmitEditing={guide.handleSubmit}
        editable={!sending}
        keyboardType="email-address"
        autoComplete="email"
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="done"
        style={[styles.field, validEmail && styles.valid]}
      />
      <View style={styles.underField}>
        {validEmail || taken ? (
          <ContinueButton
            label={taken ? 'Welcome back!' : 'Get your free guide'}
            subtext={taken ? 'Let’s get you logged back in...' : undefined}
            color={taken ? '#0d8613' : '#0e78ee'}
            sign={sending && <Spinner color="#fff" />}
            onPress={guide.handleSubmit}
          />
        ) : (
          <Hint
            text={`Enter your email to get started. We will send you a personalized guide with all the best practices ${phrase}, plus our Health Newsletter with the latest tips & tricks each month. Completely free!`}
          />
        )}
      </View>
    </>
  );
  const confirmation = (
    <>
      <Text role="alert" style={styles.sent}>
        {sent}
      </Text>
      <ContinueButton
        label="Create your free account"
        subtext="To store your results & progress"
        color="#0e78ee"
        onPress={guide.handleSignupPress}
      />
    </>
  );

  return (
    <SlideLayout
      icon={goal === 'stronger' && workouts.includes('run') ? 'icons/icon_run.png' : icon}
      title={`Get your free guide ${phrase} with ${device}!`}
      untitled={readyToSignup}
      foot={readyToSignup ? confirmation : form}
    >
      <Picture name="tour/roadmap.png" style={styles.roadmap} />
    </SlideLayout>
  );
});

/**
 * The picture takes 26% of the window's height, for example 208 of 800, which leaves the rest for
 * the title and the form.
 */
const sheet = defineSheet(({ text }) => ({
  roadmap: { width: '100%', height: getSizes().windowHeight * 0.26 },
  field: {
    minHeight: ifSmall(46, 56),
    paddingHorizontal: 22,
    borderRadius: 30,
    borderWidth: 2,
    textAlign: 'center',
    color: lightColors.text,
    backgroundColor: '#fff',
  },
  valid: { borderColor: '#64f10e' },
  // Below the e-mail field is a paragraph, and later a button, which is less tall. The minimum height has room for the
  // paragraph, so the field does not move when the button appears.
  underField: { minHeight: ifSmall(88, 108), marginTop: 6 },
  sent: {
    ...text.label,
    marginBottom: 8,
    padding: 20,
    borderRadius: 20,
    overflow: 'hidden',
    textAlign: 'center',
    color: '#17da8f',
    backgroundColor: '#0b0e14',
  },
}));
