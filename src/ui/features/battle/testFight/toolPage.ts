import { DisplayLayerManager } from '../../../../core/displayLayerManager';
import type { Component } from '../../../../platform/kit/component';

/** The tool's pages are no dialogs: they lie right over the fight, and go with the page that opened them. */
export function showToolPage<V extends Component>(view: V, opener?: Component): V {
  view.name = opener ? 'toolPage' : 'testTool';
  DisplayLayerManager.Instance.layer_UI3DEffect.add(view);
  opener?.on('offStage', () => view.dispose(), view);
  view.on('offStage', () => opener?.offOwner(view));
  return view;
}
