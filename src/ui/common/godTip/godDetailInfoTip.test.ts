/*
 * Checks the god dialog through the parts it draws and the messages it sends. A test opens it
 * either with a finished record in `others`, which is drawn at once, or with ids whose request
 * never gets an answer. Where a tap should open another dialog, services.sendUIMsg is replaced by
 * a collector, and the arguments it caught are compared.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import { q_godemblem_open } from '../../../data/config/gods/godArmProtoMgr';
import { q_god } from '../../../data/config/godTables';
import { q_item } from '../../../data/config/itemTables';
import type { AttributePanelStruct } from '../../../data/gods/godAttributes';
import { godForShow } from '../../../data/nodes/player/godForShow';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import type { Controller } from '../../../platform/kit/controller';
import type { List } from '../../../platform/kit/list';
import type { Loader } from '../../../platform/kit/loader';
import { stage } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { GodArmBean, GodInfo } from '../../../protocol/godRecords';
import { getDialogWindowVO } from '../../framework/descriptors';
import type { DialogWindowVO } from '../../framework/dialogVo';
import { partsOf } from '../../framework/icons/parts';
import { GodDetailInfoTip } from './godDetailInfoTip';

const ARM = 22;

test('a hero of somebody else keeps his own face, and each arm tells about itself', () => {
  givenGods([{ modelId: 1, starCnt: 3 }]);
  given(q_god, [
    { q_id: 1, q_icon: 'mine' },
    { q_id: 2, q_icon: 'his' },
  ]);
  // Both positions have type 1, which is among the ordinary arm types, so the arms worn at 1 and 2
  // land in the list n33/n2 and not in the special cells.
  given(q_godemblem_open, [
    { q_Id: 1, q_type: 1 },
    { q_Id: 2, q_type: 1 },
  ]);
  given(q_item, [
    { q_id: 701, q_type: ARM, q_icon_id: 'a' },
    { q_id: 702, q_type: ARM, q_icon_id: 'b' },
  ]);
  const arms = [701, 702].map((modelId, i) => new GodArmBean({ modelId, pos: i + 1 }));
  // His number is also that of one of the player's heroes.
  const others = new GodInfo({ godId: 1n, modelId: 2, starCnt: 1, level: 5, arms });
  const { part } = givenDialog(GodDetailInfoTip, {}, { others });
  expect(partsOf(part('n1')).m_icon?.url).toContain('his');

  const told: unknown[] = [];
  services.sendUIMsg = (...[_, vo]) => told.push((vo as DialogWindowVO).args);
  // Each tap handler must hold the record of its own cell: the two clicks have to give 701 and
  // then 702 as argument 2.
  for (const cell of part<List>('n33/n2').children) cell.emit('click', undefined as never);
  expect(told).toMatchObject([{ 2: 701 }, { 2: 702 }]);
});

test('nothing of the last hero stays while the next one is awaited', () => {
  given(q_god, [{ q_id: 2, q_icon: 'his', q_name: 'Velia', q_initStar: 1 }]);
  const others = new GodInfo({ godId: 1n, modelId: 2, starCnt: 4, level: 5 });
  const { dialog, part } = givenDialog(GodDetailInfoTip, {}, { others });
  const parts = () => [part<TextField>('n9').text, part<Loader>('n25').url];
  expect(parts()).toEqual([expect.stringContaining('Velia'), expect.stringContaining('itemframe')]);

  // The request is accepted but never answered, so the dialog stays as clear() leaves it.
  services.data.CharactorNode.getOtherPlayerInfoSync = () => {};
  // fill() clears only on a first fill, so the view leaves the stage and returns before the next
  // display.
  dialog.View!.removeSelf();
  stage.add(dialog.View!);
  const next = { args: { playerId: 7n, godId: 3n }, others: null };
  dialog.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.GodDetailInfoTip), next));
  expect(parts()).toEqual(['', '']);
});

test('a hero comes folded, whatever was tapped while he was awaited, and stays as the player unfolds him', () => {
  givenGods([]);
  services.data.CharactorNode.getOtherPlayerInfoSync = () => {};
  const { dialog, tap } = givenDialog(GodDetailInfoTip, { playerId: 7n, godId: 3n });
  const { m_state: state } = dialog.View as unknown as { m_state: Controller };
  const god = new GodInfo({ godId: 3n, modelId: 1, starCnt: 4 });
  const shown = [];
  // The tap on n4 unfolds, so the state before both calls is 1. The first record finds no god
  // shown and folds back to 0; the second finds one and leaves 1.
  for (let i = 0; i < 2; i++) {
    tap('n4');
    const before = state.selectedIndex;
    dialog.showgodInfo(god);
    shown.push([before, state.selectedIndex]);
  }
  expect(shown).toEqual([
    [1, 0],
    [1, 1],
  ]);
});

test('all attributes of what a model can become are those of its list', () => {
  givenGods([]);
  const { part, tap } = givenDialog(
    GodDetailInfoTip,
    { preview: 1 },
    { others: godForShow(1, { starCnt: 2 }) },
  );
  const rows = part<List>('n19').children as unknown as { m_txt: TextField }[];
  const told: unknown[] = [];
  // Collecting starts once the dialog is open, so `told` holds just what the tap sends.
  services.sendUIMsg = (...[_, vo]) => told.push((vo as DialogWindowVO).args);
  tap('n18');
  expect(rows.map(row => row.m_txt.text)).toEqual(['Life 1000', 'Attack 577']);
  // The panel's argument is a list of entries with the attributes in second place; only the first
  // entry is looked at.
  const [[[, basic]]] = told as [[[number, AttributePanelStruct[]]]];
  expect(basic.map(line => line.txt)).toEqual([
    expect.stringMatching(/Life.*1000/),
    expect.stringMatching(/Attack.*577/),
  ]);
});
