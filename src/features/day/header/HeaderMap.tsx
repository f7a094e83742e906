/*
 * Shows the web page with a day's map inside the header, faded and deaf to touches, once a path
 * for that user and day can be built.
 */
import { StyleSheet, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import type { DateTime } from '@/core/time';
import { AuthWebView } from '@/shared/webview';

const LOOK = {
  base: 'dark',
  copy: 'bottom',
  padding: 4,
  breakdown: 'off',
  label: 'none',
  travel: 'all',
  opacity: 0.8,
  cluster: 'smart',
};

/** Where the day went, as the website draws it. */
export function HeaderMap({ username, date }: { username?: string; date: DateTime }) {
  // Month and day keep their leading zeros: 13 March 2024 ends in 2024/03/13/1/.
  const page = path`${username}/map_webview/${date.format('YYYY')}/${date.format('MM')}/${date.format('DD')}/1/`;
  if (!page) return null;
  return (
    <View pointerEvents="none" style={styles.map}>
      <AuthWebView url={ApiClient.quorvelUri(page, LOOK)} />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { ...StyleSheet.absoluteFill, opacity: 0.8 },
});
