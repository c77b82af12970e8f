import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { ReqCrossArenaMatchMsg } from '../../../protocol/crossArena';
import { ResGodInfosMsg } from '../../../protocol/gods';
import { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { toDynamicInfos } from '../../zoneFights/endPanels';

test.each(['', '0'])('a fight whose record has the id "%s" still has a result', recordId => {
  const { data, tell, asked, opened } = givenPlayer();
  data.crossArenaNode.ReqEnterSglZone();
  tell(new ResGodInfosMsg(), new ResEndPanelBaseMsg({ dynamicInfos: toDynamicInfos({ recordId }) }));
  expect(opened.filter(([what]) => what === DialogWindowType.WarResultCmd)).toHaveLength(1);
  expect(asked(ReqCrossArenaMatchMsg)).toHaveLength(1);
});
