const RATE = 8000;
const SECONDS = 150;

/** Partials of a singing bowl: pitch, loudness, how long they ring. */
const partials = [
  [1, 0.5, 9],
  [2.71, 0.24, 5],
  [5.1, 0.08, 2.4],
] as const;

let recording: Uint8Array<ArrayBuffer> | undefined;

/**
 * What every guided recording plays here: a bowl struck every 12 seconds over a low, breathing tone, as
 * WAV data. Players go by the data, not by the ending of the address.
 */
export function bowls(): Uint8Array<ArrayBuffer> {
  if (recording) return recording;
  const samples = RATE * SECONDS;
  const bytes = new ArrayBuffer(44 + samples * 2);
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
  for (let i = 0; i < samples; i++) {
    const time = i / RATE;
    const since = time % 12;
    const pitch = [174, 196, 147][Math.floor(time / 12) % 3] ?? 174;
    let value = 0.1 * Math.sin(2 * Math.PI * 87 * time) * (0.6 - 0.4 * Math.cos((2 * Math.PI * time) / 10));
    for (const [ratio, loudness, ring] of partials) {
      value +=
        loudness * Math.exp(-since / ring) * Math.min(1, since * 40) * Math.sin(2 * Math.PI * pitch * ratio * since);
    }
    const edge = Math.min(1, time / 2, (SECONDS - time) / 4);
    view.setInt16(44 + i * 2, Math.max(-1, Math.min(1, value * 0.7 * edge)) * 32767, true);
  }
  recording = new Uint8Array(bytes);
  return recording;
}
