/*
 * Writes one line of text about the tutorial's shared state to the test layer, from opening until
 * closing. Closing disposes of the text and sets `isDestroyed`.
 */
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { tutorial } from '../../core/tutorial';
import { clock } from '../../platform/clock';
import { TextField } from '../../platform/text/textField';
import { guideState } from './guide/guideState';

/** Shows developers over all windows what the tutorial does. */
export class GuideTool {
  isDestroyed = false;
  private readonly text = Object.assign(new TextField(), { fontSize: 18, touchable: false });

  onOpenGuideTool(): void {
    DisplayLayerManager.Instance.layer_test.add(this.text);
    clock.loop(500, this, this.refresh);
    // Without this the text would stay empty until the loop's first turn.
    this.refresh();
  }

  onCloseGuideTool(): void {
    // The loop has to end first, or `refresh` would write to a disposed text.
    clock.clearAll(this);
    this.text.dispose();
    this.isDestroyed = true;
  }

  private refresh(): void {
    const { isOpenGuide, isGuiding } = guideState;
    const window = tutorial.guide?.onSpecificUI;
    this.text.text = `tutorial: ${isOpenGuide ? 'on' : 'off'}, step: ${isGuiding ? 'runs' : 'none'}${window ? `, window ${window}` : ''}`;
  }
}
