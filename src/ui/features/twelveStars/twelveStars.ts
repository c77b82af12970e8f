/*
 * Draws the tower as a scrolling list of palaces, with a row of buttons and a countdown to the
 * next reset. News from the data goes through `refresh`, which marks a scroll as due and leaves
 * the drawing to `performDisplayDelay` in the next frame. Taps are handed on to the functions in
 * `towerActions`. The 3D effect on the door depends on the list: it is cleared when scrolling
 * begins and loaded only once the list rests.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { q_starzone, StarSetting } from '../../../data/config/stars/twelveStarProtoManger';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { SweepState } from '../../../data/nodes/stars/twelveStarsNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { untilClock } from '../../../framework/utils/calendar';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { ResStarSglPanelInfoMsg } from '../../../protocol/starCopy';
import type { BackgroundOptions } from '../../framework/backgrounds/backgroundCmd';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { setGListDrag } from '../../framework/utils/listDrag';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { drawPalace, isDoor } from './palaceItem';
import { type Part, recoveryIcon } from './parts';
import * as actions from './towerActions';

const View = layout(PageTwelveStars, 'TwelveStarsCom', {
  levels: 'm_n0',
  shop: 'm_n1',
  countdown: 'm_n2',
  shopName: 'm_n3',
  recovery: 'm_n4',
  recoveryName: 'm_n5',
  sweep: 'm_n6',
  order: 'm_n8',
  assist: 'm_n10',
  orderName: 'm_n11',
});

const Func = { shop: 123, order: 802 } as const;
/**
 * `quality` must differ between the modes, because `sendBackground` tells by it alone whether the
 * picture has to change.
 */
const BACKGROUNDS = {
  normal: { quality: 0, picture: 'shier_bg5.jpg' },
  nightmare: { quality: -1, picture: 'shier_bg7.jpg' },
  hell: { quality: -2, picture: 'shier_bg6.jpg' },
} as const;
const Row = { x: 1, gap: 10, third: 223, fourth: 340 } as const;
const MIDNIGHT = 24;

/** The tower of the current mode, with its highest level at the top. */
export class TwelveStars extends page(View) {
  private readonly node = services.data.TwelveStarsNode;
  private levelIds: readonly number[] = [];
  /**
   * Undefined until the list has been placed once, so the first placing is a jump and later ones
   * can be animated.
   */
  private scrollIndex?: number;
  /**
   * The background last asked for. Undefined makes `sendBackground` send it again.
   */
  private quality?: number;
  private inScrolling = false;
  private scrollIsDue = false;
  private door?: Part<'PalaceItem'>['m_n9'];
  private doorScene?: UI3DScene;

  override initLogic() {
    const { ui, node } = this;
    const { data } = services;
    ui.shopName.text = getFuncName(Func.shop);
    ui.shop.m_icon.url = `${ResPath.twelveStarUI}shier_shop.png`;
    ui.orderName.text = getFuncName(Func.order);
    ui.order.m_icon.url = ResPath.getActivityIcon('icon_xgml');
    ui.assist.m_n3.text = lang(676);
    ui.recovery.name = 'recovery';
    ui.assist.name = 'assist';
    this.click(ui.shop, actions.openShop);
    this.click(ui.order, () => link_Click('Panel_128_802_2'));
    this.click(ui.recovery, () => openDialog(Type.RecoverHPWnd, CopyTypeName.copyStar));
    this.click(ui.assist, () => data.AssisGodsNode.openAssisGodsDlg(AssistKey.starZone));
    this.click(ui.sweep, () => {
      // One button serves two purposes: automatic fights where there is nothing to sweep, and the
      // sweep where it is offered or locked. With any other flag the tap does nothing.
      if (node.mSweepFlg === SweepState.none) actions.autoFightClick();
      else if (this.isAboutSweeping) actions.reqSweep();
    });

    // Which palaces are passed, and whether they can be swept.
    this.hideUntilTold(ResStarSglPanelInfoMsg, ui.levels, ui.sweep);
    ui.levels.scrollsToTapped = false;
    ui.levels.itemRenderer = (index, item) => this.renderStar(index, item);
    ui.levels.on('scroll', () => {
      // The door would leave its effect behind.
      if (!this.inScrolling) this.doorScene?.clearEffect();
      this.inScrolling = true;
    });
    ui.levels.on('scrollEnd', () => this.nextFrame(this.endScrolling));

    this.every(SECOND, this.drawCountdown);
    // When the countdown has run out, the server is asked for the state of the new round.
    this.whenOver(secondsToReset, () => node.ReqOpenStarPanel());
    this.listen(data.onFuncOpenChange, this.onFuncOpenChange);
    // Redraws without marking a scroll as due, so news about helpers doesn't move the list under
    // the player's finger.
    this.listen(data.onAssisGodsChange, () => this.nextFrame(this.performDisplayDelay));
    this.listen(data.onTwelveStarsChange, this.refresh);
    this.listen(Message.SOCKET_CLOSED, () => closeDialogByType(Type.StarsInfoDialog));
  }

  override onOpen() {
    closeDialogByType(Type.StarsInfoDialog);
  }

  override onDisplay() {
    this.node.ReqOpenStarPanel();
    setGListDrag(this.ui.levels);
  }

  /**
   * Forgetting `quality` makes the next opening send the background again. `inScrolling` is reset
   * because a page closed in mid-scroll may get no end of scrolling, and the door's effect would
   * then wait for it.
   */
  override onRemove() {
    this.doorScene?.clearEffect();
    this.quality = undefined;
    this.inScrolling = false;
  }

  override refresh() {
    this.drawCountdown();
    this.scrollIsDue = true;
    this.nextFrame(this.performDisplayDelay);
  }

  private get isAboutSweeping(): boolean {
    return this.node.mSweepFlg === SweepState.offered || this.node.mSweepFlg === SweepState.locked;
  }

  /**
   * The old effect and its frame loop go first, since drawing the list may find another door and
   * start the loop anew. `levelIds` must be set before `numItems`, because `renderStar` looks up
   * its level there.
   */
  private performDisplayDelay() {
    const { ui, node } = this;
    this.doorScene?.clearEffect();
    clock.clear(this, this.showDoorEffect);
    this.levelIds = node.q_star_zone_keys;
    ui.levels.numItems = this.levelIds.length;
    if (this.scrollIsDue) this.scrollToNextStep();
    this.sendBackground();

    ui.recoveryName.text = lang(671);
    ui.recovery.m_icon.url = recoveryIcon();
    const entries = services.data.AssisGodsNode.getAssisGodsInfo(AssistKey.starZone).values();
    const waiting = [...entries].filter(({ flg }) => flg === 0).length;
    ui.assist.visible = waiting > 0;
    ui.assist.m_n2.text = String(waiting);
    this.drawSweep();
    this.onFuncOpenChange();
    const current = q_starzone.find(node.mLevel);
    // While the current level is the door, the list can't be dragged.
    ui.levels.scrollPane.touch = !(current && isDoor(current));
  }

  /** To the first box that waits, or else to the current level. */
  private scrollToNextStep() {
    const { levelIds, node } = this;
    const box = levelIds.findIndex(id => node.hasBoxReady(id));
    // Aims one row before the target, so that the row above stays in view. A box at index 4 gives
    // 3. A target at index 0, or one that isn't in the list, would give a negative number and is
    // raised to 0.
    const index = Math.max((box < 0 ? levelIds.indexOf(node.mLevel) : box) - 1, 0);
    const animated = this.scrollIndex !== undefined && this.scrollIndex !== index;
    if (levelIds.length) this.ui.levels.scrollTo(index, { animated, first: true });
    // A jump raises no end of scrolling.
    if (!animated) this.endScrolling();
    this.scrollIndex = index;
    this.scrollIsDue = false;
  }

  private endScrolling() {
    this.inScrolling = false;
    if (this.door) clock.frameLoop(1, this, this.showDoorEffect);
  }

  private sendBackground() {
    const { isHellMode, isNightMareMode } = this.node;
    const { quality, picture } = BACKGROUNDS[isHellMode ? 'hell' : isNightMareMode ? 'nightmare' : 'normal'];
    if (quality === this.quality) return;
    this.quality = quality;
    const tiles: BackgroundOptions = { AniBg: true, Quality: quality };
    this.sendUIMsg(UIMsgType.background, ResPath.CommonUIPath + picture, tiles);
  }

  /**
   * A flag that is neither of the sweep states nor `none` leaves the button as it is, so a sweep
   * that nobody has told of isn't shown.
   */
  private drawSweep() {
    const { sweep } = this.ui;
    const { mSweepFlg, mAutoFight } = this.node;
    if (this.isAboutSweeping) sweep.visible = true;
    else if (mSweepFlg === SweepState.none) sweep.visible = !!mAutoFight;
    else return;
    sweep.title = lang(this.isAboutSweeping ? 'quickatk' : 675);
    sweep.m_color.selectedPage = mSweepFlg === SweepState.locked ? 'grey' : 'gold';
  }

  private onFuncOpenChange() {
    const { shop, shopName, recovery, recoveryName, assist, order, orderName } = this.ui;
    const { FuncOpenData } = services.data;
    shop.visible = shopName.visible = FuncOpenData.funcHasOpen(Func.shop);
    order.visible = orderName.visible = FuncOpenData.funcHasOpen(Func.order);
    let x: number = Row.x;
    // Only visible buttons take up room, so visibility is set before this loop. With three buttons
    // 100 wide, they stand at 1, 111 and 221.
    for (const button of [recovery, shop, assist, order].filter(({ visible }) => visible)) {
      button.x = x;
      x += button.width + Row.gap;
    }
    // Next to an open shop the order button gets a fixed place instead of the running one. This
    // has to come before the labels are centred: a label 60 wide under a button 100 wide at 111
    // goes to 131.
    if (shop.visible) order.x = assist.visible ? Row.fourth : Row.third;
    for (const [label, button] of [
      [recoveryName, recovery],
      [shopName, shop],
      [orderName, order],
    ])
      label.x = button.x + (button.width - label.width) / 2;
  }

  private renderStar(index: number, item: Part<'PalaceItem'>) {
    const level = q_starzone.find(this.levelIds[index]);
    if (!level) return;
    const { q_id: id } = level;
    drawPalace(item, level, index === 0, index === this.levelIds.length - 1);
    // Not the parts themselves: gears find those by their names.
    item.m_n1.m_n0.name = `palace${id}`;
    item.m_n5.m_n2.name = `box${id}`;
    item.m_n10.m_n2.name = `bigBox${id}`;
    item.m_n9.m_n0.name = `door${id}`;
    this.click(item.m_n1, () => actions.starClick(id));
    this.click(item.m_n5, () => actions.boxClick(level));
    this.click(item.m_n10, () => actions.boxClick(level));
    this.click(item.m_n9, actions.doorClick);
    this.clickSilently(item.m_n13, () => actions.selectGodClick(level));
    if (!isDoor(level)) return;
    // The item is remembered because the effect is loaded later, from the frame loop, when the
    // list is at rest.
    this.door = item.m_n9;
    clock.frameLoop(1, this, this.showDoorEffect);
  }

  /** Waits for the list to rest: loading would disturb a drag. */
  private showDoorEffect() {
    const { door } = this;
    if (door?.isOnStage && this.inScrolling) return;
    clock.clear(this, this.showDoorEffect);
    if (!door?.isOnStage) return;
    // The scene is bound to one door item and is made anew only when the list has drawn the door
    // in another item.
    if (this.doorScene?.node !== door) this.doorScene = new UI3DScene(door);
    this.doorScene.setAutoClear(true);
    const effect = this.node.hellOpen ? 'UIEffect_palace_open2' : 'UIEffect_palace_open1';
    this.doorScene.loadEffectAtSprite(effect, door, { x: -15, y: -200 });
  }

  private drawCountdown() {
    this.ui.countdown.ubb = `${ResPath.clockURL} [color=#00FF00]${toDateTime(secondsToReset())}[/color]`;
  }
}

/**
 * Counts by the server's clock, in seconds. A reset hour of 0 or an unreadable one becomes 24, the
 * end of the day.
 */
const secondsToReset = (): number =>
  untilClock(GameUtils.SrvZoneTimeMs, actions.setting(StarSetting.resetHour) || MIDNIGHT) / SECOND;
