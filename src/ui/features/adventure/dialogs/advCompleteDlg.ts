/*
 * Celebrates a finished chapter by holding the contents at zero alpha while a 3D effect and the
 * victory sound play, then fading them in. Control runs from refresh to celebrate one frame later,
 * and from there to appear, which is scheduled both by the effect's callback and by a fallback
 * timer. Both stages go through changeAlpha, which leaves the two effect layers alone. The buttons
 * either hide the dialog or request the end of the current chapter, and that reply also closes a
 * running adventure.
 */
import { playSound, SoundType } from '../../../../core/soundType';
import { getUIEffectFinish } from '../../../../d3/res/resourceNames';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { stopTweens, tween } from '../../../../platform/tween';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';
import { AdvFightCtrl } from '../advFightCtrl';
import { chapterLabels } from '../parts';

const View = layout(PageAdventure, 'AdvCompleteDlg', {
  heading: 'm_title',
  tips: 'm_tips',
  goOn: 'm_continue',
  end: 'm_end',
  top: 'm_topBox',
  topEffect: 'm_topEffectBg',
  backEffect: 'm_backEffectBg',
});

/**
 * The y value is measured without the top box's own position, which celebrate subtracts: with the
 * box at y 100 the offset becomes 480 - 100 = 380.
 */
const EFFECT_AT = { x: 262, y: 480 };
const FADE = { after: 500, ms: 100 };
/** The dialog shows after this time even if its effect never comes. */
const PATIENCE = 2000;

/** A chapter is fully explored. */
export class AdvCompleteDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private scene?: UI3DScene;

  override initLogic() {
    const { ui } = this;
    const node = services.data.AdventureData;
    ui.heading.text = lang('advComplete');
    ui.tips.m_n2.html = lang('110028');
    ui.goOn.title = chapterLabels().goOn;
    ui.end.title = chapterLabels().end;
    this.click(ui.goOn, () => this.onHideSelf());
    this.click(ui.end, () => {
      const close = this.closesThis;
      node.reqAdvEndChapter(node.nowAdvId, () => {
        close();
        if (AdvFightCtrl.isActive) AdvFightCtrl.Instace.close();
      });
    });
  }

  override refresh() {
    // The parts are still at full alpha here, so the window stays hidden until changeAlpha has set
    // them to zero and shows it again.
    this.View!.visible = false;
    this.nextFrame(this.celebrate);
  }

  override onRemove() {
    this.scene?.clear();
  }

  private celebrate() {
    const { top, topEffect } = this.ui;
    this.changeAlpha(0);
    this.later(PATIENCE, this.appear);
    this.scene ??= new UI3DScene(topEffect);
    const offset = { x: EFFECT_AT.x, y: EFFECT_AT.y - top.y };
    this.scene.loadEffectAtSprite(getUIEffectFinish(), topEffect, offset, undefined, () =>
      this.later(FADE.after, this.appear),
    );
    playSound(SoundType.VICTORY);
  }

  private appear() {
    this.changeAlpha(1);
  }

  private changeAlpha(alpha: number) {
    if (!this.View?.isOnStage) return;
    for (const part of this.View.children) {
      if (part === this.ui.topEffect || part === this.ui.backEffect) continue;
      // A fade still running from an earlier call would otherwise keep changing the alpha that is
      // set next.
      stopTweens(part);
      if (alpha) tween(part, { alpha }, FADE.ms);
      else part.alpha = 0;
    }
    this.View.visible = true;
  }
}
