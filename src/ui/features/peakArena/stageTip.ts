/*
 * Shows the name of a stage across the whole screen: a band fades in, a word slides to the middle,
 * and after a while or at a tap it all fades out. One view is kept and reused, so each showing
 * resets what the last one left behind. Tweens and the timer are stopped before a new phase
 * begins, because both would otherwise act on a view that has moved on.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { playSound } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { MatchStage } from '../../../data/nodes/peakArena/topArenaModel';
import { langList } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { stopTweens, tween } from '../../../platform/tween';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { peakPicture } from './parts';

/** Milliseconds. */
const Time = { backFades: 400, wordSlides: 200, stays: 1200, leaves: 100 } as const;

/** Greets the player with the stage that the period is in, over the whole screen. */
export class StageTip {
  private readonly view = createView(PagePeakArena, 'PeriodTip');
  /**
   * Needs the view, so this field has to stay below it.
   */
  private readonly scene = new UI3DScene(this.view.m_n0);
  private readonly band = this.view.m_n1;

  constructor(private readonly dismissed: () => void) {
    this.band.m_bg.url = peakPicture('df_zi_bg.png');
    this.view.on('click', () => this.clearTip());
  }

  show(host: Component, stage: number): void {
    const { view, band } = this;
    const { m_bg: back, m_title: word } = band;
    const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY, UIPosYForFringe } = ScreenConfig;
    view.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
    view.setPosition(-UIPosX, -UIPosY - UIPosYForFringe);
    // The first stage, prepare, is page 0. For none the page stays as it is, and the word is taken
    // from that page.
    if (stage !== MatchStage.none) view.m_c1.selectedIndex = stage - MatchStage.prepare;
    word.text = langList('peakStages')[view.m_c1.selectedIndex];
    if (!view.parent) host.add(view);

    // A fade from before must not go on and remove the tip that is being shown now.
    this.stop();
    view.touchable = false;
    // The last fade left the band at 0.
    band.alpha = 1;
    back.alpha = word.alpha = 0;
    word.x = view.width;
    tween(back, { alpha: 1 }, Time.backFades);
    // In a view 1000 wide, a word 200 wide slides from 1000 to 400. Taps count only after that.
    tween(word, { x: (view.width - word.width) / 2, alpha: 1 }, Time.wordSlides, {
      complete: () => {
        view.touchable = true;
        clock.once(Time.stays, this, this.clearTip);
      },
    });
    playSound('df_ready');
    this.scene.loadEffectWithin('UIEffect_dianfengsai_04', band, { x: band.width / 2, y: band.height / 2 });
  }

  clearTip(): void {
    // Once the view is off the screen there is nothing to dismiss, and the callback isn't called
    // again.
    if (!this.view.parent) return;
    this.stop();
    this.view.touchable = false;
    tween(this.band, { alpha: 0 }, Time.leaves, {
      complete: () => {
        this.scene.clearEffect();
        this.view.removeSelf();
      },
    });
    // Runs as the fade begins, not when the view is gone.
    this.dismissed();
  }

  dispose(): void {
    this.stop();
    this.scene.onDelete();
    this.view.dispose();
  }

  private stop(): void {
    clock.clearAll(this);
    for (const moved of [this.band, this.band.m_bg, this.band.m_title]) stopTweens(moved);
  }
}
