/*
 * A scrolling page of achievement rows is laid out here as data: AchieveCom holds a virtual list
 * whose item names AchieveItem, 692 wide like the list. The bare AppPreload import goes with the
 * row's 'AppPreload/Button'.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { rowButton } from './places';

export const PageAchieve = definePackage('PageAchieve', 'achieve1', {
  AchieveCom: {
    size: [720, 1280],
    opaque: false,
    children: [['list', 'list', { x: 14, y: 104, w: 692, h: 1040, item: 'PageAchieve/AchieveItem', gap: 8, virtual: true }]],
  },
  AchieveItem: {
    size: [692, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 16, y: 17, w: 96, h: 96, skin: 'portrait' }],
      ['name', 'text', { x: 128, y: 14, w: 380, h: 40, skin: 'name' }],
      ['desc', 'rich', { x: 128, y: 58, w: 380, h: 60, size: 18, valign: 'middle', wrap: true }],
      ['button', 'AppPreload/Button', rowButton],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * The key repeats the name given to definePackage, so rename both together.
     */
    PageAchieve: typeof PageAchieve;
  }
}
