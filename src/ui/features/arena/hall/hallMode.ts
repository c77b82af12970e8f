import { ResPath } from '../../../../core/resPath';
import { GuildWar } from '../../../../data/config/guildWar/gvgMatchProtoMgr';
import type { MessageClass } from '../../../../framework/msgDispatcher';
import { services } from '../../../../framework/services';
import type { SignalBase } from '../../../../framework/signal';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import type { View } from '../../../../platform/kit/package';
import type { PageArena } from '../../../packages/PageArena';

// What the entries of the halls share.

export const HallKind = { arenas: 700, crossServer: 702 } as const;

/** The modes by their functions. */
export const Mode = {
  arena: 155,
  statue: 1715,
  crossArena: 701,
  peak: 1705,
  camp: 204,
  guildWar: GuildWar.war,
  ladder: 703,
  extraRank: 704,
  royale: 205,
} as const;

type Components = (typeof PageArena)['components'];
export type HallView<Name extends keyof Components> = View<Components[Name]>;
export type BigEntry = HallView<'BigEntry'>;
export type SmallEntry = HallView<'SmallEntry'>;
export type News = SignalBase<never[]> | MessageClass | string;

/** What a mode may ask of its hall. What it hears, it hears until the hall is left. */
export interface Hall {
  redrawOn(...news: News[]): void;
  on(news: News, act: () => void): void;
  /** Asks for what follows a countdown, as screens do. */
  whenOver(secondsLeft: () => number, ask: () => void): void;
  /** For replies that may come after the player has left. */
  isShown(): boolean;
}

/** A mode as the halls show it. Entries are drawn anew each second. */
export interface HallMode {
  /** The hall is shown: listens, and asks the server. */
  watch(hall: Hall): void;
  leave?(): void;
  big?(entry: BigEntry): void;
  small?(entry: SmallEntry): void;
  open(): void;
}

export const green = (countdown: string) => `[color=#00FF00]${countdown}[/color]`;

/** Entries whose texts stand on the right have the clock behind the countdown. */
export function clockLine(entry: SmallEntry, label: string, countdown?: string, withClock = true): string {
  if (!countdown) return UBB2HTML(label);
  const clock = withClock ? ResPath.clockURL : '';
  const time = entry.m_dir.selectedPage === 'right' ? green(countdown) + clock : clock + green(countdown);
  return UBB2HTML(`${label.trimEnd()} ${time}`);
}

export function writeState(entry: SmallEntry, label: string, countdown?: string, withClock = true): void {
  entry.m_n8.html = entry.m_n9.html = clockLine(entry, label, countdown, withClock);
}

export function setFightPower(troops: readonly number[], widget: BigEntry['m_n3']): void {
  widget.m_Power.text = String(services.data.WarTeamData.getTeamPower(troops) ?? '');
}

/** Without troops the power is hidden. */
export function showPower(entry: SmallEntry, troops?: readonly number[]): void {
  entry.m_power.selectedIndex = troops ? 1 : 0;
  if (troops) setFightPower(troops, entry.m_n6);
}

/** `rank` is missing until the server has told it. */
export function writeOwnRank({ m_n2: widget }: BigEntry, rank?: number): void {
  widget.m_label.text = lang('107024');
  widget.m_n1.text = rank && rank > 0 ? String(rank) : '';
  widget.m_n3.text = rank === undefined || rank > 0 ? '' : lang('nomingci');
}

export function writeSmallRank(
  { m_n5: widget }: SmallEntry,
  rank: number,
  unranked = { text: lang('129012'), strokeColor: '#A0712C' },
): void {
  widget.m_n2.text = rank > 0 ? String(rank) : '';
  Object.assign(widget.m_n3, rank > 0 ? { text: '' } : unranked);
}
