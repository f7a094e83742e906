import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { regular, square, textStyle } from '@/shared/styling';
import { Screen, Touchable, UnscaledText } from '@/shared/ui';
import { AuthWebView, type PageState } from '@/shared/webview';
import { connectFlow } from './connectFlow';

/** The website's page that connects a service. The screen closes when the website has finished. */
export default function ConnectBrowserScreen({ navigation, service }: ScreenProps<'ConnectBrowser'>) {
  const [flow] = useState(() => connectFlow(service, 'website'));
  const [isReady, setReady] = useState(false);
  useOnOpened(() => setReady(true));

  useEffect(
    () => () => {
      // Signing out closes the screen, too, and then nothing can be fetched.
      if (UserStore.getViewer()) AccountActionCreators.fetchViewerAccounts();
    },
    [],
  );

  // The web view reports the last page several times, but only one screen must close.
  const closed = useRef(false);
  function handleClose() {
    if (!closed.current) navigation.close();
    closed.current = true;
  }
  function handleNavigationStateChange({ url }: PageState) {
    if (flow.isOver(url)) handleClose();
  }

  return (
    <Screen light background="#fff">
      {isReady && (
        <AuthWebView
          url={flow.start}
          light
          startInLoadingState
          touchable
          automaticallyAdjustContentInsets={false}
          onNavigationStateChange={handleNavigationStateChange}
        />
      )}
      <Touchable label="Close" onPress={handleClose} style={styles.close}>
        <UnscaledText style={styles.cross}>×</UnscaledText>
      </Touchable>
    </Screen>
  );
}

const styles = StyleSheet.create({
  close: {
    ...square(40),
    position: 'absolute',
    top: 10,
    right: 10,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: 'rgba(255,255,255,0.8)',
  },
  cross: textStyle(regular, 32, '#222', 36),
});
