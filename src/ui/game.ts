import { services } from '../framework/services';
import { neighbours } from './framework/neighbours';
import { allowedPage } from './framework/pages/pageRules';
import './framework/pages/pages';
import { windows } from './common/windows/windows';

// Every page and dialog that opens after the login is known from here on. Their code is loaded when they open.
import.meta.glob(['./main/index.ts', './main/*/index.ts', './common/*/index.ts', './features/*/index.ts'], {
  eager: true,
});

/** Fills the slots for what the UI does only after the login. */
export function offerGameUI(): void {
  neighbours.allowedPage = allowedPage;
  services.windows = windows;
}
