/*
 * Stacks log entries as lines under a parent node, taking at most one from the queue in a frame. A
 * line slides in from the left, stays, fades, and then returns itself through the callback it was
 * made with. The column pools it and gives the others new target heights, towards which onFrame
 * moves them. Lines are reused, so create and play must set again whatever the last use changed,
 * such as alpha and x.
 */
import { CutName } from '../../../../core/playerName';
import { type BattleRoyaleLog, LogType } from '../../../../data/nodes/battleRoyale/log';
import { Message } from '../../../../framework/message';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { DisplayNode } from '../../../../platform/node';
import { stopTweens, tween } from '../../../../platform/tween';
import { drawRoleHead } from '../../../common/players/roleHead';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';

const Time = { slideIn: 500, usualStay: 2500, fade: 750 };
/** Pixels a millisecond. */
const RISE_SPEED = 0.25;
const NAME_LENGTH = 6;
/** Above and below a text, together. */
const TEXT_MARGINS = 16;

/** A column of lines that slide in, stay a while and fade; those below move up. */
export class LeftLog {
  private m_delay = Time.usualStay;
  private m_pause = false;
  private readonly m_logQueue: BattleRoyaleLog[] = [];
  private readonly m_itemList: LeftLogItem[] = [];
  private readonly m_pool: LeftLogItem[] = [];
  /**
   * The foot of the column, where the next line goes. It counts target heights, not where the
   * lines are while they still move.
   */
  private m_nowY = 0;
  private lastFrame = clock.now;

  constructor(private readonly m_ui: DisplayNode) {
    clock.frameLoop(1, this, this.onFrame);
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, this.forgetLines);
  }

  onPushLog(log: BattleRoyaleLog): void {
    this.m_logQueue.push(log);
  }

  setDelay(ms: number): void {
    this.m_delay = ms;
  }

  /**
   * Holds back new lines only. Those on screen still fade and move up, and the queue goes on
   * filling.
   */
  setPause(isPaused: boolean): void {
    this.m_pause = isPaused;
  }

  getOneItem(): LeftLogItem {
    return this.m_pool.shift() ?? new LeftLogItem(this.m_ui, item => this.recycle(item));
  }

  recycle(item: LeftLogItem): void {
    this.m_itemList.splice(this.m_itemList.indexOf(item), 1);
    this.m_pool.push(item);
    this.updateAllItemY();
  }

  /**
   * With lines of 40, 60 and 40, taking out the first leaves the targets 0 and 60, and the next
   * line goes to 100.
   */
  updateAllItemY(): void {
    this.m_nowY = 0;
    for (const item of this.m_itemList) {
      item.setY(this.m_nowY);
      this.m_nowY += item.getItem().height;
    }
  }

  dispose(): void {
    MsgDispatcher.Instance.removeListener(Message.CHANGE_ACCOUNT, this, this.forgetLines);
    clock.clearAll(this);
    for (const item of this.m_itemList) item.clear();
  }

  /** Some stay for minutes, and the next player may be on the map by then. */
  private forgetLines(): void {
    this.m_logQueue.length = 0;
    // recycle takes lines out of m_itemList, so the loop runs over a copy.
    for (const item of [...this.m_itemList]) {
      // The timer and the fade must stop before the line is pooled. Otherwise the fade could
      // recycle it again, and the pool would hold it twice.
      item.clear();
      item.getItem().removeSelf();
      this.recycle(item);
    }
  }

  private onFrame(): void {
    const log = this.m_pause ? undefined : this.m_logQueue.shift();
    if (log) {
      const item = this.getOneItem();
      // The target comes before create, which puts the line right there, so a new line slides in
      // sideways without rising first.
      item.setY(this.m_nowY);
      item.create(log);
      item.play(this.m_delay);
      this.m_itemList.push(item);
      // create has set the height by now, and the next line's place depends on it.
      this.m_nowY += item.getItem().height;
    }
    for (const item of this.m_itemList) item.onUpdate(clock.now - this.lastFrame);
    this.lastFrame = clock.now;
  }
}

/** One line: a text, or who has beaten whom. */
export class LeftLogItem {
  private readonly m_item = createView(PageBattleRoyale, 'EventComShow');
  private m_toY = 0;

  constructor(
    private readonly m_parent: DisplayNode,
    private readonly m_funRecycle: (item: LeftLogItem) => void,
  ) {}

  getItem(): DisplayNode {
    return this.m_item;
  }

  /** Where it is to go. */
  setY(y: number): void {
    this.m_toY = y;
  }

  create({ type, desc, winRole, failRole }: BattleRoyaleLog): void {
    const { m_item: line } = this;
    const { m_desc: told, m_player: duel } = line;
    this.m_parent.add(line);
    Object.assign(line, { y: this.m_toY, alpha: 1 });
    line.m_c1.selectedIndex = Number(type === LogType.text);
    if (type === LogType.text) {
      told.m_desc.html = UBB2HTML(desc);
      // The line takes the height of its text, as the column stacks by it. A text 24 high makes a
      // line of 40.
      line.height = told.height = told.m_desc.height + TEXT_MARGINS;
      return;
    }
    line.height = duel.height;
    for (const [role, head, name] of [
      [winRole, duel.m_head1, duel.m_name1],
      [failRole, duel.m_head2, duel.m_name2],
    ] as const) {
      if (role) drawRoleHead(head, role);
      name.text = CutName(role?.name, false, NAME_LENGTH);
    }
  }

  play(stay: number): void {
    const { m_item: line } = this;
    line.x = -line.width;
    tween(line, { x: 0 }, Time.slideIn);
    // The stay counts from the start of the slide. With the usual 2500 a line is at rest for 2000,
    // then fades for 750.
    clock.once(stay, this, () =>
      tween(line, { alpha: 0 }, Time.fade, { complete: () => this.m_funRecycle(this) }),
    );
  }

  onUpdate(elapsed: number): void {
    const { m_item: line, m_toY } = this;
    // Lines move only upwards, and max keeps them from passing the target. A frame of 16
    // milliseconds moves one by 4 pixels.
    if (line.y > m_toY) line.y = Math.max(line.y - RISE_SPEED * elapsed, m_toY);
  }

  clear(): void {
    clock.clearAll(this);
    stopTweens(this.m_item);
  }
}
