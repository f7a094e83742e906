/*
 * Renders the messages that stand in for a card's content when there is nothing to show. One
 * private component does the layout: an icon in a disc, a title, a reason, then an optional button
 * and an optional list of data sources. The exported components hand it either fixed words or
 * words computed from a table that is keyed by the kind of data. Navigation stays in the exported
 * components, so the layout knows nothing about routes.
 */
import { View } from 'react-native';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { CardLayoutHelpers } from '@/shared/cards';
import { useNavigation } from '@/shared/navigation';
import { circle, fill, lazySheet, paleBlue } from '@/shared/styling';
import type { CardProps } from '../CardProps';
import { CardButton, Icon } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { pt } from '../parts/measures';
import { NBSP } from '../texts/figures';

/**
 * The service picks the icon and is also the React key, so it must be unique within one list. The
 * name is the text below the icon.
 */
type Source = readonly [service: string, name: string];

/**
 * `sources` may be null or undefined, because the words for steps pass on missing accounts as they
 * are. The list is then left out.
 */
interface Words {
  icon: PictureName;
  title: string;
  why: string;
  action?: string;
  sources?: readonly [heading: string, sources: readonly Source[]] | null;
}

/** Replaces a chart that has no data: says why, and what the user can do about it. */
function EmptyState({ icon, title, why, action, sources, onPress }: Words & { onPress?: () => void }) {
  // The button needs both a label and a handler. With only one of them, nothing is drawn in its
  // place.
  return (
    <View style={styles.page}>
      <View style={styles.disc}>
        <Icon name={icon} size={36} />
      </View>
      <CardText kind="title" size={21} centered>
        {title}
      </CardText>
      <CardText size={13.5} quiet centered>
        {why}
      </CardText>
      {action && onPress && <CardButton title={action} onPress={onPress} style={styles.apart} />}
      {sources && (
        <>
          <CardText kind="label" size={9} style={styles.apart}>
            {sources[0]}
          </CardText>
          <View style={styles.sources}>
            {sources[1].map(([service, name]) => (
              <View key={service} style={styles.source}>
                {CardLayoutHelpers.renderIcon(service)}
                <CardText kind="note">{name}</CardText>
              </View>
            ))}
          </View>
        </>
      )}
    </View>
  );
}

export const NoComputerActivity = () => (
  <EmptyState
    icon="icons/icon_computer.png"
    title="No computer activity"
    why={`We sync with RescueTime throughout the day. Please make sure RescueTime is installed and running on your computer. It may take up to a few hours for new activity to start${NBSP}showing.`}
  />
);

export const NoPlaces = () => (
  <EmptyState
    icon="icons/icon_location.png"
    title="No data yet"
    why="The places you go to show here on a map of your day."
  />
);

export function ComputerNotConnected() {
  const { navigate } = useNavigation();
  return (
    <EmptyState
      icon="icons/icon_computer.png"
      title={`Start tracking your computer${NBSP}activity`}
      why={`Install an app called RescueTime on your computer to add your daily productivity info to${NBSP}Quorvel.`}
      action="Connect RescueTime"
      onPress={() => navigate('Service', { service: 'rescuetime' })}
    />
  );
}

const HEALTH: Source = ['healthkit', 'Health'];
const FITBIT: Source = ['fitbit', 'Fitbit'];

type Known = Pick<CardProps, 'accounts' | 'title'>;

/**
 * The entries are functions, since the words can depend on the card. `satisfies` checks them
 * without widening the keys, so `item` of NothingMeasured accepts just the kinds listed here.
 */
const words = {
  heart: () => ({
    icon: 'icons/icon_heart.png',
    title: 'No heartbeats synced',
    why: isIos
      ? 'We load heart rate from the Apple Watch through Apple Health, or from Fitbit.'
      : 'We can load heart rate from Fitbit devices.',
    action: 'Refresh',
  }),
  // Without accounts the list of sources is left out. With a Fitbit account, iOS lists Health and
  // Fitbit, and other platforms list Google and Fitbit. Without one, only the first of each pair
  // remains.
  steps: ({ accounts, title }) => ({
    icon: 'icons/icon_steps.png',
    title: 'No steps synced',
    why:
      title === 'today'
        ? 'Either you haven’t walked around yet, or your steps haven’t finished syncing.'
        : 'You don’t have any step data for this day. Perhaps the data is still processing.',
    action: 'Refresh',
    sources: accounts && [
      'DATA SOURCES',
      [isIos ? HEALTH : ['google', 'Google'], ...(accounts.fitbit ? [FITBIT] : [])],
    ],
  }),
  // These are the supported services, whether connected or not: Health, Fitbit and Withings on
  // iOS, and the last two elsewhere.
  weight: () => ({
    icon: 'icons/icon_weights.png',
    title: 'No weight measured',
    why: 'Connect a wifi scale to easily weigh yourself daily, or enter your measurements directly to Quorvel.',
    action: 'Connect a scale',
    sources: ['WE SUPPORT', [...(isIos ? [HEALTH] : []), FITBIT, ['withings', 'Withings']]],
  }),
} satisfies Record<string, (known: Known) => Words>;

/** Replaces the data of a kind that wasn't measured. The button opens the page that explains how to start measuring. */
export function NothingMeasured({ item, ...known }: Known & { item: keyof typeof words }) {
  const { navigate } = useNavigation();
  // `item` selects the words and is also a parameter of the Info page, so renaming a key of the
  // table changes the navigation too.
  return <EmptyState {...words[item](known)} onPress={() => navigate('Info', { page: 'setup', item, from: 'card' })} />;
}

const styles = lazySheet({
  page: { ...fill, alignItems: 'center', justifyContent: 'center', gap: pt(7), paddingHorizontal: pt(36) },
  disc: { ...circle(pt(68)), alignItems: 'center', justifyContent: 'center', backgroundColor: paleBlue(0.1) },
  apart: { marginTop: pt(10) },
  sources: { flexDirection: 'row', gap: pt(24) },
  source: { alignItems: 'center', gap: pt(3) },
});
