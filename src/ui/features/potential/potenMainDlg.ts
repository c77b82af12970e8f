/*
 * Shows a god's potential slots and, for the chosen one, either the charge tab or the skill tab.
 * God, slot and tab are the dialog's state; taps and replies change it and then call `refresh`,
 * which fetches the god and passes it to `draw`. `draw` sets every part anew, both panels
 * included, so no part needs updating by itself. While the roulette plays, `locked` holds back
 * drawing, tab changes and slot changes, and the end of the spin makes up for the drawing.
 */
import { ResPath } from '../../../core/resPath';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { PotenDataNode } from '../../../data/nodes/gods/potenDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { DisplayNode } from '../../../platform/node';
import type { GodInfo, GodTalentBean } from '../../../protocol/godRecords';
import { ResGodTalentFillMsg, ResGodTalentFreeUseMsg } from '../../../protocol/talent';
import * as PotenUtils from '../../common/gods/potenUtils';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { setCellTap } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { openPotenSkillActDlg } from '../../framework/utils/uiOpeners';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PagePotential } from '../../packages/PagePotential';
import { ChargePanel } from './chargePanel';
import { SkillPanel } from './skillPanel';
import { FIRST_SLOT, slotIdIn, slotOf } from './slots';

/** Binds a tap as the dialog does. */
export type Click = (node: DisplayNode, fn: () => void) => void;

const View = layout(PagePotential, 'Main', {
  frame: 'm_n0',
  background: 'm_n1',
  tabs: 'm_n2',
  slot1: 'm_n4',
  slot2: 'm_n5',
  slot3: 'm_n6',
  chosen: 'm_chosen',
  shared: 'm_shared',
  charge: 'm_n7',
  skills: 'm_n8',
  slotsHint: 'm_n10',
  footnote: 'm_n11',
  reset: 'm_n13',
});

const Tab = { charge: 0, skills: 1 } as const;
const TAB_ICONS = ['tf_tab_charge', 'tf_tab_skill'];

/** The three slots of a god's potential: their attributes and their skills. */
export class PotenMainDlg extends dialog(View) {
  private godId = 0n;
  private mPos = FIRST_SLOT;
  private uiType: number = Tab.charge;
  private tabBar!: TabUI;
  private chargePanel!: ChargePanel;
  private skillPanel!: SkillPanel;

  /** Nothing gives the roulette's result away before it stops. */
  protected override get locked(): boolean {
    // Can't be read before `initLogic` has made the skill panel.
    return this.skillPanel.roulette.playing;
  }

  override initLogic() {
    const { frame, background, tabs, charge, skills, slotsHint, footnote, reset } = this.ui;
    this.title = lang('124040');
    background.url = `${ResPath.CommonUIPath}tf_bg.jpg`;
    slotsHint.text = lang('124008');
    footnote.text = lang('124034');
    reset.title = lang('ReSet');
    // The panels bind their taps through the dialog's own `click`, so they follow the same rules
    // as its other buttons.
    const click: Click = (node, fn) => this.click(node, fn);
    this.chargePanel = new ChargePanel(charge, click);
    this.skillPanel = new SkillPanel(skills, click);
    this.tabBar = new TabUI(tabs.m_tabUI);
    // This event comes before the change, so the tab can still be kept; `MSG_ITEM_CHANGED` below
    // comes when it is done.
    this.tabBar.on(TabUI.MSG_ITEM_CHANGING, this, () => this.locked && this.tabBar.preventChange());
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (tab: number) => {
      this.uiType = tab;
      this.refresh();
    });
    this.click(reset, () => openDialog(Type.PotenReset, this.godId, { others: this.mPos, isModal: true }));
    // Closing is never locked.
    onTap(frame.m_closeBtn, () => {
      // `onTap` goes past the dialog's own `click`, so the sound is played by hand.
      this.playBtnSound();
      this.onHideSelf();
    });
    this.listen(PotenDataNode.MSG_UPDATE_GOD_TALENT, (reply: { godId: bigint }) => this.onTalents(reply));
    this.listen(PotenDataNode.MSG_UPDATE_GOD_ATTR_CRIT, (reply: ResGodTalentFillMsg) => {
      // The panel shows one slot, so a crit for another god or slot has no cells to stand over.
      if (reply.godId === this.godId && reply.slotId === this.mPos) this.chargePanel.showCrit(reply);
    });
  }

  override get heroId() {
    return this.args;
  }

  /**
   * An opening starts on the charge tab with all attributes, at the slot given in `others`. `fill`
   * and `refresh` leave slot and tab alone, so these must be set before the first drawing.
   */
  override onOpen() {
    this.mPos = slotIdIn(this.dataVO?.others);
    this.uiType = Tab.charge;
    this.chargePanel.begin();
  }

  override fill(godId: bigint) {
    this.godId = godId;
    this.refresh();
  }

  override refresh(isCharged = false) {
    GodDataCtrl.Instance.drawGodInfo(this.godId, god => {
      // The god may arrive late. By then the dialog may have closed, turned to another god or
      // started the roulette, and in each case the drawing is dropped.
      if (this.hasParent && god.godId === this.godId && !this.locked) this.draw(god, isCharged);
    });
  }

  override onRemove() {
    // A held button and the roulette run on timing of their own and would outlast the dialog.
    this.chargePanel.stop();
    this.skillPanel.roulette.stop();
    this.showSharedSkill(-1);
  }

  private onTalents(reply: { godId: bigint }) {
    if (reply.godId !== this.godId) return;
    const god = GodDataCtrl.Instance.getGodInfoByGodId(this.godId);
    const talent = god && slotOf(god, this.mPos);
    const isLearnt = reply instanceof ResGodTalentFreeUseMsg && reply.slotId === this.mPos;
    // On the other tab nobody would see it, and everything would stand still.
    if (talent && isLearnt && this.uiType === Tab.skills) {
      // Drawing is held back during the spin, so the callback refreshes to show what the reply
      // changed. Only a skill id other than 0 opens the dialog of the new skill.
      this.skillPanel.spin(talent, skillId => {
        this.refresh();
        if (skillId) openPotenSkillActDlg(skillId);
      });
    } else this.refresh(reply instanceof ResGodTalentFillMsg);
  }

  private draw(god: GodInfo, isCharged: boolean) {
    const { tabs, charge, skills, reset } = this.ui;
    // A slot that its own reset has closed can't stay chosen.
    if (slotOf(god, this.mPos)?.lock) this.mPos = god.talents.find(slot => !slot.lock)?.slotId ?? this.mPos;
    // If slot 2 was chosen and is now locked while slot 1 is open, slot 1 is shown from here on.
    // With every slot locked the choice stays as it was.
    const talent = slotOf(god, this.mPos);
    if (!talent) return;
    const icons = TAB_ICONS.map(name => new TabItemInfo(`${ResPath.sysUrl}${name}.png`));
    this.tabBar.update(new TabUIParam(this.uiType, icons));
    charge.visible = this.uiType === Tab.charge;
    skills.visible = !charge.visible;
    tabs.m_name.text = lang(charge.visible ? '124033' : '124041');
    reset.visible = services.data.potenNode.getResetBackItem(this.godId, this.mPos).size > 0;
    for (const slot of god.talents) this.drawSlot(slot);
    this.chargePanel.show(this.godId, talent, isCharged);
    this.skillPanel.show(this.godId, talent);
    this.showSharedSkill(PotenUtils.getGodTalentSkillModelId(god));
  }

  private drawSlot(slot: GodTalentBean) {
    const { slot1, slot2, slot3, chosen } = this.ui;
    const { slotId } = slot;
    // Slot ids start at 1, so id 2 takes the second widget, and an id above 3 has none and is
    // passed over.
    const widget = [slot1, slot2, slot3][slotId - 1];
    if (!widget) return;
    const { hasRp, hasSkillRp } = services.data.potenNode;
    widget.name = `slot${slotId}`;
    widget.m_n8.visible = (this.uiType === Tab.charge ? hasRp : hasSkillRp)(this.godId, slotId);
    PotenUtils.showSlot(widget, slot);
    // Bound again at each drawing, so the tap goes by the slot's current lock: a locked slot leads
    // to `onLockClick` and is not chosen.
    setCellTap(widget, () => (slot.lock ? PotenUtils.onLockClick(slotId) : this.chooseSlot(slotId)));
    // Centres the frame on the chosen slot. A frame 100 wide around a widget 80 wide gives a
    // margin of 10, so it begins 10 to the left and 10 above.
    const margin = (chosen.width - widget.width) / 2;
    if (slotId === this.mPos) chosen.setPosition(widget.x - margin, widget.y - margin);
  }

  private chooseSlot(slotId: number) {
    // This tap is bound with `setCellTap` and not with the dialog's `click`, so the lock is
    // checked here.
    if (this.locked) return;
    this.playBtnSound();
    this.mPos = slotId;
    this.refresh();
  }

  private showSharedSkill(skillId: number) {
    const { shared } = this.ui;
    // Ids of 0 and below mean that there is no shared skill; `onRemove` passes -1 to hide it.
    shared.visible = skillId > 0;
    // The animation repeats without end, so it is stopped both before hiding and before starting
    // over for another skill.
    shared.m_t0.stop();
    if (!shared.visible) return;
    shared.m_icon.url = ResPath.getPotenIcon(skillId);
    shared.m_t0.play({ times: Infinity });
  }
}
