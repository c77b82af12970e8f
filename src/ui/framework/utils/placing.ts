import { ScreenConfig } from '../../../core/screenConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { Relation } from '../../../platform/kit/relations';
import type { DisplayNode } from '../../../platform/node';

// Keeps views in their place on screens that are wider or taller than the design. What is told once holds for every
// showing of the view, and for every change of the screen meanwhile.

const fittings = new WeakMap<DisplayNode, () => void>();

/**
 * Fits a component now and from now on, in place of how it was fitted before. `view` tells when it is shown. `refit`
 * is for changes of the screen. In what is `fitted` the component no longer follows its parent: it would move twice.
 */
function keepFitted(
  view: DisplayNode,
  component: DisplayNode,
  fitted: Relation,
  place: () => void,
  refit = place,
): void {
  fittings.get(component)?.();
  if (component.relation) component.relation = { ...component.relation, ...fitted };
  const hub = MsgDispatcher.Instance;
  const owner = {};
  const listen = () => hub.addListener(Message.STAGE_RESIZE, owner, refit);
  const stop = () => hub.removeListener(Message.STAGE_RESIZE, owner, refit);
  const shown = () => {
    place();
    listen();
  };
  view.on('onStage', shown, owner);
  view.on('offStage', stop, owner);
  fittings.set(component, () => {
    view.offOwner(owner);
    stop();
  });
  if (view.isOnStage) shown();
  else place();
}

/** Where and how large a component is by its layout, however often it was fitted since. */
const designs = new WeakMap<DisplayNode, { x: number; y: number; height: number }>();

function designOf(component: DisplayNode) {
  const known = designs.get(component);
  if (known) return known;
  const { x, y, height } = component;
  designs.set(component, { x, y, height });
  return { x, y, height };
}

/**
 * Keeps a component's distance to the lower edge, which it has at `baseY` on a screen of the design's height. When it is
 * centred, the handler only runs at each showing.
 */
export function adaptScreenY(
  view: DisplayNode,
  component: DisplayNode,
  baseY: number,
  extra?: number | null,
  handler?: (() => void) | null,
  centre = false,
): void {
  const place = () => adaptScreenResize(component, baseY, extra, handler, centre, view.height);
  const refit = () => adaptScreenResize(component, baseY, 0, null, true, view.height);
  keepFitted(view, component, { y: 0 }, place, centre ? refit : place);
}

export function adaptScreenResize(
  component: DisplayNode,
  baseY: number,
  extra?: number | null,
  handler?: (() => void) | null,
  centre = false,
  viewHeight = 0,
): void {
  const { WINDOW_HIGHT, WINDOW_DESIGN_HEIGHT, iPhoneXOffset, downOffset } = ScreenConfig;
  if (WINDOW_HIGHT <= WINDOW_DESIGN_HEIGHT) component.y = baseY + iPhoneXOffset;
  else if (centre) component.y = baseY - Math.trunc((WINDOW_HIGHT - viewHeight) / 2) - iPhoneXOffset;
  else component.y = Math.max(baseY + downOffset + (extra ?? 0), baseY) + iPhoneXOffset;
  handler?.();
}

/** Lets a component cover the whole screen, and `extra` more. */
export function adaptScreenWH(view: DisplayNode, component: DisplayNode, extra = 0): void {
  keepFitted(view, component, { x: 0, y: 0, width: 0, height: 0 }, () => {
    const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
    component.setSize(WINDOW_WIDTH + extra, WINDOW_HIGHT + extra);
    component.setPosition(-UIPosX - extra / 2, -UIPosY - extra / 2);
  });
}

/** Lets a part of a dialog cover the whole screen, wherever the dialog stands. For its `onResize`. */
export function coverScreen(dialog: DisplayNode, part: DisplayNode): void {
  const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
  part.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
  part.setPosition(-UIPosX - dialog.x, -UIPosY - dialog.y);
}

/** Lets the colour of a page's head go on to the edges of the screen, also behind a notch. For its `onResize`. */
export function coverHead(back: DisplayNode, height: number): void {
  const { WINDOW_WIDTH, UIPosX, UIPosY } = ScreenConfig;
  back.setPosition(-UIPosX, -UIPosY);
  back.setSize(WINDOW_WIDTH, height + UIPosY);
}

// at the edges of the screen; without an offset at the distance that the layout gives

export function setBrowsScreenLeft(component: DisplayNode, offset?: number | null): void {
  const distance = offset ?? designOf(component).x;
  keepFitted(component, component, { x: 0 }, () => {
    component.x = distance - ScreenConfig.UIPosX;
  });
}

/** An offset towards the inside is negative. */
export function setBrowsScreenRight(component: DisplayNode, offset?: number | null): void {
  const { WINDOW_DESIGN_WIDTH } = ScreenConfig;
  const distance = offset ?? designOf(component).x + component.width - WINDOW_DESIGN_WIDTH;
  keepFitted(component, component, { x: 0 }, () => {
    component.x = WINDOW_DESIGN_WIDTH + ScreenConfig.UIPosX - component.width + distance;
  });
}

/** An offset upwards is negative. */
export function setBrowsScreenBottom(component: DisplayNode, offset?: number | null): void {
  const { WINDOW_DESIGN_HEIGHT } = ScreenConfig;
  const distance = offset ?? designOf(component).y + component.height - WINDOW_DESIGN_HEIGHT;
  keepFitted(component, component, { y: 0 }, () => {
    component.y = ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY - component.height + distance;
  });
}

/** Puts a component into the middle of the screen as it is, or so far beside it. */
export function centreOnScreen(component: DisplayNode, right = 0, down = 0): void {
  const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
  component.setPosition(
    (WINDOW_WIDTH - component.width) / 2 - UIPosX + right,
    (WINDOW_HIGHT - component.height) / 2 - UIPosY + down,
  );
}

/** How much lower a model in a dialog stands for each unit of a notch. */
const NOTCH_SHARE = 1.5;

/** For a dialog with a model: models keep their distance to a notch, which dialogs in the middle of the stage don't. */
export function centreWithModel(dialog: DisplayNode): void {
  centreOnScreen(dialog, 0, NOTCH_SHARE * ScreenConfig.UIPosYForFringe);
}

export function setBrowsScreenMiddle(component: DisplayNode): void {
  component.x = (ScreenConfig.WINDOW_DESIGN_WIDTH - component.width) / 2;
}
export const setBrowsScreenCenter = setBrowsScreenMiddle;

/** Lets a list, or the view itself, grow and shrink with the screen. */
export function onAddListFit(view: DisplayNode, list: DisplayNode = view, offset = 0): void {
  designOf(list);
  keepFitted(view, list, { height: 0 }, () => onListFit(list, offset));
}

export function onListFit(list: DisplayNode, offset = 0): void {
  list.height = Math.max(designOf(list).height + ScreenConfig.downOffset - ScreenConfig.UIPosY + offset, 0);
}

/** Lays components out in a row about a centre. */
export function setObjPos(components: readonly DisplayNode[], centreX: number, gap = 0): void {
  const widthOf = (component: DisplayNode) => component.width * Math.abs(component.scaleX);
  const total = components.reduce((sum, component) => sum + widthOf(component) + gap, -gap);
  let x = centreX - total / 2;
  for (const component of components) {
    component.x = x + (component.anchored ? widthOf(component) * component.pivotX : 0);
    x += widthOf(component) + gap;
  }
}
