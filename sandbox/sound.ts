import { chance } from './art/scenery';
import { flacFile, RATE } from './flac';

// Music and sounds, played by a small synthesiser. Tones are counted in half tones from the middle A, times in beats.

interface Note {
  tone: number;
  start: number;
  length: number;
  by: Instrument;
  loudness?: number;
}

/** Strings, bells and wood ring and fade; each of their partials does so on its own. */
interface Instrument {
  /** Seconds until it is heard fully. */
  attack: number;
  partials: readonly (readonly [timesTheTone: number, loudness: number, fading: number])[];
}

const harp: Instrument = {
  attack: 0.004,
  partials: [
    [1, 1, 2.6],
    [2, 0.45, 6],
    [3, 0.2, 10],
  ],
};
const bell: Instrument = {
  attack: 0.002,
  partials: [
    [1, 1, 3],
    [2.76, 0.4, 6],
    [5.4, 0.2, 12],
  ],
};
const wood: Instrument = {
  attack: 0.001,
  partials: [
    [1, 1, 45],
    [2.6, 0.5, 90],
  ],
};
const flute: Instrument = {
  attack: 0.07,
  partials: [
    [1, 1, 0.9],
    [2, 0.16, 1.4],
    [3, 0.05, 3],
  ],
};
const strings: Instrument = {
  attack: 0.5,
  partials: [
    [1, 1, 0.3],
    [1.004, 0.8, 0.3],
    [2, 0.25, 0.6],
  ],
};
const horn: Instrument = {
  attack: 0.03,
  partials: [
    [1, 1, 2],
    [2, 0.7, 2.4],
    [3, 0.45, 3],
    [4, 0.2, 4],
  ],
};

type Effect = readonly [by: Instrument, beat: number, ...tones: number[]];

/** Short tunes for what happens on the screen, by the names that the client has for them. */
const effects: Readonly<Record<string, Effect>> = {
  blow: [wood, 0.04, -5],
  shot: [harp, 0.04, 19],
  thunder: [horn, 0.09, -12, -17],
  blessing: [bell, 0.07, 12, 16, 24],
  back: [wood, 0.05, 16],
  button: [harp, 0.08, 7, 12, 19],
  pick: [wood, 0.06, 12, 19],
  obtainReward: [bell, 0.09, 3, 7, 10, 15],
  getitem: [harp, 0.08, 15, 22],
  gold: [bell, 0.05, 27, 32],
  hookgold: [bell, 0.06, 27, 32, 29, 34],
  luckycat: [bell, 0.07, 19, 24, 19, 24, 31],
  victory: [horn, 0.13, -2, 3, 7, 10, 7, 10, 15],
  defeat: [horn, 0.22, 3, 2, -2, -5],
  zjlevelup: [horn, 0.1, 0, 4, 7, 12, 16],
  powerup: [harp, 0.07, 7, 12, 16, 19],
  skillup: [bell, 0.07, 12, 16, 19],
  godevo: [horn, 0.12, 0, 7, 12, 19],
  xzlevel: [horn, 0.09, 12, 19, 24],
  gjup: [horn, 0.11, 3, 7, 15],
  tilian: [bell, 0.1, 10, 15, 14, 19],
  intensify: [wood, 0.09, 0, 12, 24],
  zbshengjie: [wood, 0.1, 0, 0, 19],
  wz_synthesis: [wood, 0.1, 0, 7, 24],
  chouka1: [harp, 0.09, 0, 4, 7, 11, 14, 19],
  chouka2: [bell, 0.09, 0, 4, 7, 11, 14, 19, 23],
  chouka1ko: [harp, 0.09, 0, 4, 7, 11, 14, 19],
  chouka2ko: [bell, 0.09, 0, 4, 7, 11, 14, 19, 23],
  jlzh: [bell, 0.1, 0, 7, 12, 16, 19, 24],
  function: [horn, 0.1, 7, 12, 16, 24],
  dragon_roar: [horn, 0.16, -17, -14, -19],
  onedeal: [wood, 0.07, 14],
  click1: [wood, 0.06, 9, 16],
  click2: [bell, 0.08, 12, 16, 24],
  tendeal: [wood, 0.05, 14, 16, 14, 16, 14, 16],
  flop: [wood, 0.05, 9, 21],
  goodcard: [bell, 0.08, 12, 19, 24],
  roll: [wood, 0.07, 5, 8, 3, 9, 5],
  roll_one: [wood, 0.07, 5, 8, 12],
  roll_ten: [wood, 0.05, 5, 8, 3, 9, 5, 8, 12],
  tanbao1: [wood, 0.06, 3, 5, 7, 8, 10],
  tanbao2: [bell, 0.08, 15, 22],
  refresh: [harp, 0.05, 19, 15, 12, 19],
  quickft: [horn, 0.07, 7, 7, 12],
  gvgpipei: [horn, 0.15, 0, 7],
  transfer: [flute, 0.12, 7, 12, 14],
  regression: [flute, 0.12, 14, 12, 7],
  bigship: [horn, 0.5, -17],
  die: [wood, 0.1, -5, -9],
};

/** Names of music, with the seconds of a beat; all others are sounds. */
const music: Readonly<Record<string, number>> = {
  login: 0.62,
  maincity: 0.5,
  khufuPyramid: 0.44,
  abusimbel: 0.46,
  mausoleum: 0.6,
  ahmimtown: 0.42,
  solarboat: 0.5,
  skycity: 0.54,
  oasis: 0.56,
  obelisk: 0.44,
  nile: 0.46,
  guankaboss: 0.34,
  arena: 0.36,
  war: 0.4,
  chijibgm: 0.36,
  chijibgm2: 0.5,
};

/** Chords that lead into one another, as steps of half tones. */
const ways = [
  [0, -3, 5, 7],
  [0, 5, -3, 7],
  [0, 7, -3, 5],
];
const minor = [-3, 4, 2];
const scale = [0, 2, 4, 7, 9];
/** Where the notes of a bar begin. */
const rhythms = [
  [0, 1, 1.5, 2],
  [0, 1.5, 2, 3],
  [0, 0.5, 1, 2, 3],
  [0, 2],
];
const BARS = 16;

/** A calm piece, always the same for a name: a tune, its answer, something new, and the tune again. */
function compose(seed: number): Note[] {
  const next = chance(seed);
  const pick = <T>(all: readonly T[]) => all[Math.floor(next() * all.length)];
  const key = pick([-5, -4, -2, 0]);
  const way = pick(ways);
  const phrase = () =>
    Array.from({ length: 4 }, () =>
      pick(rhythms).map(start => ({ start, step: Math.floor(next() * 3) - 1 })),
    );
  const [tune, other] = [phrase(), phrase()];
  const notes: Note[] = [];
  let place = 5;
  for (let bar = 0; bar < BARS; bar++) {
    const root = way[bar % 4];
    const third = minor.includes(root) ? 3 : 4;
    const chord = [root, root + third, root + 7].map(tone => key + tone);
    const at = bar * 4;
    for (const tone of chord)
      notes.push({ tone: tone - 12, start: at, length: 4.6, by: strings, loudness: 0.16 });
    notes.push({ tone: chord[0] - 24, start: at, length: 4, by: harp, loudness: 0.6 });
    [0, 1, 2, 1, 2, 1, 2, 1].forEach((step, i) =>
      notes.push({ tone: chord[step], start: at + i / 2, length: 3, by: harp, loudness: 0.26 }),
    );
    if (bar === BARS - 1) {
      notes.push({ tone: key + 12, start: at, length: 6, by: flute, loudness: 0.6 });
      break;
    }
    const figure = (bar >= 8 && bar < 12 ? other : tune)[bar % 4];
    figure.forEach(({ start, step }, i) => {
      place = Math.min(Math.max(place + step, 3), 9);
      const tone = key + scale[place % 5] + 12 * Math.floor(place / 5);
      notes.push({
        tone,
        start: at + start,
        length: (figure[i + 1]?.start ?? 4) - start + 0.3,
        by: flute,
        loudness: 0.55,
      });
    });
  }
  return notes;
}

/** Adds a note to what sounds already. */
function play(samples: Float32Array, { tone, start, length, by, loudness = 1 }: Note, beat: number): void {
  const first = Math.round(start * beat * RATE);
  const count = Math.min(Math.round(length * beat * RATE), samples.length - first);
  const rise = by.attack * RATE;
  const fall = 0.25 * count;
  for (const [times, share, fading] of by.partials) {
    const turn = (2 * Math.PI * 440 * 2 ** (tone / 12) * times) / RATE;
    if (turn > Math.PI) continue;
    // A swinging thing that loses force: each sample follows from the two before.
    const keep = Math.exp(-fading / RATE);
    const [a, b] = [2 * keep * Math.cos(turn), keep * keep];
    let [before, now] = [0, keep * Math.sin(turn) * share * loudness];
    for (let i = 1; i < count; i++) {
      samples[first + i] += now * Math.min(i / rise, (count - i) / fall, 1);
      [before, now] = [now, a * now - b * before];
    }
  }
}

const kept = new Map<string, Uint8Array>();

/** A sound file by the name that the game has for it. Music takes long to make, so it is kept. */
export function soundFile(name: string): Uint8Array {
  const file = kept.get(name) ?? playSound(name);
  if (Object.hasOwn(music, name)) kept.set(name, file);
  return file;
}

/** The music of the login screen and of the city. */
export function makeFirstMusic(): void {
  for (const name of ['login', 'maincity']) soundFile(name);
}

function playSound(name: string): Uint8Array {
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const isMusic = Object.hasOwn(music, name);
  const [by, beat, ...tones] = Object.hasOwn(effects, name)
    ? effects[name]
    : [wood, 0.08, seed % 24, (seed * 7) % 24];
  const notes = isMusic
    ? compose(seed)
    : tones.map((tone, start) => ({ tone, start, length: 0.7 / beat, by }));
  const seconds = isMusic ? music[name] : beat;
  const end = Math.max(...notes.map(({ start, length }) => start + length));
  const samples = new Float32Array(Math.ceil(end * seconds * RATE));
  for (const note of notes) play(samples, note, seconds);
  // The loudest moment gets this loudness.
  const loudness = name === 'back' ? 0.25 : 0.5;
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6);
  return flacFile(samples.map(sample => (sample / peak) * loudness));
}
