import { startClient } from './client';
import { isOn } from './core/gameConfig';
import { hostPage } from './core/hostPage';
import { stage } from './platform/node';
import { startBrowser } from './platform/web/browser';

startBrowser(document.querySelector('canvas')!);
startClient();
// For developers: all that is on the screen, as `stage` in the browser's console.
if (isOn((hostPage.cfg as { debug?: string })?.debug)) Object.assign(window, { stage });
