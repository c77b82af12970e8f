import { services } from '../framework/services';
import { registerPages } from './framework/pages/pages';
import { windows } from './framework/system/windows';
import { guideState } from './main/guide/guideState';

/** Makes every page and dialog known that opens after the login. Their code is loaded when they open. */
export function registerScreens(): void {
  services.windows = windows;
  services.isGuiding = () => guideState.isGuiding;
  registerPages();
  import.meta.glob(['./main/index.ts', './main/*/index.ts', './features/*/index.ts'], { eager: true });
}
