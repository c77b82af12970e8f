import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { ALL_ELEMENTS, q_god } from '../../../data/config/godTables';
import { q_special_troop } from '../../../data/config/zoneTables';
import type { EnemyInfo } from '../../../data/enemyInfo';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { AssistKey, mayAssist } from '../../../data/nodes/gods/assisGodsDataNode';
import { SailRobUtils } from '../../../data/nodes/voyage/sailRobUtils';
import type { TroopSlots } from '../../../data/troops/selectGodPageParam';
import type { ArrangedTroops, SelectGodParam } from '../../../data/troops/selectGodParam';
import { TROOP_SIZE, TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { hasUsesLeft, healthOf } from './godHealth';
import { type TroopMode, troopMode } from './troopMode';

export type Slot = GodPictorialInfo | undefined;

/** Where a god stands among the troops of an opening. */
export const Standing = { nowhere: 0, here: 1, elsewhere: 2 } as const;
const ELEMENTS = [ALL_ELEMENTS, 1, 2, 3, 4, 5];

export const elementOf = (modelId: number | undefined): number => q_god.find(modelId)?.q_troopId ?? -1;
/** Exactly one entry for each slot. */
export const bySlot = <T>(entryAt: (slot: number) => T): T[] =>
  Array.from({ length: TROOP_SIZE }, (_, slot) => entryAt(slot));

/** One opening of the formation window: the troops as the player has arranged them so far. Nothing of it is saved. */
export class Opening {
  /** False once the window has closed or was opened anew: late replies then change nothing. */
  isOpen = true;
  /** Whether the opener has heard anything yet. */
  isAnswered = false;
  readonly args: Readonly<Omit<SelectGodParam, 'init'>>;
  /** The working copy of every troop. */
  readonly godTeams: ArrangedTroops;
  /** Of the shown troop in the list of troops. */
  position = -1;
  mode: TroopMode;
  canSelects: readonly number[] = ELEMENTS;
  /** The stored troop had a borrowed god who may not fight here. */
  leavesBorrowed = false;
  /** The preset whose gods stand in the slots. */
  selectedPreset: bigint | undefined;
  private teamData: readonly Slot[] = [];
  /** The player's gods and those who assist him. */
  private readonly known: ReadonlySet<bigint>;

  constructor(
    param: SelectGodParam,
    private readonly onChange: () => void,
  ) {
    this.args = { ...param, troopIndexs: [...param.troopIndexs] };
    this.mode = troopMode(param.zoneModelId, this.troop);
    const assisting = services.data.AssisGodsNode.getWarTeamAssisGods(this.zone);
    this.known = new Set([...GodDataCtrl.Instance.GodPicInfos, ...assisting].map(({ godId }) => godId));
    this.godTeams = new Map(
      param.troopIndexs.map(troop => [
        troop,
        bySlot(slot => WarTeamMsg.Instance.troopToEdit(troop)[slot] ?? 0n),
      ]),
    );
  }

  get zone(): number {
    return this.args.zoneModelId;
  }
  /** The index of the shown troop. */
  get troop(): number {
    return this.args.troopIndexs[this.position] ?? TroopIndex.free;
  }
  get isLast(): boolean {
    return this.position >= this.args.troopIndexs.length - 1;
  }
  get enemy(): EnemyInfo | undefined {
    return this.args.enemyTeam?.get(this.troop);
  }
  get slots(): readonly Slot[] {
    return this.teamData;
  }
  get godIds(): bigint[] {
    return bySlot(slot => this.slots[slot]?.godId ?? 0n);
  }
  get count(): number {
    return this.godIds.filter(Boolean).length;
  }
  /** What the table says of a troop with rules of its own. */
  get rules() {
    return q_special_troop.find(this.troop);
  }
  /** How many gods the shown troop may have. */
  get limit(): number {
    if (this.mode.isVoyage) return SailRobUtils.teamGodLimit[this.position] ?? 0;
    return this.args.onlyCount || CopyAllProtoManager.Instance.get_max_fight_god_num(this.troop);
  }

  /** Shows another troop; false when it is shown already. */
  switchTo(wanted: number): boolean {
    const position = Math.max(Math.min(wanted, this.args.troopIndexs.length - 1), 0);
    if (position === this.position) return false;
    this.position = position;
    this.mode = troopMode(this.zone, this.troop);
    this.canSelects = this.allowedElements();
    this.selectedPreset = undefined;
    this.saveTeam(this.loadTeam());
    return true;
  }

  /** Every change of the slots comes through here. */
  arrange(slots: readonly Slot[], preset?: bigint): void {
    this.saveTeam(slots);
    this.selectedPreset = preset;
    this.onChange();
  }

  put(slot: number, god: Slot): void {
    this.arrange(this.slots.with(slot, god));
  }

  swap(from: number, to: number): void {
    this.arrange(this.slots.with(from, this.slots[to]).with(to, this.slots[from]));
  }

  /** Empties all troops, so that the gods can be dealt out anew. */
  reset(): void {
    for (const godIds of this.godTeams.values()) godIds.fill(0n);
    this.arrange([]);
  }

  /** What the player did with his heroes elsewhere may be answered only now: some have changed, others are gone or home. */
  followHeroes(): void {
    const { GodData, AssisGodsNode } = services.data;
    const hasGone = (godId: bigint) =>
      this.known.has(godId) &&
      !GodData.getGodPicInfo(godId) &&
      !AssisGodsNode.getAssisGodPictorialInfo(godId);
    for (const [troop, godIds] of this.godTeams)
      this.godTeams.set(
        troop,
        godIds.map(godId => (hasGone(godId) ? 0n : godId)),
      );
    const slots = this.slots.map(god => {
      if (!god || hasGone(god.godId)) return undefined;
      return this.mode.hasOwnPowers ? god : (GodData.getGodPicInfo(god.godId) ?? god);
    });
    const hasLost = slots.some((god, slot) => !god !== !this.slots[slot]);
    this.arrange(slots, hasLost ? undefined : this.selectedPreset);
  }

  removeFromOtherTroops(godId: bigint): void {
    for (const godIds of this.otherTroops()) if (godIds.includes(godId)) godIds[godIds.indexOf(godId)] = 0n;
  }

  standsElsewhere(godId: bigint): boolean {
    return !!godId && this.otherTroops().some(godIds => godIds.includes(godId));
  }

  /** The troop in which a god stands. */
  troopOf(godId: bigint): number | undefined {
    return [...this.godTeams].find(([, godIds]) => godIds.includes(godId))?.[0];
  }

  /** -1 for a god who isn't in the shown troop. The star maze knows gods by their model. */
  slotOf({ godId, modelId }: GodPictorialInfo): number {
    return this.slots.findIndex(
      one => one?.godId === godId || (this.mode.isStarMaze && one?.modelId === modelId),
    );
  }

  checkRepeatGod(god: GodPictorialInfo): number {
    if (this.slotOf(god) >= 0) return Standing.here;
    return this.standsElsewhere(god.godId) ? Standing.elsewhere : Standing.nowhere;
  }

  /** Whether another god of his model stands in the troops. He himself doesn't count: he may change troops. */
  checkSameGod(god: GodPictorialInfo): boolean {
    return this.hasTwinElsewhere(god) || (!this.mode.isStarMaze && this.slots.some(isTwinOf(god)));
  }

  /** The same without the shown troop, for whoever comes in its place. */
  hasTwinElsewhere(god: GodPictorialInfo): boolean {
    const others = this.otherTroops().flat().filter(Boolean).map(ownGodOrMercenary);
    return others.some(isTwinOf(god));
  }

  /** Whether a god who is taken from a stored troop or a preset may stay in his slot. */
  isUsable(god: GodPictorialInfo): boolean {
    if (!this.lets(god)) return false;
    if (this.mode.showsHp) return healthOf(this, god).hp > 0 && hasUsesLeft(this, god);
    return this.canSelects.includes(elementOf(god.modelId));
  }

  private lets({ assKey }: GodPictorialInfo): boolean {
    return !assKey || mayAssist(assKey, this.zone);
  }

  private otherTroops(): bigint[][] {
    return [...this.godTeams].filter(([troop]) => troop !== this.troop).map(([, godIds]) => godIds);
  }

  private saveTeam(slots: readonly Slot[]): void {
    this.teamData = bySlot(slot => slots[slot]);
    if (this.godTeams.has(this.troop)) this.godTeams.set(this.troop, this.godIds);
  }

  private loadTeam(): Slot[] {
    const source = [...this.source()];
    if (this.mode.isStarMaze) services.data.starCopyNode.changeWarTeamPics(source);
    this.leavesBorrowed = source.some(god => god && !this.lets(god));
    return this.withRequiredGod(
      bySlot(slot => {
        const god = source[slot];
        return god && this.isUsable(god) ? god : undefined;
      }),
    );
  }

  private source(): TroopSlots {
    if (this.mode.isGarrison) return [];
    return this.args.gods ?? GodDataCtrl.Instance.getCanFightTroop(this.troop, this.godTeams.get(this.troop));
  }

  /** The god on trial takes the slot of his like, else a free one, else the last. */
  private withRequiredGod(slots: Slot[]): Slot[] {
    const god = this.mode.isGodFire && GodDataCtrl.Instance.getGodPicByGodId(this.args.dynamic?.mustGodId);
    if (!god) return slots;
    const ofHisLike = slots.findIndex(one => one?.modelId === god.modelId);
    return slots.with(ofHisLike >= 0 ? ofHisLike : slots.indexOf(undefined), god);
  }

  private allowedElements(): readonly number[] {
    const required = this.mode.isAbyss ? services.data.AbyssNode.getNeedGodEle(this.zone) : 0;
    if (required > 0) return [required];
    const listed = GetNumArray(this.rules?.q_god_element);
    return listed.some(Boolean) ? listed : ELEMENTS;
  }
}

const isTwinOf =
  ({ godId, modelId }: GodPictorialInfo) =>
  (one: Slot) =>
    one?.modelId === modelId && one.godId !== godId;

function ownGodOrMercenary(godId: bigint): Slot {
  const { GodData, AssisGodsNode } = services.data;
  return GodData.getGodPicInfo(godId) ?? AssisGodsNode.getAssisGodPictorialInfo(godId, AssistKey.mercenary);
}
