/*
 * Shows the words of an insight: label, icon, title, description and objective, in this order.
 * `embedded` and `compact` decide which of these appear and which sizes they take, together with
 * the lengths of the texts. If the palette has an `ink`, it is passed down as a style that
 * recolours the texts, including those in `Objective`.
 */
import { memo } from 'react';
import { Text, type TextStyle, View } from 'react-native';
import type { Insight } from '@/core/insights/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { textShadow } from '@/shared/styling';
import { getInsightCardColors } from './palettes';
import { textStyles as styles } from './styles';

/**
 * Read once when the module loads, so a later change of the window size has no effect here.
 */
const { bigPhone } = getSizes();

interface Props {
  insight: Insight;
  /** The text is in the large header of the insight's own screen. */
  embedded?: boolean;
  /**
   * Shown only if the text is neither embedded nor compact.
   */
  label?: string;
  /** The text is on a small card. */
  compact?: boolean;
}

export const InsightText = memo(function InsightText({ insight, embedded, label, compact }: Props) {
  const { title = '', description, recommendation } = insight;
  // On a small card, a title of 30 characters or more goes without an icon; one of 29 keeps it.
  const icon = compact && title.length >= 30 ? false : TextUtils.getInsightIcon(insight);
  // Only the size of the icon depends on this, and only outside the embedded header. A
  // recommendation of 25 characters is enough for the small icon, while a description needs 31.
  const wordy = (recommendation ?? '').length > 24 || (description ?? '').length > 30 || compact;
  const { ink } = getInsightCardColors(insight);
  // This comes last in each list of styles, so that its colour wins over the one of the style
  // sheet. Without an `ink` it is undefined, and the style sheet's colours stay.
  const inked = ink ? { ...textShadow(0), color: ink } : undefined;
  return (
    <View style={[styles.block, embedded && styles.blockEmbedded, compact && styles.blockCompact]}>
      {label && !embedded && !compact ? (
        <Text allowFontScaling={false} style={[styles.label, inked]}>
          {label}
        </Text>
      ) : null}
      {icon ? (
        <Picture
          name={icon}
          tint={ink}
          style={embedded ? styles.iconEmbedded : wordy ? styles.iconSmall : styles.icon}
        />
      ) : null}
      <Text
        selectable
        allowFontScaling={false}
        numberOfLines={compact ? 2 : 4}
        style={[styles.title, embedded && styles.titleEmbedded, compact && styles.titleCompact, inked]}
      >
        {title}
      </Text>
      {description ? (
        <Text
          selectable
          numberOfLines={compact ? 3 : 60}
          style={[
            styles.description,
            embedded && styles.descriptionEmbedded,
            description.length > 180 && styles.descriptionLong,
            compact && styles.descriptionCompact,
            inked,
          ]}
        >
          {description}
        </Text>
      ) : null}
      {!embedded && recommendation && !recommendation.startsWith('Keep') ? (
        <Objective text={recommendation} compact={compact} inked={inked} />
      ) : null}
    </View>
  );
});

/**
 * The caller leaves this out for an empty text or one that starts with "Keep". The heading needs a
 * text under 120 characters and, on a small card, a big phone too. The size styles add up: a
 * compact text of 70 characters gets both `objectiveLong` and `objectiveCompact`, but one of 55
 * gets only `objectiveLong`.
 */
function Objective({ text, compact, inked }: { text: string; compact?: boolean; inked?: TextStyle }) {
  return (
    <>
      <View style={[styles.rule, inked && { backgroundColor: inked.color, opacity: 0.4 }]} />
      {text.length < 120 && (!compact || bigPhone) ? <Text style={[styles.heading, inked]}>OBJECTIVE</Text> : null}
      <Text
        selectable
        numberOfLines={35}
        style={[
          styles.objective,
          (text.length > 50 || compact) && styles.objectiveLong,
          text.length > 60 && compact && styles.objectiveCompact,
          inked,
        ]}
      >
        {text}
      </Text>
    </>
  );
}
