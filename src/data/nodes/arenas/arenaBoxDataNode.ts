import { ReqArenaBoxAwardMsg, ResArenaBoxAwardStatusMsg } from '../../../protocol/arena';
import { DataNode } from '../dataNode';

/** The week's activity in the arena, and which of its boxes are taken. */
export class ArenaBoxDataNode extends DataNode {
  private status?: ResArenaBoxAwardStatusMsg;

  init(): void {
    this.on(ResArenaBoxAwardStatusMsg, message => {
      this.status = message;
    });
  }

  override getData(): ResArenaBoxAwardStatusMsg | undefined {
    return this.status;
  }

  getBoxStatus(): ResArenaBoxAwardStatusMsg | undefined {
    return this.status;
  }

  /** Boxes count from 0. */
  reqBoxAward(index: number): void {
    this.send(new ReqArenaBoxAwardMsg({ index }));
  }
}
