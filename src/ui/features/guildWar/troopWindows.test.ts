/*
 * Plays the server against the guild's troop windows and checks which changes are requested when
 * answers come late or out of step with the clicks. Each test feeds troop lists in through tell,
 * acts on a window or on the team data, and then reads the requests back through asked. The
 * expected arrays give the fighting order as troop ids, first place first.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GVGMatchProtoMgr, q_gvg_main } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { Period } from '../../../data/nodes/guildWar/gvgMatchModel';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import {
  CrossGvgGodTroop,
  ReqCrossGvgSaveTroopMsg,
  ResCrossGvgGuildTroopListMsg,
} from '../../../protocol/crossGuildWar';
import { Window_GVG_5, Window_GVG_7 } from './troopWindows';

test('troops change places as they are listed, also when an earlier change comes late', () => {
  const { tell, asked } = givenPlayer();
  vi.spyOn(GVGMatchProtoMgr.Instance, 'checkPermission').mockReturnValue(true);
  const troopList = [1n, 2n, 3n, 4n].map(id => new CrossGvgGodTroop({ id }));
  const told = (...troopIds: bigint[]) => tell(new ResCrossGvgGuildTroopListMsg({ troopIds, troopList }));
  told(1n, 2n, 3n, 4n);
  const { dialog, part } = givenDialog(Window_GVG_5, '3');
  // With troop 1 gone, troop 3 slides from position 2 to 1, and the third row now holds troop 4.
  // The click must therefore swap positions 1 and 2, which gives 2, 4, 3. A position remembered
  // from the opening would point at the clicked row itself.
  told(2n, 3n, 4n);
  part('n2').children[2].emit('click', undefined as never);
  expect(asked(ReqCrossGvgSaveTroopMsg).map(({ troopIds }) => troopIds)).toEqual([[2n, 4n, 3n]]);
  expect(dialog.hasParent).toBe(false);
});

test('who withdraws a troop moves it no more', () => {
  const { tell } = givenPlayer();
  const troopList = [1n, 2n].map(id => new CrossGvgGodTroop({ id }));
  tell(new ResCrossGvgGuildTroopListMsg({ troopIds: [1n, 2n], troopList }));
  const { dialog } = givenDialog(Window_GVG_5, '2');
  tell(new ResCrossGvgGuildTroopListMsg({ troopIds: [1n], troopList }));
  expect(dialog.hasParent).toBe(false);
});

test('who moves a troop right after hiding it keeps it hidden, however late the server answers', () => {
  const { tell, asked } = givenPlayer();
  vi.spyOn(GVGMatchProtoMgr.Instance, 'checkPermission').mockReturnValue(true);
  const troopList = [1n, 2n].map(id => new CrossGvgGodTroop({ id }));
  tell(new ResCrossGvgGuildTroopListMsg({ troopIds: [1n, 2n], troopList }));
  services.data.gvgTeam.toggleHide(troopList[0]);
  services.data.gvgTeam.swapFightTeamOrder(0, 1);
  services.data.gvgTeam.toggleHide(troopList[1]);
  const changes = asked(ReqCrossGvgSaveTroopMsg).map(({ troopIds, hideIds }) => [troopIds, hideIds]);
  // The first request, from hiding troop 1, is cut off. No answer arrives between the three
  // changes, so each has to build on the one before: the swap still carries troop 1 as hidden, and
  // hiding troop 2 then names both.
  expect(changes.slice(1)).toEqual([
    [[2n, 1n], [1n]],
    [
      [2n, 1n],
      [2n, 1n],
    ],
  ]);
});

test('two troops are sent in one after the other though the list was asked for before the first', () => {
  const { tell, asked } = givenPlayer();
  vi.spyOn(GVGMatchProtoMgr.Instance, 'checkPermission').mockReturnValue(true);
  given(q_gvg_main, [{ q_id: 1, q_teamMax: 5 }]);
  services.data.gvgMatch.getData().period = Period.points;
  // This list names no fighting troops, so hearing it again after the first click contradicts the
  // change just requested. The second click on row 0 must add no request, and the click on row 1
  // must still keep troop 1 in.
  const list = () =>
    tell(new ResCrossGvgGuildTroopListMsg({ troopList: [1n, 2n].map(id => new CrossGvgGodTroop({ id })) }));
  list();
  const { part } = givenDialog(Window_GVG_7);
  const sendIn = (row: number) => {
    clock.step(1000);
    const { children } = part('n1');
    (children[row] as Component).child('fight')!.emit('click', undefined as never);
  };
  sendIn(0);
  list();
  sendIn(0);
  sendIn(1);
  expect(asked(ReqCrossGvgSaveTroopMsg).map(({ troopIds }) => troopIds)).toEqual([[1n], [1n, 2n]]);
});
