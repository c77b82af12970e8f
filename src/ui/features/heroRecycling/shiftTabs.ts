/*
 * Puts a ShiftPanel into the frame of RiteTab, for two tabs that differ in their rules, their
 * texts and the heroes they list. RiteTab keeps the chosen hero and the panel keeps target and
 * materials; onChoice and onReset hold the two in step. The panel's redraw comes back as a refresh
 * of the whole tab, so list, panel and button change together. Each tab must call setUp in
 * initLogic, after the base class has done its part.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { canInherit } from '../../../data/gods/godRules';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { hasChoice } from '../../common/gods/godDialogs';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';
import { type Deed, TRANSFER_RITE } from './ceremony';
import { elementOf } from './parts';
import { canGoBack, RiteTab } from './riteTab';
import { INHERIT_RULES, ShiftPanel, type ShiftRules, TRANSFER_RULES } from './shiftPanel';

const View = layout(PageGod, 'GodShiftPage', {
  tabs: 'm_tabUI',
  gods: 'm_gods',
  button: 'm_button',
  empty: 'm_noText',
  effect: 'm_effNode',
  topEffect: 'm_effNodeTop',
  about: 'm_desc',
  side: 'm_shift',
});

/** A tab on which a hero becomes another one. */
abstract class ShiftTab extends RiteTab<ReturnType<typeof View.parts>> {
  protected readonly rite = TRANSFER_RITE;
  private panel!: ShiftPanel;

  protected abstract qualifies(god: GodPictorialInfo): boolean;

  override init() {
    this.build(View);
  }

  /**
   * Creates the panel that drawing, choosing and offering rely on, so it has to run before the tab
   * is first shown.
   */
  protected setUp(rules: ShiftRules, about: string, action: string) {
    this.ui.about.text = about;
    this.ui.button.title = action;
    // Since keepsMaterials is false, each choice of a target empties the materials, even if the
    // same model is chosen again.
    const host = { isBusy: () => this.locked, redraw: () => this.refresh(), keepsMaterials: false };
    this.panel = new ShiftPanel(this.ui.side, rules, host);
  }

  protected listed(gods: GodPictorialInfo[]) {
    // filter makes a new array, so the sort doesn't disturb the order in GodDataCtrl. Within an
    // element fewer stars come first: a hero with 5 stands before one with 6.
    return gods
      .filter(god => this.qualifies(god))
      .sort((a, b) => elementOf(a) - elementOf(b) || a.starCnt - b.starCnt || a.modelId - b.modelId);
  }

  protected chosenByItself(free: GodPictorialInfo[]) {
    // Heroes without a possible target are passed over, so that the tab doesn't open on one who
    // can't be changed.
    return free.find(god => this.panel.canChange(god));
  }

  protected drawPanel(god: GodPictorialInfo | undefined) {
    // Must come before the button: show() may clear the target, and the button is there only while
    // one is set.
    this.panel.show(god);
    this.ui.button.visible = this.panel.hasTarget;
  }

  protected offer(perform: (deed: Deed) => void) {
    return this.panel.offer(perform);
  }

  protected override accepts(god: GodPictorialInfo) {
    // Receives the possible targets, so that a hero with none is turned down before he replaces
    // the chosen one.
    return hasChoice(this.panel.targetsOf(god));
  }

  protected override onChoice() {
    // Another hero may reach other models, so the old target can't stand. The materials are left
    // until a new target is chosen.
    this.panel.clearTarget();
  }

  protected override onReset() {
    this.panel.clear();
  }
}

/** To another hero of the element, with level and stars. */
export class GodShiftPage extends ShiftTab {
  override initLogic() {
    super.initLogic();
    this.setUp(TRANSFER_RULES, lang('112021'), lang('112025'));
  }

  protected qualifies(god: GodPictorialInfo) {
    return canGoBack(god);
  }
}

/** To a hero of a kindred element, with divine fire as well. */
export class GodInheritPage extends ShiftTab {
  private top!: UI3DScene;

  override initLogic() {
    super.initLogic();
    this.setUp(INHERIT_RULES, '', lang('112027'));
    this.ui.side.m_arrow.url = `${ResPath.mainUrl}cc_jiantou.png`;
    // A second scene, on its own node, beside the one that the ceremony uses.
    this.top = new UI3DScene(this.ui.topEffect);
  }

  override onRemove() {
    super.onRemove();
    // The base class clears only the effects of the ceremony, so this scene has to be cleared
    // here.
    this.top.clearEffect();
  }

  protected qualifies(god: GodPictorialInfo) {
    return canInherit(god.modelId, god.starCnt, god.reincarnateLv);
  }

  protected override showStandingEffects() {
    super.showStandingEffects();
    this.top.loadEffectAtSprite('UIEffect_chuancheng_01', this.ui.topEffect, { x: 360, y: 647 });
  }
}
