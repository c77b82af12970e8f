import { hasTold, orders } from '../../../core/orders';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Dictionary } from '../../../framework/dictionary';
import { sum } from '../../../framework/mathUtils';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { ResCrossLadderFightInfoMsg } from '../../../protocol/crossLadder';
import * as wire from '../../../protocol/holy';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResEnemyFightInfoMsg } from '../../../protocol/superRank';
import {
  ResEditGodTroopGroupMsg,
  ResEditGodTroopMsg,
  ResGodTroopEditHolyMsg,
  ResGodTroopInfosMsg,
  ResZoneFightSelectorMsg,
} from '../../../protocol/troops';
import { ResSglGodElfsMsg, ResSglGodElfsSglZoneFightInfoMsg } from '../../../protocol/zoneFight';
import type { SglZoneHolyInfo } from '../../../protocol/zoneRecords';
import { q_advmain } from '../../config/adventure/advTables';
import { costsOf } from '../../config/gods/costs';
import { HallowsProtoManager } from '../../config/holyLand/hallowsProtoManager';
import { getSkillId, type HallowSkill } from '../../config/holyLand/hallowTables';
import { ItemProtoManager } from '../../config/itemProtoManager';
import { localTroopIndex } from '../../troops/troopIndex';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { DataNode } from '../dataNode';
import { type HallowGrowth, HallowsState, ungrown } from './hallowsState';

/** Amounts by attribute. */
export type Attributes = Map<number, number>;

/** What keeps a hallow from being refined. */
export const RefineLimits = { none: 0, level: 1, final: 2 } as const;

const RED_POINT = 6001;
const WON_IN_ADVENTURE = 1;
const PEAK_TROOPS = [125, 126, 127];
const CROSS_LADDER_TROOP = 148;
const EXTRA_RANK_TROOP = 150;
/** The state of a reply that puts a hallow on a troop. */
const PUT_ON = 1;
const UNLOCKED_HALOS = 1;

const tables = HallowsProtoManager.Instance;

/** The hallows of the player and of his next opponent, and the troops that carry them. */
export class HallowsDataNode extends DataNode {
  /** The hallow that its page shows. */
  curHolyId: number | null = null;
  /** What the player gives his troops, by troop. */
  readonly choices = new OwnChoices<number, number>();

  private readonly own = new HallowsState();
  private readonly target = new HallowsState();
  private readonly _newLockHolyIds = new Set<number>();
  /** Those of a replay, by whether they are team 1's. They are history, and must not change what the player has. */
  readonly replayed = new Map<boolean, HallowGrowth & { holyId: number }>();

  init(): void {
    this.followOwnHallows();
    this.followTroops();
    this.followOpponents();
    // A new hallow is news until the next login. The red point follows with the list, which is asked for then.
    this.onQuietly(ResMyPlayerInfoMsg, () => this._newLockHolyIds.clear());
    // How it stands now, only the list tells. Until then it is shown as it was, rather than as if it were lost.
    this.onQuietly(wire.ResHolyResetMsg, () => {
      this._newLockHolyIds.clear();
      this.ReqHolyInfo();
    });
  }

  // state

  /** In the peak arena every hallow is at its highest level and stage, owned or not. */
  getLvStage(holyId: number, isMine = true, isPeak = false): HallowGrowth {
    if (isPeak) return { ...ungrown(), level: tables.max_skill_level, stage: tables.max_grade_level };
    return this.side(isMine).growth.get(holyId) ?? ungrown();
  }

  holyUnLocked(holyId: number): boolean {
    return this.own.growth.has(holyId);
  }

  /** Whether the server has told which hallows the player has. */
  get knowsHallows(): boolean {
    return this.anyHolyunLock || hasTold(wire.ResHolyInfoMsg);
  }

  get holyIds(): number[] {
    return [...this.own.growth.keys()];
  }

  get anyHolyunLock(): boolean {
    return this.own.growth.size > 0;
  }

  GethaloLv(holyId: number, haloId: number, isMine = true): number {
    return this.side(isMine).halos.get(holyId)?.get(haloId) ?? 0;
  }

  haloUnLocked(holyId: number, haloId: number): boolean {
    return !!this.own.halos.get(holyId)?.has(haloId);
  }

  totalHaloLvs(holyId: number): number {
    return sum([...(this.own.halos.get(holyId)?.values() ?? [])]);
  }

  readonly getSkillId = getSkillId;

  getStageString(stage: number): string {
    return lang('hallowStage', stage);
  }

  setHallowInfo(
    holyId: number,
    level: number,
    stage: number,
    count: number,
    spirit: number,
    isMine = true,
  ): void {
    this.replayed.set(isMine, { holyId, level, stage, count, spirit });
  }

  // troops

  /** For a fight whose sides no message has told: that of a server. */
  setTroopHallow(troop: number, hallow: SglZoneHolyInfo | undefined, isMine: boolean): void {
    const side = this.side(isMine);
    side.forgetHallows();
    side.troops.set(troop, hallow?.modelId ?? 0);
    if (hallow) side.record(hallow);
  }

  isPeakTeam(troop: number): boolean {
    return PEAK_TROOPS.includes(troop);
  }

  /** 0 for none. */
  GetTroopHolyId(troop: number, isMine = true): number {
    return this.side(isMine).troops.get(troop) ?? 0;
  }

  /** The hallow with which a troop is to be saved: on a slow line the one that the player has just chosen. */
  hallowToSave(troop: number): number {
    return this.choices.get(troop) ?? this.GetTroopHolyId(troop);
  }

  isHolySlected(troop: number, holyId: number): boolean {
    return this.own.troops.get(troop) === holyId;
  }

  GetHolyImg(troop: number, isMine = true): string | undefined {
    return tables.get_HolyImg(this.GetTroopHolyId(troop, isMine));
  }

  GetHolySkillCfg(troop: number, isMine = true): HallowSkill | undefined {
    const hallow = tables.get_holyrelic(this.GetTroopHolyId(troop, isMine));
    if (!hallow) return undefined;
    const { stage, level } = this.getLvStage(hallow.q_id, isMine, this.isPeakTeam(troop));
    return tables.get_holyrelic_skill(getSkillId(hallow.q_skill_tag, stage, level));
  }

  /** Milliseconds. */
  GetHolySkillCD(troop: number, isMine = true): number {
    return tables.get_SkillCD(this.GetTroopHolyId(troop, isMine));
  }

  // power and attributes

  getHolyPower(holyId: number, isMine = true, isPeak = false): number {
    if (!holyId) return 0;
    const { level, stage, count, spirit } = this.getLvStage(holyId, isMine, isPeak);
    const halos = tables
      .get_haloIds(holyId)
      .map(modelId => ({ modelId, level: this.GethaloLv(holyId, modelId, isMine) }));
    return tables.powerOf({ level, stage, count, halos }) + this.get_spirit_power(spirit);
  }

  /** Of equally strong ones, the one with the lowest id; 0 for a player who has none. */
  get maxPowerHolyId(): number {
    return this.holyIds.sort((a, b) => this.getHolyPower(b) - this.getHolyPower(a) || a - b)[0] ?? 0;
  }

  /** Mode 0 also lists what locked halos would give, with 0; any other only what unlocked ones give. */
  get_halo_attrs(holyId: number, isMine = true, mode = 0, max = false): Attributes {
    if (max) return this.get_max_halo_attrs(holyId);
    const levels = this.side(isMine).halos.get(holyId) ?? new Map<number, number>();
    const haloIds = mode === 0 ? tables.get_haloIds(holyId) : [...levels.keys()];
    return totals(
      haloIds.flatMap(haloId => {
        const level = levels.get(haloId);
        if (level !== undefined) return tables.get_halo_attrs(haloId, level);
        return tables.get_halo_attrs(haloId, 1).map(([id]) => [id, 0]);
      }),
    );
  }

  get_max_halo_attrs(holyId: number): Attributes {
    return totals(
      tables.get_haloIds(holyId).flatMap(id => tables.get_halo_attrs(id, tables.get_max_halo_lv(id))),
    );
  }

  get_spirit_attrs(level: number): Attributes {
    const reached = tables.holyspirit_protos.values().filter(({ q_id }) => q_id >= 1 && q_id <= level);
    return totals(reached.flatMap(spirit => numberPairs(spirit.q_atrrs)));
  }

  get_spirit_power(level: number): number {
    return tables.get_q_holyspirit(level)?.q_power ?? 0;
  }

  /** What a troop's hallow adds to each of its gods in a fight: by its halos, its refines and its spirit. */
  GetTroopAttrs(troop: number, isMine = true): Dictionary<number, number> {
    const added = new Dictionary<number, number>();
    const holyId = this.GetTroopHolyId(troop, isMine);
    if (!holyId) return added;
    const { count, spirit } = this.getLvStage(holyId, isMine, this.isPeakTeam(troop));
    const halos = this.get_halo_attrs(holyId, isMine, UNLOCKED_HALOS);
    const refined = count ? tables.q_atrrs.map(GetNumArray).map(([id, value]) => [id, value * count]) : [];
    for (const [id, amount] of totals([...halos, ...refined, ...this.get_spirit_attrs(spirit)]))
      added.set(id, amount);
    return added;
  }

  // what the player can do

  /** Whether the next step is the break to another stage. */
  canUpGrade(holyId: number): boolean {
    const { level, stage } = this.getLvStage(holyId);
    const row = tables.get_holyrelic_break(stage);
    return !!row && level >= row.q_maxLv;
  }

  /** What the next step takes, be it a level or the break to another stage. */
  stepPrice(holyId: number): string | undefined {
    const { level, stage } = this.getLvStage(holyId);
    return this.canUpGrade(holyId)
      ? tables.get_holyrelic_break(stage)?.q_cost
      : tables.get_holyrelic_level(level)?.q_cost;
  }

  RefineLimit(holyId: number): number {
    const { level, count } = this.getLvStage(holyId);
    if (count < tables.maxRefineCount(level)) return RefineLimits.none;
    return count >= tables.maxRefineCnt ? RefineLimits.final : RefineLimits.level;
  }

  /** Whether anything was spent on it. Halos come at level 1. */
  canReSet(holyId: number): boolean {
    const { level, count } = this.getLvStage(holyId);
    return level > 1 || count > 0 || this.totalHaloLvs(holyId) > (this.own.halos.get(holyId)?.size ?? 0);
  }

  holyRedPoint(holyId: number): boolean {
    const [kind, chapter] = GetNumArray(tables.get_holyrelic(holyId)?.q_getway);
    if (kind === WON_IN_ADVENTURE && !q_advmain.containsKey(chapter)) return false;
    if (this._newLockHolyIds.has(holyId)) return true;
    if (holyId !== this.maxPowerHolyId) return false;
    return (
      this.holyHasRp(holyId) || this.haloHasRp(holyId) || this.HasRefineRp(holyId) || this.HasSpiritRp(holyId)
    );
  }

  holyHasRp(holyId: number): boolean {
    return isInBag(this.stepPrice(holyId));
  }

  haloHasRp(holyId: number): boolean {
    return tables.get_haloIds(holyId).some(haloId => this.canHaloLevelUp(holyId, haloId));
  }

  canHaloLevelUp(holyId: number, haloId: number): boolean {
    const row = tables.get_holyrelic_halo(haloId, this.GethaloLv(holyId, haloId));
    return this.haloUnLocked(holyId, haloId) && isInBag(row?.q_cost);
  }

  HasRefineRp(holyId: number): boolean {
    if (playerLevel() < tables.refineLimitLv || this.RefineLimit(holyId) !== RefineLimits.none) return false;
    return isInBag(tables.q_cost_item.join(';'));
  }

  HasSpiritRp(holyId: number): boolean {
    const { level, count, spirit } = this.getLvStage(holyId);
    const next = tables.get_q_holyspirit(spirit + 1);
    if (!next || playerLevel() < tables.spiritLimitLv) return false;
    return (
      level >= next.q_skill_lv && this.totalHaloLvs(holyId) >= next.q_halo_lv && count >= next.q_refine_lv
    );
  }

  // requests

  ReqHolyInfo(callback?: (() => void) | null): void {
    this.ask(new wire.ReqHolyInfoMsg(), wire.ResHolyInfoMsg, callback);
  }

  ReqHolyUpgrade(holyModelId: number): void {
    this.send(new wire.ReqHolyUpgradeMsg({ holyModelId }));
  }

  ReqHolyUpStage(holyModelId: number, callback?: (() => void) | null): void {
    this.ask(new wire.ReqHolyUpStageMsg({ holyModelId }), wire.ResHolyUpStageMsg, callback);
  }

  ReqHolyRefine(holyModelId: number): void {
    this.send(new wire.ReqHolyRefineMsg({ holyModelId }));
  }

  ReqHolySpiritActive(holyModelId: number): void {
    this.send(new wire.ReqHolySpiritActiveMsg({ holyModelId }));
  }

  ReqHaloUpdate(holyModelId: number, haloModelId: number): void {
    this.send(new wire.ReqHaloUpdateMsg({ holyModelId, haloModelId }));
  }

  ReqHolyReset(holyModelId: number): void {
    this.send(new wire.ReqHolyResetMsg({ holyModelId }));
  }

  /** Puts a hallow on a troop, or takes it off if the troop carries it already. */
  ReqGodTroopEditHoly(index: number, holyModelId: number): void {
    const request = new wire.ReqGodTroopEditHolyMsg({ index, holyModelId });
    if (orders.mustWaitFor(request)) return;
    const isCarried = this.hallowToSave(index) === holyModelId;
    this.send(request);
    this.choices.note([index, isCarried ? 0 : holyModelId]);
    WarTeamMsg.Instance.saveWithHallow(index);
  }

  // windows

  /** With `next` it shows the skill of the next stage. */
  showSkillWindow(holyId: number, next = false): void {
    services.openDialog(DialogWindowType.HolySkillDialog, { args: holyId, others: next, isModal: true });
  }

  showHaloLvUpWindow(haloId: number): void {
    services.openDialog(DialogWindowType.HaloLvUpDialog, { args: haloId, isModal: true });
  }

  private followOwnHallows(): void {
    const { own } = this;
    this.on(wire.ResHolyUpgradeMsg, ({ holyModelId, level }) => own.grow(holyModelId, { level }));
    this.on(wire.ResHolyUpStageMsg, ({ holyModelId, stage }) => {
      own.grow(holyModelId, { stage });
      // A new stage may open halos.
      this.ReqHolyInfo();
    });
    this.on(wire.ResHolyInfoMsg, ({ holies }) => {
      for (const hallow of holies) own.record(hallow);
      this.refreshRedPoint();
    });
    this.on(wire.ResHaloUpdateMsg, ({ holyModelId, haloModelId, level }) => {
      own.setHalo(holyModelId, haloModelId, level);
      this.refreshRedPoint();
    });
    this.on(wire.ResHolyRefineMsg, ({ holyModelId, count }) => {
      own.grow(holyModelId, { count });
      this.refreshRedPoint();
    });
    this.on(wire.ResHolySpiritActiveMsg, ({ holyModelId, level }) => {
      own.grow(holyModelId, { spirit: level });
      this.refreshRedPoint();
    });
    this.on(wire.ResHolyUnlockMsg, ({ holyModelId }) => {
      this._newLockHolyIds.add(holyModelId);
      this.ReqHolyInfo();
      this.refreshRedPoint();
    });
  }

  private followTroops(): void {
    const { troops } = this.own;
    this.on(ResGodTroopEditHolyMsg, ({ state, index, holyModelId }) => {
      if (state === PUT_ON && holyModelId > 0) troops.set(index, holyModelId);
      else troops.delete(index);
    });
    this.on(ResGodTroopInfosMsg, ResEditGodTroopGroupMsg, message => {
      for (const { index, holyModelId } of message.troops) troops.set(index, holyModelId);
    });
    this.on(ResEditGodTroopMsg, ({ index, holyModelId }) => troops.set(index, holyModelId));
  }

  private followOpponents(): void {
    const { target } = this;
    const carry = (troop: number, hallow: SglZoneHolyInfo) => {
      target.troops.set(troop, hallow.modelId);
      target.record(hallow);
    };
    this.on(ResZoneFightSelectorMsg, ({ groups }) => {
      for (const { troopIndex, holyInfo } of groups) {
        const troop = localTroopIndex(troopIndex);
        // The last opponent of this troop may have had one.
        if (holyInfo.length) carry(troop, holyInfo[0]);
        else target.troops.delete(troop);
      }
    });
    this.on(ResSglGodElfsMsg, ({ groups }) => {
      for (const { affectAttInfo } of groups) target.record(affectAttInfo.haloInfo);
    });
    this.on(ResSglGodElfsSglZoneFightInfoMsg, ({ affectAttInfo }) => target.record(affectAttInfo.haloInfo));
    this.on(ResCrossLadderFightInfoMsg, ({ groupInfo }) =>
      carry(CROSS_LADDER_TROOP, groupInfo.affectAttInfo.haloInfo),
    );
    this.on(ResEnemyFightInfoMsg, ({ enemyFightInfo }) =>
      carry(EXTRA_RANK_TROOP, enemyFightInfo.groupInfo.affectAttInfo.haloInfo),
    );
  }

  private side(isMine: boolean): HallowsState {
    return isMine ? this.own : this.target;
  }

  refreshRedPoint(): void {
    services.data.RPData.clientSetRP(RED_POINT, tables.holyIds.some(id => this.holyRedPoint(id)) ? 1 : 0);
  }
}

const playerLevel = () => services.data.CharactorInfo?.level ?? 0;

/** A step without a price can't be taken. */
function isInBag(price: string | undefined): boolean {
  return (
    !!price && costsOf(price).every(({ id, num }) => ItemProtoManager.Instance.getBagNumByMid(id) >= num)
  );
}

function totals(pairs: readonly (readonly number[])[]): Attributes {
  const sums: Attributes = new Map();
  for (const [id, value = 0] of pairs) sums.set(id, (sums.get(id) ?? 0) + value);
  return sums;
}
