/*
 * Draws the start page from a chapter state that the caller has built, and passes the press on its
 * button back through onStart without storing anything itself. The pictures come first and are
 * positioned absolutely, so they form the backdrop. The page content lies over them, and the back
 * button comes last so that it stays on top. Until the state is known, the button is dimmed and
 * disabled, and missing texts show a placeholder.
 */
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, GUTTER, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, Page } from '@/shared/ui';
import { CornerBackButton, Tag } from '../parts';
import type { ChapterState } from './chapterState';
import { startPageColors } from './colors';

interface Props {
  state: ChapterState;
  busy: boolean;
  onStart: () => void;
}

/** The page of a chapter that was not started yet: its name over a blurred picture of insights. */
export function ChapterStart({ state: { chapterSlug, chapterInfo, known }, busy, onStart }: Props) {
  const styles = useSheet(sheet);
  // A chapter without a listed colour gets no ground, so the header picture has no tint. For
  // yellow, ground keeps the base #bc9009, while glow becomes the start page's own #ebcf16.
  const { ground, glow } = startPageColors(chapterInfo.color);
  // An empty title also falls back to the placeholder. That has exactly 10 characters and keeps
  // the plain title style, while Eat Better Food, with 15, takes longTitle.
  const title = chapterInfo.longTitle || 'Loading...';
  return (
    <>
      <Picture name="gradients/gradient_top.png" tint={ground} style={styles.header} />
      <Picture name="gradients/gradient_radial_top.png" tint={glow} style={styles.glow} />
      <Picture name="academy/chapter/blurred_insights.png" style={styles.rows} />
      <Picture name="gradients/gradient_spot.png" tint="#000" style={styles.veil} />
      <Page contentContainerStyle={styles.page}>
        <View style={styles.plate}>
          {chapterInfo.iconImage && <Picture name={chapterInfo.iconImage} style={styles.icon} />}
          <View style={styles.badge}>
            <Picture name="icons/icon_academy.png" style={styles.badgeIcon} />
          </View>
        </View>
        <Text role="heading" style={[styles.title, title.length > 10 && styles.longTitle]}>
          {title}
        </Text>
        <Tag text="CHAPTER" />
        <Text style={styles.subtitle}>{chapterInfo.subtitle || 'Loading...'}</Text>
        <View style={[styles.start, !known && styles.waiting]}>
          <Picture name="gradients/gradient_radial_top.png" tint="#288df6" style={fill} />
          <Button
            kind="plain"
            label="Start Chapter"
            disabled={!known}
            busy={busy}
            onPress={onStart}
            textStyle={styles.startText}
          />
        </View>
        {chapterSlug === 'goals' && (
          <Text style={styles.hint}>Get started to explore the science and unlock your insights for this chapter.</Text>
        )}
      </Page>
      <CornerBackButton />
    </>
  );
}

/**
 * Leaves out the vertical position, so a style that spreads it must add top or bottom and a
 * height.
 */
const across = { position: 'absolute', left: 0, right: 0 } as const;

/**
 * longTitle follows title in the style array, so its font size wins. The start box hides its
 * overflow, which cuts the gradient behind the button to the rounded corners.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { ...across, top: 0, height: '70%' },
  glow: { ...across, top: 0, height: '50%', opacity: 0.7 },
  rows: { ...across, bottom: -40, height: 260, opacity: 0.7 },
  veil: { ...across, top: '36%', height: '52%' },
  page: { ...centred, gap: 12, paddingHorizontal: GUTTER + 12, paddingTop: 72, paddingBottom: 110 },
  plate: { ...centred, ...circle(136), marginBottom: 12, backgroundColor: 'rgba(0,10,20,0.3)' },
  icon: square(104),
  badge: {
    ...centred,
    ...circle(40),
    position: 'absolute',
    right: 0,
    bottom: 0,
    backgroundColor: colors.backgroundRaised,
  },
  badgeIcon: iconStyle(22),
  title: { ...text.numeral, textAlign: 'center' },
  longTitle: { fontSize: ifSmall(27, 32), lineHeight: 38 },
  subtitle: { ...text.label, textAlign: 'center' },
  start: { marginTop: 28, width: 240, borderRadius: 25, overflow: 'hidden', backgroundColor: '#214edd' },
  waiting: { opacity: 0.6 },
  startText: { color: colors.text },
  hint: { ...text.detail, maxWidth: 280, marginTop: 4, textAlign: 'center' },
}));
