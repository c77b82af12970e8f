/*
 * Draws one mine, counts down its waiting time and turns taps into requests. `setMine` takes in
 * the state and has yield, hammer and waiting time drawn from it. While time remains, a loop calls
 * `tick` each second, which lowers `remainTime` on the bean itself, so whoever shares the bean
 * sees the change. At zero `tick` passes the same bean through `setMine` again and then runs the
 * ready callback. An owner that drops the view early has to call `clearTime`, or the loop runs on
 * until the time is up.
 */
import { whenTold } from '../../../core/whenTold';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { MinePrompt } from '../../../data/nodes/copies/mineDataNode';
import { SECOND } from '../../../framework/utils/durations';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { type MineBean, ResMineInfoMsg } from '../../../protocol/mine';
import { onPress, onTap } from '../../framework/buttonEffects';
import { setBubbleIcon } from '../../framework/icons/labels';
import { boxTween } from '../../framework/utils/idleMotions';
import { type MineView, mineNode, minePicture, productIcon, protos, Target } from './parts';

/** A frame of the hammer's animation. */
const FRAME_MS = SECOND / 24;

/** One of the four mines on the page, the player's own or somebody else's. */
export class SceneMine {
  private readonly m_node = mineNode();
  private m_target: number = Target.own;
  private m_info: MineBean | undefined;
  private m_playerId = 0n;
  private m_cb: (() => void) | undefined;
  private readonly passed = new PassedSeconds();

  constructor(
    private readonly m_type: number,
    private readonly m_mine: MineView<'Mine'>,
  ) {
    m_mine.m_picType.selectedIndex = m_type;
    m_mine.m_pic.url = minePicture(`pit_${m_type}.png`);
    m_mine.m_collider.name = `mine_${m_type}`;
    m_mine.m_time.m_recover.name = `hurry_${m_type}`;
    // `onTouch` reads the mine when it runs, not when the tap is made, so it acts on what is held
    // by then.
    onTap(m_mine.m_collider, () => whenTold(ResMineInfoMsg, () => this.onTouch()));
    onPress(m_mine.m_time.m_recover, () => this._onRecover());
  }

  get type(): number {
    return this.m_type;
  }

  isSelf(): boolean {
    return this.m_target === Target.own;
  }

  /** The hammer begins at `frame`, or not at all below 0. `onReady` runs when the mine's waiting has ended. */
  setMine(target: number, mine: MineBean | undefined, playerId: bigint, frame: number, onReady?: () => void) {
    // Only another bean object resets the count. The seconds gathered for the old one are taken
    // and dropped here, or the first `tick` would subtract them from the new bean's time. The same
    // bean keeps its running loop.
    if (mine !== this.m_info) {
      this.clearTime();
      this.passed.take();
    }
    this.m_target = target;
    this.m_info = mine;
    this.m_playerId = playerId;
    // A call without `onReady`, like the one from `tick`, keeps the callback given earlier.
    this.m_cb = onReady ?? this.m_cb;
    if (!mine) return this.showNothing();
    const waits = mine.remainTime > 0;
    this.showYield(mine, waits);
    this.showWork(mine, waits, frame);
    this.showWaiting(waits);
  }

  clearTime(): void {
    clock.clear(this, this.tick);
    this.m_mine.m_hammer.m_t0.stop();
  }

  /** A server may tell of fewer mines than the view has places. The last one there may have been somebody else's. */
  private showNothing() {
    const { m_c2, m_hammer, m_bubble, m_item } = this.m_mine;
    m_c2.selectedIndex = 0;
    m_hammer.visible = m_bubble.visible = false;
    m_item.m_num.html = m_item.m_icon.url = '';
  }

  private showWaiting(waits: boolean) {
    const { m_c2, m_time } = this.m_mine;
    m_c2.selectedIndex = Number(waits);
    m_time.m_c1.selectedIndex = this.m_target;
    if (!waits) return this.clearTime();
    m_time.m_time.m_title.color = GlobalConst.WHITE;
    clock.loop(SECOND, this, this.tick);
    // Shows the time at once instead of a second later. Should it run out in this very call,
    // `tick` goes through `setMine` to `clearTime`, which stops the loop begun on the line before.
    this.tick();
  }

  private tick() {
    const mine = this.m_info;
    if (!mine) return;
    // Subtracts the seconds that have passed, not one per call, so a late call catches up. With 5
    // seconds left and 7 passed, the result is held at 0.
    mine.remainTime = Math.max(mine.remainTime - SECOND * this.passed.take(), 0);
    this.m_mine.m_time.m_time.m_title.text = secondToTimeStr(mine.remainTime / SECOND);
    if (mine.remainTime > 0) return;
    // The mine is drawn as ready, and its loop stopped, before the callback runs.
    this.setMine(this.m_target, mine, this.m_playerId, -1);
    this.m_cb?.();
  }

  private showYield({ index, level, stealPlayerIds }: MineBean, waits: boolean) {
    const { m_item, m_recover } = this.m_mine;
    const left = protos.getCurProfit(stealPlayerIds.length, this.m_type, level);
    const whole = protos.getProfit(this.m_type, level);
    // Reads as what the thieves have left over the full yield, such as 80/100. It stays empty
    // while the mine waits or when the table gives no yield.
    m_item.m_num.html = waits || !whole ? '' : warpColorStr(GlobalConst.DEEP_GREEN, `${left}/${whole}`);
    m_recover.text = waits ? lang('118003') : '';
    m_item.m_icon.url = productIcon(index);
  }

  private showWork(mine: MineBean, waits: boolean, frame: number) {
    const { m_hammer, m_bubble } = this.m_mine;
    m_hammer.visible = waits;
    m_bubble.visible = !waits && (this.isSelf() || this.m_node.canSteal(mine));
    if (waits) {
      // A hammer that is already playing isn't started again, so a redraw doesn't make it jump.
      // Frame 12 of 24 begins half a second in.
      if (frame >= 0 && !m_hammer.m_t0.playing)
        m_hammer.m_t0.play({ times: Number.POSITIVE_INFINITY, from: frame * FRAME_MS });
      return;
    }
    setBubbleIcon(m_bubble, protos.getItemMid(mine.index));
    if (!m_bubble.m_icon.data) boxTween(m_bubble.m_icon);
  }

  private onTouch() {
    const mine = this.m_info;
    if (!mine) return;
    if (this.isSelf()) this.m_node.reqMineHarvest(mine.index);
    else if (mine.stealPlayerIds.length >= (protos.mainCfg?.q_stolenmine_Times ?? 0))
      PromptProtoMgr.ShowText(MinePrompt.robbedBare);
    else this.m_node.reqMineSteal(this.m_playerId, mine.index);
  }

  private _onRecover() {
    const mine = this.m_info;
    if (mine) this.m_node.openRecoverDlg(this.m_type, mine, protos.getRecoverNeedNum(mine.remainTime));
  }
}
