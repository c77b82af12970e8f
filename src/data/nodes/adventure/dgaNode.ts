import * as wire from '../../../protocol/dungeon';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { DgaProtoMgr } from '../../config/adventure/dgaProtoMgr';
import { CopyTypeName } from '../../config/copyTypeName';
import type { WaitingMonster } from '../../troops/health';
import { AwaitedNode } from '../awaitedNode';
import { SoulFigures, type SoulTroop } from './souls';

/** The dungeon crawl. */
export class DgaNode extends AwaitedNode {
  dgaInfo: wire.ResDungeonInfoMsg | undefined;

  private readonly souls = new SoulFigures(
    DgaProtoMgr.Instance.getDgaBuff,
    () => this.dgaInfo?.buffIdList ?? [],
    () => CopyTypeName.copyDga,
  );

  override init(): void {
    this.on(wire.ResDungeonInfoMsg, message => {
      this.dgaInfo = message;
    });
    this.onChangeAccount(() => {
      this.dgaInfo = undefined;
    });
  }

  reqDgaInfo(): void {
    this.send(new wire.ReqDungeonInfoMsg());
  }

  reqDgaScene(chapterId: number, callback?: () => void): void {
    this.ask(new wire.ReqDungeonSceneMsg({ chapterId }), wire.ResDungeonSceneMsg, callback);
  }

  reqDgaEventDo(
    pos: number,
    qid: bigint,
    eventType: number,
    params: string[],
    callback?: (reply: wire.ResDungeonEventDoMsg) => void,
  ): void {
    this.ask(
      new wire.ReqDungeonEventDoMsg({ pos, qid, eventType, params }),
      wire.ResDungeonEventDoMsg,
      callback,
    );
  }

  /** Positions count from 1. */
  getTempMonByPos(_position: number): WaitingMonster | undefined {
    return undefined;
  }

  // souls; bonuses are fractions of a troop's power

  getGodsPlus(team: SoulTroop): number {
    return this.souls.bonus(team);
  }
  getSoulPlusByQuality(team: SoulTroop, quality: number): number {
    return this.souls.bonus(team, quality);
  }
  /** How many souls of a quality help a troop. */
  statiAdvSoul(team: SoulTroop, quality: number): number {
    return this.souls.count(team, quality);
  }
  /** The power that a soul gives to one god. */
  statiSingleGod(god: GodPictorialInfo, buffId: number): number {
    return this.souls.gainOf(god, buffId);
  }
}
