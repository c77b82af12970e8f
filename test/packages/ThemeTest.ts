/*
 * Lays out a grid from the theme's keys, eight to a row, giving each skin a shape, its name as
 * text and a small square.
 */
import { type ChildSource, definePackage } from '../../src/platform/kit/package';
import { gameTheme } from '../../src/ui/framework/gameTheme';

/** Every skin of the theme with its name, to see the game's look at a glance. */
export const ThemeTest = definePackage('ThemeTest', 'themetst', {
  Skins: {
    size: [1390, 1500],
    children: Object.keys(gameTheme).flatMap((skin, i): ChildSource[] => {
      // Skin 9 lands in column 1, row 1: x 192, y 142.
      const x = 20 + (i % 8) * 172;
      const y = 20 + Math.floor(i / 8) * 122;
      // A skin with a path gets a square, and its name moves below instead of lying over it.
      const isForm = gameTheme[skin].shape?.path !== undefined;
      const w = isForm ? 60 : 150;
      return [
        [`${skin}.shape`, 'shape', { x, y, w, h: 60, skin }],
        [
          `${skin}.text`,
          'text',
          { x, y: isForm ? y + 62 : y, w: 150, h: 60, skin, text: skin, align: 'center', valign: 'middle' },
        ],
        [`${skin}.round`, 'shape', { x: x + 90, y: y + 66, w: 44, h: 44, skin }],
      ];
    }),
  },
});
