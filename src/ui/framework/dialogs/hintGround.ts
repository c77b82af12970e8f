import { clock } from '../../../platform/clock';
import { SkinShape } from '../../../platform/kit/skins';
import type { TextField } from '../../../platform/text/textField';

/** So far it reaches beyond the words. */
const MARGIN = { x: 22, y: 7 };

/** Lies behind a text that stands beside its window, as whatever is there would cross it. It follows the text. */
export class HintGround {
  private readonly shape = new SkinShape();

  constructor(private readonly hint: TextField) {
    const { parent } = hint;
    this.shape.skin = 'hint';
    parent?.add(this.shape, parent.children.indexOf(hint));
    hint.on('onStage', this.begin, this);
    hint.on('offStage', () => clock.clearAll(this), this);
    if (hint.isOnStage) this.begin();
  }

  private begin(): void {
    clock.frameLoop(1, this, this.follow);
    clock.callLater(this, this.follow);
  }

  private follow(): void {
    const { hint, shape } = this;
    const { runs } = hint;
    shape.visible = hint.visible && runs.length > 0;
    if (!shape.visible) return;
    const left = Math.min(...runs.map(run => run.x)) - MARGIN.x;
    const top = Math.min(...runs.map(run => run.y)) - MARGIN.y;
    const right = Math.max(...runs.map(run => run.x + run.width)) + MARGIN.x;
    const bottom = Math.max(...runs.map(run => run.y + run.height)) + MARGIN.y;
    shape.alpha = hint.alpha;
    shape.setPosition(hint.x + left, hint.y + top);
    shape.setSize(right - left, bottom - top);
  }
}
