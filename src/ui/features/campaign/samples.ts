import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const openMap = () => openPage(PageUIType.campaignMap);

export const samples: Samples = {
  'the map': openMap,
  async 'an earlier chapter'(player) {
    openMap();
    for (let turns = 0; turns < 4; turns++) {
      await player.tap('previousChapter');
      await player.wait(800);
    }
  },
  async 'a stage'(player) {
    openMap();
    await player.tap('stage5-5');
  },
  'the offices': () => openDialog(DialogWindowType.OfficeRanksDlg),
  'the level of the world': () => openDialog(DialogWindowType.WorldLevel),
  async 'a sweep'(player) {
    openMap();
    await player.tap('Sweep to 5-9');
    await player.tap('OK');
    await player.wait(600);
  },
};
