import { definePackage } from '../../platform/kit/package';
import './CommonCom';

export const PageRank = definePackage('PageRank', 'pk7s2xdk', {
  /** The player's own place, below the ranking. */
  myRankItem: {
    size: [690, 150],
    children: [
      ['n0', 'text', { x: 10, y: 50, w: 100, h: 50, skin: 'big', align: 'center' }],
      ['n1', 'text', { x: 10, y: 14, w: 100, h: 28, skin: 'soft', align: 'center' }],
      ['n15', 'PageRank/GuildWarCom', { x: 120, y: 8, visible: false }],
      ['n19', 'PageRank/CheerCom', { right: 16, bottom: 12, visible: false }],
      ['n2', 'text', { right: 20, y: 18, w: 180, h: 34, skin: 'heading', align: 'right' }],
      ['n3', 'text', { right: 20, y: 58, w: 220, h: 34, align: 'right' }],
      ['blue', 'loader', { x: 260, y: 14, w: 34, h: 34, skin: 'bare' }],
      ['n4', 'list', { x: 118, y: 6, w: 110, h: 138, item: 'CommonCom/RoleHeadCom' }],
      ['n5', 'text', { x: 260, y: 14, w: 210, h: 34, skin: 'name' }],
      ['n6', 'CommonCom/PowerCom', { x: 256, y: 56, w: 190, h: 38 }],
      ['n7', 'CommonCom/zhanmengCom', { x: 258, y: 102 }],
      ['n8', 'loader', { x: 474, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['n9', 'text', { x: 258, y: 56, w: 120, h: 34, skin: 'soft', visible: false }],
      ['n10', 'text', { x: 258, y: 102, w: 230, h: 34, skin: 'soft', visible: false }],
      ['n11', 'text', { x: 258, y: 102, w: 10, h: 24, visible: false }],
      ['n18', 'text', { x: 258, y: 56, w: 230, h: 34, skin: 'name' }],
      ['n12', 'PageRank/LikeCom', { right: 16, bottom: 14 }],
      ['n13', 'PageRank/ScoreCom', { right: 16, y: 54 }],
      ['n14', 'rich', { right: 20, y: 58, w: 240, h: 34, align: 'right' }],
      ['n22', 'loader', { right: 20, y: 18, w: 60, h: 60, skin: 'bare' }],
      ['n23', 'text', { right: 20, bottom: 14, w: 170, h: 28, skin: 'soft', align: 'right' }],
      ['n24', 'shape', { x: 0, y: 0, right: 0, h: 2, skin: 'line' }],
      ['n26', 'loader', { right: 20, y: 14, w: 60, h: 60, skin: 'bare' }],
      ['n27', 'CommonCom/ServerLabelCom', { x: 478, y: 60 }],
      ['n28', 'CommonCom/TroyGain', { right: 16, y: 54, visible: false }],
    ],
    controllers: [['type', '0', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12']],
  },
  /** A guild and its victories in the war of guilds. */
  GuildWarCom: {
    size: [560, 134],
    children: [
      ['period', 'loader', { x: 0, y: 20, w: 90, h: 90, skin: 'shield' }],
      ['medal', 'loader', { x: 100, y: 8, w: 60, h: 60, skin: 'bare' }],
      ['server', 'text', { x: 170, y: 6, w: 90, h: 30, skin: 'soft' }],
      ['name', 'text', { x: 260, y: 6, w: 290, h: 30, skin: 'name' }],
      ['leader', 'rich', { x: 170, y: 42, w: 380, h: 30 }],
      ['wins', 'text', { x: 170, y: 78, w: 380, h: 30, skin: 'gold' }],
    ],
  },
  CheerCom: {
    size: [130, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36, skin: 'heart' }],
      ['num', 'text', { x: 42, y: 0, w: 88, h: 40, skin: 'number' }],
    ],
  },
  LikeCom: {
    size: [120, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 4, w: 40, h: 40, skin: 'heart' }],
      ['num', 'text', { x: 50, y: 0, w: 66, h: 48, skin: 'number' }],
    ],
    controllers: [['state', 'open', 'given']],
    gears: [{ on: 'state', page: 1, child: 'icon', set: { alpha: 0.5 } }],
  },
  ScoreCom: {
    size: [190, 36],
    children: [
      ['title', 'text', { x: 0, y: 0, w: 90, h: 36, skin: 'soft', align: 'right' }],
      ['num', 'text', { x: 96, y: 0, w: 94, h: 36, skin: 'gold', align: 'right' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageRank: typeof PageRank;
  }
}
