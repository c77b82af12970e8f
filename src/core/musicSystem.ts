import { cfg } from '../framework/cfg';
import { Dictionary } from '../framework/dictionary';
import { System } from '../framework/engine';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { LocalStorge } from '../framework/utils/localStorge';
import { clock } from '../platform/clock';
import { stage } from '../platform/node';
import { type SoundChannel, SoundManager } from '../platform/sound';
import { TextInput } from '../platform/text/textInput';
import { stopTweens, tween } from '../platform/tween';
import { fights, type MapMusic } from './fights';
import { GameConfig } from './gameConfig';
import { hostPage } from './hostPage';
import { running } from './running';

interface Effect {
  /** The music is low while it plays. */
  cut: boolean;
  /** A guide voice stops it. */
  closeByGuide: boolean;
  channel: SoundChannel;
}

/** These may sound several times at once. */
const OVERLAPPING = ['intensify', 'skillup', 'godevo', 'gold', 'flop', 'goodcard'];
/** What is left of the music's volume under an effect that cuts it. */
const LOWERED = 0.4;
/** Milliseconds in which the volume goes from 0 to 1. */
const FADE = 100;
const REPEAT_DELAY = 5000;

const isGuideVoice = (name: string) => name.startsWith('voice_');
/** Some summons sound otherwise for these players. */
const localName = (name: string) =>
  ['ko', 'en'].includes(cfg.language ?? '') && ['chouka1', 'chouka2'].includes(name) ? `${name}ko` : name;

/** Plays the background music and the sound effects. It runs in every state of the client. */
export class MusicSystem extends System {
  static iosClickCnt = 0;

  /** The music's volume now: it is lower while an effect cuts it. */
  _musicVolume = GameConfig.musicVolume;
  /** The music that plays, or that plays as soon as it may. */
  private _playingmusic = '';
  private _musicChannel: SoundChannel | null = null;
  private readonly _soundChannel = new Dictionary<string, Effect>();
  /** A music has ended and waits to begin anew. */
  private m_isDelayPlayingMusic = false;
  private m_lastMusic: [name: string, repeat: boolean, delay: number] = ['', true, REPEAT_DELAY];
  private isMusicCutdown = false;
  private isMusicUpVol = false;
  /** How often the volume began to fall. */
  private falls = 0;
  private _onFocus = true;
  private _openMusic = true;
  private _openSound = true;

  override addToEngine(): void {
    this.removeFromEngine();
    this._onFocus = stage.pageVisible;
    MsgDispatcher.Instance.addListener(Message.Play_Sound, this, this.playSound);
    stage.on('visibilitychange', this.onVisibilityChange, this);
    if (!GameConfig.IS_WX_MINIGAME) return;
    hostPage.wx?.onShow?.(this.onShow);
    hostPage.wx?.onHide?.(this.onBlur);
  }

  override removeFromEngine(): void {
    MsgDispatcher.Instance.removeListener(Message.Play_Sound, this, this.playSound);
    stage.off('visibilitychange', this.onVisibilityChange, this);
    hostPage.wx?.offShow?.(this.onShow);
    hostPage.wx?.offHide?.(this.onBlur);
    clock.clearAll(this);
    stopTweens(this);
  }

  override toString(): string {
    return 'MusicSystem';
  }

  // the page comes and goes

  /** The page is in front: music that was due begins, and what was paused goes on. */
  ONFOCUS(restart = true, force = false): void {
    this._onFocus = true;
    if (!this._openMusic) return;
    const channel = this._musicChannel;
    if (channel) {
      if (channel.paused) {
        channel.resume();
        return;
      }
      if (!force && (this._playingmusic || channel.url)) return;
    }
    const name = this._playingmusic;
    if (name) {
      if (restart || force) this._playingmusic = '';
      this.playMusic(name);
    } else if (this.m_isDelayPlayingMusic) this.replay();
    else this.autoPlayMusic();
  }

  private onVisibilityChange(): void {
    if (stage.pageVisible) this.ONFOCUS();
    else this.onBlur();
  }

  private readonly onShow = () => this.ONFOCUS();
  private readonly onBlur = () => {
    // On phones the keyboard hides the page.
    if (TextInput.focused) return;
    this._onFocus = false;
    this._musicChannel?.pause();
    for (const { channel } of this._soundChannel.values()) channel.stop();
    this._soundChannel.clear();
    this.resetVolume();
  };

  // music

  get getPlayingMusic(): string {
    return this._playingmusic;
  }

  playMusic(name: string, repeat = true, delay = REPEAT_DELAY): void {
    if (cfg.enableMusic === false || !name || name === this._playingmusic) return;
    this.dropMusic();
    this._playingmusic = name;
    if (!this._onFocus || !this._openMusic) return;
    const ended = () => {
      if (!repeat || this._playingmusic !== name) return;
      this.m_isDelayPlayingMusic = true;
      this.m_lastMusic = [name, repeat, delay];
      this._playingmusic = '';
      clock.once(delay, this, this.replay);
    };
    this._musicChannel = SoundManager.playMusic(`res/m/mp3/${localName(name)}.mp3`, ended, this._musicVolume);
  }

  private replay(): void {
    this.playMusic(...this.m_lastMusic);
  }

  /** Plays a map's music: once, or again and again when it names a pause. */
  playMapMusic(map: MapMusic | null | undefined): void {
    if (!map) return;
    const [name, delay] = (map.music ?? '').split(',');
    if (!name) this.stopMusic();
    else if (Number(delay) > 0) this.playMusic(name, true, Number(delay));
    else this.playMusic(name, false);
  }

  /** Plays what belongs to the screen. */
  autoPlayMusic(): void {
    if (services.loginScreen.current) {
      this.playMusic('login');
      return;
    }
    const { tempFight, hookFight, displayFight } = fights.center ?? {};
    this.playMapMusic(
      [tempFight, hookFight, displayFight].find(fight => fight?.scene._mapBase)?.scene._mapBase,
    );
  }

  stopMusic(): void {
    this.dropMusic();
    this._playingmusic = '';
  }

  setBgmVolume(volume: number): void {
    this._musicVolume = volume;
    if (this._musicChannel) this._musicChannel.volume = volume;
  }

  private dropMusic(): void {
    clock.clear(this, this.replay);
    this.m_isDelayPlayingMusic = false;
    this._musicChannel?.stop();
    this._musicChannel = null;
  }

  // effects

  StopSound(name: string): void {
    const effect = this._soundChannel.remove(name);
    effect?.channel.stop();
    if (effect?.cut && !this.isCut) this.raise();
  }

  private playSound(name: unknown, cut = false, closeByGuide = false): void {
    if (cfg.enableSound === false || !this._onFocus || !this._openSound) return;
    if (typeof name !== 'string' || !name) return;
    const playing = this._soundChannel;
    if (closeByGuide && playing.keys().some(isGuideVoice)) return;
    if (isGuideVoice(name)) {
      playing.forEach((other, effect) => {
        if (isGuideVoice(other) || effect.closeByGuide) playing.remove(other)?.channel.stop();
      });
    }
    if (!OVERLAPPING.includes(name)) playing.remove(name)?.channel.stop();

    if (!cut || !this._playingmusic) {
      if (!this.isCut && !this.isMusicCutdown && !this.isMusicUpVol) this.resetVolume();
      this.start(name, cut, closeByGuide, () => {});
      return;
    }
    const fall = this.lower(() => {
      this.start(name, cut, closeByGuide, () => {
        if (fall === this.falls) this.raise();
      });
    });
  }

  private start(name: string, cut: boolean, closeByGuide: boolean, onEnd: () => void): void {
    const volume = GameConfig.soundVolume;
    if (!volume || !this._onFocus || !this._openSound) {
      onEnd();
      return;
    }
    const channel = SoundManager.playSound(
      addressOf(name),
      () => {
        if (this._soundChannel.get(name)?.channel.stopped) this._soundChannel.remove(name);
        onEnd();
      },
      volume,
    );
    if (!channel.stopped) this._soundChannel.set(name, { cut, closeByGuide, channel });
  }

  private get isCut(): boolean {
    return this._soundChannel.values().some(effect => effect.cut);
  }

  // the music's volume under effects

  private lower(then: () => void): number {
    this.isMusicCutdown = true;
    this.isMusicUpVol = false;
    this.fade(this._musicVolume * LOWERED, this._musicVolume, () => {
      this.isMusicCutdown = false;
      then();
    });
    return ++this.falls;
  }

  private raise(): void {
    this.isMusicCutdown = false;
    this.isMusicUpVol = true;
    const volume = GameConfig.musicVolume;
    this.fade(volume, Math.abs(volume - this._musicVolume), () => {
      this.isMusicUpVol = false;
    });
  }

  private fade(to: number, way: number, complete: () => void): void {
    stopTweens(this);
    tween<MusicSystem>(this, { _musicVolume: to }, FADE * way, {
      update: () => this.setBgmVolume(this._musicVolume),
      complete,
    });
  }

  private resetVolume(): void {
    stopTweens(this);
    this.isMusicCutdown = this.isMusicUpVol = false;
    this.setBgmVolume(GameConfig.musicVolume);
  }

  // the player's switches

  setMusicOpen(): void {
    this._openMusic = LocalStorge.MusicControll === 'open';
    SoundManager.mute('music', !this._openMusic);
    if (this._musicChannel) this._musicChannel.onEnd = undefined;
    if (!this._openMusic || !this._onFocus) return;
    // A channel that was paused would go on to its end, and nothing would follow.
    this._musicChannel?.stop();
    this._musicChannel = null;
    this.ONFOCUS(false, true);
  }

  setSoundOpen(): void {
    this._openSound = LocalStorge.SoundControll === 'open';
    SoundManager.mute('effects', !this._openSound);
  }

  // iOS lets no music begin before the player's first tap

  static iosClickToAddCnt(): void {
    MusicSystem.iosClickCnt++;
  }

  /** For a login that went straight into the game. */
  static iosClickToPlayMusic(): void {
    if (MusicSystem.iosClickCnt) return;
    const { musicSystem } = running.process;
    musicSystem.stopMusic();
    musicSystem.playMapMusic(fights.mainCityMap?.());
  }
}

function addressOf(name: string): string {
  const ending = hostPage.native ? 'ogg' : 'mp3';
  return isGuideVoice(name)
    ? `res/m/guid/${cfg.language}/${name}.${ending}`
    : `res/m/${ending}/${localName(name)}.${ending}`;
}
