/*
 * Offers the difficulties of a maze, each with a button to sweep and one to fight. refresh reads
 * the current maze from the maze's data and runs again at each MAZE_CHANGED; drawRow then draws
 * one difficulty and ties its two buttons to offers with their lock, entries left and price. Both
 * buttons lead to spendEntry, which starts at once or buys an entry first.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { MazeDifficulty } from '../../../data/config/stars/starCopyMgr';
import { q_stars_maze_main } from '../../../data/config/stars/starCopyMgr';
import { q_special_troop } from '../../../data/config/zoneTables';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import {
  ReqStarsMazeEnterDiffMsg,
  ReqStarsMazeTicketMsg,
  ResStarsMazePanelMsg,
  ResStarsMazeTicketMsg,
} from '../../../protocol/starsMaze';
import { drawEntry } from '../../common/copies/difficultyButton';
import { honoursFor, powerWithHallow } from '../../common/ownTroops/ownTroops';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import { countText, MAZE_CHANGED, maze, mazePicture, tables } from './parts';

const View = layout(PageDailyCopy, 'OtherCopy', {
  frame: 'm_n0',
  header: 'm_n1',
  entries: 'm_n3',
  list: 'm_n4',
  name: 'm_n5',
  whoMayEnter: 'm_n6',
  power: 'm_n8',
});

type Row = ViewOf<(typeof PageDailyCopy)['components']['CopyChildItem']>;

/** As the formation window counts it. The player's own power would tell of heroes who may not enter. */
function powerInMaze(): number {
  // One list serves both terms, so that the honours are counted for the same heroes as the power.
  const gods = maze().strongestGods;
  return powerWithHallow(TroopIndex.starMaze, gods, CopyTypeName.starsMaze) + honoursFor(gods.length);
}

/** The difficulties of a maze, to walk or to sweep. Without an entry left, one is bought on the spot. */
export class StarCopyDiffDlg extends dialog(View) {
  override initLogic() {
    const { header, entries, list, power, whoMayEnter } = this.ui;
    this.title = lang('mazeDifficulty');
    // The header cuts a strip out of a picture for the whole screen.
    header.clip = true;
    // The picture is moved 22 to the left and 387 up, so the strip in view begins at its point
    // (22, 387) and is as large as the header.
    header.m_bg.setPosition(-22, -387);
    header.m_bg.setSize(720, 1280);
    power.m_n3.text = lang('106052');
    const tip = q_special_troop.drawn(TroopIndex.starMaze).q_fight_tip;
    whoMayEnter.text = ModeTextProtoManager.Instance.get_q_special_troop_desc(tip);
    list.rows<MazeDifficulty>((difficulty, row) => this.drawRow(difficulty, row));
    this.click(entries, () => takeUp(() => maze().tickets));
    this.listen(MAZE_CHANGED, this.refresh);
  }

  override refresh() {
    const { header, name, entries, power, list } = this.ui;
    const { fbId } = maze().getData();
    const row = q_stars_maze_main.find(fbId);
    // A maze without a row keeps the header's last picture, while its name is emptied below.
    if (row) header.m_bg.url = mazePicture(`${row.q_bg}.jpg`);
    name.text = row?.q_name ?? '';
    entries.m_n1.html = `${lang('106002')} ${countText(maze().leftCnt)}`;
    power.m_n2.m_Power.text = String(powerInMaze());
    list.items = tables.get_stars_maze_difficulty(fbId);
  }

  private drawRow({ q_difficulty: level, q_reward_show }: MazeDifficulty, row: Row) {
    const node = maze();
    // The level is the index into the list, and an entry has the form name_frame_colour. A level
    // without an entry gets an empty name and frame, and white as its colour.
    const [name = '', frame = '', color = 'ffffff'] = langList('127001')[level]?.split('_') ?? [];
    row.m_n1.url = `${ResPath.Icon}yuanzheng_di_${frame}.png`;
    row.m_n5.text = name;
    row.m_n5.color = `#${color}`;
    row.m_n4.visible = row.m_n6.visible = row.m_n7.visible = false;
    rollRewards(row.m_n2, numberPairs(q_reward_show));

    const offerEntry = (kind: 'sweep' | 'fight', button: Row['m_n8'], start: () => void) => {
      button.name = `${kind}${level}`;
      // Handed over as a function, so that lock, entries and price are read anew at each call.
      // With passDiffId 2, level 3 is open, since 3 > 3 is false, and level 4 carries the text of
      // the lock.
      const offer = drawEntry(button, kind, () => ({
        told: ResStarsMazePanelMsg,
        lock: level > node.getData().passDiffId + 1 && lang('106051'),
        free: node.leftCnt,
        forSale: node.leftBuyCnt,
        price: tables.ticketPrice(node.getData().todayBuyCnt),
        does: () => this.spendEntry(start),
      }));
      this.offers(button, offer);
    };
    // Sweeping takes a difficulty already passed, fighting also allows the next one: with
    // passDiffId 2, level 3 can be fought but not swept.
    row.m_canSweep.selectedPage = level <= node.getData().passDiffId ? 'yes' : 'no';
    offerEntry('sweep', row.m_n3, () => node.ReqStarsMazeSweep(level));
    offerEntry('fight', row.m_n8, () => node.ReqStarsMazeEnterDiff(level));
  }

  /**
   * Here start is the request to sweep or to enter, held back until an entry is there to be spent
   * on it.
   */
  private spendEntry(start: () => void) {
    // Who is on his way into the maze can't sweep it.
    if (orders.mustWaitFor(new ReqStarsMazeEnterDiffMsg({ fbId: maze().getData().fbId }))) return;
    // With 1 entry left start runs at once. With 0, one ticket is asked for first, and start goes
    // along with that request to follow its answer.
    if (maze().leftCnt > 0) start();
    // Who has left before the entry is bought keeps it.
    else this.request(new ReqStarsMazeTicketMsg({ count: 1 }), ResStarsMazeTicketMsg, start);
  }
}
