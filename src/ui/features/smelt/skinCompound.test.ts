/*
 * Checks that the skin bench drops a used-up skin from its list when the new count arrives after
 * the compound's reply.
 */
import { expect, test } from 'vitest';
import { givenStage } from '../../../../test/givenStage';
import type { List } from '../../../platform/kit/list';
import { stage } from '../../../platform/node';
import { ResGodSkinUpdateMsg, ResGodSkinxCompoundMsg } from '../../../protocol/gods';
import { GodSkinBean } from '../../../protocol/roleRecords';
import { createCommand } from '../../framework/composite';
import { SkinCompound } from './skinCompound';

test('skins that were used up leave the bench, though the server tells so only after the new skin', () => {
  const { tell } = givenStage();
  const skins = (num: number) => ({ godSkins: [new GodSkinBean({ modelId: 7, num })] });
  tell(new ResGodSkinUpdateMsg(skins(3)));
  const view = createCommand(SkinCompound).View!;
  stage.add(view);
  const offered = () => (view.child('Items') as List).numItems;
  expect(offered()).toBe(1);
  // The order matters: at the first message the count is still 3, so the list can become empty
  // only if the bench also redraws on the second.
  tell(new ResGodSkinxCompoundMsg(), new ResGodSkinUpdateMsg(skins(0)));
  expect(offered()).toBe(0);
});
