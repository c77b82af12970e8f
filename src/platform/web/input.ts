import { stage } from '../node';
import { pointer } from '../pointer';
import { gameScreen } from '../screen';

/** Lets the player's finger, mouse and wheel reach the stage. The first finger counts, others are ignored. */
export function startInput(canvas: HTMLCanvasElement, onTouch: () => void): void {
  let finger: number | undefined;
  canvas.style.touchAction = 'none';

  const listen = <K extends keyof HTMLElementEventMap>(
    type: K,
    fn: (event: HTMLElementEventMap[K]) => void,
  ) => canvas.addEventListener(type, fn, { passive: false });

  listen('pointerdown', event => {
    onTouch();
    if (finger !== undefined || (event.pointerType === 'mouse' && event.button !== 0)) return;
    finger = event.pointerId;
    canvas.setPointerCapture(finger);
    const { x, y } = placeOf(canvas, event);
    pointer.press(x, y);
  });
  listen('pointermove', event => {
    if (finger !== undefined && event.pointerId !== finger) return;
    const { x, y } = placeOf(canvas, event);
    pointer.move(x, y);
  });
  listen('pointerup', event => {
    if (event.pointerId !== finger) return;
    finger = undefined;
    const { x, y } = placeOf(canvas, event);
    pointer.release(x, y);
    // Some browsers let sound out only when a touch has ended.
    onTouch();
  });
  listen('pointercancel', event => {
    if (event.pointerId !== finger) return;
    finger = undefined;
    pointer.cancel();
  });
  listen('wheel', event => {
    event.preventDefault();
    const { x, y } = placeOf(canvas, event);
    const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : 40;
    pointer.wheel(x, y, (event.deltaY || event.deltaX) * unit);
  });
  listen('contextmenu', event => event.preventDefault());
}

/** A place of the page in design units of the stage. */
function placeOf(canvas: HTMLCanvasElement, { clientX, clientY }: MouseEvent): { x: number; y: number } {
  const box = canvas.getBoundingClientRect();
  const right = (clientX - box.left) / box.width;
  const down = (clientY - box.top) / box.height;
  const [x, y] = gameScreen.fit.rotated ? [down, 1 - right] : [right, down];
  return { x: x * stage.width, y: y * stage.height };
}
