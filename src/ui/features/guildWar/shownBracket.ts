/*
 * Decides what a knockout tab may reveal at the current moment, although the data may already hold
 * later winners. The constructor fixes the slots and the period to show, and the other methods
 * compare a fight's period with showPeriod. Slots 2f and 2f + 1 are the sides of fight f, and its
 * winner moves to slot GROUP_SIZE + f. An instance keeps its period, so a new one is needed after
 * the period changes, while report ids and delays are read live.
 */
import { hasTold } from '../../../core/orders';
import { FINAL_TAB, GROUP_SIZE, Period, type Slot } from '../../../data/nodes/guildWar/gvgMatchModel';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { ResCrossGvgGroupInfoMsg } from '../../../protocol/crossGuildWar';
import { LAST_FIGHT, periodOfFight, slotsOfTab, WINNER_SLOT } from '../../common/guildWar/bracket';
import { GVGUtils } from '../../common/guildWar/gvgUtils';

export const FightState = { none: 0, waiting: 1, fighting: 2, ended: 3 } as const;
export const WinState = { open: 0, won: 1, lost: 2 } as const;

/**
 * A fight without a report gives 0n, which is falsy, so callers can test the id directly.
 */
const reportIdOf = (tab: number, fight: number) =>
  services.data.gvgMatch.getData().dieOutReportDict[tab]?.[fight] ?? 0n;
const groupWinner = (group: number) => slotsOfTab(group)[WINNER_SLOT];

/** What of a tab may be shown at this moment: the server knows the winners before their fights are played out. */
export class ShownBracket {
  readonly datas: readonly Slot[];
  /** At rest the bracket shows as finished. */
  readonly showPeriod: number;

  constructor(readonly tab: number) {
    const { gvgMatch } = services.data;
    const { period } = gvgMatch.getData();
    this.datas = slotsOfTab(tab);
    this.showPeriod = gvgMatch.lastSeasonCleared && period > Period.points ? period : Period.rest;
  }

  reportId(fight: number): bigint {
    return reportIdOf(this.tab, fight);
  }
  period(fight: number): number {
    return periodOfFight(this.tab, fight);
  }
  sides(fight: number): Slot[] {
    // Fight 3, for example, has slots 6 and 7.
    return this.datas.slice(2 * fight, 2 * fight + 2);
  }

  winState(slot: number): number {
    // The winner's slot leads to no further fight, so it can be neither won nor lost.
    if (slot === WINNER_SLOT) return WinState.open;
    const fight = Math.floor(slot / 2);
    // A guild needs one win for each period since the points race: a fight two periods after it is
    // won with a winCnt of 2. For slot 5 the fight is 2 and the side is 1, so a winner found at
    // index 1 means won and one at index 0 means lost.
    const wins = this.period(fight) - Period.points;
    const winner = this.sides(fight).findIndex(guild => guild && guild.winCnt >= wins);
    return winner < 0 ? WinState.open : winner === slot % 2 ? WinState.won : WinState.lost;
  }

  getFightState(fight: number): number {
    const period = this.period(fight);
    // The order of the checks matters: a fight of the next period is waiting as soon as one side
    // is known. After that a remaining delay means fighting, provided both sides are there, and
    // only without a delay does a report mean ended.
    if (this.showPeriod === period - 1 && this.hasContender(fight)) return FightState.waiting;
    if (GVGUtils.getFightDelayTime(period) > 0)
      return this.isDue(fight) ? FightState.fighting : FightState.none;
    return this.reportId(fight) ? FightState.ended : FightState.none;
  }

  /** The fight should be over, but the server has not named its report yet. */
  lacksReport(fight: number): boolean {
    return this.isDue(fight) && !this.reportId(fight) && GVGUtils.getFightDelayTime(this.period(fight)) === 0;
  }

  lineInPeriod(fight: number): boolean {
    const period = this.period(fight);
    // The line of a current fight is drawn early only if isOneNilPass holds for it.
    return this.isPast(period) || (this.showPeriod === period && GVGUtils.isOneNilPass(fight, this.tab));
  }

  guildInPeriod(slot: number): boolean {
    const { gvgReport } = services.data;
    const isFinal = this.tab === FINAL_TAB;
    if (isFinal && slot === WINNER_SLOT) return GVGUtils.hasChampionGuild;
    // A slot from GROUP_SIZE on holds the winner of fight slot - GROUP_SIZE, so it stays hidden
    // until that fight's line is drawn or its report has been played to the end.
    if (slot >= GROUP_SIZE) {
      const fight = slot - GROUP_SIZE;
      const period = this.period(fight);
      return (
        this.lineInPeriod(fight) ||
        (this.showPeriod === period && gvgReport.isReportFightEnd(this.reportId(fight), period))
      );
    }
    // The first column of a group is known from the start. In the final tab it holds the group
    // winners: slot 2 depends on the last fight of group 2 and appears when that report has ended
    // or the group's winner is already in place.
    if (!isFinal || this.isPast(Period.groupFinals)) return true;
    return (
      this.showPeriod === Period.groupFinals &&
      (gvgReport.isReportFightEnd(reportIdOf(slot, LAST_FIGHT), Period.groupFinals) || !!groupWinner(slot))
    );
  }

  /** What stands in a slot that is empty or still hidden. */
  getTxt(slot: number): string {
    const { gvgMatch } = services.data;
    const { showPeriod } = this;
    const isFinal = this.tab === FINAL_TAB;
    // In the final tab an empty first slot names the group that its guild will come from.
    if (isFinal && slot < GROUP_SIZE) return `${langList('111004')[slot] ?? ''}${lang('111033')}`;
    const isToCome =
      slot >= GROUP_SIZE && showPeriod !== Period.rest && showPeriod <= this.period(slot - GROUP_SIZE);
    // Until the group message has arrived, an empty slot may only mean that the data is not there
    // yet, so no text is given.
    if (!hasTold(ResCrossGvgGroupInfoMsg)) return '';
    return lang(isToCome || (gvgMatch.lastSeasonCleared && gvgMatch.isBeforePointEnd) ? '111032' : '111031');
  }

  private isPast(period: number): boolean {
    // At rest every period counts as past, which is what makes the whole bracket appear finished.
    return this.showPeriod === Period.rest || this.showPeriod > period;
  }
  private isDue(fight: number): boolean {
    return this.showPeriod === this.period(fight) && this.sides(fight).every(Boolean);
  }
  private hasContender(fight: number): boolean {
    return this.sides(fight).some(Boolean);
  }
}
