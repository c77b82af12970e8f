/*
 * Holds the id of the next function and the player's task stage, which arrive in separate
 * messages, and derives the remaining distance from both.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResFuncAdvanceIdMsg, ResTaskStageMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { q_funcopen } from '../../config/qFuncopenProtoManger';
import { DataNode } from '../dataNode';
import { CARD_FUNCTIONS } from './functionLists';

/** The function that opens next, and how far the player is on the way to it. */
export class FuncNode extends DataNode {
  private advanceId = 0;
  private taskStage = 0;

  init(): void {
    this.on(ResTaskStageMsg, ({ taskStage }) => {
      this.taskStage = taskStage;
    });
    this.on(ResFuncAdvanceIdMsg, ({ advanceId }) => {
      // A card function counts as none while cards are disabled, so getData gives 0 for it.
      this.advanceId = CARD_FUNCTIONS.includes(advanceId) && !GameConfig.card_enabled ? 0 : advanceId;
    });
    this.on(ResMyPlayerInfoMsg, () => {
      this.advanceId = this.taskStage = 0;
    });
  }

  /** 0 for none. */
  override getData(): number {
    return this.advanceId;
  }

  get TaskStage(): number {
    return this.taskStage;
  }

  get leftTaskStage(): number {
    // An id without a table row, such as when nothing is next, gives 0. A needed task of 120 at
    // stage 117 gives 3; a stage beyond it gives a negative number.
    const next = q_funcopen.get(this.advanceId);
    return next ? next.q_need_taskid - this.taskStage : 0;
  }
}
