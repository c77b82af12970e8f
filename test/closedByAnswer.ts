import { GameUtils } from '../src/framework/utils/gameUtils';
import { UIWndBase } from '../src/ui/framework/dialog';
import type { DialogWindow } from '../src/ui/framework/dialogs/dialogWindow';

/*
 * A dialog that closes with the server's answer would stay open if that were lost with the connection, and offer once
 * more what has been done. So each that closes itself while the client hears the server is asked whether it would have
 * closed without, or has said what it does then.
 */

export class ClosedByAnswer {
  private readonly faults = new Set<string>();
  /** Dialogs that were opened with a question: these close in any case. */
  private readonly questions = new WeakSet<UIWndBase>();
  private isHearing = false;

  constructor() {
    const watch = this;
    const { prototype } = UIWndBase;
    const { onHideSelf, performDisplay } = prototype;
    prototype.performDisplay = function (this: UIWndBase, opening) {
      performDisplay.call(this, opening);
      if (this.callback) watch.questions.add(this);
      else watch.questions.delete(this);
    };
    prototype.onHideSelf = function (this: UIWndBase, skip) {
      if (watch.isHearing && !watch.questions.has(this) && staysOpen(this))
        watch.faults.add(`${this.constructor.name} would stay open if the answer were lost`);
      onHideSelf.call(this, skip);
    };
  }

  /** Lets the client hear the server. */
  hear(deliver: () => void): void {
    this.isHearing = true;
    deliver();
    this.isHearing = false;
  }

  takeFaults(): string[] {
    const found = [...this.faults];
    this.faults.clear();
    return found;
  }
}

function staysOpen({ dialogType, renewal }: UIWndBase): boolean {
  const view = (GameUtils.dialogWindow as DialogWindow | null)?.viewOf(dialogType);
  return !!view && !renewal && !view.hasGone();
}
