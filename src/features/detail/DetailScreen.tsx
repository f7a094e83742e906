/*
 * Shows one card for a period or a workout, and lets the user switch its layout, edit it, change
 * its photo and share it. `detailScreenWith` binds the card component and waits for a viewer, and
 * `Details` then holds the state of the screen. The route's params become a subject, the subject
 * brings the data, and both merge into the `card` object that the card and the strip draw from.
 * Photo, editing and sharing each live in a hook, whose results go to the header, the card and the
 * boxes. `CardAndStrip` measures its own height to decide whether that part scrolls.
 */
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useStores, useToday } from '@/core/flux';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PickedImage } from '@/core/stats/records';
import type { Sport } from '@/core/tarrow/records';
import type { Viewer } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import type { CardComponent } from '@/features/cards/entries/card';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { analytics } from '@/platform/analytics';
import { isIos } from '@/platform/os';
import type { SportName } from '@/shared/activities';
import { CARD_SIZE } from '@/shared/cards';
import { type ScreenProps, useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ifSmall, square } from '@/shared/styling';
import { Button, Deferred, LoadFailure, Page, Screen } from '@/shared/ui';
import { DetailHeader } from './DetailHeader';
import { type DetailParams, initialLayout, photoSlugOf, toDetailSubject } from './data/subject';
import { useDetailData } from './data/useDetailData';
import { SleepEditBox } from './editing/SleepEditBox';
import { useEditing } from './editing/useEditing';
import { WorkoutEditBox } from './editing/WorkoutEditBox';
import { LoadingCard } from './LoadingCard';
import { LayoutPicker } from './layouts/LayoutPicker';
import { PhotoPermissionBox, type PhotoPurpose } from './PhotoPermissionBox';
import { askForReview } from './sharing/review';
import { ShareBox } from './sharing/ShareBox';
import { useSharing } from './sharing/useSharing';
import { useCardPhoto } from './useCardPhoto';

const STORES = [UserStore];

/**
 * Taken from a type-only import, which is erased when compiled, so naming the component's type
 * here loads none of its code.
 */
type CardDrawing = typeof CardComponent;

/**
 * One card of a day, a workout, a week, a month or a year, with the strip of its layouts and the share button. The route
 * imports the cards' code dynamically and passes it in. A static import here would add that code to what is loaded before
 * the first screen.
 */
export const detailScreenWith = (Card: CardDrawing) =>
  function DetailScreen(params: ScreenProps<'Details'>) {
    // Without a viewer the screen stays empty. `Details` is mounted only once there is one, so its
    // hooks can rely on it.
    const viewer = useStores(STORES, () => UserStore.getViewer(), []);
    return <Screen light={false}>{viewer && <Details params={params} viewer={viewer} Card={Card} />}</Screen>;
  };

function Details({ params, viewer, Card }: { params: DetailParams; viewer: Viewer; Card: CardDrawing }) {
  const styles = sheet(false);
  const navigation = useNavigation();
  // Keeps the params of the first render. Later changes to the route's params don't alter the
  // subject, which is recalculated only when the day changes.
  const [opened] = useState(params);
  const today = useToday();
  const subject = useMemo(() => toDetailSubject(opened, today), [opened, today]);
  const { data, isReady, monthsFetched, failure } = useDetailData(subject, viewer);
  // Undefined until there is data. Fields of `data` replace fields of the same name in `subject`,
  // because they are spread later. The memo keeps the object the same across renders that change
  // only local state, such as the satellite switch.
  const card = useMemo(() => data && { ...subject, ...data, viewer }, [subject, data, viewer]);

  // Layout and id share one state, so they change together: choosing a layout without an id also
  // drops the previous id. The initializer runs on the first render only.
  const [{ layout, id }, choose] = useState<{ layout: LayoutKey; id?: string }>(() => ({
    layout: initialLayout(subject, params.layout),
  }));
  const [satellite, setSatellite] = useState(false);
  const [rightSideMode, setRightSideMode] = useState(false);
  // `purpose` selects the sentence in the permission box. Closing the box resets `missing` alone,
  // so the sentence doesn't change while the box goes away.
  const [access, setAccess] = useState<{ missing: boolean; purpose: PhotoPurpose }>({
    missing: false,
    purpose: 'sharing',
  });

  // Points to the drawn card and is handed to `useSharing`. It is null while the loading card or
  // the failure stands in its place.
  const view = useRef<View>(null);
  const photo = useCardPhoto(photoSlugOf(subject, viewer), data?.image);
  const edit = useEditing(viewer, layout, data);
  // An upload under way and a photo just added both count as "coming", which takes precedence over
  // the other two states below. "There" needs a photo as well as a processed address: a photo
  // without that address, if none is coming, is passed on as "none".
  const photoIsComing = photo.uploadingPhoto || photo.justAddedPhoto;
  const share = useSharing({
    ...{ subject, viewer, layout, id, view },
    ready: isReady,
    photo: photoIsComing ? 'coming' : photo.hasPhoto && data?.image?.processedUri ? 'there' : 'none',
    photoId: data?.image?.id,
    onAccessMissing: () => setAccess({ missing: true, purpose: 'sharing' }),
  });

  // `handleLayoutPress` reads these values through a ref, so that the function never changes. A new function would
  // re-render every entry of the strip.
  const eventParams = useRef({ slug: layout, user: viewer.username, days: viewer.daysSinceSignup });
  eventParams.current = { slug: layout, user: viewer.username, days: viewer.daysSinceSignup };
  // A ref, because counting presses must not render anything. It starts at zero whenever the
  // screen is mounted.
  const layoutChanges = useRef(0);
  const handleLayoutPress = useCallback(
    (next: LayoutKey, nextId?: string) => {
      choose({ layout: next, id: nextId });
      share.forget();
      // The logged slug is still the layout being left, since the ref takes over the new one at
      // the next render.
      analytics.logEvent('Layout_press', { ...eventParams.current, from: subject.from });
      layoutChanges.current += 1;
      // Compares for equality, so the second press asks and the third doesn't: at most one request
      // for each mounting of the screen.
      if (layoutChanges.current === 2) askForReview(eventParams.current.days);
    },
    [share.forget, subject],
  );
  // Reads `satellite` directly, because the new value is also logged. It must therefore stay in
  // the dependencies; with an outdated `false`, each press would switch the satellite on again.
  // The first press logs "true".
  const handleSatelliteToggle = useCallback(() => {
    setSatellite(!satellite);
    analytics.logEvent('Satellite_toggle', { ...eventParams.current, satellite: String(!satellite) });
  }, [satellite]);
  const handleSideToggle = useCallback(() => setRightSideMode((on) => !on), []);
  const handleImageTap = useCallback(
    async (picked: PickedImage) => {
      // The event is logged after the upload has finished, and not at all if the upload rejects.
      // The slug is read at that point too, so it names the layout shown then, even if another was
      // open at the tap.
      await photo.uploadPhoto(picked);
      analytics.logEvent('Upload_photo', { slug: eventParams.current.slug, days: eventParams.current.days });
    },
    [photo.uploadPhoto],
  );
  const handlePhotoPermissionMissing = useCallback(() => setAccess({ missing: true, purpose: 'adding' }), []);
  const handleSportPress = useCallback(
    (item: Partial<Sport>, sportType: SportName) => {
      // An item without a start time opens under the date of the current subject. An item without
      // an id doesn't open anything.
      const date = item.startTime ?? subject.date;
      if (item.id)
        navigation.navigate('Details', { section: 'sport', period: 'event', item, date, sportType, title: '' });
    },
    [navigation, subject],
  );

  // A failure wins over data that has already arrived. The card also waits for `isReady`, while
  // the strip and the share button need only `card`, so they can appear while the loading card is
  // still up. Guests' subjects get no share button. One `editing` flag serves both edit boxes: the
  // sleep box also requires the sleep layout, and the workout box exists only if the data has an
  // item.
  return (
    <>
      <DetailHeader
        subject={subject}
        layout={layout}
        hasPhoto={photo.hasPhoto}
        satellite={satellite}
        rightSideMode={rightSideMode}
        onLayoutPress={handleLayoutPress}
        onSatelliteToggle={handleSatelliteToggle}
        onSideToggle={handleSideToggle}
        onEdit={edit.handleEdit}
        onDeletePhoto={photo.deletePhoto}
      />
      <CardAndStrip>
        <View style={styles.card}>
          {failure ? (
            <LoadFailure {...failure} />
          ) : card && isReady ? (
            <Card
              {...card}
              ref={view}
              layout={layout}
              id={id}
              city={edit.cityText}
              sharing={share.sharing}
              satellite={satellite}
              rightSideMode={rightSideMode}
              uploadingPhoto={photo.uploadingPhoto}
              justAddedPhoto={photo.justAddedPhoto}
              justDeletedPhoto={photo.photoIsDeleting}
              handleImageTap={handleImageTap}
              handlePhotoPermissionMissing={handlePhotoPermissionMissing}
              onLayoutPress={handleLayoutPress}
              onSportPress={handleSportPress}
              onSleepSave={edit.handleSleepSave}
            />
          ) : (
            <LoadingCard subject={subject} background={viewer.blurredBackground} monthsFetched={monthsFetched} />
          )}
          {isIos && <Picture name="gradients/gradient_top.png" style={styles.patch} />}
        </View>
        <View style={styles.strip}>
          {card && (
            <Deferred>
              <LayoutPicker
                card={card}
                layout={layout}
                id={id}
                justDeletedPhoto={photo.photoIsDeleting}
                onLayoutPress={handleLayoutPress}
                deletePhoto={photo.deletePhoto}
              />
            </Deferred>
          )}
        </View>
      </CardAndStrip>
      <View style={ipad ? styles.shareBeside : styles.share}>
        {card && !subject.guest && (
          <Button label="Share this card!" onPress={share.handleSharePress} style={styles.shareButton} />
        )}
      </View>

      <PhotoPermissionBox
        visible={access.missing}
        purpose={access.purpose}
        close={() => setAccess({ ...access, missing: false })}
      />
      <ShareBox share={share} layout={layout} data={data} avatar={viewer.photoUrl} />
      <SleepEditBox
        visible={edit.editing && layout === 'sleep'}
        close={edit.handleEditClose}
        subject={subject}
        viewer={viewer}
        items={data?.sleep?.items}
      />
      {data?.item && (
        <WorkoutEditBox
          visible={edit.editing}
          close={edit.handleEditClose}
          viewerId={viewer.id}
          sport={data.item}
          type={subject.sportType ?? 'gym'}
          label={edit.cityText ?? ''}
          onLabelChange={edit.setCityText}
          hasPhoto={photo.hasPhoto}
          onDeletePhoto={photo.deletePhoto}
        />
      )}
    </>
  );
}

/**
 * Makes the card and the strip scroll if the window is too low to show both: in a zoomed browser, or on a phone in
 * landscape.
 */
function CardAndStrip({ children }: { children: ReactNode }) {
  // The outer view is measured, not the content, so putting the children into a scrolling page
  // doesn't change the result. With a `LEAST_STRIP` of 60, scrolling starts below `CARD_SIZE` +
  // 60. A switch between the two forms remounts the card and the strip; the state in `Details`
  // survives, because it is held above them.
  const [low, setLow] = useState(false);
  return (
    <View
      onLayout={({ nativeEvent }) => setLow(nativeEvent.layout.height < CARD_SIZE + LEAST_STRIP)}
      style={sheet(false).cardAndStrip}
    >
      {low ? <Page>{children}</Page> : children}
    </View>
  );
}

/**
 * Read once when the module loads, so the styles below keep these window sizes afterwards. The
 * functions above may use them because they run later.
 */
const { ipad, ipx, shortPhone, windowWidth, windowHeight } = getSizes();
/**
 * If there is less height than this for the strip, the card and the strip scroll. An entry of the strip has this height,
 * without the margins around it.
 */
const LEAST_STRIP = shortPhone ? 60 : ifSmall(100, 140);

/**
 * On an iPad the share button is positioned absolutely in the margin beside the centred card and
 * takes no height from the strip. The margin is half of what the card leaves: a window of 1000 and
 * a card of 600 would give 200.
 */
const sheet = defineSheet(({ colors }) => ({
  card: { ...square(CARD_SIZE), alignSelf: 'center' },
  /**
   * Softens the card's upper edge on the screen. The shared picture lacks this effect, because only the card itself is
   * captured.
   */
  patch: { position: 'absolute', top: 0, left: 0, right: 0, height: 2, tintColor: colors.background },
  cardAndStrip: { flex: 1 },
  strip: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', overflow: 'hidden' },
  share: { height: ipx ? 82 : ifSmall(52, 62), paddingHorizontal: GUTTER, paddingTop: 4 },
  shareBeside: {
    position: 'absolute',
    top: 0.4 * windowHeight,
    right: 0,
    width: (windowWidth - CARD_SIZE) / 2,
    padding: 12,
  },
  shareButton: { width: '100%', maxWidth: CARD_SIZE, minHeight: ifSmall(42, 50), alignSelf: 'center' },
}));
