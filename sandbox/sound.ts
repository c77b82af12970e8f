import { chance } from './art/scenery';

/*
 * Music and sounds, played by a small synthesiser and sent as WAV files. A note is its number, counted in half tones
 * from the middle A, when it begins, and how long it rings, both in beats.
 */

type Note = readonly [tone: number, start: number, length: number];

const RATE = 22_050;
const HEADER = 44;

/** Short tunes for what happens on the screen. Others get a click of their own. */
const effects: Readonly<Record<string, readonly number[]>> = {
  button: [12, 19],
  back: [19],
  obtainReward: [3, 7, 10, 15],
  getitem: [15, 19],
  gold: [22, 27],
  victory: [3, 7, 10, 15, 10, 15, 19],
  defeat: [10, 7, 3, -2],
  zjlevelup: [0, 4, 7, 12, 16],
  powerup: [7, 12, 16],
  intensify: [12, 16, 19],
  die: [-5, -9],
};

/** Names of music; all others are sounds. */
const music = [
  'login',
  'maincity',
  'khufuPyramid',
  'abusimbel',
  'mausoleum',
  'ahmimtown',
  'solarboat',
  'skycity',
  'oasis',
  'obelisk',
  'nile',
  'guankaboss',
  'arena',
];

/** Chords that lead into one another, as steps of half tones. */
const chords = [
  [0, 4, 7],
  [-3, 0, 4],
  [5, 9, 12],
  [7, 11, 14],
] as const;

/** A calm piece, always the same for a name. */
function compose(seed: number): Note[] {
  const next = chance(seed);
  const key = Math.floor(next() * 5) - 4;
  const bars = 16;
  return Array.from({ length: bars }, (_, bar): Note[] => {
    const chord = chords[(bar + (bar >= bars / 2 ? seed : 0)) % chords.length];
    const harp = [0, 1, 2, 1].map((step, i): Note => [key + chord[step] - 12, bar * 4 + i, 3]);
    const tune = [0, 1.5, 2, 3]
      .filter(() => next() < 0.7)
      .map((start): Note => [key + chord[Math.floor(next() * 3)] + 12, bar * 4 + start, 2]);
    return [[key + chord[0] - 24, bar * 4, 5], ...harp, ...tune];
  }).flat();
}

/** A plucked string: some harmonics, the higher ones gone sooner. */
function pluck(samples: Float32Array, [tone, start, length]: Note, beat: number): void {
  const turn = (2 * Math.PI * 440 * 2 ** (tone / 12)) / RATE;
  const first = Math.round(start * beat * RATE);
  const count = Math.min(Math.round(length * beat * RATE), samples.length - first);
  for (let i = 0; i < count; i++) {
    const time = i / RATE;
    const fade = Math.min(i / 90, 1) * Math.exp(-2.6 * time) * (1 - i / count);
    const wave =
      Math.sin(turn * i) +
      0.5 * Math.exp(-5 * time) * Math.sin(2 * turn * i) +
      0.25 * Math.exp(-9 * time) * Math.sin(3 * turn * i);
    samples[first + i] += wave * fade * 0.14;
  }
}

/** A sound file by the name that the game has for it. */
export function playSound(name: string): Uint8Array {
  const isMusic = music.includes(name);
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const tones = effects[name] ?? [seed % 24];
  const notes = isMusic ? compose(seed) : tones.map((tone, i): Note => [tone, i, 4]);
  const beat = isMusic ? 0.42 : 0.09;
  const end = Math.max(...notes.map(([, start, length]) => start + length));
  const samples = new Float32Array(Math.ceil(end * beat * RATE));
  for (const note of notes) pluck(samples, note, beat);
  return wav(samples);
}

function wav(samples: Float32Array): Uint8Array {
  const file = new DataView(new ArrayBuffer(HEADER + samples.length * 2));
  const text = (at: number, letters: string) =>
    [...letters].forEach((c, i) => file.setUint8(at + i, c.charCodeAt(0)));
  text(0, 'RIFF');
  file.setUint32(4, file.byteLength - 8, true);
  text(8, 'WAVEfmt ');
  file.setUint32(16, 16, true); // size of the format
  file.setUint16(20, 1, true); // plain samples
  file.setUint16(22, 1, true); // one channel
  file.setUint32(24, RATE, true);
  file.setUint32(28, RATE * 2, true);
  file.setUint16(32, 2, true);
  file.setUint16(34, 16, true);
  text(36, 'data');
  file.setUint32(40, samples.length * 2, true);
  samples.forEach((sample, i) =>
    file.setInt16(HEADER + i * 2, Math.max(-1, Math.min(1, sample)) * 32767, true),
  );
  return new Uint8Array(file.buffer);
}
