/*
 * Fills the result window after fights for rank or points. Each class lets the base prepare the
 * window first, then picks its page by win or loss and writes its own figures. Most figures are
 * looked up by key; for a fight seen from a report, some come from the opening data instead. The
 * match of several fights differs: it lists the outcome of each one and picks its page by whether
 * there are any to list.
 */
import { ResPath } from '../../../../core/resPath';
import { RoundResult } from '../../../../data/replays/replayObject';
import type { FightResult } from '../../../../data/replays/resultData';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { ArenaReportInfo } from '../../../../protocol/arena';
import { ReqArenaRankPanelItemsMsg } from '../../../../protocol/zoneFight';
import { ExRankUtils } from '../../../common/arenas/exRankUtils';
import { setObjPos } from '../../../framework/utils/placing';
import { Page, resultMark } from '../resultView';
import { WarResultCmd } from '../warResultCmd';

const { DEEP_GREEN, DEEP_RED } = GlobalConst;
/** The types of the extra rank's reports in which the player was attacked. */
const DEFENDED = [10, 11];
/**
 * `won` and `lost` are the heights of the points line on the two pages, and `gap` is the space
 * between its two fields.
 */
const POINTS_LINE = { won: 228, lost: 221, gap: 10 };
const RankChange = { none: 0, better: 1, worse: 2 } as const;

export class WarResult_ARENA extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    this.choose({ page: this.isVin ? Page.arenaWin : Page.arenaLoss });
    const { m_rankLabel, m_rank, m_arrow, m_change, m_n174, m_points, m_n256 } = this.ui.arena;
    const change = this.getDynamiInfosByKey('rankChange');
    m_rankLabel.text = lang('resultRank');
    m_rank.text = String(this.getDynamiInfosByKey('rankNew'));
    // The arrow alone tells the direction, so the number beside it goes without a sign. With no
    // change, or none told, both stay empty.
    m_arrow.url = change ? `${ResPath.sysUrl}sys_pic_jiantou${change > 0 ? 1 : 2}.png` : '';
    m_change.text = change ? String(Math.abs(change)) : '';

    const [before, now] = this.points;
    const gain = now - before;
    m_n174.text = lang('resultPoints');
    // From 1200 to 1215 this reads 1200 followed by +15 in green; with equal points the second
    // part is left out.
    m_points.html = `${before}${gain ? warpColorStr(gain > 0 ? DEEP_GREEN : DEEP_RED, signed(gain)) : ''}`;
    m_n256.text = '';
  }

  private get points(): [before: number, now: number] {
    const { data } = this.others;
    // The report of an earlier fight carries its own points and goes before the keyed values.
    // `data` is tested first because `in` throws on undefined.
    const report = data && 'report' in data && data.report;
    if (report instanceof ArenaReportInfo) return [report.oldPoints, report.nowPoints];
    return [this.getDynamiInfosByKey('pointsOld'), this.getDynamiInfosByKey('pointsNew')];
  }

  override onRemove() {
    super.onRemove();
    // The answer opens a window. A replay that begins now ends on this result again, and has it then.
    if (services.uiSystem.inCopyResuiting) this.MsgDispatcher.sendNetData(new ReqArenaRankPanelItemsMsg());
  }
}

export class WarResult_EXTRA extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    this.choose({ page: this.isVin ? Page.extraWin : Page.extraLoss });
    const { extra } = this.ui;
    const { m_grade, m_points, m_change } = extra;
    ExRankUtils.SetGradeIcon(m_grade, this.getDynamiInfosByKey('newGrade'), '', true);
    m_points.text = String(this.getDynamiInfosByKey('pointsNew'));

    const change = this.getDynamiInfosByKey('cpoints');
    // To lose nothing is good news for a defender, to gain nothing is bad news for an attacker.
    const isGood = change ? change > 0 : this.isDef;
    // A change of 0 needs its sign written by hand: a defender sees -0 in green, an attacker +0 in
    // red.
    m_change.text = change ? signed(change) : this.isDef ? '-0' : '+0';
    m_change.color = isGood ? DEEP_GREEN : DEEP_RED;
    // Each field is narrowed to its text, rounded up and with 4 to spare, before the two are
    // placed as a pair around the middle. With their old widths the gap between the texts would
    // not be the one asked for.
    for (const field of [m_points, m_change]) field.width = Math.ceil(field.textWidth) + 4;
    setObjPos([m_points, m_change], extra.width / 2, POINTS_LINE.gap);
    m_points.y = this.isVin ? POINTS_LINE.won : POINTS_LINE.lost;
    m_change.y = m_points.y + 1;
  }

  private get isDef(): boolean {
    const { report } = this.others;
    // Without a report, or with one that has no type, the player counts as the attacker.
    return !!report && 'type' in report && DEFENDED.includes(Number(report.type));
  }
}

export class WarResult_LADDER extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    this.choose({ page: this.isVin ? Page.ladderWin : Page.ladderLoss });
    const { m_label, m_rank, m_change, m_signed, m_text } = this.ui.ladder;
    const rank = this.getDynamiInfosByKey('newRank');
    const before = this.getDynamiInfosByKey('oldRank');
    // A smaller number is the better rank, so the old one comes first: from 12 to 9 gives 3, from
    // 9 to 12 gives -3. Without an earlier rank the result is falsy, and the last branch below
    // chooses the text.
    const climbed = before && before - rank;
    m_label.text = lang('129013');
    m_rank.text = String(rank);
    m_signed.text = climbed ? signed(climbed) : '';
    if (climbed) {
      m_change.selectedIndex = climbed > 0 ? RankChange.better : RankChange.worse;
      m_text.text = lang(climbed > 0 ? '129014' : '129017', Math.abs(climbed));
    } else {
      m_change.selectedIndex = RankChange.none;
      // A rank now and none before means that the player has just joined. Otherwise the rank
      // stayed the same, and win or loss picks the wording.
      m_text.text = lang(rank && !before ? 'ladderJoined' : this.isVin ? '129016' : '129015');
    }
  }
}

/** Tells how each fight of the match went. */
export class WarResult_CROSS_ARENA extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    // The results are padded to three; those that were fought have damage rows.
    const fought = (this.shown.clientFightData as unknown[] | null)?.length;
    // With two damage rows, only the first two of three results are kept. Without damage rows
    // `fought` is undefined, and `slice` then keeps them all.
    const results = this.others.result?.results.slice(0, fought) ?? [];
    // With nothing to list, or when the player has left, an empty choice is passed, so no page is
    // named here.
    this.choose(results.length && !this.isClickLeave ? { page: Page.crossArena } : {});
    this.ui.rounds.rows<FightResult>(({ result }, row, index) => {
      row.m_title.text = lang('resultRound', index + 1);
      row.m_mark.url = resultMark(result === RoundResult.team1Won);
    });
    this.ui.rounds.items = results;
    // Its reward is among the cards that follow.
    if (!this.rewards.length) this.omitted.add('rewards');
  }
}

export class WarResult_BATTLE_ROYALE extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    this.choose({ page: this.isVin ? Page.win : Page.defeat });
  }
}

/**
 * 5 becomes +5, while -5 brings its own minus and 0 stays bare. Callers that want a sign on 0 have
 * to add it themselves.
 */
const signed = (value: number) => (value > 0 ? `+${value}` : String(value));
