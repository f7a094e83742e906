/*
 * Draws what a chat row can show outside its bubble: a photo, a video, the food of a meal or an
 * academy card. The photo, the food and the card pass on a press handler that they are given. The
 * video handles its own press instead, and keeps in state whether it shows the play button or the
 * player. Photo and video share one upright frame, so a row keeps its height when the player takes
 * the button's place.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { VideoPlayer } from '@/platform/player';
import { RemoteImage } from '@/platform/RemoteImage';
import { windowSize } from '@/platform/window';
import { settings } from '@/settings';
import { MacroBar, vividMacroColors } from '@/shared/meals';
import { useIsScreenFocused } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, iconStyle, medium, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { AcademyTexts } from './describe';

/**
 * For the parts whose press is decided by the row's description. The video is not among them, as
 * its press starts the player.
 */
interface Pressing {
  onPress?: () => void;
}

/**
 * "contain" keeps the whole photo in view instead of filling the frame. In a frame 300 wide and
 * 400 high, a 4:3 landscape photo is 225 high and leaves 175 empty.
 */
export function ChatPhoto({ address, onPress }: Pressing & { address: string }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label="Photo" onPress={onPress} pressedOpacity={0.85} style={[styles.frame, styles.bare]}>
      <RemoteImage source={{ uri: address }} resizeMode="contain" style={styles.filling} />
    </Touchable>
  );
}

/** Loads the video only after a press, and stops it when another screen covers the chat. */
export function ChatVideoMessage({ video }: { video: string }) {
  const styles = useSheet(sheet);
  const [videoStarted, setVideoStarted] = useState(false);
  const isFocused = useIsScreenFocused();
  // Setting state during rendering makes React render this component again at once, before the
  // player is drawn for an unfocused screen. The test of `videoStarted` must stay, because without
  // it each render would set the state again without end. When the focus returns, the play button
  // is shown and the video needs a new press.
  if (videoStarted && !isFocused) setVideoStarted(false);
  if (videoStarted)
    return <VideoPlayer uri={video} label="Video" poster={settings.videoPosterUrl} style={styles.frame} />;
  return (
    <Touchable label="Play Video" onPress={() => setVideoStarted(true)} pressedOpacity={0.85} style={styles.frame}>
      <Picture name="gradients/gradient_radial_top.png" tint="#1f4f86" style={styles.filling} />
      <View style={styles.play}>
        <View style={styles.playDisc}>
          <Picture name="controls/play.png" style={styles.playIcon} />
        </View>
        <Text style={styles.playText}>Play Video</Text>
      </View>
    </Touchable>
  );
}

/**
 * All dishes share one press, which concerns the meal as a whole and not the dish that was
 * touched. The ids must differ within a meal, since they are the keys of the list.
 */
export function MealStrip({ food, timeDiff, onPress }: Pressing & { food: readonly FoodItem[]; timeDiff: number }) {
  const styles = useSheet(sheet);
  return (
    <ScrollView horizontal bounces={food.length > 2} showsHorizontalScrollIndicator={false}>
      {food.map((item) => {
        const { id, imageUrl, caption, time, calories, carbohydrates, fat, protein } = item;
        // The raw caption stands in if no name is found for it. If that is empty too, the label
        // for the press is "Food".
        const name = TextUtils.foodName(caption) ?? caption;
        // Energy of 2 or less is left out, as is a missing one. The bound applies before rounding,
        // so 2.4 still reads "2 cal".
        const energy = calories && calories > 2 ? `· ${Math.round(calories)} cal` : '';
        return (
          <Touchable key={id} label={name || 'Food'} onPress={onPress} pressedOpacity={0.85} style={styles.dish}>
            {imageUrl ? (
              <RemoteImage source={{ uri: imageUrl }} resizeMode="cover" style={styles.plate} />
            ) : (
              <View style={styles.plate}>
                <Picture name="icons/icon_food.png" style={styles.noPhoto} />
                <Text style={styles.small}>No photo</Text>
              </View>
            )}
            {carbohydrates || fat || protein ? (
              <MacroBar food={item} leastGrams={0.1} colors={vividMacroColors} />
            ) : null}
            <Text numberOfLines={2} style={styles.caption}>
              {name}
            </Text>
            <Text style={styles.small}>
              {time?.subtract(timeDiff, 'hours').format('h:mm a')} {energy}
            </Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/** An insight or a chapter of the academy. A chapter's card has no texts until the academy is loaded. */
export function AcademyCard({ icon, title, text, onPress }: Pressing & AcademyTexts) {
  // Without texts the card still has its picture and the label "Academy", and can be pressed.
  const styles = useSheet(sheet);
  return (
    <Touchable label={title ?? 'Academy'} onPress={onPress} style={styles.card}>
      <View style={styles.cardDisc}>
        {icon ? (
          <Text style={styles.emoji}>{icon}</Text>
        ) : (
          <Picture name="icons/icon_academy.png" style={styles.noPhoto} />
        )}
      </View>
      <View style={styles.cardTexts}>
        <Text style={styles.cardTitle}>{title}</Text>
        {text ? <Text style={styles.cardText}>{text}</Text> : null}
      </View>
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text }) => {
  // With its right margin of 12, each dish takes exactly a third of the window: at a width of 360
  // a plate is 108 wide and 129.6 high, and three dishes fill 360. That is why the strip bounces
  // only from the third dish on. The width is read when this callback runs, so a later change of
  // the window counts only if it runs again.
  const plate = windowSize().width / 3 - 12;
  return {
    frame: {
      ...centred,
      width: '100%',
      aspectRatio: 0.75,
      overflow: 'hidden',
      borderRadius: 24,
      backgroundColor: '#0b1d36',
    },
    // The frame is upright. A photo in another format leaves a part of it empty, where no background must show.
    bare: { backgroundColor: 'transparent' },
    filling: { ...fill, width: '100%', height: '100%' },
    play: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 8,
      paddingRight: 22,
      borderRadius: 30,
      backgroundColor: 'rgba(255,255,255,0.14)',
    },
    playDisc: { ...circle(44), ...centred, backgroundColor: '#fff' },
    playIcon: { ...iconStyle(20, '#0b1d36'), marginLeft: 2 },
    playText: { ...text.label, color: '#fff' },
    dish: { width: plate, gap: 4, marginRight: 12 },
    plate: {
      ...centred,
      gap: 6,
      width: plate,
      height: plate * 1.2,
      borderRadius: 14,
      backgroundColor: colors.backgroundRaised,
    },
    noPhoto: iconStyle(26, colors.textQuiet),
    caption: { ...text.caption, fontFamily: medium, color: colors.text },
    small: { ...text.caption, fontSize: 12 },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 14,
      borderRadius: 18,
      borderWidth: 1,
      borderColor: colors.hairline,
      backgroundColor: '#fff',
    },
    cardDisc: { ...circle(44), ...centred, backgroundColor: colors.selectedSoft },
    emoji: { fontSize: 22, color: colors.text },
    cardTexts: { flex: 1, gap: 2 },
    cardTitle: { ...text.label, fontSize: 16 },
    cardText: { ...text.caption, color: colors.textMuted },
  };
});
