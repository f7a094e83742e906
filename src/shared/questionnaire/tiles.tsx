/*
 * Lets users answer a question by tapping pictures, either as a grid of checkboxes or as a radio
 * group of cards. Neither keeps a selection of its own: the parent passes in what is chosen, a tap
 * only calls back, and the picture changes once the parent renders again with the new choice. The
 * chosen colour comes from the given tones or else from the theme, and marks both the outline and
 * the shared tick.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { MAIN_GOALS, type MainGoal, type TileSet } from './choices';
import { type QuestionnaireColors, useQuestionnaireColors } from './tones';

/**
 * The chosen colours come last in the list, so they win over a border colour that the caller
 * passes in `style`. That one shows only while the tick is empty.
 */
function Tick({ on, color, style }: { on: boolean; color: string; style?: StyleProp<ViewStyle> }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.tick, style, on && { borderColor: color, backgroundColor: color }]}>
      {on && <Picture name="controls/check.png" style={styles.check} />}
    </View>
  );
}

interface GridProps {
  set: TileSet;
  /**
   * Keys of the tiles that are on. A key without a tile in `set` has no effect here.
   */
  chosen: readonly string[];
  onToggle: (key: string) => void;
  tones?: QuestionnaireColors;
  /** For a coloured background, on which the theme's greys can't be read. */
  labelColors?: { chosen: string; other: string };
  /**
   * Outlines the photo of a chosen device instead of its tile, and places the tick in the middle of the tile's left edge.
   */
  ringed?: boolean;
}

/** Workouts or devices, three to a row, of which any number can be ticked. */
export function TileGrid({ set, chosen, onToggle, tones, labelColors, ringed }: GridProps) {
  const styles = useSheet(sheet);
  const { chosen: color } = useQuestionnaireColors(tones);
  // The slug decides the look: devices are shown as round photos, every other set as icons.
  const photos = set.slug === 'devices';
  // With `ringed` on a set other than devices, the tick still moves to the side, but the outline
  // stays on the tile, as there is no photo to frame.
  const framed = ringed && photos;
  return (
    <View style={styles.grid}>
      {set.tiles.map(({ key, label, picture: name, small, iosOnly }) => {
        // Returning null for the whole cell leaves no gap: the next tiles move up. The key may
        // still be in `chosen`, and nothing here removes it.
        if (iosOnly && !isIos) return null;
        const on = chosen.includes(key);
        return (
          <View key={key} style={styles.third}>
            <Touchable
              role="checkbox"
              label={label}
              aria-checked={on}
              onPress={() => onToggle(key)}
              style={[styles.tile, ringed && styles.besideRing, on && !framed && { borderColor: color }]}
            >
              <Picture
                name={name}
                style={[
                  photos ? styles.photo : styles.icon,
                  framed && [styles.frame, on && { borderColor: color }],
                  small && styles.small,
                  !on && styles.faded,
                ]}
              />
              <Text
                style={[
                  styles.label,
                  on && styles.bright,
                  labelColors && { color: on ? labelColors.chosen : labelColors.other },
                ]}
              >
                {label}
              </Text>
              <Tick
                on={on}
                color={color}
                style={[ringed && styles.atSide, labelColors && { borderColor: labelColors.other }]}
              />
            </Touchable>
          </View>
        );
      })}
    </View>
  );
}

interface GoalsProps {
  /**
   * Can also leave goals out. Each goal may occur once, since it serves as the React key.
   */
  order?: readonly MainGoal[];
  /**
   * A plain string, so a value that matches no goal is accepted and, like undefined, leaves all
   * cards unchosen.
   */
  value: string | undefined;
  /**
   * Also called for a press on the card that is already chosen. There is no call that clears the
   * choice.
   */
  onChoose: (goal: MainGoal) => void;
  tones?: QuestionnaireColors;
}

/** The four main goals, two to a row. */
export function GoalCards({ order = ['bodyfat', 'stronger', 'healthy', 'mind'], value, onChoose, tones }: GoalsProps) {
  const styles = useSheet(sheet);
  const { chosen: color } = useQuestionnaireColors(tones);
  return (
    <View role="radiogroup" style={styles.grid}>
      {order.map((goal) => {
        const { title, description, icon } = MAIN_GOALS[goal];
        const on = goal === value;
        return (
          <View key={goal} style={styles.half}>
            <Touchable
              role="radio"
              label={title}
              aria-checked={on}
              onPress={() => onChoose(goal)}
              style={[styles.tile, styles.goal, on && { borderColor: color }]}
            >
              <Picture name={icon} tint={on ? color : undefined} style={[styles.goalIcon, !on && styles.faded]} />
              <Text style={styles.goalTitle}>{title}</Text>
              <Text style={styles.description}>{description}</Text>
              <Tick on={on} color={color} />
            </Touchable>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The grid's margin of -4 cancels the padding of its outer cells, so tiles line up with the
 * surrounding content while neighbours stay 8 apart. Tiles always have a border, transparent at
 * first, so choosing one changes a colour and moves nothing. `atSide` centres the tick with a
 * negative margin of half its size: -7 for 14, -8 for 16. `besideRing` has to stay wider than the
 * tick and its offset: 5 + 14 = 19 within 22, or 8 + 16 = 24 within 27.
 */
const sheet = defineSheet(({ colors, text }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  third: { width: '33.33%', padding: 4 },
  half: { width: '50%', padding: 4 },
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 4,
    paddingTop: 16,
    paddingBottom: 12,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: colors.card,
  },
  icon: iconStyle(36, colors.text),
  photo: circle(ifSmall(52, 64)),
  frame: { ...circle(ifSmall(46, 60)), borderWidth: 2, borderColor: '#fff' },
  small: { transform: [{ scale: 0.85 }] },
  faded: { opacity: 0.55 },
  label: { ...text.label, fontSize: 13, lineHeight: 16, textAlign: 'center', color: colors.textMuted },
  bright: { color: colors.text },
  tick: {
    ...circle(18),
    position: 'absolute',
    top: 7,
    left: 7,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.textQuiet,
  },
  atSide: { ...circle(ifSmall(14, 16)), top: '50%', left: ifSmall(5, 8), marginTop: ifSmall(-7, -8) },
  besideRing: { paddingLeft: ifSmall(22, 27), paddingRight: ifSmall(4, 7) },
  check: { ...square(12), tintColor: colors.onSelected },
  goal: { gap: 4, paddingHorizontal: 8, paddingBottom: 16 },
  goalIcon: { ...iconStyle(ifSmall(48, 64), colors.text), marginBottom: 6 },
  goalTitle: { ...text.label, textAlign: 'center' },
  description: { ...text.caption, textAlign: 'center', color: colors.textMuted },
}));
