/*
 * Joins the component tables of the activity windows into one package, so that components kept in
 * separate modules share a single package name. Each table is an object spread into the
 * definition, and two more components are written out after them. The result is flat: if two
 * tables hold the same key, the later one silently wins, so component names have to be unique
 * across all of them.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageLuckyCat';
import { adverts } from './newActivity/adverts';
import { boards } from './newActivity/boards';
import { bodies } from './newActivity/bodies';
import { dialogs } from './newActivity/dialogs';
import { draws } from './newActivity/draws';
import { fairground } from './newActivity/fairground';
import { games } from './newActivity/games';
import { hub } from './newActivity/hub';
import { markets } from './newActivity/markets';
import { offers } from './newActivity/offers';
import { rows } from './newActivity/rows';
import { sevenDays } from './newActivity/sevenDays';
import { sponsorship } from './newActivity/sponsorship';
import { titles } from './newActivity/titles';

/**
 * iconItem and NewServerGuide stand after the spreads and would replace a table's component of the
 * same name. In iconItem both highlight shapes cover the same 96 by 84 area and begin hidden, as
 * does the red point. The label starts at x -2 and is 106 wide, so it reaches 2 beyond each edge
 * of the 102 wide item.
 */
export const PageNewActivity = definePackage('PageNewActivity', '8vpacsbt', {
  ...hub,
  ...adverts,
  ...sponsorship,
  ...titles,
  ...bodies,
  ...dialogs,
  ...draws,
  ...fairground,
  ...markets,
  ...games,
  ...rows,
  ...boards,
  ...sevenDays,
  ...offers,

  /** So wide that six fit, and half of the next one shows that there are more. */
  iconItem: {
    size: [102, 130],
    children: [
      ['n17', 'shape', { x: 3, y: 1, w: 96, h: 84, skin: 'footChosen', visible: false }],
      ['icon', 'loader', { x: 13, y: 5, w: 76, h: 76, skin: 'slot' }],
      ['activityid', 'text', { x: -2, y: 84, w: 106, h: 40, skin: 'iconName', align: 'center', valign: 'middle', wrap: true }],
      ['orangeBtn', 'shape', { x: 3, y: 1, w: 96, h: 84, skin: 'selected', visible: false }],
      ['ResPoint', 'shape', { right: 10, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  /** Presents one activity of a new server. */
  NewServerGuide: {
    size: [720, 860],
    children: [
      ['panel', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
      ['bg', 'loader', { x: 30, y: 84, right: 30, h: 490, fit: 'cover' }],
      ['rewards', 'list', { x: 60, y: 600, w: 600, h: 120, item: 'CommonCom/ItemIconCom', flow: 'right', gap: 14, align: 'center' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 36, w: 306, h: 66 }],
      ['close', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
    ],
  },
});

/**
 * Makes the joined table's type known under its package name; nothing is added at run time.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageNewActivity: typeof PageNewActivity;
  }
}
