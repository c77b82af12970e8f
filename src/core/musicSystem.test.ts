/*
 * Drives a MusicSystem by its methods, by Play_Sound messages, by the page's visibility and by the
 * player's switches, then compares which channels of SoundManager are not paused. Those channels,
 * the clock, the stage and the settings are shared, so they are reset before each case and a new
 * system joins a new engine. Cases step the clock themselves to bring about endings, repeats and
 * fades.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { givenClient } from '../../test/given';
import { Engine } from '../framework/engine';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { LocalStorge } from '../framework/utils/localStorge';
import { clock } from '../platform/clock';
import { stage } from '../platform/node';
import { report } from '../platform/report';
import { SoundManager } from '../platform/sound';
import { GameConfig } from './gameConfig';
import { MusicSystem } from './musicSystem';

let music: MusicSystem;

beforeEach(() => {
  givenClient();
  SoundManager.stopAll();
  clock.reset();
  services.loginScreen = { current: null, open() {} };
  Object.assign(GameConfig, { musicVolume: 0.8, soundVolume: 1 });
  LocalStorge.MusicControll = LocalStorge.SoundControll = 'open';
  stage.pageVisible = true;
  // The former system would otherwise go on listening and answer each Play_Sound message as well.
  music?.removeFromEngine();
  music = new MusicSystem();
  new Engine().addSystem(music);
});

const show = (visible: boolean) => {
  stage.pageVisible = visible;
  stage.emit('visibilitychange', undefined);
};
const play = (...sound: unknown[]) => MsgDispatcher.Instance.sendEvent(Message.Play_Sound, ...sound);
/** The names of what is heard. */
const heard = () =>
  [...SoundManager.channels].filter(c => !c.paused).map(c => c.url.replace(/.*\/|\.mp3/g, ''));
/** Without a device every sound lasts a second. */
const run = (ms: number) => {
  // Small steps let a timer or fade that begins in one step run its time in the next ones.
  for (let i = 0; i < ms; i += 10) clock.step(10);
};

describe('music', () => {
  // The number is the pause after the end. The music ends at 1000 ms, so 1010 hears nothing, and
  // at 4010 the repeat due at about 4000 plays. Without a number it plays once.
  it.each([
    { field: 'arena,3000', after: [['arena'], [], ['arena']] },
    { field: 'arena', after: [['arena'], [], []] },
  ])('of a map that says "$field"', ({ field, after }) => {
    music.playMapMusic({ music: field });
    const states = [heard()];
    run(1010);
    states.push(heard());
    run(3000);
    states.push(heard());
    expect(states).toEqual(after);
  });

  it('waits while the page is hidden, also when it changes meanwhile', () => {
    music.playMusic('login');
    show(false);
    expect(heard()).toEqual([]);
    // While hidden, this drops the paused channel and just notes the name; the return of the page
    // starts it.
    music.playMusic('maincity');
    expect(heard()).toEqual([]);
    show(true);
    expect(heard()).toEqual(['maincity']);
  });

  it('waits for the player to see a page that was opened behind others', () => {
    music.removeFromEngine();
    stage.pageVisible = false;
    // Joining an engine reads the page's visibility anew; the system from the setup had seen a
    // visible page.
    new Engine().addSystem(music);
    music.setMusicOpen();
    music.playMusic('login');
    expect(heard()).toEqual([]);
    show(true);
    expect(heard()).toEqual(['login']);
  });

  it('begins when the player switches it on', () => {
    LocalStorge.MusicControll = 'close';
    music.setMusicOpen();
    music.playMusic('login');
    expect(heard()).toEqual([]);
    LocalStorge.MusicControll = 'open';
    music.setMusicOpen();
    expect(heard()).toEqual(['login']);
  });

  it('goes on again and again when it is switched on after the page was away', () => {
    music.playMusic('login');
    LocalStorge.MusicControll = 'close';
    music.setMusicOpen();
    show(false);
    show(true);
    LocalStorge.MusicControll = 'open';
    music.setMusicOpen();
    // Switching off took away the channel's end handler, so resuming it would end in silence. A
    // new channel starts instead: it ends after 1000 ms, and 5000 ms later the repeat begins.
    run(1010 + 5000);
    expect(heard()).toEqual(['login']);
  });
});

describe('effects', () => {
  // The arguments are name, cut and closeByGuide. A name outside the overlapping ones replaces
  // itself, a voice stops other voices and closeByGuide effects, and such an effect doesn't start
  // during a voice.
  it.each([
    { first: ['gold'], second: ['gold'], both: ['gold', 'gold'] },
    { first: ['back'], second: ['back'], both: ['back'] },
    { first: ['voice_1'], second: ['voice_2'], both: ['voice_2'] },
    { first: ['back', false, true], second: ['voice_1'], both: ['voice_1'] },
    { first: ['voice_1'], second: ['back', false, true], both: ['voice_1'] },
  ])('$first, then $second', ({ first, second, both }) => {
    play(...first);
    play(...second);
    expect(heard()).toEqual(both);
  });

  // The fall to 0.8 × 0.4 = 0.32 takes 80 ms, the rise over 0.48 takes 48 ms. A silent effect ends
  // at once, so the volume is back within the next 60 ms.
  it.each([
    { soundVolume: 1, both: ['login', 'victory'], volumes: [0.32, 0.32, 0.8] },
    { soundVolume: 0, both: ['login'], volumes: [0.32, 0.8, 0.8] },
  ])('may lower the music while they play: %o', ({ soundVolume, both, volumes }) => {
    GameConfig.soundVolume = soundVolume;
    music.playMusic('login');
    play('victory', true);
    const found = [80, 60, 1100].map(ms => {
      run(ms);
      return Math.round(music._musicVolume * 100) / 100;
    });
    expect(found).toEqual(volumes);
    music.stopMusic();
    // The first music has ended by now, and an effect lowers the volume before it starts only
    // while music plays.
    music.playMusic('login');
    play('victory', true);
    run(90);
    expect(heard()).toEqual(both);
  });

  it('end when a fresh audio device cuts them off: the music is as loud again, and others are heard', () => {
    vi.spyOn(report, 'info').mockReturnValue();
    const { device } = SoundManager;
    SoundManager.device = {
      ...device,
      rebuild() {
        SoundManager.stopAll();
        return true;
      },
    };
    music.playMusic('login');
    play('voice_1', true);
    run(200);
    SoundManager.rebuildAudioContext();
    SoundManager.device = device;
    run(200);
    // A closeByGuide effect is refused while a voice is listed, so hearing this one proves that
    // voice_1 was removed.
    play('back', false, true);
    expect([music._musicVolume, heard()]).toEqual([0.8, ['login', 'back']]);
  });
});
