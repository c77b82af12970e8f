/*
 * Named ways to bring the campaign's screens up with sample data. Some only open a screen, while
 * others go on to tap and wait as a player would, or first ask the server for what the screen
 * needs.
 */
import type { Samples } from '../../../../test/screens/sample';
import { chapterOf, q_expedition_stage, type Stage } from '../../../data/config/campaignTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const openMap = () => openPage(PageUIType.campaignMap);

export const samples: Samples = {
  'the map': openMap,
  async 'an earlier chapter'(player) {
    openMap();
    for (let turns = 0; turns < 4; turns++) {
      await player.tap('previousChapter');
      // The pause separates the four turns, so that a tap does not follow directly on the turn
      // before it.
      await player.wait(800);
    }
  },
  async 'a stage'(player) {
    openMap();
    await player.tap('stage5-5');
  },
  async 'a stage where others stand'(player) {
    const { ExpeditonNode: campaign } = services.data;
    const hasOthers = ({ q_stageId: id }: Stage) => campaign.GetPlayerInfos(chapterOf(id), id).length > 0;
    const stages = q_expedition_stage.values();
    // Many stages share a chapter; the set reduces them to one request per chapter.
    for (const chapter of new Set(stages.map(stage => chapterOf(stage.q_stageId))))
      campaign.ReqChpaterPassInfo(chapter);
    // The answers come later. Waiting until some stage has players is also what lets the `find`
    // below count on a result.
    await player.until(() => stages.some(hasOthers), 'the others');
    openDialog(DialogWindowType.MapInfoWindow, stages.find(hasOthers)!, { isFullScreen: true });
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
