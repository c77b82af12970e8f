/*
 * Gives the sound manager a device: Web Audio where a context can be made, the page's audio
 * elements otherwise. With Web Audio, a start hands back a voice at once, while the file is
 * fetched and decoded behind it; the voice begins to sound when its buffer comes, unless it has
 * been paused or stopped by then. Decoded buffers are shared by address between voices, and failed
 * loads are remembered among them for a while.
 */
import { hopeForNews, pictureNews } from '../pictures';
import { report } from '../report';
import { Loader } from '../resources/loader';
import { loader } from '../resources/loaderManager';
import { ResourceURL } from '../resources/url';
import { type SoundDevice, SoundManager, type Voice } from '../sound';

/** Decoded sounds take ten times the room of their files; the oldest make way. */
const keptBuffers = 40;

/** Plays sounds with Web Audio. */
export class WebAudio implements SoundDevice {
  /**
   * Holds promises, not buffers, so that two starts of one sound during its load share a single
   * request. A failed load stays here as a promise of undefined.
   */
  private buffers = new Map<string, Promise<AudioBuffer | undefined>>();

  constructor(private context: AudioContext) {}

  /** Browsers let no sound out before the player's first touch. */
  wake(): void {
    if (this.context.state !== 'running') void this.context.resume().catch(() => {});
  }

  /**
   * When no buffer comes, the voice never plays and `ended` is called instead, so the caller isn't
   * left waiting.
   */
  start(url: string, volume: number, ended: () => void): Voice {
    const voice = new WebVoice(this.context, volume, ended);
    void this.bufferOf(url).then(buffer => (buffer ? voice.play(buffer) : ended()));
    return voice;
  }

  /**
   * The fresh context is made first: if that fails, the old one stays in use with its voices and
   * buffers. Voices are stopped before the change, since their nodes belong to the old context.
   */
  rebuild(): boolean {
    const fresh = newContext();
    if (!fresh) return false;
    SoundManager.stopAll();
    this.buffers.clear();
    void this.context.close().catch(() => {});
    this.context = fresh;
    return true;
  }

  private bufferOf(url: string): Promise<AudioBuffer | undefined> {
    const known = this.buffers.get(url);
    const buffer = known ?? this.load(url);
    // A Map keeps the order of insertion, so taking the entry out and putting it back makes it the
    // newest. The first key is then the one unused for longest, and it goes when a 41st sound
    // comes in.
    this.buffers.delete(url);
    this.buffers.set(url, buffer);
    if (this.buffers.size > keptBuffers) this.buffers.delete(this.buffers.keys().next().value!);
    return buffer;
  }

  private load(url: string): Promise<AudioBuffer | undefined> {
    return new Promise(resolve => {
      const fail = () => {
        // Until this news comes, each further start gets the remembered failure and sends no
        // request.
        pictureNews.once('back', () => this.buffers.delete(url));
        hopeForNews(url);
        resolve(undefined);
      };
      const decode = async (bytes: unknown) => {
        if (!bytes) return fail();
        try {
          // Decoding takes the bytes away, and a preload pack may still need them.
          resolve(await this.context.decodeAudioData((bytes as ArrayBuffer).slice(0)));
        } catch {
          report.error(`Sound can't be played: ${url}`);
          Loader.doubt(url);
          fail();
        }
      };
      loader.load(url, decode, { type: 'sound', cache: false });
    });
  }
}

class WebVoice implements Voice {
  private readonly gain: GainNode;
  private source: AudioBufferSourceNode | undefined;
  private buffer: AudioBuffer | undefined;
  private startedAt = 0;
  private offset = 0;
  private paused = false;
  private stopped = false;

  constructor(
    private readonly context: AudioContext,
    volume: number,
    private readonly ended: () => void,
  ) {
    this.gain = context.createGain();
    this.gain.gain.value = volume;
    this.gain.connect(context.destination);
  }

  get volume(): number {
    return this.gain.gain.value;
  }
  set volume(value: number) {
    this.gain.gain.value = value;
  }

  play(buffer: AudioBuffer): void {
    this.buffer = buffer;
    // The buffer is stored before this check, so a voice paused during its load can begin when it
    // is resumed.
    if (this.paused || this.stopped) return;
    const source = (this.source = this.context.createBufferSource());
    source.buffer = buffer;
    source.connect(this.gain);
    source.onended = () => {
      // Stopping a source also fires its `onended`, only later. By then `silence` has cleared the
      // field, or `resume` has set another source, so a pause is not taken for the end of the
      // sound.
      if (this.source !== source) return;
      this.stop();
      this.ended();
    };
    this.startedAt = this.context.currentTime;
    source.start(0, this.offset);
  }

  pause(): void {
    this.paused = true;
    // A source can be started only once, so the place reached is kept here and the next source
    // starts from it. Paused after 3 seconds, then again 2 seconds after resuming, the offset goes
    // from 0 to 3 to 5. A second pause in a row has no source and adds nothing.
    if (this.source) this.offset += this.context.currentTime - this.startedAt;
    this.silence();
  }

  resume(): void {
    this.paused = false;
    if (this.buffer) this.play(this.buffer);
  }

  stop(): void {
    this.stopped = true;
    this.silence();
    this.gain.disconnect();
  }

  private silence(): void {
    const { source } = this;
    // Cleared before the source is stopped, as the `onended` handler compares against this field.
    this.source = undefined;
    source?.stop();
  }
}

/** Plays sounds with the page's audio elements, where Web Audio is missing. */
export const audioElements: SoundDevice = {
  start(url, volume, ended) {
    const element = new Audio(ResourceURL.formatURL(url));
    element.volume = volume;
    element.onended = ended;
    element.onerror = () => {
      report.error(`Sound can't be played: ${url}`);
      ended();
    };
    const play = () => void element.play().catch(() => {});
    play();
    return {
      get volume() {
        return element.volume;
      },
      set volume(value) {
        element.volume = value;
      },
      pause: () => element.pause(),
      resume: play,
      stop() {
        // Without its handlers, a stopped element can't report an error or call `ended` any more.
        element.onended = element.onerror = null;
        element.pause();
      },
    };
  },
};

function newContext(): AudioContext | undefined {
  try {
    return new AudioContext();
  } catch {
    return undefined;
  }
}

/** Gives the game its sound. Returns what wakes it at a touch. */
export function startAudio(): () => void {
  const context = newContext();
  if (!context) {
    SoundManager.device = audioElements;
    return () => {};
  }
  const device = new WebAudio(context);
  SoundManager.device = device;
  return () => device.wake();
}
