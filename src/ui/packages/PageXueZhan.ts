/*
 * Defines one see-through 720 by 1280 view with a backdrop loader, and adds its type to Packages.
 */
import { definePackage } from '../../platform/kit/package';
import { pageBack } from './places';

export const PageXueZhan = definePackage('PageXueZhan', 'xuezhan1', {
  XueZhanCom: { size: [720, 1280], opaque: false, children: [['bg', 'loader', pageBack]] },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageXueZhan: typeof PageXueZhan;
  }
}
