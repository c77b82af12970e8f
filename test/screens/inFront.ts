import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { uiRoot } from '../../src/core/screenConfig';
import { Window } from '../../src/platform/kit/window';
import type { DisplayNode } from '../../src/platform/node';
import type { Hand } from '../hand';
import { uiSystem } from './sitting';

/** What the player deals with: each of these must be whole in itself, and covered by nothing. A panel may be named. */
export function inFront(hand: Hand, panel?: string): DisplayNode[] {
  if (panel) {
    const node = hand.find(panel);
    if (!node) throw new Error(`There is no "${panel}" to look at`);
    return [node];
  }
  const layers = DisplayLayerManager.Instance;
  const passing: DisplayNode[] = [layers.layer_Tip, layers.layer_Notice, layers.layer_Popup];
  const window = uiRoot.children.findLast(
    node => node instanceof Window && node.visible && !passing.includes(node),
  );
  if (window) return [window];
  return uiSystem().hasOpeningPage()
    ? [layers.layer_PageUI]
    : [layers.layer_UI_Scene, layers.layer_UI_Scene_back];
}
