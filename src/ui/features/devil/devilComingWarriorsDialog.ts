/*
 * Shows the devils of the killer pool and, along a progress bar, the boxes for the day's targets.
 * `onDisplay` makes the boxes before `drawProgress` marks them, and then builds the list. News of
 * devils sets `isDirty`, which a timer passes on to `followNews`; that asks the server for more
 * when the list has run empty. The dialog depends on the event: it closes when the event does, and
 * leaving it is reported to the server.
 */
import { ResPath } from '../../../core/resPath';
import { whenTold } from '../../../core/whenTold';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/devilBefall';
import type { BossView } from '../../common/bosses/damageRow';
import { alertItemList1 } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';
import { DevilList } from './devilList';
import { DEVIL_NEWS, devils, LIST_PERIOD } from './parts';

const View = layout(PageBoss, 'KillerPool', {
  frame: 'm_bg',
  target: 'm_target',
  points: 'm_target_num',
  targets: 'm_boxes',
  list: 'm_list',
  tip: 'm_tip',
  refresh: 'm_bt_fresh',
});
const Box = layout(PageBoss, 'TargetBox', {});

const BOX_Y = -1;
/** The server has a bit for so many boxes. */
const MARKED_BOXES = 4;

const targetsOfDay = () => devils().getActivityInfo()?.dailyTarget.targets ?? [];
/**
 * Box `index` is claimed if its bit is set: a `bitState` of 5, binary 101, marks boxes 0 and 2 but
 * not 1. Boxes from index 4 on count as unclaimed, and so do the others until the progress is
 * known.
 */
const isClaimed = (index: number) =>
  index < MARKED_BOXES && ((devils().getKillerPoolDailyProgress()?.bitState ?? 0) & (1 << index)) !== 0;

/** The killer pool: devils that players of other servers have found, and the day's targets. */
export class DevilComingWarriorsDialog extends dialog(View) {
  private list!: DevilList;
  /**
   * In the order of the day's targets, so one index serves for the box, its target and its bit.
   */
  private boxes: BossView<'TargetBox'>[] = [];
  private isDirty = false;

  override initLogic() {
    const { target, tip, list, refresh } = this.ui;
    this.title = lang('devilPool');
    target.text = lang('101026');
    tip.text = lang('101027');
    this.list = new DevilList(list, {
      isFull: false,
      round: Math.ceil,
      devils: () => devils().getKillerBoss(),
      onFight: () => this.onHideSelf(),
    });
    this.offers(refresh, () => devils().poolRefresh);
    for (const news of DEVIL_NEWS) this.listen(news, () => (this.isDirty = true));
    this.listen(wire.ResDevilDailyTargetInfoMsg, this.drawProgress);
    this.listen(wire.ResDevilBefallActClosedMsg, () => this.onHideSelf());
    this.every(LIST_PERIOD, () => this.isDirty && this.followNews());
    this.every(SECOND, () => this.list.tick());
  }

  override hasGone() {
    return !devils().getActivityInfo();
  }

  override onDisplay() {
    this.makeBoxes();
    this.drawProgress();
    this.rebuild();
    if (!this.list.shown.length || !this.isFirstFill) devils().reqKillerPoolBossInfo();
  }

  override onLeave() {
    this.MsgDispatcher.sendNetData(new wire.ReqInformCloseRemotePoolMsg());
  }

  private followNews() {
    // Read before the rebuild, which changes `shown`. Only the step from some devils to none asks
    // the server, so an empty answer does not lead to request after request.
    const hadDevils = this.list.shown.length > 0;
    this.rebuild();
    // The last ones have left, and the server knows others.
    if (hadDevils && !this.list.shown.length) devils().reqKillerPoolBossInfo();
  }

  private rebuild() {
    this.isDirty = false;
    this.list.rebuild();
    this.list.tick();
  }

  private makeBoxes() {
    const { targets } = this.ui;
    const bar = targets.m_progress;
    const most = devils().getActivityInfo()?.dailyTarget.progressMax ?? 0;
    // Runs at each display, so the boxes of the last time have to go or they would pile up on the
    // bar.
    for (const box of this.boxes) box.dispose();
    bar.max = most || 1;
    this.boxes = targetsOfDay().map(({ point }, index) => {
      const box = Box.create();
      box.name = `box${index}`;
      box.m_num.text = String(point);
      // Centres the box on its share of the bar: with a bar 400 wide, a maximum of 100 and a point
      // of 25, the centre lies 100 from the bar's left end. With a maximum of 0 the box sits at
      // that end, and nothing is divided by zero.
      box.setPosition(bar.x + (most > 0 ? (bar.width * point) / most : 0) - box.m_box.width / 2, BOX_Y);
      targets.add(box);
      // Waits until the progress is known, because `openBox` decides by it whether to claim.
      this.click(box, () => whenTold(wire.ResDevilDailyTargetInfoMsg, () => this.openBox(index)));
      return box;
    });
  }

  private drawProgress() {
    const progress = devils().getKillerPoolDailyProgress()?.progress ?? 0;
    this.ui.points.text = String(progress);
    this.ui.targets.m_progress.value = progress;
    this.boxes.forEach((box, index) => {
      box.m_box.url = `${ResPath.newBoxName}${isClaimed(index) ? 2 : 1}.png`;
      // If the target is missing, the comparison with undefined is false and the box does not
      // glow.
      box.m_guang.visible = !isClaimed(index) && progress >= targetsOfDay()[index]?.point;
    });
  }

  private openBox(targetIdx: number) {
    const target = targetsOfDay()[targetIdx];
    // The event may have ended between the tap and the server's word.
    if (!target) return;
    const awards = target.awards.map(({ itemMId, num }) => [itemMId, num] as const);
    alertItemList1(awards, { title: lang('processreward'), subDesc: lang('102148', target.point) });
    // A claimed box still shows its awards, but sends no request.
    if (!isClaimed(targetIdx))
      this.MsgDispatcher.sendNetData(new wire.ReqDevilDailyTargetGetMsg({ targetIdx }));
  }
}
