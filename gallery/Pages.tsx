/*
 * Shows AuthWebView with three kinds of content: trend charts, a guide to scroll in, and a small
 * inline page that sends messages. The chart addresses are put together from the site's base, the
 * viewer's username and the theme. Messages from the inline page arrive through onMessage, are
 * kept in state and are printed below it.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';
import { colors, fonts, lightColors } from '@/shared/theme';
import { AuthWebView } from '@/shared/webview';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

/**
 * The bridge's postMessage takes a single string, hence the JSON. A press at second 42 sends
 * {"pressed":42}, and the changing second makes later presses distinguishable.
 */
const talking = `<body style="font:500 15px sans-serif;color:#29befc">
<p onclick="ReactNativeWebView.postMessage(JSON.stringify({pressed: new Date().getSeconds()}))">Press here to say something</p>`;

export default function Pages({ light }: SectionProps) {
  const [message, setMessage] = useState<unknown>('nothing yet');
  // The slashes in the format turn year, month and day into three path segments of the chart
  // address. The 30 days here go with the 30 that follows them in the path.
  const first = now().subtract(30, 'day').format('YYYY/MM/DD');
  const chart = `${settings.websiteBase}${UserStore.getViewer()?.username}/trend_webview/${first}/30/`;
  // When light is undefined, this gives 'dark' and the dark parameter becomes true, so the two
  // agree.
  const base = light ? 'light' : 'dark';
  return (
    <>
      {['sleep', 'weight', 'steps'].map((type) => (
        <Specimen key={type} name={`AuthWebView: trend of ${type}`}>
          <View style={styles.chart}>
            <AuthWebView startInLoadingState light={light} url={`${chart}?dark=${!light}&base=${base}&type=${type}`} />
          </View>
        </Specimen>
      ))}
      <Specimen name="AuthWebView: touchable, a guide to scroll and follow links in">
        <View style={styles.guide}>
          <AuthWebView
            touchable
            startInLoadingState
            light={light}
            url={`${settings.websiteBase}guides/bodyfat-weight-loss/?embedded=true&in_app=true`}
          />
        </View>
      </Specimen>
      <Specimen name="AuthWebView: touchable, with messages">
        <View style={styles.text}>
          <AuthWebView touchable html={talking} onMessage={setMessage} />
        </View>
        <Text style={[styles.said, { color: (light ? lightColors : colors).text }]}>
          Heard: {JSON.stringify(message)}
        </Text>
      </Specimen>
    </>
  );
}

/**
 * A web view does not grow with its page, so the containers set the heights.
 */
const styles = StyleSheet.create({
  chart: { height: 160 },
  guide: { height: 320 },
  text: { height: 56 },
  said: { fontFamily: fonts.medium, fontSize: 15 },
});
