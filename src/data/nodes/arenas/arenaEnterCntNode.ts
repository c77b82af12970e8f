/*
 * Keeps the server's latest count of arena attempts, derives from it and the free number in the
 * rules table what is left today, and opens the dialog for buying more.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { ResArenaEnterCntMsg } from '../../../protocol/arena';
import { ARENA_RULES, q_arena } from '../../config/arenas/arenaProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { DataNode } from '../dataNode';

const freeADay = () => q_arena.find(ARENA_RULES)?.q_free ?? 0;

/** The day's attempts in the arena. */
export class ArenaEnterCntNode extends DataNode {
  EnterCntMsg?: ResArenaEnterCntMsg;

  init(): void {
    this.on(ResArenaEnterCntMsg, message => {
      this.EnterCntMsg = message;
    });
  }

  override getData(): ResArenaEnterCntMsg | undefined {
    return this.EnterCntMsg;
  }

  /**
   * False until the server has told the count, while attemptsLeft already gives the full free
   * number then.
   */
  get hasFreeCount(): boolean {
    return !!this.EnterCntMsg && this.EnterCntMsg.challCnt < freeADay();
  }

  /** The free ones and those that were bought. */
  get attemptsLeft(): number {
    const { challCnt = 0, todayBuyCnt = 0 } = this.EnterCntMsg ?? {};
    // With 5 free, 2 bought and 6 used, 1 is left; the floor of 0 covers a count above the
    // allowance.
    return Math.max(freeADay() + todayBuyCnt - challCnt, 0);
  }

  buyChallenge(): void {
    services.openDialog(DialogWindowType.BuyChallengle, {
      args: CopyTypeName.copyAthletics,
      others: 1,
      isFullScreen: true,
    });
  }
}
