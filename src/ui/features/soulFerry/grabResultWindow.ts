/*
 * Shows the outcome of a grab in one dialog with two looks, and the number of items handed to fill
 * decides which. With loot, the reward list rolls in and the button answers the dialog; without
 * it, the window lists links to other pages and counts down until it hides itself. Both branches
 * then share a delayed step that plays a 3D effect and fades in the backing once the effect calls
 * back. isWin is set early in fill, because the button and the delayed step read it later.
 */
import { playSound, SoundType } from '../../../core/soundType';
import { D3Util } from '../../../d3/core/d3Util';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { LangProtoMgr } from '../../../data/config/langProtoMgr';
import { Message } from '../../../framework/message';
import type { PageType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { setBtnTxt } from '../../framework/utils/styling';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'GrabResult', {
  outcome: 'm_type',
  winTitle: 'm_title_win',
  lossTitle: 'm_title_fail',
  loot: 'm_list_item',
  ways: 'm_list_fail',
  button: 'm_bt',
  backing: 'm_topdi',
  lossArea: 'm_n31',
  winArea: 'm_n32',
});

type Way = (typeof LangProtoMgr.Instance.StrongWayTip)[number];

const SECONDS_OF_A_DEFEAT = 5;
/**
 * Milliseconds. effect is the wait before the 3D effect is loaded; the two backing delays start at
 * the effect's callback, so the backing of a win begins to fade in 700 ms after that and is opaque
 * at 1300.
 */
const Time = { effect: 100, backingOfWin: 700, backingOfLoss: 667, fade: 600 } as const;
const EFFECT_PLACE = { x: 162, y: 350 };
const BLUE = 1;
const RESULT_EFFECT = 10;

/** What a plunder on the soul ferry has brought. A defeat shows ways to grow stronger, and closes by itself. */
export class GrabResultWindow extends dialog(View) {
  override readonly renewal = 'goesOn';
  private isWin = false;
  private secondsLeft = 0;
  private lossScene!: UI3DScene;
  private winScene!: UI3DScene;

  override initLogic() {
    const { winTitle, lossTitle, ways, button, lossArea, winArea } = this.ui;
    winTitle.text = lang('jshdjl');
    lossTitle.text = lang('301');
    setBtnTxt(button, BLUE);
    this.lossScene = new UI3DScene(lossArea);
    this.winScene = new UI3DScene(winArea);
    ways.rows<Way>(({ title, icon, key }, row) => {
      row.m_title.text = title;
      row.m_icon.m_icon.url = icon;
      row.m_goBtn.title = lang('gotodo');
      this.click(row, () => {
        // Read before the window hides, so that the link does not depend on dataVO outliving it.
        const page = this.dataVO?.others as PageType | undefined;
        this.onHideSelf();
        if (key) link_Click(`Panel_${key}`, page);
      });
    });
    this.click(button, () => (this.isWin ? this.answer(this.dataVO) : this.onHideSelf()));
  }

  override onRemove() {
    this.MsgDispatcher.sendEvent(Message.Delete_UIEffect, RESULT_EFFECT);
    this.lossScene.clearEffect();
    this.winScene.clearEffect();
    stopTweens(this.ui.backing);
  }

  override fill(items: readonly ItemInfo[]) {
    const { outcome, loot, ways, button, backing } = this.ui;
    // A defeat filled in earlier may still be counting down, and its ticks would rewrite the
    // button and hide the window under the new result.
    clock.clearAll(this);
    this.isWin = items.length > 0;
    outcome.selectedIndex = Number(this.isWin);
    backing.alpha = 0;
    playSound(this.isWin ? SoundType.VICTORY : SoundType.DEFEAT);
    if (this.isWin) {
      button.title = lang('goon');
      rollRewards(loot, items);
    } else {
      ways.items = LangProtoMgr.Instance.StrongWayTip;
      this.secondsLeft = SECONDS_OF_A_DEFEAT;
      this.drawCountdown();
      clock.loop(1000, this, this.countDown);
    }
    this.later(Time.effect, this.playEffect);
  }

  /**
   * Runs once a second. From 5, four ticks bring the label to 1, and the fifth drops the number
   * and hides the window.
   */
  private countDown() {
    this.secondsLeft--;
    this.drawCountdown();
    if (this.secondsLeft <= 0) this.onHideSelf();
  }

  private drawCountdown() {
    this.ui.button.title = lang('sure') + (this.secondsLeft > 0 ? `( ${this.secondsLeft} )` : '');
  }

  private playEffect() {
    const { isWin } = this;
    const { winArea, lossArea, backing } = this.ui;
    const name = isWin ? D3Util.getUIEffectVictory() : D3Util.getUIEffectFail();
    const [scene, area] = isWin ? [this.winScene, winArea] : [this.lossScene, lossArea];
    const delay = isWin ? Time.backingOfWin : Time.backingOfLoss;
    scene.loadEffectAtSprite(name, area, EFFECT_PLACE, undefined, () =>
      tween(backing, { alpha: 1 }, Time.fade, { delay }),
    );
  }
}
