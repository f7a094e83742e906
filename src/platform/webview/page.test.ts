import { settings } from '@/settings';
import { followedLink, withBridge } from './page.web';

test.each([
  [{ quorvelLink: `${settings.websiteBase}ann/` }, `${settings.websiteBase}ann/`],
  [{ quorvelLink: 'javascript:alert(localStorage.AUTH_TOKEN)' }, undefined],
  [{ quorvelLink: 7 }, undefined],
  ['quorvelLink', undefined],
  [null, undefined],
])('a page that says %j leads to %s', (said, link) => {
  expect(followedLink(said)).toBe(link);
});

test('the bridge comes first, and the address of a page cannot leave its place', () => {
  const page = withBridge('<!DOCTYPE html><html lang="en"><script>go()</script>', 'https://site.test/"><script>bad()');
  expect(page).toMatch(/^<!DOCTYPE html><base href="https:\/\/site\.test\/&quot;><script>bad\(\)"><script>\n/);
  expect(page.indexOf('ReactNativeWebView')).toBeLessThan(page.indexOf('go()'));
});
