import { startClient } from './client';
import { startBrowser } from './platform/web/browser';

startBrowser(document.querySelector('canvas')!);
startClient();
