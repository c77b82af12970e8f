import type { DragonMainInfo } from '../../../data/nodes/holyLand/dragonMainInfo';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';

/** The dragon that a panel shows. */
export type ComParam = Pick<DragonMainInfo, 'dragonId' | 'isPreview' | 'dragonCfg' | 'info' | 'isActive'>;

/** Binds a tap as the page does. */
export type Click = (node: DisplayNode, fn: () => void) => void;

/** A panel of the dragon's page. */
export abstract class ComBase<View extends Component = Component> {
  protected m_param!: ComParam;

  constructor(
    readonly com: View,
    protected readonly click: Click,
  ) {}

  setVis(isShown: boolean): void {
    this.com.visible = isShown;
  }

  /** Also after each change of the dragon. */
  onDisplay(param: ComParam): void {
    this.m_param = param;
    this.draw();
  }

  onRemove(): void {}

  protected abstract draw(): void;
}
