const RATE = 8000;
/** Seconds after which the sound repeats. */
const ROUND = 180;
const HEADER = 44;

/**
 * The overtones of a singing bowl: pitch as a multiple of the lowest one, loudness, and how many seconds they take to fade
 * to about a third.
 */
const partials = [
  [1, 0.5, 9],
  [2.71, 0.24, 5],
  [5.1, 0.08, 2.4],
] as const;

/** The length of each file in minutes, as in the app's lists. */
const lengths = new Map([
  ['mindful_eating', 6],
  ['fasting', 7],
  ['stress2', 8],
  ['cravings', 9],
  ['breathwork2', 15],
  ['breathwork3', 50],
]);

/** The length of a guided recording in minutes, by the name of its file. */
export const recordingMinutes = (file: string): number => lengths.get(file) ?? 10;

let known: Int16Array | undefined;

/** A bowl struck every 12 seconds over a low, breathing tone. */
function round(): Int16Array {
  if (known) return known;
  known = new Int16Array(RATE * ROUND);
  for (let i = 0; i < known.length; i++) {
    const time = i / RATE;
    const since = time % 12;
    const pitch = [174, 196, 147][Math.floor(time / 12) % 3] ?? 174;
    let value = 0.1 * Math.sin(2 * Math.PI * 87 * time) * (0.6 - 0.4 * Math.cos((2 * Math.PI * time) / 10));
    for (const [ratio, loudness, ring] of partials) {
      value +=
        loudness * Math.exp(-since / ring) * Math.min(1, since * 40) * Math.sin(2 * Math.PI * pitch * ratio * since);
    }
    known[i] = Math.max(-1, Math.min(1, value * 0.7)) * 32767;
  }
  return known;
}

/**
 * The sound of all guided recordings, as WAV data of the given length. Players recognise the format by the data, not by the
 * extension in the URL.
 */
export function singingBowls(minutes: number): Uint8Array<ArrayBuffer> {
  const samples = RATE * 60 * minutes;
  const bytes = new ArrayBuffer(HEADER + samples * 2);
  const view = new DataView(bytes);
  const word = (at: number, text: string) => {
    for (let i = 0; i < text.length; i++) view.setUint8(at + i, text.charCodeAt(i));
  };
  word(0, 'RIFF');
  view.setUint32(4, 36 + samples * 2, true);
  word(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, RATE, true);
  view.setUint32(28, RATE * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  word(36, 'data');
  view.setUint32(40, samples * 2, true);
  const sound = new Int16Array(bytes, HEADER);
  for (let at = 0; at < samples; at += RATE * ROUND) sound.set(round().subarray(0, samples - at), at);
  const fade = (at: number, loudness: number) => {
    sound[at] = (sound[at] ?? 0) * loudness;
  };
  for (let i = 0; i < 2 * RATE; i++) fade(i, i / (2 * RATE));
  for (let i = 0; i < 4 * RATE; i++) fade(samples - 1 - i, i / (4 * RATE));
  return new Uint8Array(bytes);
}
