import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { setCellTap } from '../../framework/icons/clicks';
import { itemUInil } from '../../framework/icons/itemIcon';
import type { SmeltView } from './parts';

/** The three positions of a compound. Each holds one piece, by its model, or 0. */
export class Inputs {
  private readonly models = [0, 0, 0];
  private selected = 0;

  /** In the order of the positions. */
  get filled(): number[] {
    return this.models.filter(Boolean);
  }

  get free(): number {
    return this.models.length - this.filled.length;
  }

  countOf(modelId: number): number {
    return this.models.filter(model => model === modelId).length;
  }

  put(modelId: number, count: number): void {
    for (let piece = 0; piece < count && this.free; piece++) {
      const position = this.models.indexOf(0);
      this.models[position] = modelId;
      this.selected = this.free ? this.models.indexOf(0) : position;
    }
  }

  takeOut(position: number): void {
    this.models[position] = 0;
    this.selected = this.models.indexOf(0);
  }

  clear(): void {
    this.models.fill(0);
    this.selected = 0;
  }

  draw(
    list: List<SmeltView<'PageArmCompoundCom1'>>,
    drawPiece: (icon: Component, modelId: number) => void,
    tapped: (position: number) => void,
  ): void {
    list.rows<number>((modelId, cell, position) => {
      if (modelId) drawPiece(cell.m_icon, modelId);
      else itemUInil(cell.m_icon);
      cell.name = `position${position}`;
      cell.m_select.visible = position === this.selected;
      setCellTap(cell, () => tapped(position));
    });
    list.items = [...this.models];
  }
}
