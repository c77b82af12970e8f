/*
 * Checks that a hero's details count as unseen once the list of heroes has come anew and they are
 * asked for, and as seen again when the server has told them.
 */
import { expect, test } from 'vitest';
import { givenGods } from '../../../../test/givenGods';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { ResGodPictorialsMsg } from '../../../protocol/gods';
import { hasUnseenRoll } from './unseenRoll';

test('what was rolled on a lost connection is unseen until the new one has told of the hero', () => {
  const { tell, tellDetails, gods } = givenGods([{}]);
  tellDetails(1n);
  const isUnseen = () => hasUnseenRoll(1n);
  expect(isUnseen()).toBe(false);
  tell(new ResGodPictorialsMsg({ pictorialInfos: gods }));
  GodDataCtrl.Instance.drawGodInfo(1n, () => {});
  expect(isUnseen()).toBe(true);
  tellDetails(1n);
  expect(isUnseen()).toBe(false);
});
