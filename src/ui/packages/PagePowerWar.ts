/*
 * Merges campMap and campDialogs into one package; if both define the same component name,
 * campDialogs wins because it is spread last.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { campDialogs } from './campWar/dialogs';
import { campMap } from './campWar/map';

export const PagePowerWar = definePackage('PagePowerWar', 'pyppmujv', { ...campMap, ...campDialogs });

declare module '../../platform/kit/package' {
  interface Packages {
    PagePowerWar: typeof PagePowerWar;
  }
}
