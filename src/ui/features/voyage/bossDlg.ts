/*
 * Shows one boss event with its model, rewards and fight button, and sends the request to fight
 * it. fill stores the event; later messages redraw the button, or close the dialog once the voyage
 * no longer holds that event. The visibility of the cost, set by drawButton, is also what the
 * price getter reads, so the button must be drawn before the price is right.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { commonPicture } from '../../../core/resPath';
import { ifStillHere } from '../../../core/whereabouts';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { uiModels } from '../../../d3/ui/uiModels';
import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { SailRobProtoMgr } from '../../../data/config/voyage/sailRobProtoMgr';
import { type SailEvent, seaBossOf } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { mustWaitForFight } from '../../../data/zoneFights/confirmedFight';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { LvStr, numberPairs } from '../../../framework/utils/text';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { BossBean, type ResUWEventsChangeMsg } from '../../../protocol/voyage';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { onItemRender } from './shipParts';

const View = layout(PageOnePiece, 'BossDlgCom', {
  frame: 'm_n0',
  backdrop: 'm_n1',
  rewards: 'm_n3',
  fight: 'm_n4',
  caption: 'm_n5',
  label: 'm_n6',
  cost: 'm_n7',
});

const SEA_BOSS_MODEL = 4;

/** A sea boss. The first attack is free; to pursue it costs something. */
export class BossDlg extends dialog(View) {
  private event?: SailEvent;
  private scene!: UI3DScene;

  override initLogic() {
    const { backdrop, label, fight } = this.ui;
    this.title = lang('117015');
    label.text = lang('117016');
    backdrop.url = commonPicture('dhh_bg3.jpg');
    this.scene = new UI3DScene(backdrop);
    // Passed as a function, so the price can be worked out afresh from the button's state and the
    // bag instead of being fixed at creation.
    this.offers(fight, () => ({ costs: this.price, does: () => this.fight() }));
    this.listen(SailRobModel.MSG_UPDATE_SAIL_EVTS, ({ uwevents }: ResUWEventsChangeMsg) => {
      // The message only tells whether this event is concerned. The redraw reads the event kept
      // since fill, and with no event yet nothing matches.
      if (uwevents.some(({ eId }) => eId === this.event?.id)) this.drawButton();
    });
    for (const change of SailRobModel.EVENTS_MAY_BE_GONE)
      this.listen(change, () => {
        // These changes may concern other events, so the dialog stays open unless its own event is
        // gone. The skill panel is closed along with it.
        if (!this.hasGone()) return;
        this.onHideSelf();
        closeDialogByType(DialogWindowType.SkillInfoPanel);
      });
  }

  /**
   * False until fill has stored an event, so an empty dialog does not count as gone.
   */
  override hasGone() {
    return !!this.event && !voyage().getSailEvent(this.event.id);
  }

  override onDisplay() {
    const cost = numberPairs(SailRobProtoMgr.Instance.bossCost);
    drawByMeans(this.ui.cost, () => onItemRender(0, 'q_pursuit_consume', 20, true, cost, 0, this.ui.cost));
    voyage().startTimer();
  }

  override onRemove() {
    uiModels.leave(this.View);
  }

  override fill(event: SailEvent) {
    // An event of another kind leaves the dialog as it was, with the earlier event still in place.
    if (!(event.info instanceof BossBean)) return;
    this.event = event;
    // If seaBossOf finds nothing, the caption falls back to level 1 with an empty name, and no
    // model message is sent since monsterID is undefined.
    const { row, monster: monsterID, level = 1, name = '' } = seaBossOf(event.info.mId) ?? {};
    const model = { type: SEA_BOSS_MODEL, monsterID, scene3D: this.scene, progressBarLayer: this.ui.frame };
    if (monsterID) this.sendUIMsg(UIMsgType.model, { show: true, caller: this, ...model });
    rollRewards(this.ui.rewards, numberPairs(row?.q_award));
    this.ui.caption.text = `${LvStr}${level} ${name}`;
    this.drawButton();
  }

  private drawButton() {
    const boss = this.event?.info;
    if (!(boss instanceof BossBean)) return;
    // enterTime is a bigint, hence 0n. At 0n the cost stays hidden and the button has the title
    // 117017; above it the cost appears with the title 117107.
    const hasEntered = boss.enterTime > 0n;
    this.ui.cost.visible = hasEntered;
    this.ui.fight.title = lang(hasEntered ? '117107' : '117017');
  }

  /**
   * What a pursuit takes. Who has paid before, and then left the troops, may have too little left: only the server knows
   * whether he owes it.
   */
  private get price(): CostInfo[] {
    // A hidden cost means a first attack, so the price is an empty list.
    const costs = this.ui.cost.visible ? costsOf(SailRobProtoMgr.Instance.bossCost) : [];
    // If the bag lacks part of the cost, the list is emptied as well, so that the request can
    // still go out. With a cost of 10, holding 4 gives no price, while holding 10 gives the full
    // one.
    return services.data.BagData.lacking(costs).length ? [] : costs;
  }

  /** The node waits for the reply: this dialog is closed along the way. */
  private fight() {
    const { event } = this;
    const node = voyage();
    // The reply handler uses the local event and node, not the dialog's fields, so it still works
    // after the dialog has closed.
    if (event && !mustWaitForFight())
      node.reqDoEvent(
        event.id,
        node,
        ifStillHere((selector: ResZoneFightSelectorMsg) => node.onResZoneFightSelector(event, selector)),
        ResZoneFightSelectorMsg,
      );
  }
}
