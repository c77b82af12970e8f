import { beforeAll, expect, test } from 'vitest';
import { closeAll } from '../src/core/dialogs';
import { DisplayLayerManager } from '../src/core/displayLayerManager';
import { fights } from '../src/core/fights';
import { TextField } from '../src/platform/text/textField';
import type { TextInput } from '../src/platform/text/textInput';
import { ReqChatMsg } from '../src/protocol/chat';
import { ReqFastFightingResultMsg } from '../src/protocol/fastFight';
import { ReqRefreshItemsMsg } from '../src/protocol/shop';
import { ReqHuntMsg } from '../src/protocol/treasureHunt';
import type { MessageClass } from '../src/protocol/wire';
import { ReqEnterSglZoneMsg } from '../src/protocol/zoneFight';
import { openPage } from '../src/ui/framework/openPage';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { OpenQuickFightDialog, openHornChatDlg } from '../src/ui/framework/utils/uiOpeners';
import { FRAME } from './hand';
import { outside, type Player, play } from './headless';
import { shownNodes } from './shownNodes';

/** Frames that a message travels: a reply comes after five seconds. */
const SLOW = 50;
const SECOND = 1000;

let player: Player;

beforeAll(async () => {
  player = await play({ account: 'veteran' });
  await player.until(() => fights.handler, 'the code of fights');
});

test.each<{ what: string; open(): unknown; button: string; request: MessageClass; seconds?: number }>([
  {
    what: 'new goods in a shop',
    open: () => openPage(PageUIType.shop),
    button: 'freshBt',
    request: ReqRefreshItemsMsg,
  },
  {
    what: 'a quick fight',
    open: () => OpenQuickFightDialog(),
    button: 'Free',
    request: ReqFastFightingResultMsg,
  },
  {
    what: 'a hunt for treasure',
    open: () => openPage(PageUIType.treasureHunt),
    button: 'btn_tanbao1',
    request: ReqHuntMsg,
  },
  {
    what: 'a horn',
    async open() {
      openHornChatDlg();
      await player.see('Speaking horn');
      (player.find('Text') as TextInput).enter('Hear me');
    },
    button: 'n4',
    request: ReqChatMsg,
  },
  {
    // The troop is saved and chosen before, and each takes its time.
    what: 'the entry to a boss',
    async open() {
      openPage(PageUIType.worldBoss);
      await player.taps('Btn');
    },
    button: 'fight',
    request: ReqEnterSglZoneMsg,
    seconds: 14,
  },
])('$what is paid once on a slow line, however often the player taps', async one => {
  const { open, button, request, seconds = 5 } = one;
  await open();
  await player.see(button);
  await player.wait(SECOND);
  player.sent(request);

  outside.delay = SLOW;
  for (let tap = 0; tap < seconds; tap++) {
    if (player.find(button)) await player.tap(button);
    await player.wait(SECOND - 2 * FRAME);
  }
  expect(player.sent(request)).toHaveLength(1);

  await player.wait(2 * SLOW * FRAME);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

/** What can be read on the page, without the numbers, which may have changed meanwhile. */
const words = () =>
  shownNodes(DisplayLayerManager.Instance.layer_PageUI).flatMap(node =>
    node instanceof TextField ? node.text.replace(/\d+/g, '#') : [],
  );

test.each([
  ['a shop', PageUIType.shop],
  ['a ranking', PageUIType.rank],
  ['the arena', PageUIType.arenaHall],
  ['the cross arena', PageUIType.crossArena],
])('%s that stays open is filled again after a lost connection', async (_, page) => {
  openPage(page);
  await player.wait(3 * SECOND);
  const before = words();
  expect(before.length).toBeGreaterThan(10);
  player.loseConnection();
  await player.wait(5 * SECOND);
  const after = words();
  expect(before.filter(word => !after.includes(word))).toEqual([]);
  closeAll();
  await player.wait(SECOND);
});
