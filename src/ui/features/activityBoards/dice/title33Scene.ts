/*
 * Builds the board and plays the server's steps in order. An answer's steps join a queue, and each
 * one is taken out, rolled with dice or moved without them, and closed by endStep(), which starts
 * the next. The listener hears of each step's beginning and end, and once more when the queue is
 * empty. A static reference to the scene on show decides whether an answer is played here or its
 * wins are told at once. onDisplay() and onRemove() set and clear that reference together with the
 * net listener.
 */
import {
  MonopolyEvent,
  MonopolyProtoMgr,
  q_monopoly_event,
} from '../../../../data/config/activities/monopolyProtoMgr';
import { H5Console } from '../../../../framework/h5Console';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { clock } from '../../../../platform/clock';
import type { Component } from '../../../../platform/kit/component';
import type { ValueItemInfo } from '../../../../protocol/itemRecords';
import { type MonopolyDiceInfo, ResMonopolyThrowDiceMsg } from '../../../../protocol/monopoly';
import { GetItemTips } from '../../../framework/tips/getItemTips';
import { DiceAnimation } from './diceAnimation';
import { pathOf, Title33Cell } from './title33Cell';
import type { Title33Info } from './title33Info';
import { Title33Piece } from './title33Piece';

const DiceAt = { y: 461, alone: 296, first: 399, second: 193 } as const;
const SECOND_DIE_AFTER = 100;
const DiceType = { plain: 0, first: 1, second: 2 } as const;
const ITEM_TIP = 1;

const board = MonopolyProtoMgr.Instance;

export interface StepListener {
  /** A step begins. */
  start(): void;
  stageEnd(cellId: number, items: readonly ValueItemInfo[]): void;
  /** No step is left. */
  complete(): void;
}

/** The dice board of one showing. It plays the steps that the server tells, one after the other. */
export class Title33Scene {
  private cells: readonly Title33Cell[] = [];
  private readonly piece = new Title33Piece();
  private readonly dice = [new DiceAnimation(), new DiceAnimation()] as const;
  /**
   * Steps that still wait. The one being played is taken out and held in m_jumping, which is
   * undefined while the board rests.
   */
  private readonly m_jumps: MonopolyDiceInfo[] = [];
  private m_jumping?: MonopolyDiceInfo;

  /** Whoever has left before the answer hears at once what he has won. */
  static readonly tellIfMissed = ({ activityId, stepInfos }: ResMonopolyThrowDiceMsg): void => {
    if (Title33Scene.shown?.data.activityID !== activityId) tellWins(stepInfos);
  };
  private static shown?: Title33Scene;

  constructor(
    private readonly container: Component,
    private readonly data: Title33Info,
    private readonly listener: StepListener,
  ) {}

  onDisplay(): void {
    Title33Scene.shown = this;
    MsgDispatcher.Instance.addNetListen(this, this.onThrow, ResMonopolyThrowDiceMsg);
  }

  /**
   * Steps that were cut short still count as won, so the current one and the waiting ones are told
   * together here. The current step hasn't been told yet, as endStep() does that only after the
   * move. Timers, piece and dice are stopped before their views are disposed, so that no callback
   * reaches a dead view.
   */
  onRemove(): void {
    MsgDispatcher.Instance.removeNetListen(this);
    clock.clearAll(this);
    Title33Scene.shown = undefined;
    tellWins(this.m_jumping ? [this.m_jumping, ...this.m_jumps] : []);
    this.m_jumps.length = 0;
    this.piece.stop();
    for (const die of this.dice) die.stop();
    for (const view of [this.piece.m_com, ...this.cells.map(cell => cell.com)]) view.dispose();
    this.cells = [];
  }

  /** Builds the board, once. */
  onUpdate(): void {
    const records = board.getMap(this.data.mapId);
    // Without a map for this id nothing is built, and the next update tries again. Once the cells
    // stand, later updates change nothing, so a refreshed posId doesn't pull the piece out of its
    // move.
    if (this.cells.length || !records) return;
    // Column plus row grows with the cell's height on the screen, 49 pixels for each. Sorted by
    // it, cells further down are added later and cover those behind them. The piece follows after
    // all cells and so lies on top.
    const depth = ({ mapPos }: Title33Cell) => mapPos.x + mapPos.y;
    this.cells = records
      .map(record => {
        const cell = new Title33Cell(record);
        const event = q_monopoly_event.find(record.q_event);
        // The event's parameter is the key under which the activity lists its items.
        const item = event?.q_type === MonopolyEvent.item && this.data.itemDic.get(Number(event.q_param));
        if (item) cell.setItem(item);
        cell.setSideColor(board.getSideColor(record));
        cell.update();
        return cell;
      })
      .sort((a, b) => depth(a) - depth(b) || a.id - b.id);
    for (const { com } of this.cells) this.container.add(com);
    this.container.add(this.piece.m_com);
    this.putPieceOn(this.data.posId);
    for (const die of this.dice) die.addParent(this.container);
  }

  isPlaying(): boolean {
    return this.piece.isPlaying();
  }

  /** The look of the throw button. */
  getDiceType(): number {
    const cellId = this.piece.getPosId();
    if (board.isThisEvent(cellId, MonopolyEvent.firstDice)) return DiceType.first;
    return board.isThisEvent(cellId, MonopolyEvent.secondDice) ? DiceType.second : DiceType.plain;
  }

  private putPieceOn(cellId: number): void {
    this.piece.setPos(this.cells.find(({ id }) => id === cellId));
  }

  private onThrow({ activityId, stepInfos }: ResMonopolyThrowDiceMsg): void {
    if (activityId !== this.data.activityID) return;
    // An answer that comes during a move is only queued, since the running step leads on to it by
    // itself.
    this.m_jumps.push(...stepInfos);
    if (!this.m_jumping) this._onJumpGrids();
  }

  /**
   * Plays the next step or, when none is left, reports completion. The path starts from the cell
   * where the piece really stands and not from the step's startPosId, which is just logged.
   */
  private _onJumpGrids(): void {
    const step = this.m_jumps.shift();
    this.m_jumping = step;
    if (!step) {
      this.listener.complete();
      return;
    }
    const { randStep1, randStep2, startPosId, endPosId } = step;
    H5Console.error(`The dice show ${randStep1} and ${randStep2}: from ${startPosId} to ${endPosId}`);
    this.listener.start();
    const path = pathOf(this.cells, this.piece.getPosId(), endPosId);
    const move = () => this.piece.jumpGrids(path, () => this.endStep(step));
    // A teleport or a cell that sends the piece two steps on needs no dice, so the move starts
    // straight away.
    if (this.piece.isEvent(path)) move();
    else this.roll(step, move);
  }

  /**
   * A second value of 0 or less means a single die, which lies at 296, midway between the places
   * of a pair: (399 + 193) / 2. With two dice, the second starts 100 ms later and alone carries
   * the callback, so the move waits for it.
   */
  private roll({ randStep1, randStep2 }: MonopolyDiceInfo, then: () => void): void {
    const [first, second] = this.dice;
    const settled = () => {
      for (const die of this.dice) die.show(false);
      then();
    };
    if (randStep2 <= 0) {
      first.setXY(DiceAt.alone, DiceAt.y);
      first.start(randStep1, settled);
      return;
    }
    first.setXY(DiceAt.first, DiceAt.y);
    second.setXY(DiceAt.second, DiceAt.y);
    first.start(randStep1);
    clock.once(SECOND_DIE_AFTER, this, () => second.start(randStep2, settled));
  }

  /**
   * Runs once the piece has arrived. The next step is started last, so that the record and the
   * wins of this one are out before the piece moves on.
   */
  private endStep(step: MonopolyDiceInfo): void {
    const { endPosId, items } = step;
    // also where the road didn't lead to the server's cell
    this.putPieceOn(endPosId);
    this.listener.stageEnd(endPosId, items);
    tellWins([step]);
    this._onJumpGrids();
  }
}

/**
 * Gathers the items of all given steps into one tip, and shows none when nothing was won.
 */
function tellWins(steps: readonly MonopolyDiceInfo[]): void {
  const won = steps.flatMap(({ items }) => items);
  if (won.length)
    GetItemTips.Instance.setItemArr(won.map(({ itemMId, num }) => [itemMId, Number(num), ITEM_TIP]));
}
