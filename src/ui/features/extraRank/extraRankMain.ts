/*
 * Shows the best three players, the player's own grade and the challenges left, and starts the
 * search for an opponent. The data sits in the extra rank's node: askForAll sends the requests,
 * the node's update messages call refresh, and refresh paints from the node. The time is redrawn
 * every second and the grade is asked for every five seconds. When secondsToNext runs out,
 * everything is requested again.
 */
import { commonPicture, sysPicture } from '../../../core/resPath';
import { playSound } from '../../../core/soundType';
import { whenTold } from '../../../core/whenTold';
import {
  ExtraRankProtoMgr,
  q_super_challenge_range,
  q_super_levelaward,
} from '../../../data/config/arenas/extraRankProtoMgr';
import { EXTRA_RANK } from '../../../data/nodes/arenas/extraRankDataNode';
import { ExtraRankModel } from '../../../data/nodes/arenas/extraRankModel';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { countInColour } from '../../../framework/utils/markup';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ResMyGradeInfoMsg } from '../../../protocol/superRank';
import { layTiles, wireColumn, wireSecretOrder } from '../../common/arenas/crossModes';
import { drawRole } from '../../common/arenas/crossRows';
import { ExRankUtils } from '../../common/arenas/exRankUtils';
import { itemRoleHeadnil } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import {
  openExRankChampDlg,
  openExRankReportDlg,
  openExRankRewardDlg,
} from '../../framework/utils/uiOpeners';
import { PageSuperDan } from '../../packages/PageSuperDan';

const View = layout(PageSuperDan, 'ExtraRankMain', {
  podium: 'm_n0',
  grade: 'm_n1',
  time: 'm_n2',
  column: 'm_n3',
  count: 'm_n4',
  defence: 'm_n5',
  match: 'm_n6',
  emblem: 'm_n9',
  tiles: 'm_n10',
  secret: 'm_n11',
  backdrop: 'm_n12',
  look: 'm_bg',
});

const SECRET_ORDER = 812;
const SHOP = 18;
const POLLING = 5000;
/** From left to right. */
const PODIUM = [
  { place: 2, picture: 'cf_q_red.png' },
  { place: 1, picture: 'cf_q_white.png' },
  { place: 3, picture: 'cf_q_orange.png' },
] as const;
type Place = (typeof PODIUM)[number];

/** The best three of the extra rank, the player's grade, and the way to a match. */
export class ExtraRankMain extends page(View) {
  private readonly node = services.data.ExtraRank;
  private readonly mgr = ExtraRankProtoMgr.Instance;
  /**
   * Does nothing until initLogic puts in the function that wireSecretOrder returns;
   * onFuncOpenChange calls it without a check.
   */
  private showSecret = () => {};

  override initLogic() {
    const { ui, node } = this;
    // The helpers below get click as a plain function, so it has to be bound or it would lose its
    // page.
    const click = this.click.bind(this);
    ui.grade.m_n2.text = lang('130001');
    ui.count.m_n2.text = lang('130002');
    ui.defence.title = lang('130003');
    ui.match.title = lang('130004');
    ui.emblem.url = commonPicture('cf_sys_hb.png');
    ui.backdrop.url = commonPicture('cf_bg1_pc.jpg');
    ui.look.selectedIndex = 1;
    ui.podium.rows<Place>((place, cell) => this.onPlayerHandler(place, cell));
    wireColumn(ui.column, click, {
      rankKind: RankKind.extraRank,
      shop: SHOP,
      champions: openExRankChampDlg,
      rewards: openExRankRewardDlg,
      reports: openExRankReportDlg,
    });
    this.offers(ui.count, () => node.tickets(), ui.count.m_more);
    click(ui.defence, () => node.ReqSelectGodDef());
    // Silent because openMatchDlg plays its own sound, which depends on whether a search starts.
    this.clickSilently(ui.match, this.openMatchDlg);
    this.showSecret = wireSecretOrder(ui.secret, click, SECRET_ORDER);

    const { m_n0, m_n1, m_n3, m_n4, m_n5, m_n6 } = ui.grade;
    // refresh may paint these parts before the first answer about the grade. Hiding them until
    // then keeps placeholder figures from the player.
    this.hideUntilTold(ResMyGradeInfoMsg, ui.count.m_n3, m_n0, m_n1, m_n3, m_n4, m_n5, m_n6);
    this.listen(services.data.onRPDataChange, this.onFuncOpenChange);
    this.listen(services.data.onFuncOpenChange, this.onFuncOpenChange);
    this.listen(ExtraRankModel.MSG_UPDATE_RANK_LIST, this.refresh);
    this.listen(ExtraRankModel.MSG_UPDATE_SEASON_INFO, this.refresh);
    this.listen(ExtraRankModel.MSG_UPDATE_MYGRADE_INFO, this.refresh);
    this.every(1000, this.setTime);
    this.every(POLLING, () => node.reqMyGradeInfo());
    this.whenOver(() => node.getData().secondsToNext, this.askForAll);
  }

  /**
   * Paints what the node already holds and only then asks for news, so the page isn't blank while
   * the answers are on their way.
   */
  override onDisplay() {
    this.onFuncOpenChange();
    this.refresh();
    this.askForAll();
    this.node.onMainUIOpenHandler();
  }

  override onResize() {
    super.onResize();
    layTiles(this.ui.tiles, sysPicture('sys_mask3_100black'));
  }

  override refresh() {
    const { ui, node } = this;
    this.setTime();
    // Without a row in the main table the free number counts as 0.
    ui.count.m_n3.ubb = `${countInColour(node.leftCnt)}/${this.mgr.q_super_main?.q_free_num ?? 0}`;
    // The places themselves are constant. Who stands on them is looked up in rankDic when a cell
    // is drawn.
    ui.podium.items = PODIUM;
    ui.match.m_rp.visible = node.getData().challenge > 0;
    this.updateMyGrade();
  }

  private askForAll() {
    this.node.reqExtraSeasonInfo();
    this.node.reqMyGradeInfo();
    this.node.reqExtraRankTop3();
  }

  private onFuncOpenChange() {
    this.showSecret();
    // A missing entry for the extra rank counts as 0 and hides the red dot.
    this.ui.column.m_n9.m_rp.visible = (services.data.RPData.getData().get(EXTRA_RANK) ?? 0) > 0;
  }

  private setTime() {
    this.ui.time.m_n1.ubb = this.node.seasonTime;
  }

  private openMatchDlg() {
    // Waits for the grade info, because before it the number of challenges left can't be relied on
    // and the wrong branch could be taken.
    whenTold(ResMyGradeInfoMsg, () => {
      // With no challenge left the press leads to buying a ticket and makes the usual button
      // sound. Otherwise the search sound plays and the request for a match goes out.
      if (this.node.leftCnt < 1) {
        this.node.buyTicket();
        this.playBtnSound();
      } else {
        playSound('search');
        this.node.reqExtraMatch(this);
      }
    });
  }

  private onPlayerHandler(
    { place, picture }: Place,
    cell: ViewOf<(typeof PageSuperDan)['components']['Podium']>,
  ) {
    const entry = this.node.getData().rankDic.get(place);
    cell.m_n0.url = commonPicture(picture);
    cell.m_n9.text = lang('130005');
    // The cell's states count from 0 by place, not by position: the left cell has place 2 and so
    // state 1.
    cell.m_index.selectedIndex = place - 1;
    cell.m_has.selectedIndex = entry ? 1 : 0;
    // The place may have been taken when the cell was last drawn. Its click is removed so that an
    // empty head doesn't open the former player's details.
    if (!entry) {
      cell.m_n3.off('click');
      itemRoleHeadnil(cell.m_n3, true);
      return;
    }
    drawRole(entry.roleInfo, cell.m_n3, cell.m_n4, cell.m_n8);
    ExRankUtils.SetGradeIcon(cell.m_n5, entry.grade, '', true);
    cell.m_n6.m_n1.text = String(entry.score);
    cell.m_n7.title = String(entry.likeCnt);
    // The answer is worked out by a function, so whether this player was liked today is judged
    // from the node's current data. whyNot is false while a like is still possible.
    this.offers(cell.m_n7, () => ({
      whyNot: this.node.getData().hasLikedToday(entry.roleId) && lang('102044'),
      does: () => this.node.reqLikeRankRole(entry.roleId),
    }));
    this.clickSilently(cell.m_n3, () => this.node.CheckPlayerInfo(entry));
  }

  private updateMyGrade() {
    const { grade, score, nextScore } = this.node.getData();
    const {
      m_n0: widget,
      m_n1: bar,
      m_n3: level,
      m_n4: nextLevel,
      m_n5: group,
      m_n6: nextGroup,
    } = this.ui.grade;
    // Looks up the player's grade and the one above it: grade 12 gives rows 12 and 13. At the
    // highest grade the second is undefined, which empties nextLevel and puts the text 130016 in
    // place of the next group.
    const [now, next] = [grade, grade + 1].map(id => q_super_challenge_range.find(id));
    ExRankUtils.SetGradeIcon(widget, grade, '', true);
    level.text = now?.q_level ?? '';
    // A grade names its group by q_biglevel, and the group's name comes from the award table.
    group.text = q_super_levelaward.find(now?.q_biglevel)?.q_name ?? '';
    nextLevel.text = next?.q_level ?? '';
    nextGroup.text = next ? (q_super_levelaward.find(next.q_biglevel)?.q_name ?? '') : lang('130016');
    // A nextScore of 0 means that there is no score to reach, so the bar is shown full as 1 of 1
    // with the bare score as its text. With a score of 30 and a nextScore of 120 it is a quarter
    // full and reads 30/120.
    bar.max = nextScore || 1;
    bar.value = nextScore ? score : 1;
    // At a score of 0 the fill is hidden altogether, unless there is no next score and the bar is
    // to look full.
    bar.m_bar.visible = !nextScore || score > 0;
    bar.m_title.text = nextScore ? `${score}/${nextScore}` : String(score);
  }
}
