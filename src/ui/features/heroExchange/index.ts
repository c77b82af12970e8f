/*
 * Registers the exchange tab with a loader that imports its code when called.
 */
import { registerTabPage } from '../../framework/registry';

registerTabPage('GodExchange', () => import('./godExchange').then(m => m.GodExchange));
