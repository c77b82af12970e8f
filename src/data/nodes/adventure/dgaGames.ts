// The two small games of the dungeon, as far as they have been played.

export interface QuizAnswer {
  readonly id: number;
  readonly content: string;
}

export class DgaQuizModel {
  static readonly UPDATE_QUESTION = 'DgaQuiz_updateQuestion';
  static readonly UPDATE_ANSWER = 'DgaQuiz_updateAnswer';

  topicId = 0;
  question = '';
  answers: QuizAnswer[] = [];
  /** The correct one. */
  answerId = 0;
  selection: QuizAnswer | null = null;
  /** The server's verdict. */
  isCorrect = false;

  get isAnswerCorrect(): boolean {
    return !!this.selection && this.isCorrect;
  }

  init(): this {
    this.topicId = 0;
    this.question = '';
    this.answers = [];
    this.clearAnswerState();
    return this;
  }

  clearAnswerState(): void {
    this.selection = null;
    this.isCorrect = false;
  }
}

export interface FingerBet {
  readonly betId: number;
  readonly itemId: number;
  readonly num: number;
}

export const FingerResult = { won: 1, even: 2, lost: 3 } as const;
const HANDS = 3;
/** How many hands after the player's the other one comes. */
const HANDS_AHEAD: Readonly<Record<number, number | undefined>> = {
  [FingerResult.won]: 1,
  [FingerResult.even]: 0,
  [FingerResult.lost]: 2,
};

/** Hands are 1 to 3, and each beats the next. 0 is none, also for the stake and the result. */
export class DgaFingerModel {
  static readonly FINGER_BET = 'DgaFinger_fingerBet';
  static readonly FINGER_OUT = 'DgaFinger_fingerOut';
  static readonly RESULT = 'DgaFinger_result';

  betId = 0;
  finger = 0;
  /** The opponent's hand. */
  finger2 = 0;
  result = 0;
  betList: FingerBet[] = [];

  init(): this {
    this.betId = this.finger = this.finger2 = this.result = 0;
    this.betList = [];
    return this;
  }

  updateFinger2(): void {
    const ahead = HANDS_AHEAD[this.result];
    if (ahead !== undefined && this.finger) this.finger2 = ((this.finger - 1 + ahead) % HANDS) + 1;
  }
}
