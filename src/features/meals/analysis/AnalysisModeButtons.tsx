/*
 * Offers the ways to add or change an item's nutrients as a wrapping group of cards. Search,
 * Repeat and Edit report a mode through `onMode` and leave it to the parent to switch the panel,
 * while Fasting calls its own callback because it is not a mode. Repeat and Edit appear only when
 * their conditions hold. `ModeButton` draws each card and keeps no state.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { bold, circle, countBadge, iconStyle, ifSmall, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { RepeatableItems } from './repeatableItems';
import { PANEL_COLORS, panelStyles } from './styles';

/**
 * No card here passes `'edit'`. The card titled "Edit" passes `'workspace'`.
 */
export type AnalysisMode = 'edit' | 'search' | 'workspace' | 'repeat';

interface Props {
  analyzed: boolean;
  /**
   * Repeat needs one similar item or more than three recent ones: with none similar, 3 recent
   * items hide the card and 4 show it. The subtitle counts `similar` but the badge counts
   * `sameStart`, so the two numbers can differ.
   */
  repeats: RepeatableItems;
  onMode: (mode: AnalysisMode) => void;
  onFasting: () => void;
}

/** Buttons for the ways of adding nutrients to an item. */
export function AnalysisModeButtons({ analyzed, repeats: { similar, sameStart, recent }, onMode, onFasting }: Props) {
  return (
    <View style={panelStyles.section}>
      <Text role="heading" style={panelStyles.title}>{`${analyzed ? 'Edit' : 'Add'} nutrients for this meal`}</Text>
      <View style={styles.choices}>
        <ModeButton
          title="Search"
          subtitle={'Add detailed micronutrients by\u00a0ingredient'}
          icon="icons/icon_search.png"
          onPress={() => onMode('search')}
        />
        {(recent.length > 3 || similar.length > 0) && (
          <ModeButton
            title="Repeat"
            subtitle={
              similar.length
                ? `Found ${similar.length} other similar items in your history`
                : 'Reuse nutrients from another recent meal'
            }
            icon="icons/icon_photos.png"
            count={sameStart.length}
            onPress={() => onMode('repeat')}
          />
        )}
        <ModeButton
          title="Fasting"
          subtitle={'Set this as a no calorie food such\u00a0as water'}
          icon="icons/icon_water.png"
          onPress={onFasting}
        />
        {analyzed && (
          <ModeButton
            title="Edit"
            subtitle="View or change the exact macronutrients"
            icon="icons/icon_percent.png"
            onPress={() => onMode('workspace')}
          />
        )}
      </View>
    </View>
  );
}

interface ModeButtonProps {
  title: string;
  subtitle: string;
  icon: PictureName;
  count?: number;
  onPress: () => void;
}

function ModeButton({ title, subtitle, icon, count, onPress }: ModeButtonProps) {
  // The badge uses a ternary because `count && …` would leave a bare 0 outside a `Text`, which
  // React Native rejects. Both 0 and undefined show no badge.
  return (
    <Touchable label={title} onPress={onPress} style={[panelStyles.well, styles.choice]}>
      <View style={styles.heading}>
        <View style={styles.thumbnail}>
          <Picture name={icon} style={iconStyle(20, PANEL_COLORS.editing)} />
          {count ? <Text style={styles.count}>{count}</Text> : null}
        </View>
        <Text style={panelStyles.name}>{title}</Text>
      </View>
      <Text style={panelStyles.detail}>{subtitle}</Text>
    </Touchable>
  );
}

/**
 * A basis of 40% fits two cards in a row but not three. `flexGrow` then widens them, so a card
 * left alone in the last row fills it.
 */
const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: { flexGrow: 1, flexBasis: '40%', gap: 6, padding: ifSmall(10, 12) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  thumbnail: { ...circle(34), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  count: {
    ...textStyle(bold, 11, PANEL_COLORS.ink, 18),
    ...countBadge,
    top: -6,
    right: -7,
    paddingHorizontal: 4,
    backgroundColor: '#ffd84d',
  },
});
