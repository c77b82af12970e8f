/*
 * Shows the ladder's rewards in one list whose rows and cells depend on the chosen tab. `show`
 * switches: it sets `Type` and `LuckType`, asks for what the tab needs and calls `refresh`, which
 * picks the rows and the method that draws them. The node's event runs `refresh` again with the
 * same tab and day, so an answer appears without moving the player elsewhere. Since the kind of
 * cell follows `Type`, type and rows must change together.
 */
import { CutName } from '../../../core/playerName';
import { sysPicture } from '../../../core/resPath';
import type { q_ladder_task } from '../../../data/config/arenas/ladderProtoMgr';
import type { Row } from '../../../data/config/table';
import { CrossLadderNode, LuckyDay } from '../../../data/nodes/arenas/crossLadderNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs, warpWords2 } from '../../../framework/utils/text';
import type { CrossLadderLuckyDog } from '../../../protocol/crossLadder';
import type { LadderPart } from '../../common/arenas/crossModes';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageCrossLadder } from '../../packages/PageCrossLadder';

const View = layout(PageCrossLadder, 'RewardDlg', {
  frame: 'm_n0',
  list: 'm_n1',
  tabs: 'm_n2',
  note: 'm_n5',
  yesterday: 'm_n9',
  today: 'm_n10',
  rankTitle: 'm_n11',
  nameTitle: 'm_n12',
  rewardTitle: 'm_n13',
  type: 'm_c1',
  day: 'm_c2',
});

/**
 * The numbers are also the pages of `m_c1`, the indexes of `CELLS` and the types in text 129009,
 * so they can't be renumbered here alone.
 */
export const LadderRewardType = { Daily: 0, Season: 1, Lucky: 2, Challenge: 3 } as const;
const { Daily, Season, Lucky, Challenge } = LadderRewardType;
const CELLS = ['Reward1', 'Reward1', 'Reward2', 'Reward3'];
/**
 * A band that ends here or higher has no upper end.
 */
const OPEN_END = 9_999_999;
const MEDALS = 3;

interface LadderRewardTab {
  type: number;
  title: string;
  icon: string;
  sort: number;
}
type Band = { q_range_begin: number; q_range_end: number };

/**
 * 4 to 4 gives `4`, 4 to 10 gives `4-10`, and 101 to 9999999 gives `101+`.
 */
export function rangeText({ q_range_begin: begin, q_range_end: end }: Band): string {
  if (end >= OPEN_END) return `${begin}+`;
  return begin === end ? String(begin) : `${begin}-${end}`;
}

/** What the ladder gives by the day and the season, to lucky ranks, and for challenges. */
export class LadderRewardDlg extends dialog(View) {
  private readonly node = services.data.LadderNode;
  private Type: number = Challenge;
  private LuckType: number = LuckyDay.today;

  override initLogic() {
    const { ui } = this;
    ui.yesterday.title = lang('129003');
    ui.today.title = lang('129004');
    ui.rankTitle.text = lang('129005');
    ui.nameTitle.text = lang('129006');
    ui.rewardTitle.text = lang('107026');
    this.click(
      ui.yesterday,
      () => this.LuckType !== LuckyDay.yesterday && this.show(Lucky, LuckyDay.yesterday),
    );
    // The day already on show is left alone, so pressing it again sends no request.
    this.click(ui.today, () => this.LuckType !== LuckyDay.today && this.show(Lucky));
    ui.tabs.rows<LadderRewardTab>(({ type, title, icon }, tab) => {
      Object.assign(tab, { title, icon });
      tab.m_n2.visible = type === Challenge && this.node.canGetReward;
      tab.m_state.selectedIndex = Number(type === this.Type);
      this.click(tab, () => type !== this.Type && this.show(type));
    });
    ui.list.steadyBy = (row: object) => row;
    // Reads `Type` when the list wants a cell, not when the dialog is set up.
    ui.list.itemProvider = () => `PageCrossLadder/${CELLS[this.Type]}`;
    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, this.refresh);
  }

  override fill(type: number | null = Challenge) {
    this.title = lang('107026');
    // A default value replaces `undefined` but not `null`, hence the test for a number. A test for
    // truth would not do, since `Daily` is 0. Later fills keep the tab and only ask again.
    if (this.isFirstFill) this.show(typeof type === 'number' ? type : Challenge);
    else {
      this.ask();
      this.refresh();
    }
  }

  override refresh() {
    const { ui, node, Type } = this;
    const { yesterdayLucky, todyLucky } = node.getData();
    ui.type.selectedIndex = Type;
    ui.day.selectedIndex = this.LuckType;
    ui.note.text = lang(Type === Lucky ? '129008' : '129007');
    // Set anew at each refresh, so that the mark of the chosen tab and the sign of a waiting
    // reward follow the current state.
    ui.tabs.items = tabs();
    if (Type === Daily)
      this.list(node.mgr.dailyProtos, (row, cell: LadderPart<'Reward1'>) =>
        drawBand(cell, row, row.q_rank_day_awards),
      );
    else if (Type === Season)
      this.list(node.mgr.seasonProtos, (row, cell: LadderPart<'Reward1'>) =>
        drawBand(cell, row, row.q_rank_season_awards),
      );
    else if (Type === Lucky)
      this.list(this.LuckType === LuckyDay.yesterday ? yesterdayLucky : todyLucky, this.drawLucky);
    else {
      // Puts the claimed tasks last and orders the rest by the number needed: with 5 claimed, the
      // tasks 5, 10 and 20 come as 10, 20, 5. `toSorted` makes a copy, so the order in
      // `taskProtos` stays.
      const taken = (id: number) => Number(node.hasGetReward(id));
      this.list(
        node.mgr.taskProtos.toSorted((a, b) => taken(a.q_id) - taken(b.q_id) || a.q_num - b.q_num),
        this.drawTask,
      );
    }
  }

  /** Each showing asks anew: what is kept may be of yesterday. */
  private show(type: number, day: number = LuckyDay.today) {
    // Emptied while `Type` still fits the old rows; their cells are of the old kind.
    this.ui.list.items = [];
    this.Type = type;
    this.LuckType = day;
    // The answer comes later by the event; until then `refresh` shows what the node holds.
    this.ask();
    this.refresh();
    this.ui.list.scrollPane.scrollToStart();
  }

  /**
   * Daily and season rewards come from the config tables and need no request.
   */
  private ask() {
    if (this.Type === Lucky) this.node.ReqCrossLadderLuckyRank(this.LuckType);
    if (this.Type === Challenge) this.node.ReqCrossLadderTaskInfo();
  }

  private list<Item, Cell>(items: readonly Item[], draw: (item: Item, cell: Cell) => void) {
    // The drawing is set before the items, which would otherwise be drawn by the method of the tab
    // before. `call` gives `this` to `drawLucky` and `drawTask`, which are passed unbound.
    this.ui.list.rows<Item>((item, cell) => draw.call(this, item, cell as Cell));
    this.ui.list.items = items;
  }

  private drawLucky({ rank, name }: CrossLadderLuckyDog, cell: LadderPart<'Reward2'>) {
    rollRewards(cell.m_n1, numberPairs(this.node.mgr.getLuckyReward(rank)));
    cell.m_n2.text = String(rank);
    // A rank without a name gets a dash.
    cell.m_n3.text = CutName(name) || '-';
  }

  /**
   * With 7 challenges made and 10 needed, the text ends in `(7/10)` and the button closes the
   * dialog so that the player can go and fight; at 10 it asks for the reward. Until the node knows
   * the tasks, both the count and the button are left out.
   */
  private drawTask({ q_id, q_num, q_desc, q_award }: Row<typeof q_ladder_task>, cell: LadderPart<'Reward3'>) {
    const { challCnt } = this.node.getData();
    const button = cell.m_n2;
    const isTaken = this.node.hasGetReward(q_id);
    const isDone = challCnt >= q_num;
    rollRewards(cell.m_n1, numberPairs(q_award));
    const made = `([color=${GlobalConst.DEEP_GREEN}]${challCnt}[/color]/${q_num})`;
    cell.m_n3.ubb = warpWords2(q_desc, q_num) + (this.node.knowsTasks ? made : '');
    button.visible = this.node.knowsTasks;
    // Taken is tested first, because a claimed task usually has its number reached as well and
    // would show as open to claim.
    button.m_type.selectedPage = isTaken ? 'taken' : isDone ? 'claim' : 'go';
    button.m_n2.text = isTaken ? '' : lang(isDone ? '132' : 'gotodo');
    button.touchable = !isTaken;
    this.click(button, () => (isDone ? this.node.ReqCrossLadderTaskReward(q_id) : this.onHideSelf()));
  }
}

/**
 * An entry of the text holds type, title, icon and place, parted by commas. The type must become a
 * number, or the strict comparison with `Type` would fail for every tab.
 */
function tabs(): LadderRewardTab[] {
  return langList('129009')
    .map(entry => entry.split(','))
    .map(([type, title, icon, sort]) => ({
      type: Number(type),
      title,
      icon: sysPicture(icon),
      sort: Number(sort),
    }))
    .sort((a, b) => a.sort - b.sort);
}

function drawBand(cell: LadderPart<'Reward1'>, band: Band, rewards: string): void {
  // Bands that begin at 1, 2 or 3 get the page of that number; one that begins at 4 gets page 0.
  cell.m_index.selectedIndex = band.q_range_begin <= MEDALS ? band.q_range_begin : 0;
  cell.m_n3.text = rangeText(band);
  rollRewards(cell.m_n2, numberPairs(rewards));
}
