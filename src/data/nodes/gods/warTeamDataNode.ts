import { hasTold } from '../../../core/orders';
import { services } from '../../../framework/services';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResTruncheonMarkInfoMsg } from '../../../protocol/items';
import { ReqGodTroopDownDefendMsg, ResGodTroopHideMsg, ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  type GodTroopEdit,
  GodTroopInfoBean,
  ResEditGodTroopGroupMsg,
  ResEditGodTroopMsg,
  ResGodTroopInfosMsg,
  ResGodTroopSpecialMsg,
  ResZoneFightGodsMsg,
  ResZoneFightSelectorMsg,
  type SpecialGodTroop,
} from '../../../protocol/troops';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { setMainGodRedPoint } from '../../gods/godRedPointCtrl';
import { TroopGroup, TroopIndex } from '../../troops/troopIndex';
import { DataNode } from '../dataNode';

const CAMPAIGN_TROOPS = [TroopIndex.hook, ...TroopGroup.hookBoss];
const PEAK_TROOPS = [125, 126, 127];
const PEAK_ARENA = 1705;

/** The player's troops, each under the number that its game mode gives it. */
export class WarTeamDataNode extends DataNode {
  private troops: GodTroopInfoBean[] = [];
  private specialTroops: readonly SpecialGodTroop[] = [];
  private readonly hidden = new Map<number, number>();

  init(): void {
    // Only a player who is in a war is told of any, and it may have ended while the line was dead.
    this.onQuietly(ResMyPlayerInfoMsg, () => (this.specialTroops = []));
    this.on(ResGodTroopInfosMsg, ({ troops }) => {
      this.troops = troops;
      for (const { index, hide } of troops) this.hidden.set(index, hide);
      services.data.GodData.askForFighters(troops.flatMap(({ godIds }) => godIds));
    });
    this.on(ResEditGodTroopMsg, troop => this.merge(troop));
    this.on(ResEditGodTroopGroupMsg, ({ troops }) => {
      for (const troop of troops) this.merge(troop);
    });
    this.on(ResGodTroopHideMsg, ({ index, hide }) => this.hidden.set(index, hide));
    this.on(ResZoneFightGodsMsg, ResZoneFightSelectorMsg, () => {});
    this.onQuietly(ResGodTroopSpecialMsg, ({ troops }) => {
      this.specialTroops = troops;
    });
  }

  get warTeams(): readonly GodTroopInfoBean[] {
    return this.troops;
  }

  /** The numbers of all troops that the server has told of. */
  get troopIndexes(): number[] {
    return [...this.troops, ...this.specialTroops].map(troop => troop.index);
  }

  /** The stored list itself: god ids by slot, 0 for an empty one. It may be shorter than the troop. */
  getWarTeam(troopIndex: number): bigint[] {
    return this.find(troopIndex)?.godIds ?? [];
  }

  /** Those who fight in the campaign. Empty slots hold 0. */
  get fighters(): bigint[] {
    return CAMPAIGN_TROOPS.flatMap(index => this.getWarTeam(index));
  }

  /** In the same order, but for the fighters: they come first. */
  fightersFirst(gods: readonly GodPictorialInfo[]): GodPictorialInfo[] {
    const { fighters } = this;
    return gods.toSorted((a, b) => Number(fighters.includes(b.godId)) - Number(fighters.includes(a.godId)));
  }

  /** 1 for a troop that other players don't see. */
  getTroopHide(troopIndex: number): number {
    return this.hidden.get(troopIndex) ?? 0;
  }

  /** Those of these troops in which a god stands. */
  getTroopIdsByGodId(godId: bigint, candidates: readonly number[]): number[] {
    const found = [...this.troops, ...this.specialTroops].filter(
      ({ index, godIds }) => godIds.includes(godId) && candidates.includes(index),
    );
    return [...new Set(found.map(troop => troop.index))];
  }

  /**
   * The fight power of troops in a zone: of their gods, their hallows and the player's office. Nothing until the server
   * has told of all these.
   */
  getTeamPower(troopIndexes: readonly number[], zoneModelId = 0): number | undefined {
    const { HallowsNode } = services.data;
    // Who has none yet doesn't ask for them.
    const needsHallows = troopIndexes.some(index => HallowsNode.GetTroopHolyId(index, true));
    if ((needsHallows && !HallowsNode.knowsHallows) || !hasTold(ResTruncheonMarkInfoMsg)) return undefined;
    return troopIndexes.reduce((sum, index) => sum + this.powerOf(index, zoneModelId), 0);
  }

  reqDownDefend(godId: bigint): void {
    this.send(new ReqGodTroopDownDefendMsg({ godId }));
  }

  private powerOf(index: number, zoneModelId: number): number {
    const { GodData, HallowsNode, BagData } = services.data;
    const isPeak = PEAK_TROOPS.includes(index);
    const gods = this.getWarTeam(index).flatMap(godId => GodData.getGodPicInfo(godId) ?? []);
    const powers = gods.map(god => {
      const adjusted = isPeak ? GodData.GetGodAdjustAbility(PEAK_ARENA, god.godId) : undefined;
      return adjusted?.fightPower ?? CopyAllProtoManager.Instance.getFightPower(zoneModelId, god);
    });
    const hallow = HallowsNode.GetTroopHolyId(index, true);
    return (
      powers.reduce((sum, power) => sum + power, 0) +
      (hallow ? HallowsNode.getHolyPower(hallow, true, isPeak) : 0) +
      BagData.officialPowerFor(gods.length)
    );
  }

  private find(index: number): GodTroopInfoBean | undefined {
    return this.troops.find(troop => troop.index === index);
  }

  private merge({ index, godIds, holyModelId }: GodTroopEdit): void {
    const troop = this.find(index);
    if (troop) Object.assign(troop, { godIds, holyModelId });
    else this.troops.push(new GodTroopInfoBean({ index, godIds, holyModelId }));
    services.data.GodData.askForFighters(godIds);
  }

  protected override notify(): void {
    services.data.GodData.setRpGods();
    setMainGodRedPoint();
    super.notify();
  }
}
