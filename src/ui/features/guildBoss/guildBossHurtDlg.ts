/*
 * Lists the damage ranking of the season's boss and replays a chosen fight. The entries live in
 * GuildBossNode: displaying the dialog asks for the ranking, each update message sets the number
 * of rows, and scrolling towards the end of what is loaded asks for the next page. Rows read their
 * entry by index when they are drawn.
 */
import { GuildBossDataNode, RANK_PAGE_SIZE } from '../../../data/nodes/guild/guildBossDataNode';
import { GuildBossVideo, VideoFrom } from '../../../data/nodes/guild/guildBossVideo';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { type GuildSeasonBossDmgRankBean, ResGuildSeasonBossDmgRanksMsg } from '../../../protocol/guildBoss';
import {
  type BossView,
  barWidth,
  drawDamageRow,
  HurtWindow,
  placeCloseButton,
} from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';

/**
 * The bar's length for the entry at the top of the ranking.
 */
const FULL_BAR = 308;
const ROWS_AHEAD = 10;

/** The best fights against the season's boss, each with its replay. */
export class GuildBossHurtDlg extends dialog(HurtWindow) {
  private readonly node = services.data.GuildBossNode;
  /**
   * Videos by their id, kept until the dialog is displayed again.
   */
  private readonly videos = new Map<string, GuildBossVideo>();

  override initLogic() {
    const { frame, list, empty, own, type } = this.ui;
    this.title = lang('hurtRank');
    empty.text = lang('102042');
    type.selectedIndex = 0;
    own.visible = false;
    // The hidden own row leaves its space to the list, which now reaches down to that row's lower
    // edge. With own at 800 and 100 high, a list at 200 becomes 700 high.
    list.height = own.y + own.height - list.y;
    placeCloseButton(frame);
    list.itemRenderer = (index, row) => this.drawRow(index, row);
    list.on('scrollEnd', () => this.askNextPage(), this);
    this.listen(GuildBossDataNode.UPDATE_GUILD_BOSS_MSG, this.refresh);
  }

  override onDisplay() {
    this.videos.clear();
    this.node.ReqGuildSeasonBossDmgRanks();
  }

  override refresh() {
    const { length } = this.node.getData().hurtRankList;
    this.ui.list.numItems = length;
    // The notice waits for the first answer, or it would claim an empty ranking while the request
    // is still under way.
    this.ui.empty.visible = this.hasHeard(ResGuildSeasonBossDmgRanksMsg) && !length;
  }

  private drawRow(index: number, row: BossView<'item'>) {
    const { hurtRankList } = this.node.getData();
    const entry = hurtRankList[index];
    // An index beyond the current entries leaves its row untouched.
    if (!entry) return;
    // The first entry sets the scale, which relies on the ranking being sorted with the highest
    // damage in front.
    const width = barWidth(Number(entry.dmg), Number(hurtRankList[0].dmg), FULL_BAR);
    drawDamageRow(row, {
      role: new RoleInfo(entry.facade),
      rank: index + 1,
      damage: entry.dmg,
      width,
      isLabelled: !index,
    });
    row.m_cam.selectedIndex = 1;
    this.click(row.m_n28, () => this.replay(entry));
  }

  private replay(dmgRecord: GuildSeasonBossDmgRankBean) {
    const { videoId } = dmgRecord;
    // A fight without a video id has nothing to replay.
    if (!videoId) return;
    const { bossMId, lvMid } = this.node.getData();
    // A second tap on the same fight gets the same object again. A new one takes the boss and
    // level known at that moment.
    const video =
      this.videos.get(videoId) ??
      Object.assign(new GuildBossVideo(videoId), { bossMId, lvMid, fromType: VideoFrom.ranking, dmgRecord });
    this.videos.set(videoId, video);
    this.node.PlayVideoRecord(video);
  }

  private askNextPage() {
    const { hurtRankReqEnd, hurtRankPage } = this.node.getData();
    const first = this.ui.list.firstInView;
    // Asks ahead of the end: with pages of 20 and one of them loaded, scrolling to index 11 is
    // enough, as 11 + 10 exceeds 20. A negative index asks for nothing, nor does a ranking that
    // has reached its end.
    if (!hurtRankReqEnd && first >= 0 && first + ROWS_AHEAD > RANK_PAGE_SIZE * hurtRankPage)
      this.node.ReqGuildSeasonBossDmgRanks(hurtRankPage + 1);
  }
}
