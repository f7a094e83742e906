/*
 * Shows a caption form for each chosen photo and hands edits, removals and saving to the parent,
 * which owns both the captions and the photo list. Typed text goes out through onCaption and comes
 * back through captions. The stage itself holds just two ref maps keyed by asset id: the rows fill
 * them as they mount and lay out, and the Next button and keyboard submit read them to move on to
 * the following photo.
 */
import { useRef } from 'react';
import { type ScrollView, Text, type TextInput, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { usePreventLeave } from '@/shared/hooks/usePreventLeave';
import { defineSheet, ifSmall } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Button, IconButton, Input, Page, ScreenHeader } from '@/shared/ui';

interface Props {
  assets: readonly PhotoAsset[];
  captions: Record<string, string>;
  onCaption: (asset: PhotoAsset, text: string) => void;
  onRemove: (asset: PhotoAsset) => void;
  onBack: () => void;
  onSave: () => void;
}

export function CaptionStage({ assets, captions, onCaption, onRemove, onBack, onSave }: Props) {
  const styles = sheet();
  const page = useRef<ScrollView>(null);
  // React calls the ref callback with null when a row unmounts, so a removed photo keeps its key
  // with a null value. That is why focus is called optionally.
  const fields = useRef(new Map<string, TextInput | null>());
  // Row offsets relative to the row's parent. A removal moves the rows below it, and onLayout then
  // overwrites their old offsets.
  const tops = useRef(new Map<string, number>());
  // Removing a photo pulls the next row up into its place, so a second quick tap could land on
  // that row's remove button.
  const onTap = useDoubleTapGuard();
  usePreventLeave(true, onBack);
  const multiple = assets.length > 1;

  // Takes the index of the row to go to, not of the one being left. With three photos, the last
  // row passes 3, assets[3] is undefined and the batch is saved instead. A single photo is
  // therefore saved on keyboard submit.
  function handleNext(index: number) {
    const next = assets[index];
    if (!next) return onSave();
    fields.current.get(next.id)?.focus();
    page.current?.scrollTo({ y: tops.current.get(next.id) });
  }

  return (
    <>
      <ScreenHeader title="Add captions & details" onLeave={onBack} />
      <Page ref={page} padded>
        <Text style={styles.lead}>
          Add more details for each photo for maximum accuracy, especially any small details
        </Text>
        {assets.map((asset, index) => (
          <View
            key={asset.id}
            style={styles.row}
            onLayout={({ nativeEvent }) => tops.current.set(asset.id, nativeEvent.layout.y)}
          >
            <RemoteImage source={{ uri: asset.uri }} resizeMode="cover" style={styles.photo} />
            <View style={styles.form}>
              <Input
                ref={(field) => void fields.current.set(asset.id, field)}
                label="Add a label"
                value={captions[asset.id] ?? ''}
                onChangeText={(text) => onCaption(asset, text)}
                onSubmitEditing={() => handleNext(index + 1)}
                autoFocus={index === 0}
                autoCorrect
                autoCapitalize="sentences"
                maxLength={240}
                multiline
                numberOfLines={3}
                returnKeyType="done"
                blurOnSubmit
                style={styles.field}
              />
              <Text style={styles.tip}>
                If you do not put a label, then your nutrition team will fill one in for you based on what is visible.
              </Text>
              <View style={styles.buttons}>
                {multiple && (
                  <Button
                    small
                    kind="secondary"
                    label="Next"
                    keepsKeyboard
                    icon="arrows/arrow_down.png"
                    onPress={() => handleNext(index + 1)}
                  />
                )}
                <IconButton
                  label="Remove this photo"
                  icon="controls/close.png"
                  tint={colors.bad}
                  onPress={() => onTap(() => onRemove(asset))}
                  style={styles.remove}
                />
              </View>
            </View>
          </View>
        ))}
        <Button label={`Upload ${multiple ? 'these food photos' : 'this photo now'}`} onPress={onSave} />
      </Page>
    </>
  );
}

/**
 * At a window width of 400 the photo is 180 wide and, at a width-to-height ratio of 0.8, 225 high.
 * The form takes what remains of the row.
 */
const sheet = defineSheet(({ text }) => ({
  lead: text.detail,
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  photo: { width: 0.45 * getSizes().windowWidth, aspectRatio: 0.8, borderRadius: 14 },
  form: { flex: 1, alignSelf: 'stretch', gap: 8 },
  field: { minHeight: 84, paddingHorizontal: 12, paddingVertical: 10, fontSize: ifSmall(14, 16) },
  tip: { ...text.caption, flexGrow: 1, fontSize: 11, lineHeight: 14 },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  remove: { width: 34, height: 34, marginLeft: 'auto', backgroundColor: colors.badSoft },
}));
