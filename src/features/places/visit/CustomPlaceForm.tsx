/*
 * Shows the dialog for saving a visit under a private name, in three steps: editing, saving and
 * saved. The form object passed in holds the step, name and category and does the saving, while
 * the components here only display it and report input. The whole dialog is kept in the light
 * theme. Whoever renders it handles closing through one callback, which the panel, the cancel
 * button and the final button share.
 */
import { Text, View } from 'react-native';
import { PlacesStore } from '@/core/places/PlacesStore';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { ModalPanel } from '@/shared/modal';
import {
  bold,
  centred,
  circle,
  defineSheet,
  GUTTER,
  ifSmall,
  ThemeProvider,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Button, EmptyState, Input, Page, Spinner, Touchable } from '@/shared/ui';
import { CategoryIcon } from '../parts/CategoryIcon';
import type { CategoryKey, CustomPlace } from './useCustomPlace';

/**
 * The order on screen, in rows of two because an option takes half the width: home and office come
 * first, school and other fourth. The compiler does not notice a key that is absent here, so a new
 * category has to be added by hand to be offered.
 */
const ORDER: readonly CategoryKey[] = ['home', 'office', 'hotel', 'gym', 'food', 'coffee', 'school', 'other'];

interface Props {
  form: CustomPlace;
  /**
   * Changes only the heading, from past to present tense.
   */
  firstTime: boolean;
  onClose: () => void;
}

/**
 * The steps exclude each other, so exactly one body is shown at a time. Visibility follows
 * `form.isOpen` alone, which means that `onClose` must lead to a change of the form for the panel
 * to disappear.
 */
export function CustomPlaceForm(props: Props) {
  const { form, onClose } = props;
  // This component renders the ThemeProvider and is therefore outside it, so useSheet would pick
  // up the surrounding theme. The sheet is called directly with the light variant; the components
  // inside the provider can use the hook.
  const styles = sheet(true);
  return (
    <ThemeProvider light>
      <ModalPanel isVisible={form.isOpen} close={onClose} useScaleAnimation style={styles.box}>
        {form.step === 'editing' && <Editing {...props} />}
        {form.step === 'saving' && (
          <View style={styles.saving}>
            <Spinner size="large" />
            <Text style={styles.note}>Updating this place...</Text>
          </View>
        )}
        {form.step === 'saved' && (
          <EmptyState icon="controls/check.png" title={`${form.name.trim()} saved!`}>
            <Button label="Continue" onPress={onClose} />
          </EmptyState>
        )}
      </ModalPanel>
    </ThemeProvider>
  );
}

function Editing({ form, firstTime, onClose }: Props) {
  const styles = useSheet(sheet);
  // Affects only the look of the save button. With a name but no category, the button stays grey
  // as long as a category is needed. It can be pressed in either state, so `form.save` has to deal
  // with incomplete input itself.
  const complete = form.name && (form.category || !form.needsCategory);
  return (
    <Page contentContainerStyle={styles.page}>
      <Text role="heading" style={styles.title}>
        {firstTime ? 'Where are you?' : 'Where were you?'}
      </Text>
      <Input
        label="Name of place"
        value={form.name}
        onChangeText={form.setName}
        autoCapitalize="words"
        autoCorrect={false}
        clearButtonMode="always"
        returnKeyType="done"
      />
      {!getSizes().smallPhone && (
        <Text style={styles.note}>
          {
            'If your place isn’t on Foursquare (ie. a home), you can save it as a private custom location. Only\u00a0you will see this place in the list!'
          }
        </Text>
      )}
      {form.needsCategory && (
        <>
          <Text role="heading" style={styles.question}>
            What kind of place is this?
          </Text>
          <View role="radiogroup" style={styles.options}>
            {ORDER.map((key) => (
              <Option key={key} kind={key} selected={key === form.category} onPress={() => form.chooseCategory(key)} />
            ))}
          </View>
        </>
      )}
      <View style={styles.buttons}>
        <Button
          label="Save this place"
          onPress={form.save}
          style={{ backgroundColor: complete ? '#0c6aeb' : '#7b899d' }}
          textStyle={complete ? undefined : { color: '#000' }}
        />
        <Button kind="plain" label="Cancel" onPress={onClose} />
      </View>
    </Page>
  );
}

function Option({ kind, selected, onPress }: { kind: CategoryKey; selected: boolean; onPress: () => void }) {
  const styles = useSheet(sheet);
  // Looked up by key on each render, so each key in ORDER needs an entry in the store's custom
  // categories; destructuring a missing one would throw.
  const { color: own, iconPrefix } = PlacesStore.getCustomCategories()[kind];
  // Tints both the dot and the label, so an option shows its own color only while it is selected.
  // A category without an icon prefix gets a question mark in the dot.
  const color = selected ? own : '#8898a3';
  const label = TextUtils.titleCase(kind);
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={selected}
      onPress={onPress}
      style={[styles.option, selected && styles.chosen]}
    >
      <View style={[styles.dot, { backgroundColor: color }]}>
        {iconPrefix ? <CategoryIcon prefix={iconPrefix} size={16} /> : <Text style={styles.unknown}>?</Text>}
      </View>
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Touchable>
  );
}

/**
 * The box is sized from the window: 400 by 800 gives 380 by 720. `saving` uses flex to center the
 * spinner in that box.
 */
const sheet = defineSheet(({ text }) => {
  const { windowWidth, windowHeight } = getSizes();
  return {
    box: {
      width: 0.95 * windowWidth,
      height: 0.9 * windowHeight,
      borderRadius: 24,
      overflow: 'hidden',
      backgroundColor: '#fff',
    },
    page: { gap: ifSmall(10, 16), padding: GUTTER },
    title: { ...text.title, marginTop: ifSmall(0, 8) },
    note: text.detail,
    question: { ...text.label, marginTop: ifSmall(0, 10) },
    options: { flexDirection: 'row', flexWrap: 'wrap' },
    option: {
      width: '50%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      padding: ifSmall(10, 14),
      borderRadius: 14,
    },
    chosen: { backgroundColor: '#f1f1f1' },
    dot: { ...circle(24), ...centred },
    unknown: textStyle(bold, 14),
    label: text.label,
    buttons: { marginTop: 'auto' },
    saving: { flex: 1, ...centred, gap: 14 },
  };
});
