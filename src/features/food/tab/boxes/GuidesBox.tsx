/*
 * Lists the food guides in a fixed order, giving the first unread one a large card with a cover
 * and the others compact rows. What has been read comes in as guidesRead, while titles and
 * addresses are looked up by slug, so GUIDES adds only the order, the pictures and some short
 * names. A press sends an address and a title to links.content. BigGuide takes plain texts and a
 * callback, so it can also be used apart from the list.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { mediaAddress } from '@/core/text/tables/media';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import type { SeenContent } from '@/shared/guides';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, ifSmall, pillShape, textShadow, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Touchable } from '@/shared/ui';
import { hasReadGuide } from '../foodTabState';
import type { FoodTabLinks } from '../links';
import { FoodBox, FoodBoxHeader } from './FoodBox';

/** In the recommended reading order. */
const GUIDES: readonly { slug: string; cover: string; icon: PictureName; short?: string }[] = [
  { slug: 'tdee', cover: 'fire2.jpg', icon: 'icons/icon_fire.png', short: 'Energy Balance' },
  { slug: 'processing', cover: 'processing.jpg', icon: 'icons/icon_processing.png', short: 'Food Processing' },
  { slug: 'protein', cover: 'protein.jpg', icon: 'icons/icon_protein.png' },
  { slug: 'fiber', cover: 'fiber.jpg', icon: 'icons/icon_glucose.png' },
  { slug: 'hunger', cover: 'food3.jpg', icon: 'icons/icon_battery.png' },
  { slug: 'nutrients', cover: 'fiber.jpg', icon: 'icons/icon_nutrients.png' },
  { slug: 'a_meals', cover: 'food4.jpg', icon: 'icons/icon_food.png' },
];

export const GuidesBox = memo(function GuidesBox(props: { guidesRead: SeenContent; tw: boolean; links: FoodTabLinks }) {
  const { guidesRead, tw, links } = props;
  const styles = useSheet(sheet);
  // The large card moves on as guides are read: with tdee and processing read, protein is next and
  // is drawn third, at its own place. Once all are read, next is undefined and only rows remain.
  const next = GUIDES.find(({ slug }) => !hasReadGuide(guidesRead, slug));
  return (
    <FoodBox>
      <FoodBoxHeader
        title="The Guides"
        subtitle="Everything you need to know about how the human body processes food and the meal grading system"
        icon="icons/icon_academy.png"
        tw={tw}
      />
      <View style={styles.guides}>
        {GUIDES.map((guide) => {
          const { slug, cover, icon, short } = guide;
          // The second argument of getGuideInfo asks for the address instead of the title.
          const [title, url] = [TextUtils.getGuideInfo(slug), TextUtils.getGuideInfo(slug, true)];
          // A press needs both values, so a slug lacking either is left out of the list.
          if (!title || !url) return null;
          // Comparing by identity works because find and map walk the same GUIDES array.
          if (guide === next)
            return (
              <BigGuide
                key={slug}
                title={title}
                cover={cover}
                icon={icon}
                badge="Read the Guide"
                onPress={() => links.content(url, title)}
              />
            );
          // Rows prefer the short name and also pass it on as the title of the opened page, so
          // tdee opens as Energy Balance from a row but under its full title from the large card.
          const shown = short ?? title;
          // Serves both as the flag and as the time that TimeAgo shows.
          const read = hasReadGuide(guidesRead, slug);
          return (
            <Touchable key={slug} label={shown} onPress={() => links.content(url, shown)} style={styles.row}>
              <Picture name={icon} style={styles.icon} />
              <Text style={styles.title}>{shown}</Text>
              {read && (
                <Text style={styles.read}>
                  Read <TimeAgo time={read} />
                </Text>
              )}
            </Touchable>
          );
        })}
      </View>
    </FoodBox>
  );
});

interface BigProps {
  title: string;
  /**
   * A file name only, such as fire2.jpg; the folder is added when the address is built.
   */
  cover: string;
  icon?: PictureName;
  badge: string;
  onPress: () => void;
}

export function BigGuide({ title, cover, icon, badge, onPress }: BigProps) {
  const styles = sheet();
  // The order of the children layers the card: the cover, then the dark gradient, then the texts,
  // each painted over the one before.
  return (
    <Touchable label={title} onPress={onPress} pressedOpacity={0.8} style={styles.big}>
      <RemoteImage
        source={{ uri: mediaAddress(`images/academy/covers/${cover}`) }}
        resizeMode="cover"
        style={styles.cover}
      />
      <Picture name="gradients/gradient_bottom.png" tint="#000" style={fill} />
      <View style={styles.bigRow}>
        {icon && <Picture name={icon} style={iconStyle(32)} />}
        <Text style={styles.bigTitle}>{title}</Text>
      </View>
      <View style={[styles.bigRow, styles.spread]}>
        <Text style={styles.badge}>{badge}</Text>
        <Picture name="arrows/arrow_white.png" style={iconStyle(22)} />
      </View>
    </Touchable>
  );
}

/**
 * The cover's opacity of 0.55 lets the card's fixed dark background through, which helps the title
 * stand out. Hidden overflow cuts the cover and gradient to the card's rounded corners, and on the
 * badge it makes iOS round the background of the text.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  guides: { gap: 6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 12,
    backgroundColor: colors.card,
  },
  icon: iconStyle(22, colors.textSoft),
  title: { ...text.label, flex: 1, fontSize: ifSmall(13, 16), lineHeight: 20 },
  read: {
    ...text.caption,
    ...pillShape(pick(colors.card, colors.background)),
    alignSelf: 'center',
    fontSize: 11,
    color: colors.good,
  },
  big: {
    height: getSizes().ipx ? 150 : 132,
    justifyContent: 'flex-end',
    gap: 10,
    padding: 16,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#171e30',
  },
  cover: { ...fill, opacity: 0.55 },
  bigRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  spread: { justifyContent: 'space-between' },
  bigTitle: { ...text.heading, ...textShadow(0.8, 1, 6), flex: 1, fontSize: ifSmall(17, 20) },
  badge: {
    ...text.label,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 15,
    overflow: 'hidden',
    fontSize: 14,
    color: colors.onSelected,
    backgroundColor: colors.selected,
  },
}));
