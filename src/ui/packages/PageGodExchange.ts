import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { titled } from './parts';

export const PageGodExchange = definePackage('PageGodExchange', '1wvy2zxu', {
  GodExchangeTitle: {
    size: [660, 150],
    children: [
      ['godName', 'text', { x: 0, y: 0, w: 660, h: 60, skin: 'big', align: 'center' }],
      ['shui', 'shape', { x: 230, y: 64, w: 44, h: 44, skin: 'water' }],
      ['mu', 'shape', { x: 308, y: 64, w: 44, h: 44, skin: 'wood' }],
      ['huo', 'shape', { x: 386, y: 64, w: 44, h: 44, skin: 'fire' }],
      ['godRarity', 'CommonCom/GodRarity', { x: 200, y: 114 }],
      ['godLevel', 'text', { x: 360, y: 112, w: 200, h: 34, skin: 'number' }],
    ],
  },
  GodExchangeBtn: { kind: 'button', size: [306, 72], children: titled('bg', 'title') },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGodExchange: typeof PageGodExchange;
  }
}
