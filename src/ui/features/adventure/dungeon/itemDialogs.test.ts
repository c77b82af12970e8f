/*
 * Tests of the item and event windows against messages that arrive while they are open. Each feeds
 * dungeon messages to a player, opens a dialog and checks what was asked of the server or whether
 * the window still has a parent.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../../test/given';
import { givenDialog } from '../../../../../test/givenDialog';
import { givenPlayer } from '../../../../../test/givenPlayer';
import { DgaItemId, q_dungeon_item } from '../../../../data/config/adventure/dgaProtoMgr';
import {
  DungeonBossBean,
  DungeonItemBean,
  DungeonTriggerEvent,
  ReqDungeonUseKillItemMsg,
  ResDungeonBossKillMsg,
  ResDungeonSceneMsg,
  ResDungeonUseKillItemMsg,
} from '../../../../protocol/dungeon';
import { DgaMoraDlg, DgaQuizDlg } from './gameDialogs';
import { DgaItemEventDlg, DgaUseEventDlg } from './itemDialogs';

/**
 * Opens the use window for an item of which 5 are held and 9 may be used, on a floor with bosses
 * at places 1 and 2. The choose helper counts rows from 0, so choose(0) takes the first boss.
 */
function givenPoison() {
  const player = givenPlayer();
  given(q_dungeon_item, [{ q_id: DgaItemId.kill, q_limit_num: 9 }]);
  const enter = (chapterId: number) =>
    player.tell(
      new ResDungeonSceneMsg({ chapterId, bosses: [1, 2].map(pos => new DungeonBossBean({ pos })) }),
    );
  enter(1);
  const item = new DungeonItemBean({ modelId: DgaItemId.kill, num: 5 });
  const window = givenDialog(DgaUseEventDlg, item);
  const choose = (place: number) => window.part('gods').children[place].emit('click', undefined as never);
  return { ...player, ...window, enter, choose, item };
}

test('a boss who was chosen on another floor is no target here', () => {
  const { enter, choose, dialog, tap, asked } = givenPoison();
  choose(0);
  // The new floor has bosses at the same places but with new records, so the refresh must drop the
  // choice.
  enter(2);
  dialog.refresh();
  tap('button');
  expect(asked(ReqDungeonUseKillItemMsg)).toEqual([]);
});

test('the window closes with the fall of the chosen boss, whichever of the two is told first', () => {
  const { choose, dialog, tap, tell, item } = givenPoison();
  choose(0);
  tap('button');
  // The fall comes first and clears the choice, so the reply about the item finds nobody selected
  // and must still close the window.
  tell(new ResDungeonBossKillMsg({ pos: 1 }), new ResDungeonUseKillItemMsg({ pos: 1, item }));
  expect(dialog.hasParent).toBe(false);
});

test.each<new () => DgaItemEventDlg | DgaQuizDlg | DgaMoraDlg>([DgaItemEventDlg, DgaQuizDlg, DgaMoraDlg])(
  '%o closes when its floor is left',
  type => {
    const { tell } = givenPlayer();
    const event = new DungeonTriggerEvent({ qid: 1n, subIds: [DgaItemId.kill] });
    const boss = new DungeonBossBean({ pos: 1, kill: 1, events: [event] });
    const floor = new ResDungeonSceneMsg({ chapterId: 1, bosses: [boss] });
    tell(floor);
    const { dialog } = givenDialog(type, [boss, event] as const);
    // The same floor told again must leave the window open; only the next message brings another
    // chapter, whose boss has no events.
    tell(floor);
    expect(dialog.hasParent).toBe(true);
    tell(new ResDungeonSceneMsg({ chapterId: 2, bosses: [new DungeonBossBean({ pos: 1 })] }));
    expect(dialog.hasParent).toBe(false);
  },
);
