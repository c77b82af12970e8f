import type { PageType } from '../framework/pageUIType';
import { Component } from '../platform/kit/component';
import { Window } from '../platform/kit/window';
import { DisplayNode, stage } from '../platform/node';
import { ScreenConfig, uiRoot } from './screenConfig';

/**
 * The layers of the display, from back to front. Those with a sorting order stand over all that have a lower one
 * or none, whenever they were made.
 */
export class DisplayLayerManager {
  private static instance?: DisplayLayerManager;
  static get Instance(): DisplayLayerManager {
    return (DisplayLayerManager.instance ??= new DisplayLayerManager());
  }

  // the fights, below the UI
  readonly layer_Game3D = stage.add(named(new DisplayNode(), 'layer_Game3D'));

  readonly layer_Game3DUITop = layer('layer_Game3DUITop');
  readonly layer_word3D = layer('layer_word3D');
  /** The main city. */
  readonly layer_UI_Scene_back = layer('layer_UI_Scene_back');
  /** The main page. */
  readonly layer_UI_Scene = layer('layer_UI_Scene');
  readonly Layer_UIBackground = layer('Layer_UIBackground');
  readonly layer_UI3D = layer('layer_UI3D');
  readonly layer_UI3DDynamic = layer('layer_UI3DDynamic', 15000);
  readonly layer_PageUI = layer('layer_PageUI');
  readonly layer_UI3DEffect = layer('layer_UI3DEffect', 22222);
  readonly layer_TopUI = layer('layer_TopUI');

  // shown by those who fill them
  readonly layer_Tip = named(new Window(88888), 'layer_Tip');
  readonly layer_Notice = named(new Window(90000), 'layer_Notice');
  readonly layer_Popup = named(new Window(99999), 'layer_Popup');

  /** Above the UI: the spark where the player taps. */
  readonly layer_test = named(new DisplayNode(), 'layer_test');

  // The page in show. The UI system writes them.
  pageUI_InShow: unknown = null;
  pageInShowUIType: PageType | -1 = -1;
  pageInShowUIFoot = 0;

  private constructor() {
    this.layer_Tip.touchable = false;
    uiRoot.setScale(ScreenConfig.GLOBAL_SCALE);
    stage.add(uiRoot);
    stage.add(this.layer_test);
  }
}

function layer(name: string, sortingOrder = 0): Component {
  const layer = uiRoot.add(named(new Component(), name));
  layer.sortingOrder = sortingOrder;
  return layer;
}

/** Layers have no area of their own: taps reach what they hold, or what lies below. */
function named<T extends DisplayNode>(node: T, name: string): T {
  node.name = name;
  node.opaque = false;
  return node;
}
