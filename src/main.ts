import { startClient } from './client';
import { hostPage } from './core/hostPage';
import { isOn } from './framework/cfg';
import { stage } from './platform/node';
import { startBrowser } from './platform/web/browser';

const { painter } = startBrowser(document.querySelector('canvas')!);
startClient();
// For developers, in the browser's console: all that is on the screen, and what draws it.
if (isOn(hostPage.cfg?.debug)) Object.assign(window, { stage, painter });
