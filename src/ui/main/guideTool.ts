import { DisplayLayerManager } from '../../core/displayLayerManager';
import { clock } from '../../platform/clock';
import { TextField } from '../../platform/text/textField';
import { neighbours } from '../framework/neighbours';
import { guideState } from './guide/guideState';

/** Shows developers over all windows what the tutorial does. */
export class GuideTool {
  isDestroyed = false;
  private readonly text = Object.assign(new TextField(), { fontSize: 18, touchable: false });

  onOpenGuideTool(): void {
    DisplayLayerManager.Instance.layer_test.add(this.text);
    clock.loop(500, this, this.refresh);
    this.refresh();
  }

  onCloseGuideTool(): void {
    clock.clearAll(this);
    this.text.dispose();
    this.isDestroyed = true;
  }

  private refresh(): void {
    const { isOpenGuide, isGuiding } = guideState;
    const window = neighbours.guide?.onSpecificUI;
    this.text.text = `tutorial: ${isOpenGuide ? 'on' : 'off'}, step: ${isGuiding ? 'runs' : 'none'}${window ? `, window ${window}` : ''}`;
  }
}
