/*
 * Gathers the battle royale views from five modules into a single package.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { dialogViews } from './battleRoyale/dialogs';
import { headUpViews } from './battleRoyale/headUp';
import { mapViews } from './battleRoyale/map';
import { pageViews } from './battleRoyale/pages';
import { resultViews } from './battleRoyale/results';

/**
 * View names have to be unique across the five groups, because a later spread silently replaces an
 * earlier view of the same name.
 */
export const PageBattleRoyale = definePackage('PageBattleRoyale', 'dhgfvtma', {
  ...pageViews,
  ...mapViews,
  ...headUpViews,
  ...dialogViews,
  ...resultViews,
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBattleRoyale: typeof PageBattleRoyale;
  }
}
