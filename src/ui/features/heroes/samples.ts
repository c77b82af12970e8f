import type { Samples } from '../../../../test/screens/sample';
import { ItemInfo } from '../../../protocol/itemRecords';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

const Tab = { book: 1, fates: 2, skins: 3 } as const;
const POND_GUARD = 8102;
const BREAD = 1500460001;

export const samples: Samples = {
  'the heroes': () => openPage(PageUIType.gods),
  async 'the orders'(player) {
    openPage(PageUIType.gods);
    await player.tap('selectClick');
    player.lookAt('sortSelectCom');
  },
  'the book of heroes': () => openPage(PageUIType.gods, Tab.book),
  async 'a fate'(player) {
    openPage(PageUIType.gods, Tab.fates);
    await player.tap('fate0');
  },
  'the skins': () => openPage(PageUIType.gods, Tab.skins),
  'the book of skins': () => openDialog(Type.GodSkinPicDlg),
  'about a skin': () => openDialog(Type.GodSkinTips, [POND_GUARD]),
  'something to wear': () => openDialog(Type.WearFashionTips, new ItemInfo({ itemModelId: BREAD })),
  'the word of the temple': () => openDialog(Type.GodTempleTipDlg),
};
