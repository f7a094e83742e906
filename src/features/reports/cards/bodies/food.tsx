/*
 * Draws two feed cards about eating: a meal as a row of dishes that scrolls sideways, and a fast
 * as a ring beside its stages. For the fast, `FastingStagesPanel` reduces the record to a single
 * number of hours, which the ring, counter, heading and stages all receive, so they agree with
 * each other. While the fast is running, a clock moves that number on; once it is finished, the
 * times of two meals fix it.
 */
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { DateTime } from '@/core/time';
import { RemoteImage } from '@/platform/RemoteImage';
import { FastingCounter, FastingHeading, FastingMeal, FastingRing, FastingStages } from '@/shared/fasting';
import { MacroBar, vividMacroColors } from '@/shared/meals';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { useClock } from '@/shared/ticking';
import { Touchable } from '@/shared/ui';
import { CARD_MARGIN } from '../FeedCardFrame';
import { CARD_PADDING, CardBody, cardTextStyles, FakeButton, TitleRow } from '../parts';
import type { FastingPeriod } from '../records';

interface MealProps {
  title?: string;
  subtitle?: string;
  items: FoodItem[];
  /**
   * Without it, the row of photos can still be touched, but nothing happens.
   */
  press?: () => void;
}

/**
 * A single dish is laid out across the card, while several get tiles of nearly a third of the
 * window. Two such tiles fit without scrolling, so the row bounces only from three dishes on.
 */
export function FeedMeal({ title, subtitle, items, press }: MealProps) {
  const styles = useSheet(sheet);
  return (
    <>
      <View style={styles.heading}>
        <TitleRow title={title} subtitle={subtitle} sign="arrow" />
      </View>
      <ScrollView horizontal bounces={items.length > 2} showsHorizontalScrollIndicator={false}>
        {/* On iOS and Android, a scrolling row gets the touches instead of the card around it. So the photos handle the
            press themselves. */}
        <Touchable
          label={`Photos of ${title ?? 'the meal'}`}
          pressedOpacity={0.86}
          onPress={() => press?.()}
          style={styles.items}
        >
          {items.map((item, index) => (
            <FoodTile key={item.id ?? index} item={item} alone={items.length === 1} />
          ))}
        </Touchable>
      </ScrollView>
    </>
  );
}

/** `alone` means that the meal has no other dish. Then the texts are beside the photo. */
function FoodTile({ item, alone }: { item: FoodItem; alone: boolean }) {
  const styles = useSheet(sheet);
  // The icon is drawn first and the photo is laid over it, so a tile without a photo is not blank.
  // "Imported" appears only when there is no photo and the caption starts with `Sync > `. The name
  // falls back to the raw caption when `foodName` returns nothing, and calories of 2 or less are
  // left out.
  const { imageUrl, caption, calories, time } = item;
  return (
    <View style={alone ? styles.onlyItem : styles.item}>
      <View style={styles.photo}>
        <Picture name="icons/icon_food_small.png" style={styles.noPhoto} />
        {!imageUrl && caption?.startsWith('Sync > ') && <Text style={styles.detail}>Imported</Text>}
        {imageUrl ? <RemoteImage source={{ uri: imageUrl }} resizeMode="cover" style={fill} /> : null}
      </View>
      <View style={alone && styles.beside}>
        {item.carbohydrates || item.fat || item.protein ? (
          <MacroBar food={item} leastGrams={0.1} colors={vividMacroColors} style={styles.macros} />
        ) : null}
        <Text numberOfLines={alone ? 4 : 2} style={[styles.name, alone && styles.nameLarge]}>
          {TextUtils.foodName(caption) || caption}
        </Text>
        <Text style={styles.detail}>
          {time?.format('h:mm a')}
          {calories && calories > 2 ? ` · ${Math.round(calories)} cal` : ''}
        </Text>
      </View>
    </View>
  );
}

/** `explained` adds a subtitle for new users that says where the times come from. */
export function FeedFastingCard({ fast, explained }: { fast: FastingPeriod; explained: boolean }) {
  // `FakeButton` gets no handler, so a press on it has to be dealt with by whatever surrounds this
  // body.
  return (
    <CardBody>
      <TitleRow
        icon="icons/icon_clock.png"
        title={fast.finished ? 'Eating & Fasting Times' : 'Fasting Timer'}
        subtitle={explained ? 'Powered by your food photos' : undefined}
        dimmed
      />
      <FastingStagesPanel {...fast} />
      <FakeButton text={fast.finished ? 'Add more food for today' : 'Start eating to end fast'} />
    </CardBody>
  );
}

function FastingStagesPanel({ finished, latestFood, foodBefore, fastBreaker }: FastingPeriod) {
  const styles = useSheet(sheet);
  // A finished fast is counted from the food before the one that broke it, a running fast from the
  // latest food.
  const first = finished ? foodBefore : latestFood;
  // This hook has to stay above the early return, even though a finished fast does not use its
  // result.
  const present = useClock(!finished, 60_000);
  const end = finished ? fastBreaker?.time : DateTime.at(present);
  // Without both a start and an end there is no length to show. The card then keeps its title and
  // button, but has no ring or stages.
  if (!first?.time || !end) return null;
  // A start later than the end, for instance a meal stamped ten minutes ahead of the phone's
  // clock, would give a negative length. It counts as 0.
  const hours = Math.max(0, end.diff(first.time, 'hour', true));
  return (
    <View style={styles.fast}>
      <View style={styles.ring}>
        <FastingRing hours={hours}>
          <FastingCounter hours={hours} caption="fasting" />
        </FastingRing>
      </View>
      <View style={styles.stages}>
        <FastingHeading hours={hours} title={finished ? undefined : 'FUEL SOURCES'} />
        <Ate food={first} unnamed="food" />
        <FastingStages hours={hours} finished={finished} />
        {finished && fastBreaker && <Ate food={fastBreaker} unnamed="again" />}
      </View>
    </View>
  );
}

function Ate({ food: { caption, time, imageUrl }, unnamed }: { food: FoodItem; unnamed: string }) {
  // Without a usable name the lines read "Ate food" for the start and "Ate again" for the end. The
  // limit of 10 characters below applies to the name alone, without "Ate ".
  const name = TextUtils.foodName(caption) || unnamed;
  return (
    <FastingMeal
      title={`Ate ${name}`}
      time={TextUtils.displayTime(time)}
      imageUrl={imageUrl}
      small={name.length > 10}
    />
  );
}

const sheet = defineSheet((look) => {
  const { colors } = look;
  // The content of a horizontal `ScrollView` is not limited to the width of the screen, so the
  // tiles need widths in numbers. `onlyItem` subtracts the card's margin and the padding on both
  // sides from the window, and that fixed width is what `flex: 1` in `beside` fills. A change to
  // `CARD_MARGIN` or `edge` therefore carries over to it.
  const { windowWidth } = getSizes();
  // In a window of 390 this is 128.7, which makes a tile about 117 wide and its photo about 154
  // high.
  const third = 0.33 * windowWidth;
  const edge = CARD_PADDING + 4;
  return {
    heading: { padding: edge, paddingBottom: 12 },
    items: { flexDirection: 'row', gap: 10, paddingHorizontal: edge, paddingBottom: edge },
    item: { width: third - 12, gap: 6 },
    onlyItem: { width: windowWidth - 2 * (CARD_MARGIN + edge), flexDirection: 'row', alignItems: 'center', gap: 16 },
    beside: { flex: 1, gap: 4 },
    macros: { marginBottom: 6 },
    nameLarge: textStyle(medium, ifSmall(16, 19), colors.text),
    photo: {
      width: third - 12,
      height: 1.2 * third,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      borderRadius: 14,
      overflow: 'hidden',
      backgroundColor: colors.card,
    },
    noPhoto: iconStyle(26, colors.textQuiet),
    name: textStyle(medium, ifSmall(12, 14), colors.text),
    detail: { ...cardTextStyles(look).subtitle, fontSize: ifSmall(9, 11), lineHeight: 16 },
    fast: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    ring: { width: '46%' },
    stages: { flex: 1 },
  };
});
