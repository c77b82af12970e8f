/*
 * Shows a slot's active skill beside the one last rolled, and lets the player roll again, keep the
 * old skill or take the new one. God, slot and automatic state live in the shared potential node,
 * so the dialog reads them from there at each use. Requests go out through the node, and its
 * messages bring the dialog back to `refresh` or `showAuto`. One button both starts and stops
 * automatic rolling, depending on the node's state.
 */
import { costsOf } from '../../../data/config/gods/costs';
import { PotenProtoMgr } from '../../../data/config/gods/potenProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { rareSkill } from '../../../data/gods/precious';
import { PotenDataNode } from '../../../data/nodes/gods/potenDataNode';
import { activeSkillOf } from '../../../data/nodes/gods/talentRules';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodTalentBean } from '../../../protocol/godRecords';
import { ReqGodTalentSaveMsg, ReqGodTalentTransformMsg } from '../../../protocol/talent';
import { setSkillCom } from '../../common/gods/potenUtils';
import { mayKeep, mayRoll } from '../../common/gods/unseenRoll';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { type Offer, takeUp } from '../../framework/offers';
import { PagePotential } from '../../packages/PagePotential';
import { showCosts, slotOf } from './slots';

const View = layout(PagePotential, 'Switch', {
  frame: 'm_frame',
  activeTitle: 'm_activeTitle',
  rolledTitle: 'm_rolledTitle',
  active: 'm_active',
  rolled: 'm_rolled',
  costs: 'm_costs',
  wait: 'm_wait',
  keep: 'm_keep',
  save: 'm_save',
  roll: 'm_roll',
});

const protos = PotenProtoMgr.Instance;
/**
 * Looked up at each use; without a main row it is an empty price.
 */
const price = () => protos.main?.q_trans ?? '';

/**
 * Rolls other skills for a slot, by hand or by itself, until the player keeps one. The node knows which slot, and
 * closes the dialog when a skill is kept.
 */
export class PotenSwitchDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  /**
   * Tells how the dialog was opened, not whether rolling is under way: that is the node's
   * `isAuto`.
   */
  private rollsByItself = false;

  private get slot(): GodTalentBean | undefined {
    const { godId, slotId } = services.data.potenNode;
    const god = GodDataCtrl.Instance.getGodInfoByGodId(godId);
    return god && slotOf(god, slotId ?? 0);
  }

  override initLogic() {
    const { activeTitle, rolledTitle, wait, keep, save, roll } = this.ui;
    activeTitle.text = lang('potentialOldSkill');
    rolledTitle.text = lang('potentialNewSkill');
    keep.title = lang('potentialKeep');
    save.title = lang('potentialTake');
    keep.m_color.selectedPage = 'blue';
    wait.max = 1;
    // Passed as a function because the offer changes with `isAuto`: the same button rolls or
    // stops.
    this.offers(roll, () => this.offer);
    // What was rolled waits on, until he rolls again.
    this.click(keep, () => this.onHideSelf());
    this.offers(save, () => this.taking);
    this.listen(PotenDataNode.MSG_UPDATE_GOD_TALENT, this.refresh);
    this.listen(PotenDataNode.MSG_CHANGE_AUTOTRAN_STATE, this.showAuto);
    // Automatic rolling doesn't outlast the connection.
    this.listen(Message.SOCKET_CLOSED, () => {
      services.data.potenNode.isAuto = false;
    });
  }

  override get heroId() {
    return services.data.potenNode.godId ?? undefined;
  }

  /**
   * Opening with `true` prepares automatic rolling, but `isAuto` is set only once the offer has
   * been taken up.
   */
  override fill(rollsByItself = false) {
    this.rollsByItself = rollsByItself;
    this.title = lang(rollsByItself ? '124028' : '124011');
    const { godId } = services.data.potenNode;
    // The god's data may arrive after the dialog has been taken off its parent, so that is checked
    // before refreshing.
    if (godId) GodDataCtrl.Instance.drawGodInfo(godId, () => this.hasParent && this.refresh());
    // Each roll is paid for: what is only shown anew waits for the player.
    if (rollsByItself && this.isFirstFill) takeUp(() => this.offer);
  }

  override refresh() {
    const { active, rolled, costs, keep, save, roll } = this.ui;
    const { slot } = this;
    if (!slot) return;
    const activeId = activeSkillOf(slot);
    setSkillCom(active, activeId, activeId > 0, 0);
    setSkillCom(rolled, slot.modelId, slot.modelId > 0, 0);
    const hasRolled = slot.modelId > 0;
    // Keeping needs an old skill to keep. With active skill 0 and rolled skill 12, the player sees
    // the save button but no keep button.
    keep.visible = hasRolled && activeId > 0;
    save.visible = hasRolled;
    roll.m_color.selectedPage = hasRolled ? 'blue' : 'gold';
    showCosts(costs, price());
    this.showAuto();
  }

  /** What is only shown anew rolls on. */
  override onLeave() {
    services.data.potenNode.isAuto = false;
  }

  private showAuto() {
    const { isAuto, autoRate } = services.data.potenNode;
    const { wait, roll } = this.ui;
    wait.visible = isAuto;
    wait.value = autoRate;
    // While rolling, the button offers to stop. Otherwise its label follows the way the dialog was
    // opened, as the title does.
    roll.title = lang(isAuto ? 'potentialStop' : this.rollsByItself ? '124028' : '124011');
  }

  private get offer(): Offer {
    const { potenNode } = services.data;
    const { isAuto, godId, slotId } = potenNode;
    // While rolling runs by itself, or when no slot is known, the button costs nothing and just
    // clears `isAuto`.
    if (isAuto || !godId || !slotId) {
      return {
        does() {
          potenNode.isAuto = false;
        },
      };
    }
    const slot = { godId, slotId };
    return {
      costs: costsOf(price()),
      // The next roll takes the place of one that the player hasn't taken.
      loses: rareSkill(this.slot?.modelId),
      question: roll => {
        if (mayRoll(new ReqGodTalentSaveMsg(slot), new ReqGodTalentTransformMsg(slot))) roll();
      },
      does: () => {
        // If the dialog is gone by the time the offer is carried out, nothing is rolled.
        if (!this.hasParent) return;
        // Automatic mode just sets the flag here; the request for a single roll is sent in the
        // other branch alone.
        if (this.rollsByItself) potenNode.isAuto = true;
        else potenNode.ReqGodTalentTransform();
      },
    };
  }

  /**
   * God and slot are captured when the offer is made, so the question and the save request concern
   * the same slot even if the node moves on. What is lost here is the active skill, whereas a new
   * roll loses the rolled one.
   */
  private get taking(): Offer {
    const { slot } = this;
    const { potenNode } = services.data;
    const { godId, slotId } = potenNode;
    return {
      loses: slot && rareSkill(activeSkillOf(slot)),
      question: take => {
        // Rolling stops before the question is put, so no automatic roll replaces the skill being
        // decided on. It stays stopped if the answer is no.
        potenNode.isAuto = false;
        if (godId && slotId && mayKeep(godId, new ReqGodTalentTransformMsg({ godId, slotId }))) take();
      },
      does: () => {
        if (godId && slotId) potenNode.ReqGodTalentSave(godId, slotId);
      },
    };
  }
}
