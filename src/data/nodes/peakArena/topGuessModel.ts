import { clock } from '../../../platform/clock';
import type { BulletCommentBean } from '../../../protocol/chat';
import type { TopGuessRecord } from '../../../protocol/topArena';

/** The panels of the server that concern the bets. */
export const GuessNotice = { betting: 2001, result: 2002, freeChip: 2003 } as const;

/** A comment on its way onto the screen. */
export interface Bullet {
  readonly row: number;
  /** Milliseconds before it enters. */
  readonly delay: number;
  /** Pixels a frame. */
  speed: number;
  readonly color: string;
  readonly commet: BulletCommentBean;
}

class GuessState {
  /** One for each period. */
  records: TopGuessRecord[] = [];
  /** Not yet shown, oldest first. */
  bullets: BulletCommentBean[] = [];
  colorList = ['#ffffff'];
  enableBullet = true;
  channelType = 1;
  channelId = '';
  maxSpeed = 6;
  minSpeed = 2;
  maxDelay = 1000;
  minDelay = 500;
  /** Seconds before the player may comment again. */
  sendCdTime = 0;
  lastReadTime = clock.now;
  nextReadDelay = 10000;
  readBulletCnt = 30;
  maxBulletRows = 6;
  lastEmitRow = -1;
  /** The notice that the main page shows, 0 for none. */
  tipType = 0;
  /** 1 while free chips are offered. */
  freeChipState = 0;
}

export class TopGuessModel extends GuessState {
  static readonly MSG_UPDATE_GUESS = 'TopGuess_updateGuess';
  static readonly MSG_UPDATE_RATE = 'TopGuess_updateRate';
  static readonly MSG_GUESS_BET = 'TopGuess_guessBet';
  static readonly MSG_PUSH_BULLET = 'TopGuess_pushBullet';
  static readonly MSG_UPDATE_SENDBULLET_CD = 'TopGuess_update_sendbullet_cd';
  static readonly MSG_UPDATE_BULLET_STATE = 'TopGuess_update_bullet_state';
  static readonly MSG_UPDATE_GUESS_TIP = 'TopGuess_update_tip_type';
  static readonly MSG_UPDATE_GUESS_FREE_CHIP = 'TopGuess_updateGuess_freecgip';

  init(): this {
    return Object.assign(this, new GuessState());
  }
}
