/*
 * Draws the ladder page, with a row for each step holding its god, a free reward and a pack. Each
 * draw refills the shared info object from the activity's widgets and missions, then sets the
 * progress bar and the list, whose rows are drawn by drawStep. Taps on either button go back
 * through that object, while a choice for a pack's slot is sent straight to the node.
 */
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import type { ActOptionalReward } from '../../../data/nodes/activities/optionalReward';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { type ActivityButton, drawButton } from '../../common/activities/activityUtils';
import { type ActivityView, activityView } from '../../common/activities/activityView';
import { widget } from '../../common/activities/newActivityCom';
import { drawSlots, FILL_ALL_SLOTS } from '../../common/activities/packSlots';
import { fillList, showHero } from '../../common/activities/rewardIcons';
import { showItem } from '../../framework/icons/itemIcon';
import { Overlay } from '../../framework/icons/overlay';
import { Title32Info, type Title32ItemInfo } from './ladderInfo';

/** A ladder of rewards that a god climbs with its stars. */
export class NewActivityTitle_32 extends widget(activityView('title_32')) {
  private readonly info = new Title32Info();
  /**
   * Set by the first draw after the page is displayed, and cleared when it is displayed again.
   */
  private hasScrolled = false;

  override initLogic() {
    const { m_title1, m_title2, m_title3, m_panel, m_process } = this.ui;
    m_title1.text = lang('ladderGoal');
    m_title2.text = lang('free');
    m_title3.text = lang('ladderPack');
    // The progress comes as a share from 0 to 1.
    m_process.max = 1;
    m_panel.rows<Title32ItemInfo>((step, row) => this.drawStep(step, row));
  }

  override onDisplay() {
    this.hasScrolled = false;
  }

  override onResize() {
    this.fillPage();
  }

  draw() {
    const { info, ui } = this;
    // The id must be set first, as setBodyInfo finds the missions by it.
    info.setActivityId(this.activityId);
    info.setTitleInfo(this.widgets);
    info.setBodyInfo();
    this.sendUIMsg(UIMsgType.background, info.bgUrl, { ignoreAnim: true });
    if (info.time) this.SetText(info.time, ui.m_time);
    ui.m_desc.ubb = info.desc;
    ui.m_process.value = info.getCurProccess();
    ui.m_panel.items = info.rewards;
    // Scrolls after the items are set, and only on the first draw. Later draws, such as the one
    // after a claim, leave the list where the player has it.
    if (!this.hasScrolled) ui.m_panel.scrollTo(info.getCanGetIndex(), { first: true });
    this.hasScrolled = true;
  }

  private drawStep(step: Title32ItemInfo, row: ActivityView<'LadderStep'>): void {
    const { god, desc, freeRewards, freeButton, rechargeReward, rechargeButton } = step;
    showHero(row.m_god, god.modelId, god.star);
    row.m_desc.ubb = desc;
    // The star makes the names differ from row to row: a god with 6 stars gives free6 and pack6.
    row.m_freeButton.name = `free${god.star}`;
    row.m_rechargeButton.name = `pack${god.star}`;
    fillList(row.m_freeRewards, freeRewards, (icon, { itemModelId, num }) =>
      showItem(icon, itemModelId, num),
    );
    // The chosen values are passed on unchanged after the activity id.
    drawSlots(row.m_rechargeRewards, rechargeReward, Overlay.emptyHero, (...choice) =>
      this.node.ReqMissionDo(this.activityId, ...choice),
    );
    this.drawStepButton(row.m_freeButton, freeButton);
    // The pack is handed over so that its empty slots can hold back the purchase.
    this.drawStepButton(row.m_rechargeButton, rechargeButton, rechargeReward);
  }

  private drawStepButton(
    view: ActivityButton,
    button: ActButtonInfo | undefined,
    reward?: ActOptionalReward,
  ): void {
    // A step without this button hides it, and a row used before for another step needs it shown
    // again, so visibility is set both ways.
    view.visible = !!button;
    if (!button) return;
    drawButton(view, button.buttonInfo.text, button.buttonInfo.state === ButtonState.ready);
    // Only a pack can be refused here, and only while a slot is still open. The free button passes
    // no reward, which makes whyNot false.
    this.offers(view, () => ({
      whyNot: !!reward && !reward.isSelectedAll() && FILL_ALL_SLOTS,
      does: () => this.info.buyGift(button),
    }));
  }
}
