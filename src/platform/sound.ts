import { clock } from './clock';
import { report } from './report';

/** One sound that plays. */
export interface Voice {
  volume: number;
  pause(): void;
  resume(): void;
  stop(): void;
}

/** What makes sounds heard. The browser side fills it. */
export interface SoundDevice {
  /** `ended` is called once: at the sound's end, or when its file can't be played. */
  start(url: string, volume: number, ended: () => void): Voice;
  /** Stops all sounds and puts a fresh device in the place of one that fell silent; false when there is none. */
  rebuild?(): boolean;
}

type Group = 'music' | 'effects';

/** A sound that was started, for as long as it plays. */
export class SoundChannel {
  paused = false;
  stopped = false;
  /** Called when the sound ends by itself. Set it to nothing to hear no more of it. */
  onEnd: (() => void) | undefined;
  private voice: Voice;
  private _volume: number;

  constructor(
    readonly url: string,
    readonly group: Group,
    volume: number,
    onEnd: (() => void) | undefined,
  ) {
    this._volume = volume;
    this.onEnd = onEnd;
    this.voice = this.start();
  }

  /** 0 to 1. */
  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = value;
    this.refreshVolume();
  }

  refreshVolume(): void {
    this.voice.volume = this.audible;
  }

  pause(): void {
    if (this.paused || this.stopped) return;
    this.paused = true;
    this.voice.pause();
  }

  resume(): void {
    if (!this.paused || this.stopped) return;
    this.paused = false;
    this.voice.resume();
  }

  stop(): void {
    if (this.stopped) return;
    this.forget();
    this.voice.stop();
  }

  /** After a stop: from the beginning, and paused if it was. */
  playAgain(): void {
    this.stopped = false;
    SoundManager.channels.add(this);
    this.voice = this.start();
    if (this.paused) this.voice.pause();
  }

  private start(): Voice {
    return SoundManager.device.start(this.url, this.audible, () => this.end());
  }

  private get audible(): number {
    return SoundManager.muted[this.group] ? 0 : this._volume;
  }

  private end(): void {
    if (this.stopped) return;
    this.forget();
    this.onEnd?.();
  }

  private forget(): void {
    this.stopped = true;
    SoundManager.channels.delete(this);
  }
}

/** Without a device every sound is over after a second. */
const silence: SoundDevice = {
  start(_url, volume, ended) {
    const owner = {};
    const wait = () => clock.once(1000, owner, ended);
    const halt = () => clock.clearAll(owner);
    wait();
    return { volume, pause: halt, resume: wait, stop: halt };
  },
};

/** So often the audio device may be replaced, in milliseconds. */
const rebuildPause = 180_000;

/** Plays music, one piece at a time, and any number of effects beside it. */
export class SoundManager {
  static device: SoundDevice = silence;
  static readonly channels = new Set<SoundChannel>();
  static readonly muted: Record<Group, boolean> = { music: false, effects: false };
  /** When the audio device was last replaced. */
  static lastRebuildCtxTime: number | undefined;
  private static music: SoundChannel | undefined;

  /** Takes the place of the music that plays. */
  static playMusic(url: string, onEnd?: () => void, volume = 1): SoundChannel {
    SoundManager.music?.stop();
    return (SoundManager.music = SoundManager.play(url, 'music', volume, onEnd));
  }

  static playSound(url: string, onEnd?: () => void, volume = 1): SoundChannel {
    return SoundManager.play(url, 'effects', volume, onEnd);
  }

  /** Sounds that play fall silent and go on; they are heard again when the group is unmuted. */
  static mute(group: Group, on: boolean): void {
    SoundManager.muted[group] = on;
    for (const channel of SoundManager.channels) channel.refreshVolume();
  }

  static stopAll(): void {
    for (const channel of [...SoundManager.channels]) channel.stop();
  }

  /**
   * For hosts whose audio falls silent after an interruption. The music begins anew; nobody else would start it. Effects
   * have ended for whoever waits for that.
   */
  static rebuildAudioContext(): void {
    const { device, lastRebuildCtxTime } = SoundManager;
    if (!device.rebuild) return;
    report.info('@@@ 执行rebuildAudioContext');
    const now = clock.wallTime();
    if (lastRebuildCtxTime !== undefined && now - lastRebuildCtxTime < rebuildPause) return;
    const music = SoundManager.music?.stopped ? undefined : SoundManager.music;
    const effects = [...SoundManager.channels].filter(channel => channel !== music);
    if (!device.rebuild()) return;
    music?.playAgain();
    SoundManager.lastRebuildCtxTime = now;
    report.info('@@@ 清理并更换AudioContext');
    for (const effect of effects) effect.onEnd?.();
  }

  private static play(
    url: string,
    group: Group,
    volume: number,
    onEnd: (() => void) | undefined,
  ): SoundChannel {
    const channel = new SoundChannel(url, group, volume, onEnd);
    if (!channel.stopped) SoundManager.channels.add(channel);
    return channel;
  }
}
