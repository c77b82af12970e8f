/*
 * Shows a ranking of players and one of guilds on two tabs, each with the player's own place
 * beside the list. `fill` chooses which ranking each tab shows, and the pagers read that choice at
 * each call, so their counts and requests follow it. Each ranking answer leads to `refresh`, which
 * draws the open tab from the shared rankInfo and then lets both pagers go on.
 */
import { hasTold } from '../../../../core/orders';
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { RankFlag } from '../../../../data/config/battleRoyale/rules';
import type {
  BattleRoyaleGuildRank,
  BattleRoyaleRoleRank,
} from '../../../../data/nodes/battleRoyale/rankInfo';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { serverLabel } from '../../../../framework/utils/text';
import { ResBRRankMsg, ResBRSeasonInfoMsg } from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { Pager } from '../../../framework/widgets/pager';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { royaleData, royaleReq } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import { showPlayerBlock } from '../playerCards';
import { Side, TwoTabs } from './twoTabs';

const View = layout(PageBattleRoyale, 'BattleRoyaleRankDlg', {
  frame: 'm_bgCom',
  tab: 'm_tab',
  players: 'm_personalRank',
  guilds: 'm_guildRank',
  ownPlace: 'm_myPersonalRank',
  ownGuild: 'm_myGuildRank',
  type: 'm_type',
});

const PAGE = 10;
/** So many places have a look of their own. */
const BEST = 4;

type RankRow = ViewOf<'PersonalRankRow'> | ViewOf<'GuildRankRow'>;

/** The rankings of players and of guilds, fetched page by page. */
export class BattleRoyaleRankDlg extends dialog(View) {
  /**
   * Replaced as a whole by `fill`. The pagers' functions read it through `this` at each call, so
   * they need no rebuilding when the rankings change.
   */
  private flags = { personal: 0, guild: 0 };
  private tabs!: TwoTabs;
  private pagers: Pager[] = [];

  override initLogic() {
    const { tab, type, players, guilds, ownPlace, ownGuild } = this.ui;
    const { rankInfo } = royaleData();
    this.title = lang('107022');
    this.tabs = new TwoTabs(tab, type, () => this.refresh());
    players.rows<BattleRoyaleRoleRank>(drawPlayer);
    guilds.rows<BattleRoyaleGuildRank>(drawGuild);
    ownPlace.m_myRankTxt.text = ownGuild.m_myRankTxt.text = lang('jswdpm');
    this.pagers = [
      new Pager(players, {
        held: () => rankInfo.getPersonalRankCount(this.flags.personal),
        ahead: PAGE,
        ask: held => royaleReq().reqBRRRank(this.flags.personal, held, PAGE),
      }),
      new Pager(guilds, {
        held: () => rankInfo.getGuildRankCount(this.flags.guild),
        ahead: PAGE,
        ask: held => royaleReq().reqBRRRank(this.flags.guild, held, PAGE),
      }),
    ];
    this.listen(ResBRRankMsg, this.refresh);
  }

  /**
   * The flags are set before the pagers begin, as `held` and `ask` depend on them; in the other
   * order a pager could count and ask for the former ranking. The tabs are set up on the first
   * fill only, so a later one leaves the chosen tab open.
   */
  override fill([personal, guild]: readonly [personal: number, guild: number]) {
    this.flags = { personal, guild };
    for (const pager of this.pagers) pager.begin();
    if (this.isFirstFill)
      this.tabs.show(
        ['cs_icon_grpm', personal === RankFlag.score ? '205027' : '205028'],
        ['cs_icon_zmpm', guild === RankFlag.guilds ? '205029' : '205030'],
      );
    this.refresh();
  }

  override refresh() {
    const { type, players, guilds, ownPlace, ownGuild } = this.ui;
    const { rankInfo, season } = royaleData();
    const { personal, guild } = this.flags;
    // Between seasons no ranking is asked for.
    const isBetweenSeasons = hasTold(ResBRSeasonInfoMsg) && !season.hasSeason;
    // Only the open tab is drawn. Turning to the other calls `refresh` through TwoTabs, which then
    // draws that one from the data already held.
    if (type.selectedIndex === Side.personal) {
      drawPlayer(rankInfo.getMyPersonalRank(personal), ownPlace);
      players.items = rankInfo.getPersonalRanks(personal);
    } else {
      drawGuild(rankInfo.getMyGuildRank(guild), ownGuild);
      guilds.items = rankInfo.getGuildRanks(guild);
    }
    // `drawPlace` leaves the number empty for a player without a place, and `||=` fills in the
    // text only then, so a real place is kept. Before the first answer for a flag the place stays
    // empty, as it is not yet known; between seasons no answer is awaited.
    if (isBetweenSeasons || rankInfo.hasTold(personal)) ownPlace.m_rankNum.text ||= lang('nomingci');
    if (isBetweenSeasons || rankInfo.hasTold(guild)) ownGuild.m_rankNum.text ||= lang('nomingci');
    for (const pager of this.pagers) pager.goOn();
  }
}

/**
 * An undefined rank means that there is no entry, which turns `m_c1` to page 0. A rank of 0 or
 * less has an entry but shows no number. Rank 3 gives page 3 and the text 3; rank 7 is beyond
 * BEST, so it gives page 0 and the text 7.
 */
function drawPlace(row: RankRow, rank: number | undefined): void {
  row.m_c1.selectedIndex = Number(rank !== undefined);
  row.m_rank.selectedIndex = rank && rank > 0 && rank <= BEST ? rank : 0;
  row.m_rankNum.text = rank && rank > 0 ? String(rank) : '';
}

/**
 * Serves both the rows of the list and the player's own row. Without an entry only the place is
 * drawn, and the player block is not touched.
 */
function drawPlayer(entry: BattleRoyaleRoleRank | undefined, row: ViewOf<'PersonalRankRow'>): void {
  drawPlace(row, entry?.rank);
  if (entry) showPlayerBlock(row.m_player, entry.role);
}

function drawGuild(entry: BattleRoyaleGuildRank | undefined, row: ViewOf<'GuildRankRow'>): void {
  drawPlace(row, entry?.rank);
  if (!entry) return;
  const { badgeId, guildName, masterName, serverId, guildPower } = entry.guildInfo;
  row.m_guildIcon.url = ResPath.getMedal(badgeId);
  row.m_guildName.text = CutName(guildName);
  row.m_name.html = `${warpColorStr(GlobalConst.ORANGE, lang('516'))} ${CutName(masterName)}`;
  row.m_server.m_n1.text = serverLabel(serverId);
  row.m_power.m_Power.text = String(guildPower);
}
