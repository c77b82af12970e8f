/*
 * Offers two deeds for one hero on two tabs: changing him into another or giving him up. The side
 * picks the panel, the texts and the rite; the panel makes the offer, and the shared Ceremony
 * carries it out. While that runs or after it is done, isBusy blocks tabs and offers. Success
 * closes this dialog and the detail page, and failure lets that page listen again.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { ResPath } from '../../../core/resPath';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { GodInfoPage } from '../../common/gods/godPage';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageGod } from '../../packages/PageGod';
import { Ceremony, type Deed, middleOf, RETURN_RITE, TRANSFER_RITE } from './ceremony';
import { askToTake } from './parts';
import { ReturnPanel } from './returnPanel';
import { ShiftPanel, TRANSFER_RULES } from './shiftPanel';

const View = layout(PageGod, 'GodShiftBackDlg', {
  frame: 'm_bgCom',
  sure: 'm_sure',
  about: 'm_desc',
  tabs: 'm_tabUI',
  shift: 'm_shift',
  back: 'm_back',
  ground: 'm_bg3',
});

/**
 * The values are both tab numbers and places in SIDES, so the two must keep the same order.
 */
const Side = { transfer: 0, back: 1 } as const;
const SIDES = [
  { rite: TRANSFER_RITE, about: '112021', action: '112006', icon: 'ship_2' },
  { rite: RETURN_RITE, about: '112022', action: '112007', icon: 'ship_4' },
] as const;
const TAB_WIDTH = 74;
const LEAVE_MS = 200;

/** Transfers or returns the hero of the detail page. */
export class GodShiftBackDlg extends dialog(View) {
  private side: number = Side.transfer;
  /** The deed is done, and the dialog about to close. */
  private isDone = false;
  private tabBar!: TabUI;
  private shift!: ShiftPanel;
  private back!: ReturnPanel;
  private ceremony!: Ceremony;

  protected override get locked() {
    return this.isDone;
  }

  /**
   * Wider than locked: it also holds while the ceremony is still running and may yet fail.
   */
  private get isBusy() {
    return this.isDone || this.ceremony.isBusy;
  }

  /**
   * Looked up on each use, because the hero in args may be out of date. It is undefined once he
   * has no record.
   */
  private get god(): GodPictorialInfo | undefined {
    return GodDataCtrl.Instance.getGodPicByGodId(this.args[0].godId);
  }

  override initLogic() {
    const { sure, tabs, shift, back, ground } = this.ui;
    this.title = lang('112004');
    ground.url = `${ResPath.CommonUIPath}tianshen_yp2.png`;
    this.back = new ReturnPanel(back, true);
    this.shift = new ShiftPanel(shift, TRANSFER_RULES, {
      isBusy: () => this.isBusy,
      redraw: () => this.refresh(),
      keepsMaterials: true,
    });
    // The detail page stops listening before the request goes out, so it doesn't react to the
    // change while the ceremony runs. A failure must undo this at once; otherwise onLeave does it.
    this.ceremony = new Ceremony(ground, this.View!, {
      beforeSending: () => GodInfoPage.Instance?.onRemoveListener(),
      failed: () => GodInfoPage.Instance?.resumeListening(),
      succeeded: () => this.leave(),
    });
    this.tabBar = new TabUI(tabs);
    this.tabBar.setListAlign(1);
    this.tabBar.setTabItemWidth(TAB_WIDTH);
    // The change is stopped before it happens, so the side can't switch under a running ceremony.
    this.tabBar.on(TabUI.MSG_ITEM_CHANGING, this, () => this.isBusy && this.tabBar.preventChange());
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (side: number) => this.showSide(side));
    this.offers(sure, () => this.offer);
  }

  /**
   * Takes back what leave has set, as the same dialog can be opened again for another hero.
   */
  override onOpen() {
    this.isDone = false;
    this.renewal = 'showsAnew';
    this.side = Side.transfer;
    this.shift.clear();
  }

  /**
   * Passes the present side to the tab bar, so filling again doesn't throw the player back to the
   * first tab.
   */
  override fill(_args: readonly [god: GodInfo]) {
    const tabs = SIDES.map(({ icon }) => new TabItemInfo(`${ResPath.getMenuIcon(icon)}.png`));
    this.tabBar.update(new TabUIParam(this.side, tabs));
    this.showSide(this.side);
  }

  /**
   * The order matters: visibility is set first because the later lines read it, and the panel is
   * shown before it is asked about its target. On the transfer side the button appears only once
   * there is a target; on the return side it is there at once.
   */
  override refresh() {
    const { sure, about, shift, back } = this.ui;
    shift.visible = this.side === Side.transfer;
    back.visible = this.side === Side.back;
    if (back.visible) this.back.show(this.god);
    else this.shift.show(this.god);
    const isStuck = shift.visible && !!this.god && !this.shift.canChange(this.god);
    about.text = lang(isStuck ? 'noChoice' : SIDES[this.side].about);
    sure.title = lang(SIDES[this.side].action);
    sure.visible = back.visible || this.shift.hasTarget;
  }

  override onRemove() {
    this.ceremony.clearEffects();
  }

  override onLeave() {
    this.ceremony.end();
    GodInfoPage.Instance?.resumeListening();
  }

  private showSide(side: number) {
    this.side = side;
    this.refresh();
    this.nextFrame(this.showStandingEffects);
  }

  private showStandingEffects() {
    const { below } = this.ceremony;
    const { ground } = this.ui;
    // Clears the other side's effects first, or they would pile up with each change of tab.
    below.clearEffect();
    for (const name of SIDES[this.side].rite.standing) below.loadEffectWithin(name, ground, middleOf(ground));
  }

  private get offer(): Offer {
    // A tap is swallowed without a reason being shown, as the ceremony can be seen running.
    if (this.isBusy) return { does() {} };
    const { rite } = SIDES[this.side];
    // hasParent is tested when the deed is performed, which may be some time after the tap if a
    // question had to be answered first.
    const perform = (deed: Deed) => this.hasParent && this.ceremony.perform(rite, deed, this.ui.ground);
    // Who becomes another hero keeps his place in his troops.
    if (this.side === Side.transfer) return this.shift.offer(perform);
    // In the airship the list asks this when he is chosen.
    return this.back.offer(deed => askToTake(this.args[0].godId, () => perform(deed)));
  }

  /** The heroes' page lies below the detail page. */
  private leave() {
    this.isDone = true;
    // A hero who has returned is gone.
    this.renewal = 'goesOn';
    // Waits 200 ms before closing; until then isDone keeps the dialog locked.
    this.afterEffect(LEAVE_MS, () => {
      closeDialogByType(DialogWindowType.GodShiftBackDlg);
      closeDialogByType(DialogWindowType.GodInfoPage);
    });
  }
}
