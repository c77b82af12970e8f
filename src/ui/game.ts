import { services } from '../framework/services';
import { windows } from './common/windows/windows';

// Every page and dialog that opens after the login is known from here on. Their code is loaded when they open.
import.meta.glob(['./main/index.ts', './main/*/index.ts', './common/*/index.ts', './features/*/index.ts'], {
  eager: true,
});

/** Fills the slot for what the UI does only after the login. */
export function offerGameUI(): void {
  services.windows = windows;
}
