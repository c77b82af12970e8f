import { registerPages } from './framework/pages/pages';

/** Makes every page and dialog known that opens after the login. Their code is loaded when they open. */
export function registerScreens(): void {
  registerPages();
  import.meta.glob(['./main/index.ts', './features/*/index.ts'], { eager: true });
}
