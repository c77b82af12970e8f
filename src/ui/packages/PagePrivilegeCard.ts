import { definePackage } from '../../platform/kit/package';
import './AppPreload';

export const PagePrivilegeCard = definePackage('PagePrivilegeCard', 'privcrd1', {
  PrivilegeCardCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n1', 'loader', { x: 14, y: 104, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['n0', 'list', { x: 14, y: 360, w: 692, h: 780, item: 'PagePrivilegeCard/PrivilegeRow', gap: 10, virtual: true }],
      ['n2', 'rich', { x: 40, y: 270, w: 640, h: 60, align: 'center' }],
    ],
  },
  PrivilegeRow: {
    size: [692, 170],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['name', 'text', { x: 24, y: 14, w: 430, h: 44, skin: 'title' }],
      ['desc', 'rich', { x: 24, y: 62, w: 430, h: 96, wrap: true }],
      ['button', 'AppPreload/Button', { right: 16, bottom: 30, w: 190, h: 66 }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PagePrivilegeCard: typeof PagePrivilegeCard;
  }
}
