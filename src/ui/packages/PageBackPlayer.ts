/*
 * Describes one dialog greeting a returning player, with a picture, a name plate, a message, a row
 * of rewards and a single button.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, oneButton, rewardRow } from './places';

/**
 * The reward list sits 20 inside its well on every side: 36 + 20 = 56 across, 626 + 20 = 646 down,
 * and 648 - 40 = 608 wide. Move or resize both together. The name plate starts at 268, so it
 * overlaps the lower edge of the picture, which ends at 22 + 280 = 302.
 */
export const PageBackPlayer = definePackage('PageBackPlayer', 'backplr1', {
  /** Welcomes a player who was away for long. */
  BackPlayerCom: {
    size: [720, 900],
    children: [
      ['panel', 'shape', { ...frame, skin: 'panel' }],
      ['bg', 'loader', { x: 30, y: 22, w: 660, h: 280, fit: 'cover' }],
      ['plate', 'shape', { center: 'x', y: 268, w: 400, h: 62, skin: 'plate' }],
      ['PlayerName', 'text', { center: 'x', y: 274, w: 360, h: 50, skin: 'title', align: 'center' }],
      ['text0', 'rich', { center: 'x', y: 364, w: 620, h: 240, size: 26, align: 'center', wrap: true }],
      ['well', 'shape', { x: 36, y: 626, w: 648, h: 146, skin: 'well' }],
      ['ItemList', 'list', { x: 56, y: 646, w: 608, h: 106, ...rewardRow }],
      ['GetGiftBtn', 'AppPreload/Button', oneButton],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBackPlayer: typeof PageBackPlayer;
  }
}
