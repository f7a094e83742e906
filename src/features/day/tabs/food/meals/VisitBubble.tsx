/*
 * Decides whether an item of food should name its place, and draws that name as a small white
 * bubble with an optional category icon. A caller is expected to ask isAtNewPlace first, with the
 * item and the one before it, since VisitBubble draws whatever visit it gets.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Visit } from '@/core/places/records';
import { isSkipped } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { RemoteImage } from '@/platform/RemoteImage';
import { fonts } from '@/shared/theme';

/**
 * A missing name and one of only spaces both become empty, so callers need a single check.
 */
const nameOf = (visit: Visit | undefined): string => visit?.name?.trim() ?? '';

/** Each column names its first place, and every other one that food moved on to. */
export function isAtNewPlace(item: FoodItem, before: FoodItem | undefined): boolean {
  const name = nameOf(item.visit);
  // Without a name there is nothing to show, and a skipped meal wasn't eaten anywhere.
  if (!name || isSkipped(item)) return false;
  if (!before) return true;
  // A place further down needs an id to be named, whereas the first one, handled above, doesn't.
  if (!item.visit?.id) return false;
  const last = nameOf(before.visit);
  // After an item without a visit the place is named again. After a visit without a name it isn't,
  // as there is no telling whether the place changed.
  return !before.visit || (last !== '' && last !== name);
}

export function VisitBubble({ visit }: { visit: Visit }) {
  const category = visit.categories?.[0];
  // Without an icon the name needs padding of its own on the left.
  const icon = category?.iconPrefix;
  return (
    <View style={styles.bubble}>
      {icon ? (
        <RemoteImage
          source={{ uri: `${icon}64.png` }}
          tintColor={PlacesHelpers.getCategoryColor(category)}
          style={styles.icon}
        />
      ) : null}
      <Text numberOfLines={1} style={[styles.name, !icon && styles.alone]}>
        {nameOf(visit)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: '94%',
    height: 24,
    paddingRight: 9,
    marginBottom: 6,
    borderRadius: 12,
    backgroundColor: '#ffffff',
  },
  icon: { width: 24, height: 24 },
  name: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 11, color: '#1c2f3f' },
  alone: { paddingLeft: 9 },
});
