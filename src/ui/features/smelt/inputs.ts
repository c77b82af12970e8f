import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { setCellTap } from '../../framework/icons/clicks';
import { itemUInil } from '../../framework/icons/itemIcon';
import type { SmeltView } from './parts';

/** The three positions of a compound. Each holds one piece of a stack, or nothing. */
export class Inputs<Stack extends object> {
  private readonly pieces: (Stack | null)[] = [null, null, null];
  private selected = 0;

  /** A stack's record is replaced whenever its count changes; its key stays. */
  constructor(private readonly keyOf: (stack: Stack) => unknown) {}

  /** In the order of the positions. */
  get filled(): Stack[] {
    return this.pieces.filter(piece => piece !== null);
  }

  get free(): number {
    return this.pieces.length - this.filled.length;
  }

  countOf(stack: Stack): number {
    return this.filled.filter(piece => this.keyOf(piece) === this.keyOf(stack)).length;
  }

  put(stack: Stack, count: number): void {
    for (let piece = 0; piece < count && this.free; piece++) {
      const position = this.pieces.indexOf(null);
      this.pieces[position] = stack;
      this.selected = this.free ? this.pieces.indexOf(null) : position;
    }
  }

  takeOut(position: number): void {
    this.pieces[position] = null;
    this.selected = this.pieces.indexOf(null);
  }

  /** Takes out what the player no longer has. */
  check(held: (stack: Stack) => number): void {
    for (const [position, piece] of this.pieces.entries())
      if (piece && this.countOf(piece) > held(piece)) this.takeOut(position);
  }

  clear(): void {
    this.pieces.fill(null);
    this.selected = 0;
  }

  draw(
    list: List<SmeltView<'PageArmCompoundCom1'>>,
    drawPiece: (icon: Component, stack: Stack) => void,
    tapped: (position: number) => void,
  ): void {
    list.rows<Stack | null>((stack, cell, position) => {
      if (stack) drawPiece(cell.m_icon, stack);
      else itemUInil(cell.m_icon);
      cell.name = `position${position}`;
      cell.m_select.visible = position === this.selected;
      setCellTap(cell, () => tapped(position));
    });
    list.items = [...this.pieces];
  }
}
