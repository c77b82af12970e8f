/*
 * Lays out a scrolling list of privilege rows under a banner, with each row showing an icon,
 * texts, a tag, a list of items and an action area. The list builds its rows from PrivilegeRow,
 * which in turn uses Tag and ItemButton, so their names must match the strings that refer to them.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { itemRow } from './places';

/**
 * In PrivilegeRow, n6, n7, n8 and n11 overlap, all centred 104 from the right edge: 16 + 176 / 2
 * for the buttons, 72 + 64 / 2 for the tick. The uiType controller changes the background alone
 * and does not choose between them. Text n11 lies across the buttons and is untouchable, so it
 * does not take their presses.
 */
export const PagePrivilegeCard = definePackage('PagePrivilegeCard', 'privcrd1', {
  PrivilegeCardCom: {
    size: [692, 920],
    children: [
      ['n1', 'loader', { x: 0, y: 0, w: 692, h: 180, fit: 'cover', skin: 'card' }],
      ['n0', 'list', { x: 0, y: 190, w: 692, bottom: 6, item: 'PagePrivilegeCard/PrivilegeRow', gap: 10, virtual: true }],
      ['n2', 'rich', { x: 24, y: 20, w: 400, h: 100, skin: 'name', wrap: true }],
    ],
  },
  PrivilegeRow: {
    size: [692, 240],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n2', 'loader', { x: 16, y: 60, w: 120, h: 120 }],
      ['n9', 'text', { x: 150, y: 10, w: 360, h: 42, skin: 'heading' }],
      ['n10', 'rich', { x: 150, y: 54, w: 524, h: 60, size: 20, wrap: true }],
      ['n5', 'PagePrivilegeCard/Tag', { right: 14, y: 12 }],
      ['n4', 'list', { x: 150, y: 122, w: 336, h: 108, ...itemRow }],
      ['n6', 'AppPreload/Button', { right: 16, bottom: 30, w: 176, h: 66 }],
      ['n7', 'PagePrivilegeCard/ItemButton', { right: 16, bottom: 30 }],
      ['n8', 'shape', { right: 72, bottom: 30, w: 64, h: 64, skin: 'tick' }],
      ['n11', 'rich', { right: 8, bottom: 44, w: 192, h: 36, size: 20, align: 'center', touchable: false }],
    ],
    controllers: [['uiType', 'plain', 'golden']],
    gears: [{ on: 'uiType', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  Tag: {
    kind: 'label',
    size: [150, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'badge' }],
      ['title', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  ItemButton: {
    kind: 'button',
    size: [176, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 22, y: 12, w: 42, h: 42 }],
      ['title', 'text', { x: 66, y: 0, w: 96, h: 66, skin: 'buttonText', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PagePrivilegeCard: typeof PagePrivilegeCard;
  }
}
