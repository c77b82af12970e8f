import { DisplayLayerManager } from '../../../../core/displayLayerManager';
import { Window } from '../../../../platform/kit/window';
import type { DisplayNode } from '../../../../platform/node';
import { neighbours } from '../../../framework/neighbours';
import { type Borrower, borrowers } from '../../../main/mainPageApi';

/** The chat's icons stand above the panel of the troops. */
const LIFT = 225;

/** Keeps the main page's chat, and the panel of the troops, in a window above the map. */
export class ChatHandler implements Borrower {
  readonly window = new Window(DisplayLayerManager.Instance.layer_PageUI.sortingOrder + 1);
  readonly chatWindow = this.window;
  readonly lift = LIFT;
  readonly hasOwnMusic = true;
  private borrowed: { part: DisplayNode; owner: DisplayNode; index: number }[] = [];

  constructor(
    private readonly view: DisplayNode,
    private readonly com: DisplayNode,
  ) {
    borrowers.push(this);
  }

  get isShown(): boolean {
    return this.window.isShowing;
  }

  onDisplay(): void {
    const main = neighbours.mainPage?.View;
    if (!main || this.isShown) return;
    const from = (owner: DisplayNode, part: DisplayNode) => ({
      part,
      owner,
      index: owner.children.indexOf(part),
    });
    this.borrowed = [
      from(main, main.m_littleIcons),
      from(main, main.m_dialogueTips),
      from(this.view, this.com),
    ];
    for (const [index, { part }] of this.borrowed.entries()) this.window.add(part, index);
    this.window.show();
    neighbours.mainPage?.FreshLittleIcons();
  }

  onRemove(): void {
    if (!this.isShown) return;
    // From the back to the front, so that each finds its old place.
    for (const { part, owner, index } of this.borrowed.splice(0).sort((a, b) => a.index - b.index)) {
      if (owner.disposed) part.dispose();
      else owner.add(part, index);
    }
    // An open chat goes with the map.
    if (this.window.children.length) neighbours.mainPage?.showChatPanel(false);
    this.window.hide();
    if (neighbours.mainPage?.View) neighbours.mainPage?.FreshLittleIcons();
  }

  dispose(): void {
    this.onRemove();
    borrowers.splice(borrowers.indexOf(this), 1);
  }
}
