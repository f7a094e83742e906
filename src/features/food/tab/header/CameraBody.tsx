/*
 * Shows the latest food as a fan of cards beside a live camera, and takes a photo when the camera
 * is pressed. The camera is mounted only while it is usable and in view, and it must report that
 * it is ready before a press has any effect. Refs guard against presses that come too early or
 * twice, while state drives the white flash. A finished photo goes to the caller, and this
 * component keeps no copy.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { type CameraHandle, CameraView } from '@/platform/camera';
import { Haptics } from '@/platform/haptics';
import { RemoteImage } from '@/platform/RemoteImage';
import { Rotation3DContainer } from '@/platform/Rotation3DContainer';
import { useTimers } from '@/shared/hooks/useTimers';
import { Picture } from '@/shared/picture';
import { centred, defineSheet, fill, iconStyle, ifSmall, paleBlue, square } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { tellNotReady } from '../../camera/access';

interface Props {
  /** From newest to oldest. */
  food: readonly FoodItem[];
  /**
   * While this is false, neither the camera nor its button is rendered, but the fan still opens
   * the history.
   */
  usable: boolean;
  /** The header is scrolled out of view. */
  paused: boolean;
  /** The panel of the last photo is open. */
  covered: boolean;
  /**
   * Changes only the wording of the button, not how the photo is taken.
   */
  endsFast: boolean;
  /**
   * Chooses a bar with text instead of the round icon button, and allows the word "History" over a
   * full fan.
   */
  tw: boolean;
  onPhoto: (uri: string) => void;
  onHistory: () => void;
}

/**
 * The latest food is shown as overlapping cards, like a hand of playing cards. These are their positions, from the newest
 * card to the oldest.
 */
const FAN = [
  { width: '64%', right: '0%', turn: '22deg', opacity: 0.7 },
  { width: '56%', right: '22%', turn: '28deg', opacity: 0.6 },
  { width: '48%', right: '42%', turn: '32deg', opacity: 0.5 },
  { width: '36%', right: '63%', turn: '32deg', opacity: 0.35 },
] as const;

/**
 * The perspective has to come before the rotation. In the other order the card would lose its
 * depth and look merely narrowed.
 */
const turned = (rotateY: string) => ({ transform: [{ perspective: 500 }, { rotateY }] });

export function CameraBody({ food, usable, paused, covered, endsFast, tw, onPhoto, onHistory }: Props) {
  const styles = sheet();
  const timers = useTimers();
  const camera = useRef<CameraHandle>(null);
  // This and the next flag are refs because the press handler needs their current value at once,
  // without waiting for a render.
  const ready = useRef(false);
  const taking = useRef(false);
  const [showShutter, setShowShutter] = useState(false);

  const isCameraOpen = usable && !paused;
  // The cleanup is registered only for an open camera. It runs when the header scrolls away, when
  // the camera stops being usable, or on unmounting.
  useEffect(() => {
    if (!isCameraOpen) return;
    // The next camera has to start first. A photo that this one is still taking may never arrive.
    return () => {
      ready.current = false;
      taking.current = false;
      setShowShutter(false);
    };
  }, [isCameraOpen]);

  // Takes at most one photo at a time. Presses are silently ignored before the camera is ready,
  // during a capture and under the open panel.
  async function handleTakePhoto() {
    if (!ready.current || taking.current || covered) return;
    // The handle is kept so that the code after the wait can tell whether the same camera is still
    // mounted.
    const used = camera.current;
    if (!used) {
      console.log('Camera ref not set');
      return tellNotReady();
    }
    Haptics.l1();
    // Set before the wait, so a quick second press already finds it.
    taking.current = true;
    setShowShutter(true);
    // A failed capture goes to tellNotReady instead of ending the function, so the flags below are
    // released after failure as well as success.
    await used.takePicture({ quality: 0.8 }).then(onPhoto, tellNotReady);
    timers.after(24, () => {
      // If the camera was closed or replaced meanwhile, the cleanup has already reset the flags. A
      // new camera may be taking its own photo by now, and clearing them here would let a second
      // capture start during it.
      if (camera.current !== used) return;
      taking.current = false;
      setShowShutter(false);
    });
  }

  // Used as the label of the button in both layouts, and as its visible text in the bar.
  const label = `Add ${endsFast ? 'photo to end fast' : 'food photo'}`;
  return (
    <View style={styles.body}>
      <Touchable label="Food history" onPress={onHistory} pressedOpacity={0.8} style={styles.fan}>
        {FAN.map(({ width, right, turn, opacity }, index) => {
          // The newest food gets the first place. With fewer than four foods, the remaining places
          // stay empty. The zIndex runs from 4 down to 1, because later siblings would otherwise
          // cover the newer cards.
          const item = food[index];
          if (!item) return null;
          return (
            <Rotation3DContainer key={item.id} style={[styles.place, { width, right, zIndex: FAN.length - index }]}>
              <View style={[styles.card, turned(turn)]}>
                {item.imageUrl ? (
                  <RemoteImage source={{ uri: item.imageUrl }} resizeMode="cover" style={[fill, { opacity }]} />
                ) : (
                  <Picture name="icons/icon_food.png" style={styles.noPhoto} />
                )}
              </View>
            </Rotation3DContainer>
          );
        })}
        {!food.length && <Picture name="icons/icon_food.png" style={styles.noFood} />}
        {tw && food.length > 3 && <Text style={styles.history}>History</Text>}
      </Touchable>
      <Rotation3DContainer style={styles.zone}>
        <View style={[styles.camera, food.length > 0 && turned('14deg')]}>
          {isCameraOpen && (
            <CameraView
              ref={camera}
              onReady={() => {
                // No render is needed here, since nothing drawn depends on readiness.
                ready.current = true;
              }}
              style={fill}
            />
          )}
          {showShutter && <View style={styles.shutter} />}
          <View style={[styles.corner, styles.topLeft]} />
          <View style={[styles.corner, styles.bottomRight]} />
          {usable && (
            <Touchable label={label} onPress={handleTakePhoto} style={styles.tapArea}>
              {tw ? (
                <Text style={styles.bar}>{label}</Text>
              ) : (
                <View style={styles.button}>
                  <Picture name="controls/add.png" style={iconStyle(22, 'rgba(255,255,255,0.6)')} />
                </View>
              )}
            </Touchable>
          )}
        </View>
      </Rotation3DContainer>
    </View>
  );
}

/**
 * The fan's caption has zIndex 5 to stay above the cards, whose highest is 4. The touch area fills
 * the whole camera view, so a press anywhere on the picture takes the photo, not just one on the
 * visible button.
 */
const sheet = defineSheet(({ colors, text }) => ({
  body: { flexGrow: 1, flexDirection: 'row', gap: 6, paddingHorizontal: '2.5%', paddingVertical: 6 },
  fan: { flex: 1, justifyContent: 'center' },
  // On a wide and low screen, the cards would otherwise cover the names above.
  place: { position: 'absolute', aspectRatio: 0.7, maxHeight: '100%' },
  card: {
    ...centred,
    flex: 1,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.hairline,
    overflow: 'hidden',
    backgroundColor: '#08111b',
  },
  noFood: { ...iconStyle(72, paleBlue(0.12)), alignSelf: 'center' },
  noPhoto: iconStyle(24, paleBlue(0.2)),
  history: { ...text.overline, position: 'absolute', left: 0, right: 0, bottom: 6, zIndex: 5, textAlign: 'center' },
  zone: { width: '54.7%' },
  camera: { flex: 1, borderRadius: 20, overflow: 'hidden', backgroundColor: '#04080d' },
  shutter: { ...fill, backgroundColor: '#fff' },
  corner: { ...square(26), position: 'absolute', borderColor: 'rgba(255,255,255,0.7)' },
  topLeft: { top: 8, left: 8, borderTopWidth: 2, borderLeftWidth: 2, borderTopLeftRadius: 12 },
  bottomRight: { bottom: 8, right: 8, borderBottomWidth: 2, borderRightWidth: 2, borderBottomRightRadius: 12 },
  tapArea: { ...fill, justifyContent: 'flex-end' },
  bar: {
    ...text.label,
    margin: 16,
    paddingVertical: 8,
    borderRadius: 19,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.65)',
    fontSize: ifSmall(12, 15),
    textAlign: 'center',
  },
  button: {
    ...centred,
    ...square(50),
    alignSelf: 'center',
    marginBottom: 20,
    borderRadius: getSizes().ipx ? 25 : 16,
    borderWidth: 3,
    borderColor: '#fff',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
}));
