/*
 * Builds what a card shows when it has no chart: an explanation with an icon, a spinner while
 * loading, or nothing at all for places. The exported functions only choose texts, buttons and
 * sources, and EmptyState lays them out. Where a card names its sources, DataSources draws a row
 * of logos that EmptyState puts after the text. What a button does is up to the caller, who passes
 * in `onPress`.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { ConnectedAccounts } from '@/core/accounts/records';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { S, StatCardStyles as styles } from '@/shared/statcard';
import { Spinner, Touchable } from '@/shared/ui';
import { renderIcon } from './serviceIcons';

interface EmptyStateProps {
  icon: PictureName;
  title: string;
  why: string;
  /**
   * The label is both the visible text of the button and the label given to Touchable. Without an
   * action no button is drawn.
   */
  action?: readonly [label: string, onPress: () => void];
  /**
   * Any falsy value counts as no sources, so the result of `accounts && ...` can be passed on as
   * it is when the accounts are null.
   */
  sources?: ReactNode;
}

/** Leaves the lower edge to the sources. */
const raised = { paddingBottom: 0.2 * S };

/** In place of a card's chart: why there is none, and what helps. */
function EmptyState({ icon, title, why, action, sources }: EmptyStateProps) {
  // The raised padding comes last in the list so that it wins over a bottom padding of the
  // container. Font scaling is off for the texts, so the system's text size does not enlarge them.
  return (
    <View style={[styles.container, styles.emptyStateInfo, sources ? raised : undefined]}>
      <View style={styles.emptyStateIcon}>
        <Picture name={icon} style={styles.emptyStateIconImage} />
      </View>
      <View style={styles.emptyStateTextArea}>
        <Text allowFontScaling={false} style={styles.emptyStateTitleText}>
          {title}
        </Text>
        <Text allowFontScaling={false} style={styles.emptyStateInfoText}>
          {why}
        </Text>
        {action && (
          <Touchable
            label={action[0]}
            onPress={action[1]}
            style={styles.emptyStateActionButton}
            underlay="rgba(0,0,0,0.3)"
            pressedOpacity={0.8}
          >
            <Text allowFontScaling={false} style={styles.emptyStateActionButtonText}>
              {action[0]}
            </Text>
          </Touchable>
        )}
      </View>
      {sources}
    </View>
  );
}

/**
 * The service is the key of the logo table and also the React key in the row, so it must not occur
 * twice in one list. The name is only the text under the logo.
 */
type Source = readonly [service: string, name: string];

const HEALTH: Source = ['healthkit', 'Health'];
const FITBIT: Source = ['fitbit', 'Fitbit'];

function DataSources({ title, sources }: { title: string; sources: readonly Source[] }) {
  return (
    <View style={styles.emptyDataSources}>
      <View style={styles.dataSourcesTitle}>
        <Text allowFontScaling={false} style={styles.dataSourcesTitleText}>
          {title}
        </Text>
      </View>
      <View style={styles.dataSourcesLogos}>
        {sources.map(([service, name]) => (
          <View key={service} style={styles.dataSourceService}>
            {renderIcon(service)}
            <Text allowFontScaling={false} style={styles.dataSourceServiceName}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

export const renderEmptyComputer = () => (
  <EmptyState
    icon="icons/icon_computer.png"
    title="No computer activity"
    why={`We sync with RescueTime throughout the day. Please make sure RescueTime is installed and running on your computer. It may take up to a few hours for new activity to start\u00A0showing.`}
  />
);

export const renderUnconfiguredComputer = (onPress: () => void) => (
  <EmptyState
    icon="icons/icon_computer.png"
    title={'Start tracking your computer\u00A0activity'}
    why={'Install an app called RescueTime on your computer to add your daily productivity info to\u00A0Quorvel.'}
    action={['Connect RescueTime', onPress]}
  />
);

/**
 * Only the explanation depends on the platform, as Apple Health exists on iOS alone. The title and
 * the button stay the same.
 */
export const renderEmptyHeart = (onPress: () => void) => (
  <EmptyState
    icon="icons/icon_heart.png"
    title="No heartbeats synced"
    why={
      isIos
        ? 'We load heart rate from the Apple Watch through Apple Health, or from Fitbit.'
        : 'We can load heart rate from Fitbit devices.'
    }
    action={['Refresh', onPress]}
  />
);

/** Names the sources that can fill the card once the person's accounts are known. */
export const renderEmptySteps = (onPress: () => void, accounts?: ConnectedAccounts | null, title?: string) => (
  <EmptyState
    icon="icons/icon_steps.png"
    title="No steps synced"
    why={
      title === 'today'
        ? 'Either you haven’t walked around yet, or your steps haven’t finished syncing.'
        : 'You don’t have any step data for this day. Perhaps the data is still processing.'
    }
    action={['Refresh', onPress]}
    sources={
      accounts && (
        <DataSources
          title="DATA SOURCES"
          sources={[isIos ? HEALTH : ['google', 'Google'], ...(accounts.fitbit ? [FITBIT] : [])]}
        />
      )
    }
  />
);

/**
 * The sources do not depend on connected accounts here, unlike those for steps: iOS lists Health,
 * Fitbit and Withings, other platforms the last two. The list is never empty, so the lower edge is
 * always raised.
 */
export const renderEmptyWeight = (onPress: () => void) => (
  <EmptyState
    icon="icons/icon_weights.png"
    title="No weight measured"
    why="Connect a wifi scale to easily weigh yourself daily, or enter your measurements directly to Quorvel."
    action={['Connect a scale', onPress]}
    sources={
      <DataSources title="WE SUPPORT" sources={[...(isIos ? [HEALTH] : []), FITBIT, ['withings', 'Withings']]} />
    }
  />
);

/** Cards of places say nothing of their own: their maps stay empty. */
export const renderEmptyLocations = (..._any: unknown[]) => null;
/**
 * This is the same function under a second name, so a change to one is a change to both. It
 * accepts and ignores any arguments.
 */
export const renderUnconfiguredLocations = renderEmptyLocations;

/**
 * Uses the same container style as EmptyState, so the card keeps its frame when loading ends
 * without data.
 */
export const renderLoading = () => (
  <View style={styles.container}>
    <View style={styles.emptyLoading}>
      <Spinner color="rgba(255,255,255,0.3)" style={styles.emptyLoadingSpinner} />
    </View>
  </View>
);
