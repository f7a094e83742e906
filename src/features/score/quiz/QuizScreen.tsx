/*
 * Runs the quiz from the intro to the report. The screen holds the index of the current slide, the
 * answers so far and, at the end, the result; the parts below only draw what they are given and
 * report taps. Each tap passes a guard against double taps, adds its answer and moves one slide
 * on. After the last slide the scores are calculated, shown and handed on to be stored. From then
 * on the result decides what is drawn, not the index.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import { useAskBeforeLeaving } from '@/shared/hooks/useAskBeforeLeaving';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { canBeUserId, useInvalidIdAlert } from '@/shared/hooks/useValidUserId';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  bold,
  defineSheet,
  fill,
  ifSmall,
  medium,
  paleBlue,
  square,
  system,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { BackButton, Page, Screen, Touchable } from '@/shared/ui';
import { QuizButton } from './QuizButton';
import { QuizResult } from './QuizResult';
import { type Answers, calculateScores, type LongevityQuizResult } from './scoring';
import { type AnswerValue, type QuizSlide, SLIDES } from './slides';
import { useQuizWrites } from './useQuizWrites';

/**
 * The index before the first slide. No slide is found at -1, which brings up the intro, and adding
 * 1 leads to slide 0 without a special case.
 */
const INTRO = -1;

/** The longevity quiz: an intro, the slides one after the other with no way back, and the report. */
export default function QuizScreen({ userId, navigation }: ScreenProps<'Quiz'>) {
  const [question, setQuestion] = useState(INTRO);
  const [answers, setAnswers] = useState<Answers>({});
  const [result, setResult] = useState<LongevityQuizResult>();
  const storeResult = useQuizWrites(userId);
  // A double tap would answer the next question unseen, and there is no way back to it.
  const onTap = useDoubleTapGuard();
  // Closing asks for confirmation from the second slide on. On the intro and the first slide no
  // answer has been given yet, and with the report on screen nothing is left to lose.
  const handleBack = useAskBeforeLeaving(question > 0 && !result);

  useInvalidIdAlert(!canBeUserId(userId), userId);

  // Takes one step forward. The intro and the dividers call it without an answer, so the default
  // adds nothing to what has been given.
  function goOn(answer: Answers = {}) {
    // The new answers are kept in a variable because setAnswers changes the state only for the
    // next render. Scoring from the state would miss the answer to the last question.
    const given = { ...answers, ...answer };
    setAnswers(given);
    // With 20 slides, indexes -1 to 18 move on, and 19 falls through to the scoring. The index
    // then stays at the last slide.
    if (question < SLIDES.length - 1) return setQuestion(question + 1);
    // The gender is read only now, and may be undefined when nobody is signed in; the scoring has
    // to cope with that.
    const scores = calculateScores(given, UserStore.getViewer()?.gender);
    // The report is set before the result is stored and does not wait for it, so a failed request
    // cannot keep users from their report.
    setResult(scores);
    storeResult(scores);
  }

  const handleAnswer = (answer?: Answers) => onTap(() => goOn(answer));

  // Undefined on the intro, which is how the code below tells the two apart.
  const slide = SLIDES[question];
  // The bar trails the index by one: with 20 slides, the intro and the slides at 0 and 1 show 0,
  // and the slide at 11 shows 50. The last slide stays below 100, which is kept for the report.
  // The index as key makes React build each slide afresh, so nothing such as a scroll position or
  // a pressed button carries over to the next.
  return (
    <Screen light={false} background="#000">
      <QuizProgressHeader
        progress={result ? 100 : (100 * Math.max(0, question - 1)) / SLIDES.length}
        onClose={handleBack}
      />
      {result && <QuizResult result={result} answers={answers} onLeave={() => navigation.close()} />}
      {!result &&
        (slide ? <Slide key={question} slide={slide} goOn={handleAnswer} /> : <Intro onStart={() => handleAnswer()} />)}
    </Screen>
  );
}

/**
 * At 0 the bar is drawn 2% wide so that its start can be seen, while screen readers still get 0.
 * The close button goes away at 100, where the report has its own button to leave.
 */
function QuizProgressHeader({ progress, onClose }: { progress: number; onClose: () => void }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.header}>
      <Text style={styles.headerTitle}>LONGEVITY QUIZ</Text>
      <View
        accessible
        role="progressbar"
        aria-label="Progress"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(progress)}
        style={styles.track}
      >
        <View style={[styles.progress, { width: `${progress || 2}%` }]} />
      </View>
      {progress < 100 && <BackButton close onPress={onClose} style={styles.close} />}
    </View>
  );
}

/**
 * The page before the first slide. Its start button takes the same path as an answer, only without
 * a value, so the guard against double taps covers it as well.
 */
function Intro({ onStart }: { onStart: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Page>
      <View style={[styles.texts, styles.centred]}>
        <View style={styles.emblem}>
          <Picture name="insights/hex_dots.png" tint="#288df6" style={fill} />
          <Picture name="icons/icon_heart.png" tint="#288df6" style={square(ifSmall(44, 64))} />
        </View>
        <Text role="heading" style={styles.introTitle}>
          Measure your lifespan with the longevity quiz
        </Text>
        <Text style={styles.introSubtitle}>
          Get an assessment of your longevity by checking a dozen metrics that are{'\u00a0'}highly correlated to human
          lifespan
        </Text>
      </View>
      <View style={styles.foot}>
        <QuizButton label="Start Quiz" color="blue" onPress={onStart} />
      </View>
    </Page>
  );
}

/**
 * Draws either kind of slide. A divider moves on without an answer, while a question passes an
 * object with its slug as the only key, such as { smoking: '90' }, ready to be merged into the
 * rest.
 */
function Slide({ slide, goOn }: { slide: QuizSlide; goOn: (answer?: Answers) => void }) {
  const styles = useSheet(sheet);
  return (
    <Page>
      <View style={styles.texts}>
        <Text role="heading" style={slide.type === 'divider' ? styles.dividerTitle : styles.title}>
          {slide.title}
        </Text>
        <Text style={styles.subtitle}>{slide.subtitle}</Text>
      </View>
      {slide.type === 'divider' ? (
        <View style={styles.foot}>
          <QuizButton label="Continue" color="green" onPress={() => goOn()} />
        </View>
      ) : (
        <AnswerButtons {...slide} onAnswer={(value) => goOn({ [slide.slug]: value })} />
      )}
    </Page>
  );
}

/**
 * Narrows the union of slides to questions, since dividers have no answers to offer. The whole
 * slide can then be spread into the props.
 */
type AnswersProps = Extract<QuizSlide, { type: 'question' }> & { onAnswer: (value: AnswerValue) => void };

/**
 * Each answer is a pair of label and value. The label is shown, read out and used as key, so it
 * must be unique within a question; the value is passed on as it is, and strings are not turned
 * into numbers here. Answers stand side by side unless the slide asks for a column.
 */
function AnswerButtons({ answers, answersVertical, onAnswer }: AnswersProps) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.answers, !answersVertical && styles.answersAcross]}>
      {answers.map(([label, value]) => (
        <Touchable
          key={label}
          label={label}
          underlay={paleBlue(0.14)}
          onPress={() => onAnswer(value)}
          style={[styles.answer, !answersVertical && styles.answerAcross]}
        >
          <Text style={styles.answerText}>{label}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The texts grow to fill the free space, which pushes the buttons to the bottom of the page. The
 * styles for answers in a row come after the base styles in the arrays above and override them,
 * for example the minimum height with 56.
 */
const sheet = defineSheet(() => ({
  header: { alignItems: 'center', gap: 10, paddingTop: 24, paddingBottom: 16 },
  headerTitle: { ...textStyle(medium, 13, paleBlue(0.75)), letterSpacing: 2.5 },
  track: { width: '50%', height: 4, borderRadius: 2, backgroundColor: paleBlue(0.14) },
  progress: { minWidth: 10, height: 4, borderRadius: 2, backgroundColor: '#ff6216' },
  close: { position: 'absolute', top: 18, right: 16 },

  texts: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: ifSmall(8, 14),
    paddingHorizontal: ifSmall(20, 28),
    paddingVertical: ifSmall(10, 28),
  },
  centred: { alignItems: 'center' },
  emblem: { ...square(ifSmall(96, 150)), alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
  introTitle: { ...textStyle(bold, ifSmall(24, 32)), marginHorizontal: -12, textAlign: 'center' },
  introSubtitle: { ...textStyle(system, 16, paleBlue(0.6), 23), textAlign: 'center' },
  title: textStyle(bold, 20, '#fff', 26),
  dividerTitle: textStyle(bold, 24),
  subtitle: textStyle(system, 13, paleBlue(0.6), 19),
  foot: { padding: 28, paddingTop: 0 },

  answers: {
    gap: ifSmall(5, 8),
    padding: ifSmall(12, 20),
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: '#111',
  },
  answersAcross: { flexDirection: 'row', gap: ifSmall(3, 5), paddingHorizontal: ifSmall(6, 12), paddingVertical: 32 },
  answer: {
    minHeight: ifSmall(42, 48),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 3,
    borderRadius: 16,
    borderColor: paleBlue(0.3),
  },
  answerAcross: { flexGrow: 1, flexShrink: 1, minHeight: 56, paddingHorizontal: 2 },
  answerText: { ...textStyle(system, 13), fontWeight: '500', textAlign: 'center' },
}));
