import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { DataNode } from '../dataNode';
import { BattleRoyaleInfo } from './battleRoyaleInfo';
import { BattleRoyaleDataRes } from './handlers';
import { BattleRoyaleDataReq } from './requests';

/** Owns the model of the battle royale, its requests and its handlers. */
export class BattleRoyaleDataNode extends DataNode {
  private readonly m_data = new BattleRoyaleInfo();
  private readonly m_req = new BattleRoyaleDataReq(this);
  private readonly m_res = new BattleRoyaleDataRes(this);

  init(): void {
    // Nobody tells of the fights during a lost connection, so the records are asked for from the newest on.
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      this.m_data.fightRecords = [];
    });
    this.m_res.init();
  }

  override getData(): BattleRoyaleInfo {
    return this.m_data;
  }

  getReq(): BattleRoyaleDataReq {
    return this.m_req;
  }
}
