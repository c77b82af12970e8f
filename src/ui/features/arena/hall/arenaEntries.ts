/*
 * Supplies the hall with five constant HallMode objects that keep no state of their own: what they
 * show sits in the nodes of services.data. When the hall is shown, watch subscribes it to news and
 * sends the first requests; replies change the nodes, and the next redraw reads them again through
 * big or small. Where a closed season might be claimed too early, hasTold keeps the text blank.
 * open leads to the mode's page, which for the cross arena waits for the server's word and an
 * absent lock.
 */
import { hasTold } from '../../../../core/orders';
import { whenTold } from '../../../../core/whenTold';
import { CrossArenaProtoManager } from '../../../../data/config/arenas/crossArenaProtoManager';
import { CrossLadderNode } from '../../../../data/nodes/arenas/crossLadderNode';
import { ExtraRankModel } from '../../../../data/nodes/arenas/extraRankModel';
import { RankKind } from '../../../../data/nodes/arenas/rankKind';
import { countdownLine } from '../../../../data/nodes/arenas/seasonLine';
import { SessionState, TopArenaModel } from '../../../../data/nodes/peakArena/topArenaModel';
import { TroopGroup, TroopIndex } from '../../../../data/troops/troopIndex';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { secondToTimeStr, toDateTime } from '../../../../framework/utils/times';
import { ResArenaSeasonInfoMsg, ResMyArenaRankMsg } from '../../../../protocol/arena';
import { ResCrossArenaInfoMsg } from '../../../../protocol/crossArena';
import { ResCrossLadderInfoMsg } from '../../../../protocol/crossLadder';
import { ResExtraSeasonInfoMsg } from '../../../../protocol/superRank';
import { ResTopArenaInfoMsg } from '../../../../protocol/topArena';
import { ExRankUtils } from '../../../common/arenas/exRankUtils';
import { PeakUtils } from '../../../common/peakArena/peakUtils';
import { openPage } from '../../../framework/openPage';
import {
  green,
  type HallMode,
  setFightPower,
  showPower,
  writeOwnRank,
  writeSmallRank,
  writeState,
} from './hallMode';

// The entries of the five arenas.

const rules = CrossArenaProtoManager.Instance;
const endsIn = () => rules.Lang109001(0);
const betweenSeasons = () => rules.Lang109001(3);
const withHours = (seconds: number) => secondToTimeStr(seconds, true);
/**
 * Rounds down to whole seconds on the server's clock: a moment 90500 ms ahead gives 90, and one
 * that has passed gives a negative number, which the caller has to deal with.
 */
const secondsUntil = (milliseconds: number) => Math.floor((milliseconds - GameUtils.ServerTime) / 1000);

export const localArena: HallMode = {
  watch(hall) {
    hall.redrawOn(services.data.onChangeArenaEnterCnt, ResMyArenaRankMsg, ResArenaSeasonInfoMsg);
    services.data.RankNode.ReqRankData(RankKind.arena, 1);
  },
  big(entry) {
    const left = secondsUntil(1000 * services.data.arenaSeasonNode.getSeasonEndTime());
    // Before the reply the end time says nothing, so a countdown that isn't positive then leaves
    // the line empty instead of claiming a pause.
    const pause = hasTold(ResArenaSeasonInfoMsg) ? betweenSeasons() : '';
    entry.m_n6.html = UBB2HTML(left > 0 ? countdownLine(endsIn(), withHours(left)) : pause);
    // A missing MyArenaRank passes undefined, which leaves the rank blank; a rank of 0 would bring
    // the text 'nomingci'.
    writeOwnRank(entry, services.data.MyArenaRank?.myRank);
    setFightPower([TroopIndex.arenaDefence], entry.m_n3);
  },
  open: () => openPage(PageUIType.arenaHall),
};

/** Whether `crossLockDesc` can be believed: the server may not have told of a season yet. */
export const knowsCrossLock = (): boolean =>
  !!services.data.crossArenaNode.limitLv || hasTold(ResCrossArenaInfoMsg);

/** Why the cross arena can't be entered, `notBegun` being the key of the text before its season; empty while it runs. */
export function crossLockDesc(notBegun = '109014'): string {
  // The order matters, since a later test means something only when the earlier ones have passed.
  // With no limitLv, and with crossInfo, zoneId and seasonStart set but not seasonEnd, the result
  // is empty and the arena may be entered. A missing crossInfo gives the text between seasons even
  // before a reply, hence knowsCrossLock.
  const node = services.data.crossArenaNode;
  if (node.limitLv) return lang('109015', rules.limitLv);
  if (!node.crossInfo) return betweenSeasons();
  if (!node.zoneId) return lang('109012');
  if (!node.seasonStart) return lang(notBegun);
  return node.seasonEnd ? betweenSeasons() : '';
}

const crossGrade = () =>
  rules.GetGradeParam(services.data.crossArenaNode.mGrade, services.data.crossArenaNode.perForce);

export const crossArena: HallMode = {
  watch(hall) {
    const { crossArenaNode: node, onChangeCrossArena, RankNode } = services.data;
    hall.redrawOn(onChangeCrossArena);
    hall.whenOver(
      () => node.secondsToNext,
      () => node.ReqCrossArenaInfo(),
    );
    RankNode.ReqRankData(RankKind.crossScore, 1);
    // It would ask each minute from then on.
    node.ReqCrossArenaInfo(() => hall.isShown() && node.ReqCrossNotGetForce());
  },
  // Stops the repeated request that watch starts in its callback. That callback tests isShown
  // first, because a reply arriving after this call would start the request with nothing left to
  // stop it.
  leave: () => services.data.crossArenaNode.clearReqCrossNotGetForce(),
  big(entry) {
    const node = services.data.crossArenaNode;
    const { icon, level, star } = crossGrade();
    entry.m_n4.url = icon;
    entry.m_n11.text = level;
    entry.m_n12.m_n2.text = `X${star}`;
    // The star count stands in for a missing level text: with an empty level and 3 stars "X3" is
    // seen, while with a level, or without stars, it is transparent.
    entry.m_n12.alpha = !level && star > 0 ? 1 : 0;
    entry.m_n6.html = UBB2HTML(node.seasonDesc);
    setFightPower(TroopGroup.crossArenaDefence, entry.m_n3);
    writeOwnRank(entry, hasTold(ResCrossArenaInfoMsg) ? node.mRank : undefined);
  },
  small(entry) {
    const { limitLv, crossInfo, zoneId, seasonStart, seasonEndTime } = services.data.crossArenaNode;
    const closed = crossLockDesc('109013');
    // Repeats the tests of crossLockDesc up to the season's start, so the countdown to startTime
    // goes only with the text '109013' asked for above.
    const isAnnounced = !limitLv && crossInfo && zoneId && !seasonStart;
    if (!closed) writeState(entry, endsIn(), withHours(seasonEndTime));
    else
      writeState(
        entry,
        knowsCrossLock() ? closed : '',
        isAnnounced ? withHours(secondsUntil(Number(crossInfo.startTime))) : undefined,
      );
    entry.m_n3.alpha = closed ? 0 : 1;
    showPower(entry, closed ? undefined : TroopGroup.crossArenaDefence);
    const { icon, level } = crossGrade();
    entry.m_n3.icon = icon;
    entry.m_n3.m_n1.text = level;
  },
  // The lock is judged inside the callback, so a click made before the server's word isn't decided
  // on a guess. While a lock holds, the click opens nothing.
  open: () =>
    whenTold(ResCrossArenaInfoMsg, () => {
      if (!crossLockDesc()) openPage(PageUIType.crossArena);
    }),
};

const PEAK_LABELS: Readonly<Record<number, string>> = {
  [SessionState.inactive]: '109014',
  [SessionState.none]: '109026',
  [SessionState.running]: '107003',
  [SessionState.announced]: '109013',
};
/** Before the first fights and after the final. */
const PERIODS_WITHOUT_FIGHTS = [0, 7];

/**
 * Gathers what both entries show. An arena that isn't active gets its label at once, an active one
 * when the server has told its state. The countdown relies on the order of SessionState: the
 * states above none have one.
 */
function peakState() {
  const { sessionState } = services.data.topArena;
  const { isActive, status, period, seasonCDTime } = services.data.topArena.getData();
  // With an active arena and status 0, period 3 gets its icon, while periods 0 and 7 get none, and
  // big then blanks the time text too.
  const isFought = isActive && status === 0 && !PERIODS_WITHOUT_FIGHTS.includes(period);
  return {
    label: !isActive || hasTold(ResTopArenaInfoMsg) ? lang(PEAK_LABELS[sessionState]) : '',
    countdown: sessionState > SessionState.none ? withHours(seasonCDTime) : undefined,
    gap: sessionState === SessionState.running ? ' ' : '',
    icon: isFought ? PeakUtils.GetPeriodIcon(period) : '',
    isActive,
  };
}

export const peakArena: HallMode = {
  watch(hall) {
    hall.redrawOn(
      TopArenaModel.MSG_UPDATE_INFO,
      TopArenaModel.MSG_UPDATE_ACTIVE,
      TopArenaModel.MSG_UPDATE_TIMER,
    );
    hall.on(TopArenaModel.MSG_NEXT_PERIOD, () => PeakUtils.ReqTopArenaInfo());
    PeakUtils.ReqTopArenaInfo();
  },
  big(entry) {
    const { label, countdown, gap, icon, isActive } = peakState();
    entry.m_n6.html = UBB2HTML(countdown ? label + gap + green(countdown) : label);
    // The panel has just set this by the mode's news. The assignment can only hide it, so it has
    // to run after the panel's own line.
    entry.m_n8.visible &&= isActive;
    entry.m_n9.url = icon;
    entry.m_n10.html = icon ? UBB2HTML(PeakUtils.TimeTxt) : '';
  },
  small(entry) {
    const { label, countdown, icon } = peakState();
    writeState(entry, label, countdown);
    entry.m_n1.url = icon;
  },
  open: () => openPage(PageUIType.peakArena),
};

export const ladder: HallMode = {
  watch(hall) {
    hall.redrawOn(CrossLadderNode.UPDATE_CROSS_LADDER_INFO);
    const { LadderNode: node } = services.data;
    // Runs at once and again when the countdown ends, to fetch what follows.
    const ask = () => {
      node.ReqCrossLadderInfo();
      node.ReqCrossLadderPanelInfo();
    };
    ask();
    hall.whenOver(() => node.getData().secondsToNext, ask);
  },
  small(entry) {
    const { runing, myRank, leftTime } = services.data.LadderNode.getData();
    const runs = runing === 1;
    entry.m_n5.alpha = runs ? 1 : 0;
    entry.m_n5.m_n1.url = '';
    writeSmallRank(entry, myRank);
    // Passing undefined hides the power, so a season that isn't running shows none.
    showPower(entry, runs ? [TroopIndex.ladderDefence] : undefined);
    if (runs) writeState(entry, endsIn(), toDateTime(leftTime));
    else writeState(entry, hasTold(ResCrossLadderInfoMsg) ? lang('109014') : '');
  },
  open: () => openPage(PageUIType.crossLadder),
};

export const extraRank: HallMode = {
  watch(hall) {
    hall.redrawOn(ExtraRankModel.MSG_UPDATE_SEASON_INFO, ExtraRankModel.MSG_UPDATE_MYGRADE_INFO);
    const { ExtraRank: node } = services.data;
    const ask = () => {
      node.reqExtraSeasonInfo();
      node.reqMyGradeInfo();
    };
    ask();
    hall.whenOver(() => node.getData().secondsToNext, ask);
  },
  small(entry) {
    const { runState, grade, leftTime } = services.data.ExtraRank.getData();
    const runs = runState === 1;
    // The icon is set below even while transparent, so showing it takes no more than the alpha.
    entry.m_n3.alpha = runs ? 1 : 0;
    ExRankUtils.SetGradeIcon(entry.m_n3, grade);
    showPower(entry, runs ? [TroopIndex.otherDefence] : undefined);
    if (runs) writeState(entry, endsIn(), toDateTime(leftTime));
    else writeState(entry, hasTold(ResExtraSeasonInfoMsg) ? lang('109014') : '');
  },
  open: () => openPage(PageUIType.extraRank),
};
