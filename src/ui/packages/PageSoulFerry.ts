import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { spot } from './places';

export const PageSoulFerry = definePackage('PageSoulFerry', 'soulfer1', {
  /** Ships that carry souls, and how many still may go. */
  SoulFerryCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['map', 'PageSoulFerry/FerryMap', { x: 0, y: 0 }],
      ['ship1', 'PageSoulFerry/FerryShip', { x: 60, y: 240 }],
      ['ship2', 'PageSoulFerry/FerryShip', { x: 400, y: 320 }],
      ['ship3', 'PageSoulFerry/FerryShip', { x: 80, y: 480 }],
      ['ship4', 'PageSoulFerry/FerryShip', { x: 420, y: 580 }],
      ['ship5', 'PageSoulFerry/FerryShip', { x: 100, y: 720 }],
      ['mship', 'PageSoulFerry/FerryShip', { x: 280, y: 880 }],
      ['effLayer', 'component', spot(0, 0)],
      ['tip1', 'PageSoulFerry/FerryCount', { x: 14, y: 104 }],
      ['tip2', 'PageSoulFerry/FerryCount', { right: 14, y: 104 }],
      ['bt1', 'AppPreload/Button', { x: 40, bottom: 132, w: 300, h: 72, skin: 'buttonBlue' }],
      ['bt2', 'AppPreload/Button', { right: 40, bottom: 132, w: 300, h: 72 }],
    ],
  },
  FerryMap: {
    size: [720, 1280],
    children: [
      ['map0', 'loader', { fill: true, fit: 'cover', skin: 'sea' }],
      ['map1', 'loader', { fill: true }],
      ['map2', 'loader', { fill: true }],
    ],
  },
  FerryShip: {
    size: [240, 220],
    opaque: false,
    children: [
      ['ship', 'loader', { x: 20, y: 20, w: 200, h: 140 }],
      ['player', 'CommonCom/RoleHeadCom', { x: 70, y: 0, scale: 0.8 }],
      ['name', 'text', { x: 0, y: 160, w: 240, h: 30, skin: 'iconName', align: 'center' }],
      ['time', 'text', { x: 0, y: 190, w: 240, h: 28, skin: 'number', align: 'center' }],
    ],
  },
  FerryCount: {
    size: [230, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'text', { x: 12, y: 0, w: 130, h: 48, skin: 'soft' }],
      ['count', 'text', { right: 12, y: 0, w: 80, h: 48, skin: 'number', align: 'right' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSoulFerry: typeof PageSoulFerry;
  }
}
