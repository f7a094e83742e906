/*
 * Draws sessions as a horizontally scrolling row of square thumbnails, one row for meditations and
 * one for breathwork. Both exported render functions hand their slugs to the same scroll view,
 * which turns each slug into a pressable item with a title, a picture, an optional count and a
 * start label. A press opens the `Content` route with the slug as its `meditation` parameter. Item
 * sizes derive from the window width, which is read once when the module loads.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { MindfulnessOfDays } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import type { Navigation } from '@/shared/navigation';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { BREATHWORK, MEDITATIONS } from './sessions';

export interface SessionProps {
  /**
   * Passed in by the caller, so these functions can be used without reading a navigation context.
   */
  navigate: Navigation['navigate'];
  /** The user's recent meditations. Each session shows how often it was listened to. */
  meditations?: Pick<MindfulnessOfDays, 'countsBySlug'> | null;
}

/**
 * Shared by the carousel and the vertical list, so a session opens with the same route and
 * parameter from both.
 */
export const handleMeditationPress = (navigate: SessionProps['navigate'], slug: string): void =>
  navigate('Content', { meditation: slug });

function renderMeditationButton(slug: string, { navigate, meditations }: SessionProps): ReactElement {
  // Undefined when there are no summaries, no counts or no entry for this slug. Both that and 0
  // leave out the badge below, while a count of 3 shows "3x". The ternary matters: with `count
  // &&`, a 0 would be rendered as bare text outside a `Text`, which React Native rejects.
  const count = meditations?.countsBySlug?.[slug];
  const title = TextUtils.getMeditationTitle(slug);
  return (
    <Touchable
      key={`meditation-${slug}`}
      label={title}
      style={styles.item}
      onPress={() => handleMeditationPress(navigate, slug)}
    >
      <View style={styles.thumbnail}>
        <RemoteImage source={{ uri: TextUtils.getMeditationThumbUrl(slug) }} style={styles.image} />
        <Text style={styles.title}>{title}</Text>
      </View>
      {count ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{`${count}x`}</Text>
        </View>
      ) : null}
      <View style={styles.start}>
        <Text style={styles.startText}>Start</Text>
      </View>
    </Touchable>
  );
}

/**
 * Takes `slugs` out of the props, so that the rest can be passed on to each item unchanged.
 */
const Sessions = ({ slugs, ...props }: SessionProps & { slugs: readonly string[] }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    snapToInterval={ITEM}
    contentContainerStyle={styles.sessions}
  >
    {slugs.map((slug) => renderMeditationButton(slug, props))}
  </ScrollView>
);

export const renderMeditationsList = (props: SessionProps): ReactElement => <Sessions slugs={MEDITATIONS} {...props} />;
export const renderBreathworkList = (props: SessionProps): ReactElement => <Sessions slugs={BREATHWORK} {...props} />;

const { windowWidth } = getSizes();
/**
 * The side of the square thumbnail and the width of its item. A window 400 wide gives 92, and 64
 * of padding at either end of the row.
 */
const ITEM = 0.23 * windowWidth;

/**
 * Created after `ITEM`, which it reads at once. The functions above may refer to both constants
 * because they run after the module has loaded.
 */
const styles = StyleSheet.create({
  sessions: { paddingHorizontal: 0.16 * windowWidth },
  item: { width: ITEM, marginRight: 16, marginTop: 8, alignItems: 'center' },
  thumbnail: {
    width: ITEM,
    height: ITEM,
    borderRadius: 14,
    justifyContent: 'flex-end',
    backgroundColor: '#1d3242',
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.35,
    shadowRadius: 8,
  },
  image: { position: 'absolute', top: 0, left: 0, width: ITEM, height: ITEM, borderRadius: 14, opacity: 0.88 },
  title: {
    fontFamily: fonts.bold,
    fontSize: 14,
    lineHeight: 16,
    color: '#fff',
    textAlign: 'center',
    paddingHorizontal: 4,
    paddingBottom: 7,
    textShadowColor: 'rgba(0,10,20,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  badge: {
    position: 'absolute',
    top: -6,
    left: -6,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0b6be3',
  },
  count: { fontFamily: fonts.system, fontSize: 11, fontWeight: '600', color: '#fff' },
  start: {
    marginTop: 8,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.5)',
    borderRadius: 10,
    paddingHorizontal: 12,
    paddingVertical: 2,
  },
  startText: { fontFamily: fonts.medium, fontSize: 10, color: '#fff' },
});
