/*
 * Lets the user search the food database and choose a serving of a food found there. The typed
 * text, the results and the details all live in `foodSearch`, so the form itself keeps none of
 * them. Pressing a result looks up its details, and their arrival opens that row with its
 * portions. Pressing a portion sends the serving, the details and the result together to
 * `onPortion`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { FoodDetails, SearchResult, ServingOption } from '@/core/food/foodDatabase';
import type { FoodItem } from '@/core/tarrow/records';
import { toDecimals } from '@/core/text/rounding';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { RemoteImage } from '@/platform/RemoteImage';
import { useTimers } from '@/shared/hooks/useTimers';
import { Picture } from '@/shared/picture';
import { iconStyle, ifSmall, medium, regular, square, ThemeProvider, textStyle } from '@/shared/styling';
import { lightColors } from '@/shared/theme';
import { Input, Touchable } from '@/shared/ui';
import { roundToWhole } from '../items';
import { PANEL_COLORS, panelStyles } from './styles';
import type { FoodSearch } from './useFoodSearch';
import type { Portion } from './workspace';

interface Props {
  item: FoodItem;
  /**
   * Search texts are kept by item id, but results by caption. Two items with the same caption
   * therefore show the same results under their own search texts.
   */
  foodSearch: FoodSearch;
  onPortion: (portion: Portion) => void;
}

export function FoodSearchForm({ item, foodSearch, onPortion }: Props) {
  const timers = useTimers();
  // Submitting searches for the text of the current render. `search` returns at once if it is
  // empty.
  const text = foodSearch.textOf(item);
  // Runs after the request has ended, when the user may have left the form, so `closed` is read
  // here and not when the search starts. A search that works but finds no matches does not come
  // here: `useFoodSearch` shows its own alert for that.
  const handleFailure = () => {
    if (!timers.closed) alert('The search did not work', 'Please check your connection and try again.');
  };
  return (
    <View style={panelStyles.section}>
      <View>
        <Text role="heading" style={panelStyles.title}>
          Search for food or each ingredient
        </Text>
        <Text style={[panelStyles.detail, panelStyles.centred]}>Micronutrients from Nutritionix database</Text>
      </View>
      <ThemeProvider light>
        <Input
          label="Search for a food or add each ingredient"
          value={text}
          onChangeText={(typed) => foodSearch.setText(item, typed)}
          onSubmitEditing={() => foodSearch.search(item, text, handleFailure)}
          autoCorrect
          autoCapitalize="sentences"
          returnKeyType="done"
          clearButtonMode="while-editing"
          style={styles.field}
        />
      </ThemeProvider>
      <View style={styles.results}>
        {foodSearch.resultsOf(item).map((result, index) => (
          <Result
            // biome-ignore lint/suspicious/noArrayIndexKey: the service may list a food twice
            key={index}
            result={result}
            details={foodSearch.detailsOf(result)}
            onPress={() => foodSearch.lookUp(result)}
            onPortion={onPortion}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Also used for `FoodDetails`, which have the same two fields. Missing parts become empty text, so
 * the word "undefined" is not shown.
 */
const servingOf = ({ serving_qty, serving_unit }: SearchResult): string => `${serving_qty ?? ''} ${serving_unit ?? ''}`;

interface ResultProps extends Pick<Props, 'onPortion'> {
  result: SearchResult;
  /**
   * Undefined until the look-up has succeeded. Its presence is what opens the row, so there is no
   * separate open flag. Details are stored by the food's id or name, so a food listed twice opens
   * in both places.
   */
  details?: FoodDetails;
  /**
   * Stays active on an open row: another press repeats the look-up and does not close the row.
   */
  onPress: () => void;
}

function Result({ result, details, onPress, onPortion }: ResultProps) {
  const { food_name, brand_name, tag_name, nf_calories } = result;
  const calories = nf_calories ? ` · ${roundToWhole(nf_calories)} calories` : '';
  // `||` lets an empty brand name fall through to the tag. Without a brand, a tag of "milk", a
  // serving of 1 cup and 120 calories give "milk · 1 cup · 120 calories".
  const line = `${brand_name || tag_name || ''}\u00a0· ${servingOf(result)}${calories}`;
  // Details with neither calories nor a weight still open the row, but without portions. The arrow
  // disappears as soon as there are details.
  return (
    <View style={[panelStyles.well, details && styles.opened]}>
      <Touchable
        label={`${food_name ?? 'Food'}, ${line}`}
        aria-expanded={Boolean(details)}
        onPress={onPress}
        style={styles.result}
      >
        <View style={styles.words}>
          <Text style={details ? styles.name : panelStyles.name}>{food_name}</Text>
          <Text style={details ? styles.detail : panelStyles.detail}>{line}</Text>
        </View>
        {!details && <Picture name="arrows/arrow_down.png" style={iconStyle(16)} />}
      </Touchable>
      {details && (details.nf_calories || details.serving_weight_grams) ? (
        <Portions result={result} details={details} onPortion={onPortion} />
      ) : null}
    </View>
  );
}

/**
 * Lists 10 g first, then the food's own serving, then its other measures. A food of 1 cup weighing
 * 240 g with two other measures gives four options. Without a known weight the 10 g option is left
 * out, but the own serving is still there, so the list is not empty.
 */
function optionsOf({ serving_weight_grams, serving_unit, serving_qty, alt_measures }: FoodDetails): ServingOption[] {
  return [
    ...(serving_weight_grams ? [{ serving_weight: 10, measure: 'g', qty: 10 }] : []),
    { serving_weight: serving_weight_grams, measure: serving_unit, qty: serving_qty },
    ...(alt_measures ?? []),
  ];
}

/**
 * Takes a `Portion` without its `option`. The pressed option completes it, so `onPortion` receives
 * all three parts.
 */
function Portions({ result, details, onPortion }: Omit<Portion, 'option'> & Pick<Props, 'onPortion'>) {
  // The line with the weight is left out when the unit is already grams, because the serving text
  // above it then says the same.
  const { photo, nf_calories, serving_unit, serving_weight_grams } = details;
  const brand = result.brand_name ? ` (${result.brand_name})` : '';
  const calories = nf_calories ? ` · ${toDecimals(nf_calories, 1)} cal` : '';
  // The search field may still have the keyboard open. Without `keyboardShouldPersistTaps`, the
  // first tap on an option would only close the keyboard.
  return (
    <View style={styles.portions}>
      <View style={styles.result}>
        {photo?.highres ? (
          <RemoteImage source={{ uri: photo.highres }} resizeMode="cover" style={styles.photo} />
        ) : null}
        <View style={styles.words}>
          <Text style={styles.heading}>{`${TextUtils.titleCase(result.food_name)}${brand}${calories}`}</Text>
          <Text style={styles.detail}>{servingOf(details)}</Text>
          {serving_unit !== 'g' && serving_weight_grams ? (
            <Text style={styles.detail}>{`${serving_weight_grams} grams`}</Text>
          ) : null}
        </View>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.options}
      >
        {optionsOf(details).map((option, index) => {
          // Serves as both the visible text and the spoken label. The smaller font depends on the
          // unit alone, without the quantity: "tablespoon" has 10 characters and keeps the normal
          // size, "fluid ounce" has 11 and gets the smaller one.
          const measure = `${option.qty ?? ''} ${option.measure ?? ''}`;
          return (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: the food's own serving is often among its other measures
              key={index}
              label={`Add ${measure}`}
              onPress={() => onPortion({ option, details, result })}
              style={styles.option}
            >
              <Text style={[styles.measure, (option.measure ?? '').length > 10 && styles.longMeasure]}>{measure}</Text>
              <Text
                style={panelStyles.detail}
              >{`${option.serving_weight ? roundToWhole(option.serving_weight) : ''}g`}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * `opened` makes the row white, so its texts must change to `name` and `detail` here:
 * `panelStyles.detail` is almost white itself. The side padding of 14 in `result` and `options`
 * lines up the first option with the texts above it.
 */
const styles = StyleSheet.create({
  field: { fontSize: ifSmall(13, 16) },
  results: { gap: 6 },
  opened: { backgroundColor: '#fff' },
  result: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 10 },
  words: { flex: 1, gap: 1 },
  name: textStyle(medium, 16, PANEL_COLORS.ink),
  heading: textStyle(medium, 14, PANEL_COLORS.ink),
  detail: textStyle(regular, 13, lightColors.textMuted),
  portions: { paddingBottom: 12, borderTopWidth: 1, borderColor: lightColors.hairline },
  photo: { ...square(52), borderRadius: 10 },
  options: { gap: 6, paddingHorizontal: 14 },
  option: {
    minWidth: 66,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: PANEL_COLORS.editing,
  },
  measure: textStyle(medium, 15),
  longMeasure: { fontSize: 12 },
});
