/*
 * Draws the layer that lies over the picture's background: a date line, a credit line, the placed
 * elements and the one still being placed. Placed elements carry plain coordinates, while the
 * pending one is bound to the animated value of the drag object, so a finger moves it without
 * passing through React. The parent owns both the design and the drag: it moves the drag to a
 * starting point before it sets a pending element, and reads `position()` when the element is
 * added.
 */
import { memo, useState } from 'react';
import { Animated, PanResponder, StyleSheet, Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { fill, medium, textStyle } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { DodedodezElement } from './DodedodezElement';
import { DESIGN_ELEMENTS, type Design, type Point } from './design';
import type { ComposerData } from './useComposerData';

/**
 * Holds the position twice: `point` is what the view animates, and `at` is a plain copy that
 * `position()` can return at once. `moveTo` is the one place that writes either, which keeps them
 * equal.
 */
function createDrag() {
  const point = new Animated.ValueXY();
  let at: Point = { x: 0, y: 0 };
  let began = at;
  function moveTo(next: Point) {
    at = next;
    point.setValue(next);
  }
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Refuses to hand the gesture to another responder that asks for it, so a drag isn't cut off
    // halfway.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant() {
      // `dx` and `dy` count from the start of the current gesture, so each gesture needs its own
      // origin. With x at 24, a move of 60 gives 84; a second drag then starts from 84 instead of
      // jumping back.
      began = at;
    },
    onPanResponderMove: (_, { dx, dy }) => moveTo({ x: began.x + dx, y: began.y + dy }),
  });
  return { point, panHandlers, moveTo, position: () => at };
}

/**
 * Returns the position of the element that the user is placing, and the handlers for dragging it. The position is kept out
 * of React's state, so that dragging doesn't re-render anything.
 */
export const useDrag = () => useState(createDrag)[0];

interface Props {
  data: ComposerData;
  design: Design;
  drag: ReturnType<typeof createDrag>;
  startedSave: boolean;
  onAddPress: () => void;
  onCancelPress: () => void;
}

export const DodedodezForeground = memo(function DodedodezForeground(props: Props) {
  const { data, design, drag, startedSave, onAddPress, onCancelPress } = props;
  const { background, items, pending } = design;
  const { startTime, sport, viewer } = data;
  // An empty name is falsy, so the date line below then leaves out the whole "with ..." part.
  const service = sport.service === 'healthkit' ? '' : TextUtils.serviceName(sport.service, true);
  // Placed and pending elements are in one list, so that an element with a web view doesn't reload when it is placed.
  const elements = pending ? [...items, { slug: pending, x: drag.point.x, y: drag.point.y }] : items;
  return (
    <View testID="elements" style={styles.layer} {...(pending ? drag.panHandlers : undefined)}>
      <Text
        style={[styles.line, styles.date]}
      >{`${startTime.format('dddd, MMMM D')}${service && ` with ${service}`}`}</Text>
      <Text style={[styles.line, styles.credit, startedSave && styles.bright]}>
        {`@${viewer.username ?? ''} on @quorvel_app`}
      </Text>
      {elements.map(({ slug, x, y }) => {
        // False as soon as a save starts, which takes the outline and both buttons out of the
        // picture while the element itself stays.
        const movable = slug === pending && !startedSave;
        return (
          <Animated.View
            key={slug}
            testID={slug}
            style={[
              styles.box,
              DESIGN_ELEMENTS[slug].size,
              movable && styles.outlined,
              { transform: [{ translateX: x }, { translateY: y }] },
            ]}
          >
            <View pointerEvents="none" style={styles.content}>
              <DodedodezElement slug={slug} background={background} data={data} />
            </View>
            {movable && (
              <View style={styles.buttons} pointerEvents="box-none">
                <Button label="Remove" small onPress={onCancelPress} style={styles.remove} textStyle={styles.white} />
                <Button label="Add" small onPress={onAddPress} style={styles.add} textStyle={styles.white} />
              </View>
            )}
          </Animated.View>
        );
      })}
    </View>
  );
});

/**
 * `box` has a transparent border of the same width that `outlined` colors, so the content doesn't
 * shift when the outline goes away for the snapshot.
 */
const styles = StyleSheet.create({
  layer: { ...fill, userSelect: 'none' },
  line: {
    ...textStyle(medium, 13, 'rgba(255,255,255,0.75)', 32),
    position: 'absolute',
    left: 0,
    right: 0,
    textAlign: 'center',
  },
  date: { top: 0 },
  credit: { bottom: 0, color: 'rgba(255,255,255,0.4)' },
  bright: { color: 'rgba(255,255,255,0.75)' },
  box: { position: 'absolute', top: 0, left: 0, borderWidth: 3, borderColor: 'transparent', borderRadius: 18 },
  outlined: { borderColor: '#fff' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buttons: {
    position: 'absolute',
    top: '80%',
    left: -8,
    right: -8,
    minWidth: 140,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 8,
  },
  remove: { backgroundColor: '#d02f38' },
  add: { backgroundColor: '#0e8549' },
  white: { color: '#fff' },
});
