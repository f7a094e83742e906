/*
 * Checks how many songs `MusicTimeline` turns into dots and what `MusicButton` shows for a given
 * number of songs and share of the day. Both tests build their songs with `play`, so starts,
 * artists and albums follow from a song's index.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { DateTime } from '@/core/time';
import { MusicButton } from './MusicButton';
import { MusicTimeline } from './MusicTimeline';

const date = DateTime.local(2024, 2, 13);
/**
 * Song `i` starts `i` tenths of an hour after 6:00, so song 0 lies at 6 / 24 = 25 % of the day and
 * song 5 at 6:30.
 */
const play = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    id: `${i}`,
    startTime: date.add(6 + i / 10, 'hours'),
    artist: `The Band ${i}`,
    album: 'Largo',
    art: `cover ${i}`,
  }));

test.each([
  [3, 0],
  [4, 4],
  [60, 50],
])('%d songs leave %d dots', (count, dots) => {
  render(<MusicTimeline songs={play(count)} date={date} />);
  // Only the dots have a `left` in their style. For the strip and its line, `?? []` makes
  // `flatMap` add nothing, so the length is the number of dots.
  const places = screen.UNSAFE_queryAllByType(View).flatMap(({ props }) => StyleSheet.flatten(props.style).left ?? []);
  expect(places).toHaveLength(dots);
  if (dots) expect(places[0]).toBe('25%');
});

test.each([
  [1, 100, undefined, 0],
  [2, 50, 'By The\u00a0Band 0, The\u00a0Band 1', 0],
  [3, 60, 'By The\u00a0Band 0, The\u00a0Band 1, The\u00a0Band 2', 3],
  [5, 91, /Band 4$/, 4],
])('%d songs at %d %% of the day', (count, percent, artists, covers) => {
  const songs = play(count);
  // One array can serve as all three props, because each song from `play` also has an artist, an
  // album and a cover.
  render(<MusicButton songs={songs} artists={songs} albumArt={songs} percent={percent} />);
  // `getByText` throws if nothing matches, so it needs no `expect`.
  if (artists) screen.getByText(artists);
  else expect(screen.toJSON()).toBeNull();
  expect(screen.queryAllByText('Largo')).toHaveLength(covers);
});
