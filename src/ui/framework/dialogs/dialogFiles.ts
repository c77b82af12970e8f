import type { PageFiles } from '../../../core/loadingManager';
import { atlas } from '../pages/pageTypes';

/** What must be loaded before dialogs of these types open. All others stand on what is there already. */
const files: readonly (readonly [types: readonly number[], files: PageFiles])[] = [
  [[5, 426], atlas('PageJiTan2')],
  [[6, 260], [['PageWarTeam']]],
  [[19], [['OffLine']]],
  [[20], [['OffLine'], ['kuaisuzhandou_di.jpg']]],
  [[23], [['PageShop']]],
  [[38, 54, 105, 286, 394, 395], atlas('PageGod')],
  [[46], [['PageBackPlayer']]],
  [[51, 65, 133, 231, 253, 335, 358], atlas('PageNewActivity')],
  [[56, 396], [['PageReFirst']]],
  [[59], [['PageSoulFerry']]],
  [[61, 159, 398], [['PageGiftPack']]],
  [[63], [['PageHalo', 'PageVip']]],
  [[64, 86, 95], [['PageDaily']]],
  [[83], [['Login']]],
  [[91, 92, 93, 94, 99, 129, 130], atlas('PageBoss')],
  [[101], [['PageJiTan2']]],
  [[122, 123, 124], atlas('PageTanBao')],
  [[184, 368, 369, 370, 371, 372, 373, 1380, 1381, 1382], [['PagePeakArena']]],
  [[219, 378, 379, 380], [['PageGuild']]],
  [[238, 424], [['PageFightBuff']]],
  [[250], [['PageSecretOrder']]],
  [[278, 279, 280, 281, 282, 283, 284], [['PageOnePiece']]],
  [[345, 347, 350, 359], atlas('PageDragon')],
  [[393, 454, 455, 456, 457], atlas('MGBreakThrough')],
  [[445], [['PageSetting']]],
];

export const DialogLoadFui = {
  /** By dialog type. */
  loadFui: new Map(files.flatMap(([types, needed]) => types.map(type => [type, needed] as const))),
};
