/*
 * Shows what becomes of a road event once the team meets it: hit films over the figures, and for a
 * boss a life bar that drains. Timers run on `runClock` with the event object as their owner, so
 * `destroy` ends them in one call before it disposes of the view. For a boss, `setBOSSHp` has to
 * come before `reduceBOSSHp`, since it sets the full value that the bar is measured against.
 */
import { SetProcessRect } from '../../../framework/utils/styling';
import { HIT_TIME, type RunPart, runClock } from './parts';

/** What a road event does to the team. */
export interface RoadEvent {
  /** A `RoadKind`. */
  readonly kind: number;
  /** The table's numbers, see `q_temple_run_stage`. */
  readonly params: readonly (readonly number[])[];
  /** How many runners it costs. */
  readonly strength: number;
}

/** The place of an event's content among the children of its component. */
const CONTENT = 1;
const DRAIN_TIME = 1000;

/** An event on the road. */
export class EventObject {
  isTrigger = false;

  private hp = 1;
  private maxHp = 1;
  private drain = { from: 1, to: 1, since: 0 };

  constructor(
    readonly eventItem: RunPart<'BreakThroughEvent'>,
    readonly event: RoadEvent,
  ) {}

  fightMonster() {
    const group = this.content<'BreakThroughMonster'>();
    if (!group) return;
    const figures = group.m_node.children.map(child => child as RunPart<'MonsterFigure'>);
    for (const figure of figures) figure.m_shouji.visible = true;
    runClock.once(HIT_TIME, this, () => {
      if (!group.disposed)
        for (const part of [group.m_round, group.m_count, ...figures]) part.visible = false;
    });
  }

  fightChampion() {
    const champion = this.content<'BreakThroughLvBu'>();
    if (champion) champion.m_shouji.visible = true;
  }

  playFightBOSSEffect() {
    const boss = this.content<'BreakThroughBOSS'>();
    if (boss) boss.m_boss.m_shouji.visible = true;
    runClock.frameLoop(1, this, this.drawHp);
  }

  setBOSSHp(hp: number) {
    this.hp = this.maxHp = hp;
    this.drain = { from: hp, to: hp, since: runClock.now };
  }

  /** The bar drains to this value. */
  reduceBOSSHp(hp: number) {
    // The new drain starts from what the bar shows now, so a blow during a drain causes no jump:
    // 500 ms into a drain from 100 to 60 the bar stands at 80, and goes on from there.
    this.drain = { from: this.hp, to: hp, since: runClock.now };
  }

  killBOSS(done: () => void) {
    runClock.once(HIT_TIME, this, () => {
      const boss = this.content<'BreakThroughBOSS'>();
      if (boss) boss.m_boss.visible = false;
      done();
    });
  }

  destroy() {
    runClock.clearAll(this);
    this.eventItem.dispose();
  }

  private drawHp() {
    const { from, to, since } = this.drain;
    this.hp = Math.max(from + (to - from) * Math.min((runClock.now - since) / DRAIN_TIME, 1), 0);
    SetProcessRect(this.content<'BreakThroughBOSS'>()?.m_bar2top, this.hp, this.maxHp);
    // A target below zero still ends at exactly 0 through the lower bound above, and that stops
    // the loop. For a boss that survives, it runs on until `destroy`.
    if (this.hp === 0) runClock.clear(this, this.drawHp);
  }

  private content<Name extends 'BreakThroughMonster' | 'BreakThroughBOSS' | 'BreakThroughLvBu'>() {
    return this.eventItem.disposed
      ? undefined
      : (this.eventItem.children[CONTENT] as RunPart<Name> | undefined);
  }
}
