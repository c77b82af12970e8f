import { fights } from '../../core/fights';
import { askForEach, askServer } from '../../core/orders';
import { OwnChoices } from '../../core/orders/ownChoices';
import { DialogWindowType } from '../../framework/dialogTypes';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { ReqGodTroopHideMsg, ResGodTroopHideMsg } from '../../protocol/player';
import { Res2RobFerryMsg } from '../../protocol/soulFerry';
import {
  GodTroopEdit,
  type GodTroopInfoBean,
  ReqEditGodTroopGroupMsg,
  ReqEditGodTroopMsg,
  ReqSelectZoneDefendGodsMsg,
  ReqSelectZoneFightGodsMsg,
  ResEditGodTroopGroupMsg,
  ResEditGodTroopMsg,
  ResSelectZoneDefendGodsMsg,
  ResZoneFightGodsMsg,
  ResZoneFightSelectorMsg,
} from '../../protocol/troops';
import { ResEnterSglZoneMsg, ResSglGodElfsMsg, ResSglPlayerElfsMsg } from '../../protocol/zoneFight';
import { CopyTypeName } from '../config/copyTypeName';
import { EnemyInfo } from '../enemyInfo';
import { GodDataCtrl } from '../gods/godDataCtrl';
import { type EnemyTeams, SelectGodPageParam, type TroopSlots } from './selectGodPageParam';
import {
  type ArrangedTroops,
  type DefendReply,
  type FightReply,
  type FormationCallbacks,
  OpeningType,
  SelectGodParam,
} from './selectGodParam';
import { localTroopIndex, TroopIndex, troopIndexDic } from './troopIndex';

/** An opening that names its troops itself. */
export interface NamedTroops {
  readonly zoneModelId?: number;
  readonly troopIndex?: number | readonly number[];
  readonly multiple?: boolean;
  readonly onlyCount?: number;
  readonly gods?: TroopSlots;
  /** The position of the troop that is shown first. */
  readonly index?: number;
}

const ZONE_REPLIES = [ResEnterSglZoneMsg, ResSglGodElfsMsg, ResSglPlayerElfsMsg, Res2RobFerryMsg] as const;
const ignore = () => {};

/**
 * The player's troops, and the way into every fight with them: the formation window.
 * Who passes itself as the `owner` of a request can end the wait for its replies.
 */
export class WarTeamMsg {
  static readonly TROOP_HAS_GONE = 'troopHasGone';
  static readonly troopIndexDic = troopIndexDic;
  /** The troops of the last opening. */
  static troopIndexs: number[] = [];
  /** Those that were sent to a fight last: it finds the hallow of each by it, whatever window the player opens until then. */
  static fightTroops: readonly number[] = [];

  /** While a fight is entered, windows that open by themselves wait. The mode that sets it clears it, also on failure. */
  static get aboutToFight(): boolean {
    return fights.aboutToFight;
  }
  static set aboutToFight(isEntering: boolean) {
    fights.aboutToFight = isEntering;
  }

  private static instance?: WarTeamMsg;
  static get Instance(): WarTeamMsg {
    return (WarTeamMsg.instance ??= new WarTeamMsg());
  }

  private readonly param = new SelectGodParam();
  /** The gods of troops that are being saved. */
  private readonly saved = new OwnChoices<number, bigint[]>();
  /** The troops that are being hidden, by 1, or shown. */
  private readonly hidden = new OwnChoices<number, number>();

  private constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.param.init();
      WarTeamMsg.troopIndexs = [];
      WarTeamMsg.fightTroops = [];
    });
  }

  /** For a fight or a defence the window stays open until the caller calls `closeFormation`. */
  OpenSelectGodPage<Type extends OpeningType = typeof OpeningType.fight>(
    source: (ResZoneFightSelectorMsg & { index?: number }) | NamedTroops,
    request: object | null | undefined,
    callback: FormationCallbacks[Type] | null | undefined,
    type?: Type,
    options = SelectGodPageParam.buildDefault(),
  ): void {
    const selector = source instanceof ResZoneFightSelectorMsg ? source : undefined;
    const named: NamedTroops = selector ? troopsOf(selector) : source;
    const zoneModelId = named.zoneModelId ?? 0;
    WarTeamMsg.troopIndexs = [named.troopIndex ?? TroopIndex.free].flat();

    const args = Object.assign<SelectGodParam, Partial<SelectGodParam>>(this.param.init(), {
      multiple: named.multiple ?? false,
      zoneModelId,
      index: source.index ?? 0,
      troopIndexs: WarTeamMsg.troopIndexs,
      cb: callback,
      type: type ?? OpeningType.fight,
      gods: options.gods ?? named.gods,
      boss: options.boss,
      enemyTeam: enemiesOf(zoneModelId, selector, options),
      devilId: options.devilId ?? 0n,
      msg: request,
      showSwich: options.showSwich,
      onlyCount: named.onlyCount ?? 0,
      selectMsg: selector,
      enemyDragons: options.enemyDragons,
      dynamic: options,
    });
    services.openDialog(DialogWindowType.SelectGodPage, {
      args,
      realXY: { x: 0, y: 0 },
      aniBgNum: 0,
      isModal: true,
    });
  }

  /**
   * Closes the formation window when its troop has been saved, fights or has fought. One in which the player still
   * chooses stays: on a slow line he may have opened it since.
   */
  closeFormation(): void {
    MsgDispatcher.Instance.sendEvent(WarTeamMsg.TROOP_HAS_GONE);
  }

  // the stored troops

  get warTeams(): readonly GodTroopInfoBean[] {
    return services.data.WarTeamData.warTeams;
  }

  getWarTeam(troopIndex: number): bigint[] {
    return services.data.WarTeamData.getWarTeam(troopIndex);
  }

  /** The troop that the player goes on with: on a slow line as he has just saved it. */
  troopToEdit(troopIndex: number): bigint[] {
    return this.saved.get(troopIndex) ?? this.getWarTeam(troopIndex);
  }

  /** 1 for a troop that other players don't see, also if he has just hidden it. */
  getTroopHide(troopIndex: number): number {
    return this.hidden.get(troopIndex) ?? services.data.WarTeamData.getTroopHide(troopIndex);
  }

  hasFightGod(troopIndex: number, slot: number): boolean {
    return !!this.getWarTeam(troopIndex)[slot];
  }

  isEmptyTeam(godIds: readonly bigint[]): boolean {
    return !godIds.some(Boolean);
  }

  isFullTeam(godIds: readonly bigint[]): boolean {
    return godIds.length > 0 && godIds.every(Boolean);
  }

  isFightTeamFull(troopIndex: number): boolean {
    return this.isFullTeam(this.getWarTeam(troopIndex));
  }

  isOnFightTeam(troopIndex: number, godModelId: number): boolean {
    return this.getWarTeam(troopIndex).some(
      godId => GodDataCtrl.Instance.getGodPicByGodId(godId)?.modelId === godModelId,
    );
  }

  /** The window's answer as `ReqEditGodTroopGroup` takes it. Each troop keeps its hallow. */
  editsOf(troops: ArrangedTroops): GodTroopEdit[] {
    return [...troops].map(
      ([index, godIds]) => new GodTroopEdit({ index, godIds, holyModelId: hallowOf(index) }),
    );
  }

  // requests

  sendEditGodTeam(
    index: number,
    godIds: bigint[],
    callback: (reply: ResEditGodTroopMsg) => void = ignore,
    owner: object = this,
  ): void {
    const request = new ReqEditGodTroopMsg({ index, godIds, holyModelId: hallowOf(index) });
    askServer(owner, request, ResEditGodTroopMsg, callback);
    this.saved.note([index, godIds]);
  }

  ReqEditGodTroopGroup(
    troops: GodTroopEdit[],
    callback: (reply: ResEditGodTroopGroupMsg) => void = ignore,
    owner: object = this,
  ): void {
    const request = new ReqEditGodTroopGroupMsg({ troops });
    askServer(owner, request, ResEditGodTroopGroupMsg, callback);
    this.saved.note(...troops.map(({ index, godIds }) => [index, godIds] as const));
    services.data.HallowsNode.choices.note(
      ...troops.map(({ index, holyModelId }) => [index, holyModelId] as const),
    );
  }

  /** A troop that is being saved names its hallow, too. If the connection breaks it is told again, and this after it. */
  saveWithHallow(index: number): void {
    const godIds = this.saved.get(index);
    if (godIds) this.sendEditGodTeam(index, godIds);
  }

  ReqGodTroopHihe(index: number, hide: number, callback: (reply: ResGodTroopHideMsg) => void = ignore): void {
    const request = new ReqGodTroopHideMsg({ index, hide });
    askServer(this, request, ResGodTroopHideMsg, callback);
    this.hidden.note([index, hide]);
  }

  /** The callback hears each reply that comes, in whatever order. */
  sendFightGods(
    zoneModelId: number,
    troopIndex: number,
    callback: (reply: FightReply) => void,
    owner: object = this,
  ): void {
    WarTeamMsg.fightTroops = WarTeamMsg.troopIndexs;
    const troops = [troopIndex, ...WarTeamMsg.fightTroops];
    services.data.GodData.askForFighters(troops.flatMap(troop => this.getWarTeam(troop)));
    const request = new ReqSelectZoneFightGodsMsg({ zoneModelId, troopIndex });
    askForEach(owner, request, [ResZoneFightGodsMsg, ...ZONE_REPLIES], callback);
  }

  sendDefendGods(
    zoneModelId: number,
    troopIndex: number,
    callback: (reply: DefendReply) => void,
    owner: object = this,
  ): void {
    const request = new ReqSelectZoneDefendGodsMsg({ zoneModelId, troopIndex });
    askForEach(owner, request, [ResSelectZoneDefendGodsMsg, ...ZONE_REPLIES], callback);
  }
}

const hallowOf = (troopIndex: number) => services.data.HallowsNode.hallowToSave(troopIndex);

function troopsOf({ zoneModelId, groups }: ResZoneFightSelectorMsg): NamedTroops {
  const troopIndex = groups.map(group => localTroopIndex(group.troopIndex));
  return { zoneModelId, troopIndex, multiple: groups.length > 1 };
}

function enemiesOf(
  zoneModelId: number,
  selector: ResZoneFightSelectorMsg | undefined,
  { enemyTeam, enemys, teamHide }: SelectGodPageParam,
): EnemyTeams | undefined {
  let enemies: EnemyTeams | undefined = new Map();
  for (const { troopIndex, showInfo } of selector?.groups ?? []) {
    const enemy = showInfo.length ? Object.assign(new EnemyInfo(), { gods: showInfo }) : enemyTeam;
    if (enemy) enemies.set(localTroopIndex(troopIndex), enemy);
    else if (enemys) enemies = enemys;
  }

  const { sailRob, ladderWar, superWar, starsMaze, copyTryGod, copyGodFire } = CopyTypeName;
  if ([sailRob, ladderWar, superWar].includes(zoneModelId)) enemies = enemys;
  else if (enemyTeam && zoneModelId === starsMaze) enemies.set(TroopIndex.starMaze, enemyTeam);
  else if (enemyTeam && zoneModelId === copyTryGod) enemies.set(TroopIndex.godTrial, enemyTeam);
  else if (enemyTeam && zoneModelId === copyGodFire) enemies.set(TroopIndex.godFire, enemyTeam);

  for (const [troopIndex, enemy] of enemies ?? []) {
    if (teamHide?.has(troopIndex)) enemy.isHide = teamHide.get(troopIndex) ?? 0;
  }
  return enemies;
}
