import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqTopArenaInfoMsg } from '../../../protocol/topArena';
import { TopArenaProtoMgr } from '../../config/peakArena/topArenaProtoMgr';
import { TroopGroup } from '../../troops/troopIndex';
import { baseWins } from './bracket';
import { MatchStage } from './topArenaModel';

// What both the nodes and the screens of the peak arena ask. Screens find it in `PeakUtils`.

export const troopIndexs: readonly number[] = TroopGroup.peakArena;
/** The peak arena as a function, and as the zone for which the server adjusts gods. */
export const PEAK_ARENA = 1705;

const Prompt = { fighting: 111019, guessing: 111020 } as const;

export function ReqTopArenaInfo(): void {
  MsgDispatcher.Instance.sendNetData(new ReqTopArenaInfoMsg());
}

export const isBelowJoinLevel = (): boolean =>
  (services.data.CharactorInfo?.level ?? 0) < TopArenaProtoMgr.Instance.joinLevel;

/** Whoever still fights may change his troops only while a period prepares. */
export function inEditTime(showTip = true): boolean {
  const { hasMatchStarted, isJoinFight, meIsOut, nowMatchStage } = services.data.topArena;
  if (!hasMatchStarted || !isJoinFight || meIsOut || nowMatchStage === MatchStage.prepare) return true;
  if (!showTip) return false;
  if (nowMatchStage === MatchStage.guess) services.showPrompt(Prompt.guessing);
  else if (nowMatchStage === MatchStage.fight) services.showPrompt(Prompt.fighting);
  else services.floatTip(lang('113074'));
  return false;
}

/** Whether the players of a level are shown: from the period on in which they fight. */
export const checkPeriod = (period: number, groupIndex: number, level: number): boolean =>
  period > baseWins(groupIndex) + level;

interface FoughtMatch {
  readonly period: number;
  readonly reportId: string;
  /** 1 or 2; 0 until it is decided. */
  readonly whoWin: number;
}

/**
 * The winner of a match, whom the server tells when the fights begin, as far as the player may know him: when the period is
 * over, or before if he has seen the end.
 */
export function knownWinner({ period, reportId, whoWin }: FoughtMatch): number {
  const { topArena, topReport } = services.data;
  return topArena.getData().period > period || topReport.hasSeen(reportId) ? whoWin : 0;
}

export const isReportId = (reportId: string | undefined): reportId is string =>
  !!reportId && reportId !== '0';
