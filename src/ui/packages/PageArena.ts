import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { pageBack } from './places';

export const PageArena = definePackage('PageArena', 'arenacr1', {
  /** The arena of all servers: ranking, records and rewards. */
  ArenaCrossCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', pageBack],
      ['tab', 'CommonCom/TabCom', { x: 0, y: 104 }],
      ['rankList', 'list', { x: 14, y: 180, w: 692, h: 880, item: 'PageArena/CrossRankItem', gap: 8, virtual: true }],
      ['fight', 'AppPreload/Button', { center: 'x', bottom: 130, w: 306, h: 72 }],
      ['empty', 'text', { x: 60, y: 560, w: 600, h: 60, skin: 'soft', size: 24, align: 'center' }],
    ],
    controllers: [['type', 'fight', 'rank', 'records', 'rewards']],
  },
  CrossRankItem: {
    size: [692, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['place', 'text', { x: 10, y: 20, w: 84, h: 80, skin: 'title', align: 'center' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 104, y: 12 }],
      ['name', 'text', { x: 216, y: 12, w: 250, h: 38, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 216, y: 64 }],
      ['power', 'CommonCom/PowerCom', { right: 16, y: 64, w: 200, h: 42 }],
      ['score', 'text', { right: 16, y: 12, w: 200, h: 42, skin: 'heading', align: 'right' }],
    ],
    controllers: [['rank', 'other', 'first', 'second', 'third']],
    gears: [{ on: 'rank', page: [1, 2, 3], child: 'bg', set: { skin: 'rowOwn' } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageArena: typeof PageArena;
  }
}
