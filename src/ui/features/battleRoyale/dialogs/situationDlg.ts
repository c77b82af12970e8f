/*
 * Shows a ranking of players that renews itself while it is open, with the player's own row apart.
 * Opening drops the places held and starts the pager. Each ranking answer leads to `refresh`,
 * which draws the rows, lets the pager go on and sets the timer for the next `reload`; the answer
 * to that closes the circle.
 */
import { GameConfig } from '../../../../core/gameConfig';
import { RankFlag } from '../../../../data/config/battleRoyale/rules';
import { BattleRoyaleRoleRank } from '../../../../data/nodes/battleRoyale/rankInfo';
import { lang, langList } from '../../../../framework/utils/lang';
import { serverLabel, shortNumberByUnit } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import { ResBRRankMsg } from '../../../../protocol/battleRoyale';
import { drawRoleHead } from '../../../common/players/roleHead';
import { dialog } from '../../../framework/dialog';
import { setGuildItem } from '../../../framework/icons/portraits';
import { layout } from '../../../framework/layout';
import { Pager } from '../../../framework/widgets/pager';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { MapUtils, royaleData, royaleReq } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import { ownRole, shortName } from '../playerCards';

const View = layout(PageBattleRoyale, 'BattleRoyaleSituationDlg', {
  heading: 'm_title',
  close: 'm_close',
  ranks: 'm_ranks',
  own: 'm_self',
  kills: 'm_kills',
  eliminations: 'm_eliminations',
  resources: 'm_resources',
});

const PAGE = 20;
/**
 * In milliseconds, counted from the latest `refresh`.
 */
const RELOAD_PERIOD = 20_000;
/**
 * Not above 0, so `drawEntry` leaves the place empty.
 */
const UNRANKED = -1;

const held = () => royaleData().rankInfo.getPersonalRankCount(RankFlag.situation);
const ask = (from: number, count = PAGE) => royaleReq().reqBRRRank(RankFlag.situation, from, count);

/** The players by their kills, eliminations and crystal, kept up to date. */
export class BattleRoyaleSituationDlg extends dialog(View) {
  private pager!: Pager;

  override initLogic() {
    const { heading, close, ranks, kills, eliminations, resources } = this.ui;
    heading.text = lang('115036');
    [kills.text, eliminations.text, resources.text] = langList('royaleColumns');
    // The host's own buttons cover the right corner there.
    if (GameConfig.IS_MINI_GAME) close.x = 0;
    ranks.rows<BattleRoyaleRoleRank>((entry, row) => {
      drawEntry(entry, row);
      row.m_you.visible = entry.role.id === MapUtils.getMyRoleId();
    });
    this.pager = new Pager(ranks, { held, ahead: PAGE, ask });
    this.listen(ResBRRankMsg, this.refresh);
  }

  override onDisplay() {
    // Answers may have come after the last closing, and the places have changed since.
    royaleData().rankInfo.clearPersonalRank();
    // The pager counts what is held, so the clearing above has to come first; otherwise it would
    // begin from the old count.
    this.pager.begin();
  }

  override refresh() {
    const { rankInfo } = royaleData();
    const { m_rank, m_win, m_eliminateCnt, m_res } = this.ui.own;
    // A player without an entry gets one made of his own role, so that his name, server, guild and
    // head are shown all the same.
    drawEntry(
      rankInfo.getMyPersonalRank(RankFlag.situation) ?? new BattleRoyaleRoleRank(UNRANKED, ownRole()),
      this.ui.own,
    );
    // Once the ranking has been told, an empty place means that the player has none, and the text
    // says so. Before that the zeros of the entry made above are no result, so they are blanked.
    if (rankInfo.hasTold(RankFlag.situation)) m_rank.text ||= lang('nomingci');
    else m_win.text = m_eliminateCnt.text = m_res.text = '';
    this.ui.ranks.items = rankInfo.getPersonalRanks(RankFlag.situation);
    this.pager.goOn();
    // Each answer puts off the pending reload. Without the clearing, several pages in a row would
    // each leave a timer of their own.
    clock.clear(this, this.reload);
    this.later(RELOAD_PERIOD, this.reload);
  }

  /** A ranking that is still short grows, and nobody can scroll to its end. */
  private reload() {
    // Asks again for the whole range held, and for at least one page: 45 held asks for 45, while 7
    // held asks for 20.
    ask(1, Math.max(held(), PAGE));
  }
}

function drawEntry(
  { rank, role, killCnt, eliminateCnt, resource }: BattleRoyaleRoleRank,
  row: ViewOf<'SituationRow'>,
): void {
  row.m_rank.text = rank > 0 ? String(rank) : '';
  row.m_win.text = String(killCnt);
  row.m_eliminateCnt.text = String(eliminateCnt);
  row.m_res.text = shortNumberByUnit(Number(resource));
  row.m_name.text = shortName(role);
  row.m_server.m_n1.text = serverLabel(role.serverId);
  setGuildItem(row.m_guild, role.guildName, role.guildBadge);
  drawRoleHead(row.m_head, role);
}
