import { createView } from '../../../../platform/kit/build';
import { Loader } from '../../../../platform/kit/loader';
import type { View } from '../../../../platform/kit/package';
import type { DisplayNode } from '../../../../platform/node';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import type { Pixel } from './geometry';
import { MapCfg } from './mapCfg';

type Components = typeof PageBattleRoyale.components;
export type ViewOf<Name extends keyof Components> = View<Components[Name]>;

/** A view whose x and y name the point at these shares of its size. */
export function anchoredView<Name extends keyof Components>(name: Name, x = 0.5, y = 0.5): ViewOf<Name> {
  const view = createView(PageBattleRoyale, name);
  (view as DisplayNode).setPivot(x, y, true);
  return view;
}

/** A picture of the package in its own size. */
export function packageImage(name: string, anchor: readonly [x: number, y: number] = [0, 0]): Loader {
  const image = new Loader();
  image.autoSize = true;
  image.setPivot(...anchor, true);
  image.url = MapCfg.uiPkgPath + name;
  return image;
}

/** Shows a node at a point of a layer. One that is there already keeps its place among the others. */
export function putOn(layer: DisplayNode, node: DisplayNode, at: Pixel): void {
  if (node.parent !== layer) layer.add(node);
  node.setPosition(at.x, at.y);
  node.visible = true;
}
