/*
 * Runs names of apps, songs, places and foods through their formatters, mostly from one table
 * whose rows name the function to call. Rows that come back unchanged matter as much as the
 * shortened ones: they guard names that merely resemble a pattern.
 */
import { TextUtils } from './TextUtils';

const { filteredAppName, songNameFormat, placeNameFormat, foodName } = TextUtils;

// "Edith Piaf" stays whole because "Edit" must be a separate word after another one. The emoji
// takes two code units, and the cut at 19 falls between them, so its first half is dropped too.
test.each([
  [filteredAppName, 'github.com', 'GitHub'],
  [filteredAppName, 'acme.slack.com', 'Acme Slack'],
  [filteredAppName, 'news.example.org', 'news.example.org'],
  [filteredAppName, 'iTunes', 'iTunes'],
  [filteredAppName, 'screensaverengine', 'Screen Saver'],
  [songNameFormat, 'Remix', 'Remix'],
  [songNameFormat, 'Night Drive - Radio Edit', 'Night Drive '],
  [songNameFormat, 'Harbour (Live at Home)', 'Harbour '],
  [songNameFormat, 'Edith Piaf', 'Edith Piaf'],
  [songNameFormat, 'Original Version', 'Original Version'],
  [songNameFormat, '(Almost) Home', '(Almost) Home'],
  [songNameFormat, 'The Long Way Round The Lake', 'The Long Way Round ...'],
  [songNameFormat, 'Eighteen character😃 and more', 'Eighteen character...'],
  [placeNameFormat, 'Corner Café (Main Street)', 'Corner Café '],
  [placeNameFormat, '(Not) The Office', '(Not) The Office'],
  [placeNameFormat, 'A Restaurant With A Long Name', 'A Restaurant With A Long...'],
  [foodName, 'Sync > Other App > Oat porridge', 'Oat porridge'],
  [foodName, 'Sync > Other App > ?', 'From Other App'],
  [foodName, 'Sync > Other App', undefined],
  [foodName, 'Apple', 'Apple'],
])('%p of %p is %p', (format, name, expected) => {
  expect(format(name)).toBe(expected);
});

test('the app that a food came from', () => {
  expect(['Sync > Other App > Oats', 'Apple', undefined].map((name) => foodName(name, true))).toEqual([
    'Other App',
    '',
    '',
  ]);
});
