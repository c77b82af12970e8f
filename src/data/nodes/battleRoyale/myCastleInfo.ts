import { OwnChoices } from '../../../core/orders/ownChoices';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import {
  type BRCastleViewBean,
  type BRFriendHelpTroopBean,
  type BRPlayInfosBean,
  type BRTypeBuffsBean,
  ResBRMyCastleInfoMsg,
  TroopTaskBean,
} from '../../../protocol/battleRoyale';
import {
  BuffType,
  buffBonus,
  CastleState,
  MOVE_COOL_DOWN,
  PlayInfo,
  TaskKind,
  type Tile,
  transferFrom,
} from '../../config/battleRoyale/rules';
import { TroopGroup } from '../../troops/troopIndex';
import { MapEvent } from './mapEvent';
import type { BattleRoyaleMapInfo } from './mapInfo';
import { BattleRoyaleTeamInfo, TeamState } from './teamInfo';

/** Whether the castle can move. */
export const ResState = { coolingDown: 0, lacking: 1, ready: 2 } as const;
const BUFF_CHECK_PERIOD = 1000;

/** The player's castle and his troops. */
export class BattleRoyaleMyCastleInfo {
  data = new ResBRMyCastleInfoMsg();
  /** Whether the server has told of the castle in this season, and since the player wished to found it. */
  isTold = false;
  teams: BattleRoyaleTeamInfo[] = [];
  /** The targets of troops that have just been sent out, by their index. */
  readonly justSent = new OwnChoices<number, bigint>();
  private lastPos!: Tile;

  constructor(private readonly map: BattleRoyaleMapInfo) {
    this.init();
  }

  /** Only the map tells the tile. Of a castle that has left it, this is where it was last seen. */
  get pos(): Tile {
    this.lastPos = this.getMapMyCastle()?.point ?? this.lastPos;
    return this.lastPos;
  }

  get hasIdleTeam(): boolean {
    return this.getDefCityTeams(TeamState.idle).some(team => team.getGods().some(Boolean));
  }

  get isDefMyCastle(): boolean {
    return this.getDefCityTeams(TeamState.defending).length > 0;
  }

  /** Whether anybody may plunder it, though a troop at home could defend it. */
  get isLeftOpen(): boolean {
    const isDefended = this.isDefMyCastle || this.data.friendHelpTroops.length > 0;
    return this.getState() === CastleState.standing && !isDefended && this.hasIdleTeam;
  }

  init(): void {
    this.lastPos = { x: 0, y: 0 };
    this.setData(new ResBRMyCastleInfoMsg());
    this.isTold = false;
  }

  setData(data: ResBRMyCastleInfoMsg): void {
    this.data = data;
    this.isTold = true;
    this.teams = TroopGroup.battleRoyale.map(
      troopIdx => new BattleRoyaleTeamInfo(new TroopTaskBean({ troopIdx, flg: TaskKind.idle })),
    );
    this.updateTaskInfo(data.troopTaskBeans);
    this.watchBuffs();
  }

  getState(): number {
    return this.data.state;
  }

  setState(state: number): void {
    this.data.state = state;
  }

  getResource(): number {
    return Number(this.data.resource);
  }

  setResource(resource: bigint): void {
    this.data.resource = resource;
  }

  getResState(): number {
    if (this.getMoveCityCd() > 0) return ResState.coolingDown;
    const cost = transferFrom(this.pos)?.q_need_resources ?? Infinity;
    return this.getResource() < cost ? ResState.lacking : ResState.ready;
  }

  /** In milliseconds. */
  getMoveCityCd(): number {
    return Math.max(Number(this.data.moveCityTime) + MOVE_COOL_DOWN - GameUtils.ServerTime, 0);
  }

  /** When it moved last. */
  setMoveCityTime(time: bigint): void {
    this.data.moveCityTime = time;
  }

  getMarchingBuffAdd(): number {
    return buffBonus(this.data.typeBuffs, BuffType.marching);
  }

  getMapMyCastle(): BRCastleViewBean | undefined {
    return this.map.mapCastle.get(this.data.castleId);
  }

  getMyTeam(troopIdx: number): BattleRoyaleTeamInfo | undefined {
    return this.teams.find(team => team.troopIdx === troopIdx);
  }

  /** The teams in a state, in the order in which they defend. */
  getDefCityTeams(state: number): BattleRoyaleTeamInfo[] {
    return this.teams.filter(team => team.state === state).sort((a, b) => a.defIndex - b.defIndex);
  }

  /** Whether it can be sent out. The server may still be told where it goes. */
  isFree({ state, troopIdx }: BattleRoyaleTeamInfo): boolean {
    return state === TeamState.idle && this.justSent.get(troopIdx) === undefined;
  }

  /** A troop that has a task stays as it is. */
  canEditTeam(troopIdx: number): boolean {
    return (this.getMyTeam(troopIdx)?.state ?? TeamState.idle) === TeamState.idle;
  }

  isFightSameTarget(id: bigint): boolean {
    return this.teams.some(team => (this.justSent.get(team.troopIdx) ?? this.targetOf(team)) === id);
  }

  updateTaskInfo(tasks: readonly TroopTaskBean[]): void {
    for (const task of tasks) this.getMyTeam(task.troopIdx)?.setDataByBytes(task);
    this._updateDefIndexs(tasks);
    for (const team of tasks.flatMap(task => this.getMyTeam(task.troopIdx) ?? []))
      MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_TASK, team);
  }

  updatePlayInfos({ beans }: BRPlayInfosBean): void {
    for (const { key, value } of beans) {
      if (key === PlayInfo.mined) this.data.resFromMine = value;
      else if (key === PlayInfo.plundered) this.data.resFromPlunder = value;
      else if (key === PlayInfo.kills) this.data.killCnt = Number(value);
      else if (key === PlayInfo.eliminations) this.data.eliminateCnt = Number(value);
      else if (key === PlayInfo.score) this.data.gamePlayScore = Number(value);
    }
  }

  updateFriendHelpTroops(troop: BRFriendHelpTroopBean): void {
    this.deleteFriendHelpTroops(troop.friendCastleId, troop.simpleShow.troopIndex);
    this.data.friendHelpTroops.push(troop);
  }

  deleteFriendHelpTroops(castleId: bigint, troopIdx: number): void {
    this.data.friendHelpTroops = this.data.friendHelpTroops.filter(
      troop => troop.friendCastleId !== castleId || troop.simpleShow.troopIndex !== troopIdx,
    );
  }

  /** The record holds all stacks of its buff. */
  addBuffs(buff: BRTypeBuffsBean): void {
    this.data.typeBuffs = [...this.data.typeBuffs.filter(held => held.buffMId !== buff.buffMId), buff];
    this.watchBuffs();
  }

  private targetOf({ state, troopMarching, troopFighting, troopMining }: BattleRoyaleTeamInfo) {
    if (state === TeamState.mining) return troopMining && this.map.mapMine.get(troopMining.mineId)?.mineId;
    const march =
      state === TeamState.marching ? troopMarching : state === TeamState.fighting && troopFighting;
    return march ? this.map.mapTeam.get(march.troopInMapId)?.targetId : undefined;
  }

  /** Who begins to defend goes to the end of the line. */
  private _updateDefIndexs(tasks: readonly TroopTaskBean[]): void {
    const joining = tasks.flatMap(
      task => (task.flg === TaskKind.defending && this.getMyTeam(task.troopIdx)) || [],
    );
    if (!joining.length) return;
    const standing = this.getDefCityTeams(TeamState.defending).filter(team => !joining.includes(team));
    for (const [index, team] of [...standing, ...joining].entries()) team.defIndex = index;
  }

  private watchBuffs(): void {
    if (this.data.typeBuffs.length) clock.loop(BUFF_CHECK_PERIOD, this, this._checkBuffExpired);
    else clock.clear(this, this._checkBuffExpired);
  }

  private _checkBuffExpired(): void {
    for (const buff of this.data.typeBuffs)
      buff.expiredTimes = buff.expiredTimes.filter(time => time <= 0 || GameUtils.ServerTime <= time);
    this.data.typeBuffs = this.data.typeBuffs.filter(buff => buff.expiredTimes.length);
    if (!this.data.typeBuffs.length) clock.clear(this, this._checkBuffExpired);
  }
}
