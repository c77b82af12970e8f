/*
 * Keeps one flash view and one window in module variables: the first call makes them, later calls
 * place, size and play them again.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { Window } from '../../../platform/kit/window';
import type { AppPreload } from '../../packages/AppPreload';

type Flash = View<(typeof AppPreload)['components']['WhiteWindow']>;

const aboveAll = 100000;
let white_window: Window | undefined;
let flash: Flash | undefined;

/** Lets the screen flash white and calls back when it can be seen again. */
export function showWhiteEffectWindow(onDone?: () => void): void {
  flash ??= createView('AppPreload', 'WhiteWindow') as Flash | undefined;
  // Without a view there is no flash, but the caller still goes on, at once.
  if (!flash) {
    onDone?.();
    return;
  }
  white_window ??= new Window(aboveAll);
  const view = white_window.add(flash);
  // Takes back the screen's offset, so that the white begins at the very edge.
  view.setPosition(-ScreenConfig.UIPosX, -ScreenConfig.UIPosY);
  view.setSize(ScreenConfig.WINDOW_WIDTH, ScreenConfig.WINDOW_HIGHT);
  white_window.show();
  view.m_t0.play(() => {
    white_window?.hide();
    onDone?.();
  });
}
