/*
 * Works out the voyage's shared rules on demand from the model, the sail's config row and the
 * troop data; results are not cached. The sail's two numbers set how many troops are usable and
 * how many gods each may hold, and from these follow the usable attack and defence teams and
 * whether the defence is full. That answer feeds both red point rules, and the sail part in
 * shipPart.ts asks for it too.
 */
import { sum } from '../../../framework/mathUtils';
import { services } from '../../../framework/services';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { q_imprintlevel, q_office } from '../../config/achieveProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { HallowsProtoManager } from '../../config/holyLand/hallowsProtoManager';
import { EShipPartType } from '../../config/voyage/sailRobProtoMgr';
import { getCanFightTroop } from '../../troops/fightingGods';
import { TROOP_SIZE, TroopGroup } from '../../troops/troopIndex';
import { PanelRedPoint } from './sailRecords';

export const voyage = () => services.data.sailRob;
const sail = () => voyage().getShipPart(EShipPartType.SAIL);

/** The rules that the voyage's node, screens and red points share. */
export class SailRobUtils {
  /**
   * Order matters: the sail's limit takes troops from the front of these lists, and `teamGodLimit`
   * is matched to the defence list by index.
   */
  static readonly atkTeamIds: readonly number[] = TroopGroup.voyageAttack;
  static readonly defTeamIds: readonly number[] = TroopGroup.voyageDefence;

  /** What the sail carries. */
  static get teamLimit(): [gods: number, troops: number] {
    // '12;3' gives 12 gods and 3 troops. Without a sail or its row both numbers end as 0, as does
    // text that is no number.
    const [gods, troops] = (sail()?.info?.q_param1 ?? '').split(';').map(Number);
    // The cap keeps `teamGodLimit` from having more entries than there are attack troops.
    return [gods || 0, Math.min(troops || 0, SailRobUtils.atkTeamIds.length)];
  }

  /** How many gods each troop in use may hold. */
  static get teamGodLimit(): number[] {
    const [gods, troops] = SailRobUtils.teamLimit;
    // Troops fill up in order. Were TROOP_SIZE 5, a limit of 12 gods in 3 troops would give 5, 5,
    // 2, and 5 gods would give 5, 0, 0; without the lower bound the last would be -5.
    return Array.from({ length: troops }, (_, i) => Math.max(Math.min(gods - TROOP_SIZE * i, TROOP_SIZE), 0));
  }

  static get isSailFullLv(): boolean {
    return !!sail()?.info && !!sail()?.isFullLv;
  }

  static get mFightTeamIds(): number[] {
    return SailRobUtils.atkTeamIds.slice(0, SailRobUtils.teamLimit[1]);
  }

  static get mDefTeamIds(): number[] {
    return SailRobUtils.defTeamIds.slice(0, SailRobUtils.teamLimit[1]);
  }

  static getTeamGodNum(troop: number): number {
    return getCanFightTroop(troop).filter(Boolean).length;
  }

  static getTeamFightPower(troop: number): bigint {
    // BigInt throws on a fraction, so the power is floored first; an absent power counts as 0.
    return BigInt(Math.floor(services.data.WarTeamData.getTeamPower([troop], CopyTypeName.sailRob) ?? 0));
  }

  static get mDefPower(): bigint {
    return SailRobUtils.mDefTeamIds.reduce((all, troop) => all + SailRobUtils.getTeamFightPower(troop), 0n);
  }

  /** An estimate: the gods, their share of the owner's office, and the hallow without its spirit. */
  static getTargetFightPower({ godElfs, affectAttInfo }: SglZoneGodElfGroup): number {
    const { truncheonLv, marks, haloInfo } = affectAttInfo;
    const office = sum([
      q_office.get(truncheonLv)?.q_power ?? 0,
      ...marks.map(({ level, pos }) => q_imprintlevel.get(level)?.[`q_power${pos}`] ?? 0),
    ]);
    // The office counts in proportion to the gods present: were TROOP_SIZE 5, an office of 100
    // with 3 gods would add 60.
    return Math.floor(
      sum([
        ...godElfs.map(god => Number(god.baseInfo.abilityInfo.fightPower)),
        Math.ceil((office * godElfs.length) / TROOP_SIZE),
        HallowsProtoManager.Instance.powerOf(haloInfo),
      ]),
    );
  }

  static get defTeamFull(): boolean {
    // With no usable troops the list is empty and the answer is true, so an unknown sail raises no
    // red point.
    return SailRobUtils.teamGodLimit.every(
      (limit, i) => SailRobUtils.getTeamGodNum(SailRobUtils.defTeamIds[i]) >= limit,
    );
  }

  static get canShipPartLvUp(): boolean {
    // For the sail this is also true while its defence is marked as not full, even if no upgrade
    // is possible.
    return [...voyage().getData().shipParts.values()].some(part => part.hasRedPoint);
  }

  static get myBoatRp(): boolean {
    return SailRobUtils.canShipPartLvUp || !SailRobUtils.defTeamFull;
  }

  static get hasRp(): boolean {
    const model = voyage().getData();
    return (
      !SailRobUtils.defTeamFull ||
      (model.isEventRefreshed && !model.hasOpenedMainUI) ||
      model.hasNewRecord ||
      model.taskHasRp ||
      voyage().getRedPoint(PanelRedPoint.treasure) ||
      model.hasBoxReword ||
      model.hasHarvestRp
    );
  }

  static hasGodInGroup(groups: readonly SglZoneGodElfGroup[]): boolean {
    return groups.some(group => group.godElfs.length > 0);
  }

  /** In any of the three attack troops, whatever the sail allows. */
  static hasGodInTeam(): boolean {
    return SailRobUtils.atkTeamIds.some(troop => services.data.WarTeamData.getWarTeam(troop).length > 0);
  }
}
