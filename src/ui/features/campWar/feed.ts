/*
 * Shows records of the war as they come, as fading lines and as a banner for a streak. Both
 * classes work alike: `onPushLog` merely queues a record, and `onUpdate`, meant to be called again
 * and again, moves on by the time passed and takes at most one record from the queue. A pause
 * holds back new records while those on screen run out, and the queue keeps what arrives
 * meanwhile. `clear` drops both but does not lift a pause.
 */
import { ResPath } from '../../../core/resPath';
import { playSound } from '../../../core/soundType';
import type { CampLog } from '../../../data/nodes/campWar/campRecords';
import { campPicture } from '../../../data/nodes/campWar/campUtil';
import { toNumber } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { DisplayNode } from '../../../platform/node';
import { itemRoleHead } from '../../framework/icons/portraits';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { duellists, getIcon, isDuel, textOfLine } from './logLines';
import type { CampPart } from './parts';

// What happens in the war, shown over the map as it happens. The page gives both their frames.

type LogRow = CampPart<'LogItem'>;

const Height = { duel: 35, event: 65 } as const;
/** Design units in a millisecond. */
const SLIDE_SPEED = 0.25;

/** The lines at the left. They come at the foot, fade, and make room. */
export class CampLeftLog {
  private m_logQueue: CampLog[] = [];
  /**
   * The rows on screen, oldest first and from top to bottom; their places follow from this order.
   */
  private m_itemList: LogRow[] = [];
  private readonly m_pool: LogRow[] = [];
  private m_pause = false;

  constructor(private readonly m_ui: DisplayNode) {}

  onPushLog(line: CampLog): void {
    this.m_logQueue.push(line);
  }

  setPause(isPaused: boolean): void {
    this.m_pause = isPaused;
  }

  onUpdate(): void {
    const line = this.m_pause ? undefined : this.m_logQueue.shift();
    if (line) this.show(line);
    let place = 0;
    for (const row of this.m_itemList) {
      // `place` is the height of all rows above, and a row rises towards it without passing it.
      // After 16 ms a row at 65 whose place is 0 stands at 61.
      row.y = Math.max(row.y - SLIDE_SPEED * clock.delta, place);
      place += row.height;
    }
  }

  clear(): void {
    this.m_logQueue = [];
    for (const row of this.m_itemList) this.recycle(row);
  }

  private show(line: CampLog): void {
    const row = this.m_pool.shift() ?? createView(PagePowerWar, 'LogItem');
    const [first, second] = duellists(line);
    // Worked out before the row joins the list, so its own height does not count. Below a duel and
    // an event it starts at 35 + 65 = 100.
    row.y = this.m_itemList.reduce((sum, { height }) => sum + height, 0);
    row.height = isDuel(line) ? Height.duel : Height.event;
    row.m_c1.selectedIndex = Number(!isDuel(line));
    row.m_icon.url = getIcon(line);
    row.m_name1.text = first.name;
    row.m_name2.text = second.name;
    itemRoleHead(row.m_head1, { avatar: first.avatar, avatarFrame: first.frame });
    itemRoleHead(row.m_head2, { avatar: second.avatar, avatarFrame: second.frame });
    row.m_desc.ubb = textOfLine(line);
    this.m_itemList.push(this.m_ui.add(row));
    row.m_t0.play(() => this.recycle(row));
  }

  private recycle(row: LogRow): void {
    // The end of the animation and `clear` can both ask for this. Putting a row into the pool
    // twice would let two lines share it.
    if (!this.m_itemList.includes(row)) return;
    // Makes a new list instead of changing the old one, so that the loop in `clear` does not skip
    // rows.
    this.m_itemList = this.m_itemList.filter(other => other !== row);
    row.m_t0.stop();
    row.removeSelf();
    this.m_pool.push(row);
  }
}

/**
 * Sorted from the longest streak down, because `streakOf` takes the first entry that fits: 11
 * fails 51, 31 and 21 and gets 3kill. The last entry catches every lower number. The numbers in
 * the words do not follow the order of the streaks.
 */
const STREAKS = [
  { from: 51, word: 'slz_zi6', sound: '6kill' },
  { from: 31, word: 'slz_zi5', sound: '5kill' },
  { from: 21, word: 'slz_zi4', sound: '4kill' },
  { from: 11, word: 'slz_zi3', sound: '3kill' },
  { from: 6, word: 'slz_zi1', sound: '2kill' },
  { from: -Infinity, word: 'slz_zi2', sound: '1kill' },
] as const;
const HIDE_TIME = 3000;
/**
 * Shorter than `HIDE_TIME`, so a waiting record replaces the banner before it would hide.
 */
const CD_TIME = 300;

export const streakOf = (kills: number) => STREAKS.find(({ from }) => kills >= from)!;

/** The banner of somebody who wins fight after fight. */
export class SVSPKTip {
  private m_logQueue: CampLog[] = [];
  private m_hideDelay = 0;
  private m_cd = 0;
  private m_pause = false;

  constructor(private readonly m_ui: CampPart<'PKTip'>) {}

  onPushLog(line: CampLog): void {
    this.m_logQueue.push(line);
  }

  setPause(isPaused: boolean): void {
    this.m_pause = isPaused;
  }

  onUpdate(): void {
    this.m_hideDelay -= clock.delta;
    this.m_cd -= clock.delta;
    // Comes before the next record is taken, so a banner shown in this same call stays visible.
    // Both counters may run below zero, where just their sign matters. They also run during a
    // pause, so the banner still hides.
    if (this.m_hideDelay <= 0) this.m_ui.visible = false;
    const line = this.m_pause || this.m_cd > 0 ? undefined : this.m_logQueue.shift();
    if (line) this.show(line);
  }

  clear(): void {
    this.m_logQueue = [];
    // With no wait left over, the next record can be shown at the next update.
    this.m_hideDelay = this.m_cd = 0;
    this.m_ui.visible = false;
  }

  private show(line: CampLog): void {
    const { m_ui: ui } = this;
    const { word, sound } = streakOf(toNumber(line.params[0]));
    const [winner, loser] = duellists(line);
    ui.m_bg.url = campPicture('slz_pkk1');
    ui.m_word.url = campPicture(word);
    itemRoleHead(ui.m_head1, { avatar: winner.avatar, avatarFrame: winner.frame });
    itemRoleHead(ui.m_head2, { avatar: loser.avatar, avatarFrame: loser.frame });
    ui.m_camp1.url = ResPath.getCampIcon(winner.camp);
    ui.m_camp2.url = ResPath.getCampIcon(loser.camp);
    ui.m_name1.text = winner.name;
    ui.m_name2.text = loser.name;
    playSound(sound);
    ui.visible = true;
    ui.m_tAlpha.play();
    this.m_hideDelay = HIDE_TIME;
    this.m_cd = CD_TIME;
  }
}
