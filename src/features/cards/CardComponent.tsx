/*
 * Stacks the layers of a poster and holds the little state that has to outlast a change of layout:
 * the corner's watermark and the totals modes of the maps. Each render merges this state with the
 * props into one `card`, from which the layers, colors and web pages are chosen. Presses inside
 * the layers come back through callbacks and update the state here.
 */
import { memo, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsViewCapturedContext } from '@/platform/capture/IsViewCapturedContext';
import { CardLayoutHelpers, CardStyles } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { fill } from '@/shared/styling';
import type { CardProps } from './CardProps';
import { CachedPages } from './frame/CachedPages';
import { PhotoUpload } from './frame/PhotoUpload';
import { WATERMARKS, Watermark } from './frame/Watermark';
import type { Card } from './layoutGroup';
import { cardLayersOf, webPagesOf } from './layoutGroups';
import { LightBackgroundContext } from './parts/CardText';
import { TOTALS_MODE_COUNT } from './workouts/routes';

const { getBackgroundStyles, getCardColor } = CardLayoutHelpers;

/**
 * A day, a workout, a week, a month or a year as a square poster. It renders from its props alone, and changes no data.
 * `ref` is the view to take a snapshot of.
 */
export const CardComponent = memo(function CardComponent({ ref, ...props }: CardProps & { ref?: Ref<View> }) {
  // The guest is only considered when the card mounts. A guest that arrives later does not change
  // the watermark.
  const [watermarkCycle, setWatermarkCycle] = useState(props.guest ? WATERMARKS.avatar : WATERMARKS.logo);
  // Runs and bikes advance separately. The modes are kept here because React discards the state of
  // a layer when another layout replaces its component.
  const [totalsCycle, setTotalsCycle] = useState({ run: 0, bike: 0 });
  // The state comes after the props, so it wins over props of the same name.
  const card: Card = {
    ...props,
    watermarkCycle,
    totalsCycle,
    // Wraps to the first mode after the last: with four modes, 3 becomes (3 + 1) % 4 = 0. The
    // updater function keeps quick presses from overwriting each other.
    onTotalsPress: (kind) => setTotalsCycle((modes) => ({ ...modes, [kind]: (modes[kind] + 1) % TOTALS_MODE_COUNT })),
  };
  const { layout, id } = card;
  // Either layer may be missing, which is why both are checked before they are rendered.
  const { Background, Foreground } = cardLayersOf(card);
  const tone = getCardColor(layout, card);

  // Later children cover earlier ones: gradient, background, web pages, foreground, photo upload,
  // watermark. `collapsable={false}` keeps Android from removing the outer view, which the
  // snapshot needs.
  return (
    <IsViewCapturedContext value>
      <View
        ref={ref}
        collapsable={false}
        testID="card"
        style={[CardStyles.container, CardStyles.backgroundCard, getBackgroundStyles(false, layout, card)]}
      >
        <LightBackgroundContext value={tone === 'white' || tone === 'light'}>
          <Picture
            name="gradients/gradient_radial_dirty.png"
            style={[CardStyles.backgroundGradientImage, styles.layer, getBackgroundStyles(true, layout, card)]}
          />
          <View style={styles.layer}>{Background && <Background {...card} />}</View>
          <CachedPages layout={layout} id={id} pages={webPagesOf(card)} />
          <View style={styles.layer}>{Foreground && <Foreground {...card} />}</View>
          <PhotoUpload {...card} />
          <Watermark card={card} onPress={() => setWatermarkCycle((watermarkCycle + 1) % 3)} />
        </LightBackgroundContext>
      </View>
    </IsViewCapturedContext>
  );
});

const styles = StyleSheet.create({ layer: fill });
