/*
 * Covers the browser's page helpers without an iframe: which messages count as pressed links, how
 * failed requests become load errors, and where the bridge script lands in the HTML.
 */
import { settings } from '@/settings';
import { answerWith, offline, rawResponse, refusedResponse } from '@/testing/backend';
import { addBridgeScript, fetchPage, parseLinkMessage } from './page.web';

test.each([
  [{ quorvelLink: `${settings.websiteBase}ann/` }, `${settings.websiteBase}ann/`],
  [{ quorvelLink: 'javascript:alert(localStorage.AUTH_TOKEN)' }, undefined],
  [{ quorvelLink: 7 }, undefined],
  ['quorvelLink', undefined],
  [null, undefined],
])('the message %j of a page leads to %s', (said, link) => {
  expect(parseLinkMessage(said)).toBe(link);
});

// The refusal has status 200, so only its JSON body can mark it as an error. Without a network
// there is no status, so the message has no number.
test.each([
  ['a refusal', refusedResponse('No such day'), 'The page could not be loaded (200)'],
  ['the page of a broken server', rawResponse('<h1>Bad gateway</h1>', 502), 'The page could not be loaded (502)'],
  ['no network', offline, 'The page could not be loaded'],
])('%s is a load error that contains no address', async (_, answer, message) => {
  answerWith({ 'chart/': answer, 'other/': rawResponse('<svg></svg>') });
  await expect(fetchPage(`${settings.websiteBase}chart/?token=secret`)).rejects.toEqual(new Error(message));
  expect((await fetchPage(`${settings.websiteBase}other/`)).html).toContain('<svg>');
});

test('the bridge runs first, and the address of a page is escaped', () => {
  const page = addBridgeScript(
    '<!DOCTYPE html><html lang="en"><script>go()</script>',
    'https://site.test/"><script>bad()',
  );
  // The quote becomes `&quot;`, so the address can't close the `href` attribute. The `>` may stay,
  // because inside quotes it doesn't end the tag.
  expect(page).toMatch(/^<!DOCTYPE html><base href="https:\/\/site\.test\/&quot;><script>bad\(\)"><script>\n/);
  expect(page.indexOf('ReactNativeWebView')).toBeLessThan(page.indexOf('go()'));
});
