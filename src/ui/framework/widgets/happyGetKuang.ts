/*
 * Plays the reward effects in a window's frame and sets its title. Making the object starts a
 * chain on the clock: a wait of five frames, then the sound and the burst, then the glow 200 ms
 * later. `clearEffect` breaks that chain, clears both scenes and has the effects' resources
 * released shortly after. Both scenes are made at first use and kept for later showings.
 */
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { CustomDispose3DRes } from '../../../d3/res/customDispose3DRes';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { Controller } from '../../../platform/kit/controller';
import { Label } from '../../../platform/kit/label';
import type { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import { setTextScale } from '../utils/styling';

/**
 * Frames differ between windows, so the constructor takes these as optional and each use has a
 * fallback or a check.
 */
interface FrameParts {
  m_n0: Loader;
  m_n1: Loader;
  m_layer1: DisplayNode;
  m_layer2: DisplayNode;
  m_title: DisplayNode;
  m_new: Controller;
}

const effectPlace = { x: 330, y: 330 };
const glowAfter = 200;
const titleWidths = [185, 255] as const;
const releaseAfter = 20;

/**
 * The frame of reward windows: a title, a burst with the reward sound, and a glow that stays. It plays when it is made;
 * a window that shows again calls `playSoon`.
 */
export class HappyGetKuang {
  private burst: UI3DScene | undefined;
  private glow: UI3DScene | undefined;

  constructor(private readonly frame: Component & Partial<FrameParts>) {
    for (const title of [frame.m_n0, frame.m_n1]) if (title) title.url = ResPath.jianglihuode_url;
    this.playSoon();
  }

  /** A few frames later: effects of the showing before may be on their way out. */
  playSoon(): void {
    clock.frameOnce(5, this, this.playEffect);
  }

  setTitle(text = ''): void {
    const { frame } = this;
    const { m_title, m_new } = frame;
    if (frame instanceof Label) frame.title = text;
    if (!(m_title instanceof TextField)) return;
    m_title.text = text;
    // A title that may wrap over several lines keeps its size; the others are fitted to a width.
    if (m_title.singleLine || !m_title.wordWrap) {
      // Page 1 of `m_new` allows 255; another page, or a frame without that controller, allows
      // 185.
      setTextScale(m_title, titleWidths[m_new?.selectedIndex === 1 ? 1 : 0]);
    }
  }

  playEffect(): void {
    const { frame } = this;
    // The frame may have been disposed during the frames waited. `showGlow` checks again for the
    // same reason.
    if (frame.disposed) return;
    playSound(SoundType.OBTAIN_REWARD);
    this.burst ??= new UI3DScene(frame.m_layer2 ?? frame);
    play(this.burst, 'UIEffect_GetReward_02');
    clock.once(glowAfter, this, this.showGlow);
  }

  clearEffect(): void {
    // This has to come before the timer below, which it would cancel as well. Without it, a burst
    // or glow still waiting would appear after the clearing.
    clock.clearAll(this);
    this.burst?.clearEffect();
    this.glow?.clearEffect();
    clock.once(releaseAfter, this, () =>
      CustomDispose3DRes.Instance.delayDisposeWithType(CustomDispose3DRes.Type_HappyGetKuang),
    );
  }

  private showGlow(): void {
    const { frame } = this;
    if (frame.disposed) return;
    this.glow ??= new UI3DScene(frame.m_layer1 ?? frame);
    play(this.glow, 'UIEffect_GetReward_01');
  }
}

function play(scene: UI3DScene, effect: string): void {
  // The place is copied, so the shared constant stays as it is whatever happens to the object
  // passed.
  scene.loadEffectAtSprite(effect, scene.node, { ...effectPlace });
  // Recorded under the same type that `clearEffect` later names for disposal; an effect played
  // without this record would not be listed under it.
  CustomDispose3DRes.Instance.addTypeRecord(CustomDispose3DRes.Type_HappyGetKuang, effect);
}
