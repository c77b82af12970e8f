/*
 * Draws a ranking as a tower and animates each build. `draw` fills the texts, costs and red points
 * and asks once per display for the ranking, which comes back through `buildFloors`. A press in
 * the build box sends a request; the server's parameter change then locks the panel, reloads the
 * ranking and leads through `buildFloors` and `land` to the unlocking. `isBuilding` holds back
 * touches and plain page redraws meanwhile, and `isScrollable`, measured in `onResize`, decides
 * whether the list slides before the floor lands.
 */
import { ResPath } from '../../../../core/resPath';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import type { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { inColor } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import { ease, stopTweens, tween } from '../../../../platform/tween';
import { ResWidgetParamsChangeMsg, type WidgetInfo } from '../../../../protocol/activities';
import type { CrossRankUnitInfo } from '../../../../protocol/rankings';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { THAT_IS_YOU } from '../../../common/players/roleHead';
import { openDialog } from '../../../framework/openDialog';
import { PageCmd } from '../../../framework/pages/pageCmd';
import { isReady } from '../missions';
import { RankPager } from '../rankings/rankPager';
import { isOwnRole, showPlayer } from '../rankings/rankRow';
import { BUILD_COUNT_PARAM, ICON_TITLES, TowerData } from './towerData';
import { drawFloor, drawHolder, type Floor } from './towerFloor';

const LIST_TOP = 7;
/** What a tower that fits leaves free for the build box. */
const BOX_HEIGHT = 134;
const Slide = { from: -274, ms: 500 } as const;
const Effect = { name: 'UIEffect_fangzishengji_01', x: 370, yAfterSlide: 19, y: 300, ms: 1500 } as const;
/** Milliseconds for which a build waits for the new floors. */
const PATIENCE = 5000;

/** A ranking drawn as a tower: each build puts a floor on top. */
export class TowerBuildPanel extends widget(activityView('TowerBuildCom')) {
  private readonly m_data = new TowerData();
  /**
   * Set with the first request, so that redraws of the page do not ask again; `onDisplay` clears
   * it.
   */
  private rankReq = false;
  private pager!: RankPager;
  private isScrollable = false;
  private isBuilding = false;
  private scene?: UI3DScene;

  override initLogic() {
    const { m_n0, m_n1, m_n4, m_n5, m_n6, m_n7, m_n9 } = this.ui;
    const { m_data: data } = this;
    m_n0.url = `${ResPath.CommonUIPath}hd_bbt_bg.jpg`;
    // a page that comes during a build is shown with the next one
    this.pager = new RankPager(m_n1, () => this.isBuilding || this.buildFloors(false));
    this.click(m_n4, () => openDialog(Type.TowerTaskServerDlg, data, { isModal: true }));
    this.click(m_n5, () => openDialog(Type.TowerRankDlg, data, { isModal: true }));
    this.click(m_n6, () => openDialog(Type.TowerTaskDlg, data, { isModal: true }));
    this.click(m_n9, () => openDialog(Type.TowerRewardPreviewDlg, data.rewardList, { isModal: true }));
    this.offers(m_n7.m_n3, () => ({ costs: data.missing, does: () => this.buildFloor() }));
    this.listen(ResWidgetParamsChangeMsg, this.onParamsChange);
  }

  override onDisplay() {
    this.rankReq = false;
    // A build may have been cut off when the panel was closed, with its lock still set.
    this.lock(false);
    // Shown anew after a login, it is drawn only when the activity has been told again.
    if (this.m_data.activityID) this.showMaterials();
  }

  override onRemove() {
    super.onRemove();
    this.MsgDispatcher.sendEvent(PageCmd.updateMoney, null);
    // The list may be halfway through its slide, so it is stopped and put back in its place.
    stopTweens(this.ui.m_n1);
    this.ui.m_n1.y = LIST_TOP;
    this.clearEffect();
  }

  override onResize() {
    const { m_n1: list } = this.ui;
    this.fillPage();
    // Measured at full height first, so that the room kept for the box does not decide whether the
    // floors overflow. In a view 1000 high the list gets 993; if the floors fit, it shrinks to
    // 859.
    list.height = (this.View?.height ?? 0) - LIST_TOP;
    this.isScrollable = list.scrollPane.contentHeight > list.scrollPane.viewHeight;
    if (!this.isScrollable) list.height -= BOX_HEIGHT;
    list.scrollPane.touch = this.isScrollable && !this.isBuilding;
    this.updateViewResize();
  }

  draw() {
    const { m_data: data } = this;
    const { m_n3, m_n4, m_n5, m_n6, m_n8 } = this.ui;
    data.setActivity(this.activityId, this.widgets);
    this.showMaterials();
    this.drawNote(m_n3, data.desc1);
    // Goes by position: the buttons must follow the order of `TowerIcon`.
    for (const [i, button] of [m_n4, m_n5, m_n6].entries()) {
      button.m_icon.url = data.icons[i].icon;
      button.m_title.text = data.icons[i].title || lang(ICON_TITLES[i]);
    }
    m_n4.m_rp.visible = data.serverTasks.some(task => isReady(task.button));
    m_n6.m_rp.visible = data.tasks.some(task => isReady(task.button));
    this.drawBuildBox();
    if (data.time) this.SetText(data.time, m_n8);
    // Without a state widget there is no ranking key yet, so the request waits for a later draw.
    if (!data.buildType || this.rankReq) return;
    this.rankReq = true;
    this.pager.reload(data.buildType);
  }

  private showMaterials(): void {
    this.MsgDispatcher.sendEvent(PageCmd.updateMoney, [this.m_data.hasItems]);
  }

  /** A note tells of a number, and shows only while that is above 0. */
  private drawNote(note: ActivityView<'TowerNote'>, text: WidgetInfo | undefined): void {
    if (text) this.SetText(text, note.m_title);
    // The parameters "text" and "3" show the note; "0" or a missing number hides it, since NaN is
    // not above 0.
    note.visible = !!text?.params[0] && Number(text.params[1]) > 0;
  }

  private drawBuildBox(): void {
    const { m_data: data } = this;
    const { m_n1: note, m_n2: costs, m_n3: button, m_n4: freeText } = this.ui.m_n7;
    const { attachParam } = data;
    // With 5 free builds and 2 made, 3 are left and the costs stay hidden. At 0 or below, the
    // costs take the place of the text.
    const free = data.freeBuildCount - data.buildCount;
    this.drawNote(note, data.desc2);
    const text = data.buildButton?.buttonInfo.text ?? '';
    button.title = attachParam > 1 ? `${text} × ${attachParam}` : text;
    freeText.ubb = free > 0 ? lang('212004', rich(inColor(GlobalConst.GREEN, free))) : '';
    costs.visible = free <= 0;
    fillList(costs, data.buildConsume, ({ m_icon, m_count }, { itemModelId, num }) => {
      // A count above 1 is the least number held of any material, so each one reaches it, and the
      // row shows that count instead of the price.
      const isEnough = attachParam > 1 || data.getItemNum(itemModelId) >= num;
      m_icon.url = itemIconUrl(itemModelId);
      m_count.text = String(attachParam > 1 ? attachParam : num);
      m_count.color = isEnough ? GlobalConst.GREEN : GlobalConst.RED;
    });
  }

  // building

  private buildFloor(): void {
    const { activityID, buildButton: button, attachParam } = this.m_data;
    if (button) this.OnMisButtonClick(activityID, button.index, button.ctrlIndex, true, attachParam);
  }

  /** The page redraws a frame later, so `buildCount` is still the old one. */
  private onParamsChange({ activityId, widgetParamChange }: ResWidgetParamsChangeMsg): void {
    const { m_data: data } = this;
    if (activityId !== data.activityID) return;
    // Only a rise counts as a build: with 7 known, a parameter "8" starts the animation and "7"
    // does nothing.
    const changes = widgetParamChange.find(({ widgetId }) => widgetId === data.widgetId)?.paramChangeInfo;
    if (!changes?.some(({ index, param }) => index === BUILD_COUNT_PARAM && Number(param) > data.buildCount))
      return;
    // Locked before the reload, so that a page arriving meanwhile does not draw the new floor
    // without its animation.
    this.lock(true);
    this.ui.m_n1.scrollTo(0);
    // Frees the panel if the ranking does not come. The method itself is passed, not an arrow
    // function, so that `unlock` can name the same function when it clears the timer.
    this.later(PATIENCE, this.unlock);
    this.nextFrame(() => this.pager.reload(data.buildType, () => this.buildFloors(true)));
  }

  private lock(isBuilding: boolean): void {
    this.isBuilding = isBuilding;
    this.ui.m_n7.m_n3.touchable = !isBuilding;
    this.ui.m_n1.scrollPane.touch = this.isScrollable && !isBuilding;
  }

  private unlock(): void {
    // Removes the waiting timer, which could otherwise end the lock of the next build too early.
    clock.clear(this, this.unlock);
    this.lock(false);
  }

  // floors

  private buildFloors(animate: boolean): void {
    const { m_n1: list } = this.ui;
    const units = this.node.getRankInfos(this.m_data.buildType);
    const { posY } = list.scrollPane;
    // The first pass lets `onResize` measure the real floors. Only a tower that overflows is then
    // filled again with an empty floor on top.
    this.showFloors(units);
    this.onResize();
    if (this.isScrollable) this.showFloors([undefined, ...units]);
    list.scrollPane.posY = posY;
    if (!animate) return;

    // Behind an empty floor the newest one is at 1. With no row at all there is nothing to
    // animate, and the lock ends at once.
    const top = list.rowOf(this.isScrollable ? 1 : 0);
    if (!top) this.unlock();
    else if (!this.isScrollable) this.nextFrame(() => this.land(top, Effect.y));
    else {
      top.visible = false;
      list.y = Slide.from;
      const complete = () => this.land(top, Effect.yAfterSlide);
      tween(list, { y: LIST_TOP }, Slide.ms, { ease: ease.backOut, complete });
    }
  }

  private showFloors(units: readonly (CrossRankUnitInfo | undefined)[]): void {
    const { m_n1: list } = this.ui;
    list.itemRenderer = (index, floor) => {
      const unit = units[index];
      // An occupied floor takes its number from the points. The empty one at index 0 counts the
      // list: 20 units and itself make 21 - 0 = 21.
      drawFloor(floor, unit ? Number(unit.points) : units.length - index, unit);
      if (unit) drawHolder(floor.m_n4, this.m_data.buildType, unit.unitId, role => this.showBuilder(role));
    };
    // Setting the number makes the list render, so the renderer must be in place before.
    list.numItems = units.length;
  }

  private showBuilder(role: RoleInfo): void {
    this.playBtnSound();
    if (isOwnRole(role)) services.showPrompt(THAT_IS_YOU);
    else showPlayer(role);
  }

  private land(floor: Floor, effectY: number): void {
    this.ui.m_n1.y = LIST_TOP;
    floor.visible = true;
    floor.m_build.selectedIndex = 1;
    floor.m_t0.play(() => {
      // If the panel closed during the transition, no effect is attached to the floor; the next
      // `onDisplay` lifts the lock.
      if (!floor.isOnStage) return;
      floor.m_build.selectedIndex = 0;
      this.unlock();
      this.clearEffect();
      this.scene = new UI3DScene(floor);
      this.scene.loadEffectAtSprite(Effect.name, floor, { x: Effect.x, y: effectY });
      this.later(Effect.ms, this.clearEffect);
    });
  }

  private clearEffect(): void {
    this.scene?.onDelete();
    this.scene = undefined;
  }
}
