/*
 * Tells which set of tabs a ranking belongs to and builds the tabs from a language text. `setOf`
 * picks the key of that text, and `tabsAround` splits it and drops the tabs whose function is
 * closed.
 */
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { isElementRank, RankKind } from '../../../data/nodes/arenas/rankKind';
import type { MessageClass } from '../../../framework/msgDispatcher';
import { lang } from '../../../framework/utils/lang';
import { ResCrossGradeRankMsg } from '../../../protocol/crossArena';
import { ResCrossGvgRankMsg } from '../../../protocol/crossGuildWar';
import { ResCrossLadderRankMsg } from '../../../protocol/crossLadder';
import { ResExtraRankMsg } from '../../../protocol/superRank';
import { ResTopRankInfoMsg } from '../../../protocol/topArena';

export interface RankTab {
  readonly name: string;
  /** The `RankKind`. */
  readonly type: number;
  readonly icon: string;
  /** The function that opens it. */
  readonly key: number;
  readonly index: number;
}

const { crossGrade, guildWar, peak, ladder, extraRank, arena, abyss, abyssElement } = RankKind;
/** The rankings of several servers, with the answers that tell them. */
const crossAnswers: Readonly<Record<number, MessageClass | undefined>> = {
  [crossGrade]: ResCrossGradeRankMsg,
  [guildWar]: ResCrossGvgRankMsg,
  [peak]: ResTopRankInfoMsg,
  [ladder]: ResCrossLadderRankMsg,
  [extraRank]: ResExtraRankMsg,
};

export const crossAnswerOf = (kind: number): MessageClass | undefined => crossAnswers[kind];

/** The open tabs of the set to which a ranking belongs. */
export function tabsAround(kind?: number): RankTab[] {
  // Entries are parted by semicolons and their fields by commas: "A,7,b,130" becomes name A, type
  // 7, icon b and key 130. The index is counted after the closed tabs are dropped, so it matches
  // the position in the tab list.
  return lang(setOf(kind))
    .split(';')
    .map(entry => entry.split(','))
    .map(([name, type, icon, key]) => ({ name, type: Number(type), icon, key: Number(key) }))
    .filter(({ key }) => funcHasOpen(key))
    .map((tab, index) => ({ ...tab, index }));
}

/** The text that lists the set. */
export function setOf(kind = 0): string {
  // The table of answers also decides membership: a kind added there moves to this set.
  if (kind in crossAnswers) return 'CrossRankName';
  if (kind === arena) return 'ArenaRankName';
  if (kind === abyss) return 'AbyssRankName';
  if (kind === abyssElement) return 'godElementRank';
  return isElementRank(kind) ? 'ElementRankName' : 'RankName';
}
