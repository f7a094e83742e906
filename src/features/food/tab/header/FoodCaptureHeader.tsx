/*
 * Lets the user switch between ways of logging food and shows the body of the chosen one. One
 * table ties each mode to its label, its availability and its body, and both the radio buttons and
 * the content are drawn from it. The hooks for text entry and repeated food run here whatever the
 * mode, and their results are spread into the bodies.
 */
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { FittedText } from '@/platform/FittedText';
import { useInsets } from '@/platform/insets';
import { isIos } from '@/platform/os';
import type { RepeatedFood } from '@/shared/food/insights';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, ifSmall, ThemeProvider, useTheme } from '@/shared/styling';
import { SLANT_HEIGHT, SlantedHeader } from '@/shared/tabFrame';
import { Touchable } from '@/shared/ui';
import { FASTING_AFTER_HOURS, type FoodTabState } from '../foodTabState';
import type { FoodTabLinks } from '../links';
import { useFoodLoggingMode, useRepeatFood, useTextEntry } from '../logging';
import { ImportBody, PhotoBatchBody, TextBody } from './bodies';
import { CameraBody } from './CameraBody';
import { RepeatMealBody } from './RepeatMealBody';

interface Props {
  userId: string;
  state: FoodTabState;
  /**
   * While this is undefined or has fewer than two groups, the REPEAT button is left out.
   */
  repeatMeals?: readonly RepeatedFood[];
  /** The tab is visible, and the app may use the camera. */
  cameraUsable: boolean;
  /**
   * Unmounts the camera, whereas panelOpen leaves it running and only blocks new photos.
   */
  scrolledDown: boolean;
  panelOpen: boolean;
  tw: boolean;
  links: FoodTabLinks;
  onPhoto: (uri: string) => void;
}

/** The top of the food tab: five ways to log food, one at a time. */
export function FoodCaptureHeader(props: Props) {
  const { userId, state, repeatMeals, tw, links } = props;
  // Read outside the inner ThemeProvider, so the slanted frame follows the app's theme while
  // everything inside it uses the dark one.
  const { light } = useTheme();
  const styles = sheet();
  const { top } = useInsets();
  // The stored strategy is passed in, and the hook returns the mode in use with the function that
  // changes it.
  const [fts, chooseMode] = useFoodLoggingMode(userId, state.fts);
  // This state is kept here, so that text and pending requests survive a change of mode.
  const entry = useTextEntry(userId);
  const repeat = useRepeatFood(userId);

  // The order here is the order of the buttons. Elements are created for all modes, but only the
  // chosen body is mounted, so leaving 'camera' also closes the camera. The camera speaks of
  // ending a fast only if the mode is 'fasting' and more than 5 hours have passed. A fast switched
  // on by hand after 2 hours keeps the ordinary label.
  const modes = [
    { mode: 'healthkit', label: 'HEALTH', offered: isIos, body: <ImportBody days={state.foodStreaks} links={links} /> },
    {
      mode: 'repeat',
      label: 'REPEAT',
      offered: (repeatMeals?.length ?? 0) > 1,
      body: <RepeatMealBody groups={repeatMeals} {...repeat} />,
    },
    { mode: 'text', label: 'TEXT', offered: true, body: <TextBody {...entry} /> },
    { mode: 'batch', label: 'PHOTOS', offered: true, body: <PhotoBatchBody days={state.foodStreaks} links={links} /> },
    {
      mode: 'camera',
      label: 'CAMERA',
      offered: true,
      body: (
        <CameraBody
          food={state.food}
          usable={props.cameraUsable}
          paused={props.scrolledDown}
          covered={props.panelOpen}
          endsFast={state.fastingMode === 'fasting' && state.fastingHours > FASTING_AFTER_HOURS}
          tw={tw}
          onPhoto={props.onPhoto}
          onHistory={links.history}
        />
      ),
    },
  ];

  // The larger value wins, so an inset of 20 gives 20 on a screen without the ipx flag, while an
  // inset of 0 still leaves 16.
  return (
    <SlantedHeader light={light} style={[styles.header, { paddingTop: Math.max(top, getSizes().ipx ? 48 : 16) }]}>
      <ThemeProvider light={false}>
        <Picture name="gradients/gradient_bottom.png" tint="#050c14" style={styles.shade} />
        <View role="radiogroup" style={styles.modes}>
          {modes.map(
            ({ mode, label, offered }) =>
              offered && (
                <Touchable
                  key={mode}
                  role="radio"
                  label={label}
                  aria-checked={mode === fts}
                  hitSlop={{ top: 10, bottom: 10 }}
                  onPress={() => chooseMode(mode)}
                  style={styles.mode}
                >
                  <FittedText style={[styles.modeText, mode === fts && styles.chosen]}>{label}</FittedText>
                </Touchable>
              ),
          )}
        </View>
        <View style={styles.body}>{modes.find(({ mode }) => mode === fts)?.body}</View>
      </ThemeProvider>
    </SlantedHeader>
  );
}

/**
 * The header sets its own dark background, which is why its content is drawn with the dark theme.
 * The entry chosen must be applied after modeText, because it replaces that entry's colour.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { paddingBottom: 0.75 * SLANT_HEIGHT, backgroundColor: '#112235' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '40%', opacity: 0.6 },
  modes: { flexDirection: 'row', height: 28, marginLeft: '8%', marginRight: '5%' },
  mode: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  modeText: { ...text.overline, fontSize: ifSmall(11, 13), letterSpacing: ifSmall(0.2, 0.6), color: colors.textMuted },
  chosen: { fontFamily: bold, color: '#ffbf3c' },
  body: { flexGrow: 1, paddingTop: 10 },
}));
