/*
 * Shows the packs on offer as pages with a tab for each, in a base dialog that two small classes
 * fit to their kind of pack. `fill` asks for the details still missing, and `buildWhenComplete`
 * waits until all are there; then `_onChangeGiftMsg` fetches the packs, settles the page and lets
 * `show` draw them. Later messages and packs that run out of time take the same way again. These
 * steps share `packs`, `page` and `buttons`, which have to change together.
 */
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import {
  ActGiftPackInfo,
  activitiesOf,
  DailyPushPackInfo,
  type PackKind,
  type PushedPack,
  packsOnOffer,
} from '../../../data/nodes/activities/pushedPacks';
import { SpecialRedPoint } from '../../../data/nodes/activities/specialRedPoint';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import * as wire from '../../../protocol/activities';
import { ResDirectRechargeMsg } from '../../../protocol/recharge';
import { countdownHtml, drawButton } from '../../common/activities/activityUtils';
import { drawSlots, FILL_ALL_SLOTS } from '../../common/activities/packSlots';
import { fillList } from '../../common/activities/rewardIcons';
import { type ButtonKey, WaitingButton } from '../../common/activities/waitingButton';
import { dialog } from '../../framework/dialog';
import { Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { PageGiftPack } from '../../packages/PageGiftPack';

const ListView = layout(PageGiftPack, 'GiftPackList', {
  pages: 'm_giftPackList',
  tabs: 'm_list',
  previous: 'm_Front',
  next: 'm_After',
  close: 'm_close',
});

type PackPage = View<(typeof PageGiftPack)['components']['GiftPack']>;

/** The pack on which the dialog opens. */
export type PackArgs = readonly [activityId?: bigint, missionIndex?: number];

const TABS_IN_VIEW = 3;

/**
 * Two packs of activity 12 give "12 1,12 2". Equal texts mean the same packs in the same order,
 * even if the objects themselves are new.
 */
const namesOf = (packs: readonly PushedPack[]) =>
  packs.map(({ activityId, missionInfo }) => `${activityId} ${missionInfo.index}`).join();

/** Gift packs for a short time, one to a page. It closes when none is left. */
abstract class PushedPackDialog extends dialog(ListView) {
  override readonly renewal = 'showsAnew';
  protected abstract readonly kind: PackKind;
  private packs: readonly PushedPack[] = [];
  /**
   * Keyed by the pack object: redrawing a page finds its button again, while `show` empties the
   * map before it takes over new packs.
   */
  private readonly buttons = new Map<PushedPack, WaitingButton>();
  private page = 0;
  /**
   * The wish of the opener, kept while details are still on their way.
   */
  private opening: PackArgs = [];

  protected abstract hasRedPoint(pack: PushedPack): boolean;

  /** Each pack has a close button of its own. */
  override goBack() {
    this.onHideSelf();
  }

  /**
   * Worked out at each read, so it shrinks as the details arrive. An empty list means that the
   * packs can be built.
   */
  private get missing(): bigint[] {
    return activitiesOf(this.kind).filter(id => !services.data.ActivityNode.GetActivityInfoByID(id));
  }

  override initLogic() {
    const { pages, previous, next } = this.ui;
    this.clickSilently(previous, () => this.onArrow(-1));
    this.clickSilently(next, () => this.onArrow(1));
    // The pane has already moved when this comes, so only the marks have to follow.
    pages.on('scrollEnd', () => this.markPage(pages.page));
    this.every(1000, this.tick);
    this.listen(wire.ResActivityDetailInfoMsg, this.buildWhenComplete);
    this.listen(wire.ResActivitiesClosedMsg, () => this._onChangeGiftMsg());
    this.listen(wire.ResMissionInfoChangeMsg, () => this._onChangeGiftMsg());
    this.listen(wire.ResWidgetParamsChangeMsg, () => this._onChangeGiftMsg());
    // This message redraws the pages alone; the list of packs and the current page stay as they
    // are.
    this.listen(ResDirectRechargeMsg, () => pages.redraw());
  }

  override onOpen() {
    this.page = 0;
    // Begins empty and on the first page, so nothing from an earlier opening is left while the
    // details are awaited.
    this.show([]);
  }

  override onRemove() {
    this.stopButtons();
  }

  override fill(opening: PackArgs = []) {
    // Only the first filling may choose the page; a later one must not take the player back to the
    // pack he came for.
    this.opening = this.isFirstFill ? opening : [];
    for (const id of this.missing) services.data.ActivityNode.ReqActivityInfo(id);
    // Tried at once as well, because with nothing missing there is no request whose answer could
    // start it.
    this.buildWhenComplete();
  }

  private buildWhenComplete(): void {
    // With three details missing, the first two answers end here and the third goes on.
    if (this.missing.length) return;
    this._onChangeGiftMsg(this.opening);
    // From now on the player turns the pages.
    this.opening = [];
  }

  /** Without a pack to open on, the page stays. */
  private _onChangeGiftMsg([activityId, missionIndex]: PackArgs = []): void {
    const packs = packsOnOffer(this.kind);
    if (!packs.length) {
      // Having no packs while a detail is missing may be only for now, so the dialog closes only
      // when the details are complete.
      if (!this.missing.length) this.onHideSelf();
      return;
    }
    const isWanted = (pack: PushedPack) =>
      pack.activityId === activityId && pack.missionInfo.index === missionIndex;
    // `findIndex` gives -1 for a pack that isn't on offer, which becomes the first page.
    if (activityId !== undefined) this.page = Math.max(packs.findIndex(isWanted), 0);
    // The list may have grown shorter: page 2 of a list that now has two packs goes back to 0.
    if (this.page >= packs.length) this.page = 0;
    // While there are the same, the player may be on his way to another page.
    this.show(packs, activityId === undefined && namesOf(packs) === namesOf(this.packs));
  }

  private show(packs: readonly PushedPack[], keepsPlace = false): void {
    const { pages, tabs, close } = this.ui;
    // Noted before the lists are filled, so the page to go to stays the same even if `this.page`
    // is written in the meantime.
    const { page } = this;
    // Has to come before the drawing, which puts the buttons of the new packs into the same map.
    this.stopButtons();
    this.packs = packs;
    // Each page has its own; this one is for the time before they have come.
    close.visible = !packs.length;
    tabs.arrange({ align: packs.length > TABS_IN_VIEW ? 'left' : 'center' });
    fillList(tabs, packs, (tab, pack, index) => {
      tab.m_n0.url = pack.miniBg;
      tab.m_n1.visible = index === this.page;
      tab.m_n2.text = pack.name;
      this.click(tab, () => this.turnTo(index));
    });
    fillList(pages, packs, (view, pack) => this.drawPage(view, pack));
    if (keepsPlace) return;
    pages.scrollPane.page = page;
    this.markPage(page, false);
  }

  private onArrow(step: number): void {
    playSound(SoundType.CLOSE);
    this.turnTo(this.page + step);
  }

  private turnTo(page: number): void {
    // The arrows can ask for -1 or for one past the last. There is no pack there, so nothing
    // happens.
    if (page === this.page || !this.packs[page]) return;
    this.ui.pages.scrollPane.turnTo(page);
    // Marked now and not at `scrollEnd`, so a second press of an arrow counts from the page just
    // asked for.
    this.markPage(page);
  }

  private markPage(page: number, animated = true): void {
    const { tabs, previous, next } = this.ui;
    // Without packs this is 0 and not -1, which keeps the page at 0 and hides both arrows.
    const last = Math.max(this.packs.length - 1, 0);
    this.page = Math.min(page, last);
    previous.visible = this.page > 0;
    next.visible = this.page < last;
    // The tabs compare their index with `this.page`, so it has to be set before they are redrawn.
    tabs.redraw();
    tabs.scrollTo(this.page, { animated });
  }

  private drawPage(view: PackPage, pack: PushedPack): void {
    this.click(view.m_close, () => this.onHideSelf());
    view.m_name.text = pack.name;
    view.m_bg.url = pack.bigBg;
    view.m_add_1.ubb = pack.desc;
    view.m_add_2.text = lang('908');
    view.m_bg1.url = view.m_bg2.url = `${ResPath.CommonUIPath}hd_tslb_dl.png`;
    view.m_talk.visible = !!pack.reason;
    view.m_talk.m_content.ubb = pack.reason;
    view.m_time.html = countdownHtml(pack.cdInfo);
    drawSlots(view.m_list, pack.rewards, Overlay.add, (...choice) =>
      services.data.ActivityNode.ReqMissionDo(pack.activityId, ...choice),
    );
    this.drawBuyButton(view.m_button, pack);
  }

  private drawBuyButton(view: PackPage['m_button'], pack: PushedPack): void {
    view.visible = !!pack.button;
    if (!pack.button) return;
    const { index, ctrlIndex, buttonInfo } = pack.button;
    const key: ButtonKey = [pack.activityId, index, ctrlIndex];
    // The same pack keeps its button from one drawing to the next, so what the button holds isn't
    // lost when the page is redrawn.
    const button = this.buttons.get(pack) ?? new WaitingButton();
    this.buttons.set(pack, button);
    button.show(view, key, () => {
      drawButton(view, buttonInfo.text, buttonInfo.state === ButtonState.ready);
      view.m_redPoint.visible = this.hasRedPoint(pack);
    });
    // The request is handed to `button.press` and not sent directly, so that the button takes part
    // in each purchase.
    this.offers(view, () => ({
      whyNot: !pack.isSelectedAll() && FILL_ALL_SLOTS,
      does: () => button.press(() => services.data.ActivityNode.ReqMissionDo(...key)),
    }));
  }

  private tick(): void {
    // Comes before the countdowns, so that the loop below writes to the packs that are left when
    // one has run out.
    if (this.packs.some(pack => pack.time <= 0)) this._onChangeGiftMsg();
    for (const [index, { cdInfo }] of this.packs.entries()) {
      // Only the time is written, and only where the page has a row at present.
      const view = this.ui.pages.rowOf(index);
      if (view) view.m_time.html = countdownHtml(cdInfo);
    }
  }

  private stopButtons(): void {
    // Stopped before the map is cleared, since afterwards nothing here leads to the buttons any
    // more.
    for (const button of this.buttons.values()) button.stop();
    this.buttons.clear();
  }
}

export class ActGiftPack extends PushedPackDialog {
  protected readonly kind = ActGiftPackInfo;

  /**
   * Called from `drawBuyButton`, which has turned away packs without a button by then.
   */
  protected hasRedPoint({ button }: PushedPack): boolean {
    return SpecialRedPoint.Instace.activityDataRp.isButtonRp(button?.buttonInfo, ButtonState.ready);
  }
}

export class DailyPushPackDlg extends PushedPackDialog {
  protected readonly kind = DailyPushPackInfo;

  /**
   * The page has a red point in its layout, so this kind has to answer no to keep it hidden.
   */
  protected hasRedPoint(): boolean {
    return false;
  }
}
