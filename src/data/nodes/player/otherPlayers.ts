import { GameUtils } from '../../../framework/utils/gameUtils';
import type { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { type PickedFrom, RobotKind, robotInfo, robotRow } from './robots';

/** So long an answer about a player counts as fresh, in milliseconds. */
const FRESH = 5000;
/** The arena's players and all the rest. */
const ARENA = 0;

/** What is known of other players, and of the robots among them. */
export class OtherPlayers {
  private readonly answers = new Map<string, { time: number; info: ResPlayerInfoMsg }>();
  private readonly byKind = new Map<number, Map<bigint, ResPlayerInfoMsg>>();
  /** Whatever the list: he may have grown since he was met in another. */
  private readonly latest = new Map<bigint, ResPlayerInfoMsg>();

  find(playerId: bigint): ResPlayerInfoMsg | undefined {
    return this.latest.get(playerId);
  }

  /** The server's last answer, while it is fresh. */
  answer(playerId: bigint, type: number): ResPlayerInfoMsg | undefined {
    const known = this.answers.get(`${playerId}_${type}`);
    return known && GameUtils.ServerTime - known.time < FRESH ? known.info : undefined;
  }

  takeAnswer(type: number, info: ResPlayerInfoMsg): void {
    this.answers.set(`${info.playerId}_${type}`, { time: GameUtils.ServerTime, info });
    this.keep(type, info.playerId, info);
  }

  robot(kind: number, playerId: bigint, serverId: number, from?: PickedFrom): ResPlayerInfoMsg | undefined {
    const known = this.ofKind(kind).get(playerId);
    const row = known ? undefined : robotRow(kind, playerId, from);
    if (!row) return known;
    const info = robotInfo(row, playerId, serverId, from);
    this.keep(kind, playerId, info);
    return info;
  }

  clear(): void {
    this.answers.clear();
    this.byKind.clear();
    this.latest.clear();
  }

  private keep(kind: number, playerId: bigint, info: ResPlayerInfoMsg): void {
    this.ofKind(kind).set(playerId, info);
    this.latest.set(playerId, info);
  }

  private ofKind(kind: number) {
    const list = Object.values<number>(RobotKind).includes(kind) ? kind : ARENA;
    const players = this.byKind.get(list) ?? new Map<bigint, ResPlayerInfoMsg>();
    this.byKind.set(list, players);
    return players;
  }
}
