/*
 * Opens one small dialog again and again, each time with other contents, and compares what the
 * inspector reports with what is expected. A case is a function that draws into the dialog's view:
 * `inspect` hands it to `openDialog` as the dialog's argument, and `fill` runs it on an emptied
 * view. The first table wants a certain fault among those found, the second wants none at all, and
 * the last two tests deal with timing and with dialogs that were not shown. All share one
 * inspector, which has to arrive before the first case.
 */
import { beforeAll, expect, test } from 'vitest';
import { UI3DScene } from '../src/d3/ui/ui3DScene';
import { GOLD } from '../src/data/config/currencies';
import { ByteBuffer } from '../src/framework/byteBuffer';
import { H5Console } from '../src/framework/h5Console';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { SECOND } from '../src/framework/utils/durations';
import { lang } from '../src/framework/utils/lang';
import { warpWords } from '../src/framework/utils/text';
import { clock } from '../src/platform/clock';
import { Button } from '../src/platform/kit/button';
import { Component } from '../src/platform/kit/component';
import { List } from '../src/platform/kit/list';
import { ScrollPane } from '../src/platform/kit/scrollPane';
import { SkinShape } from '../src/platform/kit/skins';
import { Shape } from '../src/platform/leaves';
import type { DisplayNode } from '../src/platform/node';
import { HTMLParse } from '../src/platform/text/htmlParse';
import { TextField } from '../src/platform/text/textField';
import { ResGuildRenameMsg } from '../src/protocol/guild';
import { msg } from '../src/protocol/wire';
import { UIWndBase } from '../src/ui/framework/dialog';
import { drawOffer } from '../src/ui/framework/offers';
import { openDialog } from '../src/ui/framework/openDialog';
import { dialogs } from '../src/ui/framework/registry';
import { setTextScale } from '../src/ui/framework/utils/styling';
import { FRAME } from './hand';
import { outside } from './headless';
import { Inspector } from './screens/inspector';
import type { Sitter } from './screens/sample';

// Plants faults in a dialog, to show that everyScreen.test.ts would find them.

type Plant = (view: Component, player: Sitter) => unknown;

/**
 * Cases open only PLANTED. FORGOTTEN is registered but not opened, so that the last test has a
 * dialog to name.
 */
const PLANTED = 99_001;
const FORGOTTEN = 99_002;
/**
 * A request without fields, used by the case that expects "nobody answers".
 */
class ReqNobodyKnowsMsg extends msg(999_201, {}) {}

/**
 * Its view measures 600 by 600, and the positions in the cases are chosen against that: a text at
 * y 606 starts below it.
 */
class Planted extends UIWndBase {
  override init() {
    this.setView(sized(new Component(), 0, 0, 600, 600));
  }

  /**
   * The argument given to `openDialog` arrives here as a function. The view is emptied first, so
   * that a plant finds nothing from an earlier fill.
   */
  override fill(plant: (view: Component) => void) {
    this.View!.removeChildren();
    plant(this.View!);
  }
}

/**
 * Returns the node itself, so that it can be made, placed and added in one expression.
 */
function sized<T extends DisplayNode>(node: T, x: number, y: number, width: number, height: number): T {
  node.setPosition(x, y);
  node.setSize(width, height);
  return node;
}

/**
 * White letters of size 24 in a field 200 wide and 30 high, at x 0. Two calls with the same `y`
 * therefore put their texts on top of each other, unless a case moves one.
 */
const text = (holder: DisplayNode, words: string, y = 0) =>
  Object.assign(holder.add(sized(new TextField(words), 0, y, 200, 30)), { fontSize: 24, color: '#ffffff' });

/**
 * An empty holder at the view's corner. It draws nothing, yet added after a button it lies over
 * it.
 */
const box = (holder: DisplayNode, height = 100) => holder.add(sized(new Component(), 0, 0, 200, height));

/**
 * The picture is as large as the button, 200 by 80. With `pictureX` 300 it begins 100 to the right
 * of the button's edge, where a tap no longer meets the button.
 */
function button(holder: DisplayNode, pictureX = 0) {
  const made = holder.add(sized(new Button(), 0, 0, 200, 80));
  made.add(sized(new Shape({ fill: '#ffd75e' }), pictureX, 0, 200, 80));
  return made;
}

/** A guild's name, as it comes from the server. */
function guildName(): string {
  // The name goes through the message's own writing and reading instead of being used as a
  // literal. It has no brackets or angles in it, so the cases that expect "is obeyed" depend on
  // where the words came from, not on what they contain.
  const bytes = new ByteBuffer();
  new ResGuildRenameMsg({ guildName: 'Dawn Watch' }).write(bytes);
  return new ResGuildRenameMsg(new ByteBuffer(bytes.bytes)).guildName;
}

const inspector = new Inspector();
/**
 * The plant is wrapped so that it gets the player as well, since `fill` passes on only the view.
 * The casts are needed because PLANTED is no dialog type that `openDialog` knows.
 */
const inspect = (plant: Plant) =>
  inspector.inspect(player =>
    openDialog(PLANTED as never, ((view: Component) => plant(view, player)) as never),
  );

beforeAll(async () => {
  dialogs.register(PLANTED, async () => Planted);
  // The subclass is there for its name: the last test expects "Forgotten" in brackets behind the
  // number.
  dialogs.register(FORGOTTEN, async () => class Forgotten extends Planted {});
  await inspector.arrive();
});

// Each row has the name of the fault, a piece of the message expected for it, and the plant. What
// a plant returns is not used, which lets many of them be a single expression.
test.each<[fault: string, told: string, plant: Plant]>([
  [
    'an error',
    'no such row',
    () => {
      // Thrown while the dialog is being filled. The test still awaits a list of faults, so the
      // error has to come back as an entry in it and not as a rejection.
      throw new Error('no such row');
    },
  ],
  ['an error that is only logged', 'no such row', () => H5Console.error('no such row')],
  ['an unknown request', 'nobody answers', () => MsgDispatcher.Instance.sendNetData(new ReqNobodyKnowsMsg())],
  ['a missing text', 'is missing', view => text(view, lang('noSuchKey'))],
  ['undefined', 'is missing', view => text(view, `Level ${undefined}`)],
  ['NaN', 'is missing', view => text(view, `${Number('x')}%`)],
  ['a value that was not put in', 'is missing', view => text(view, 'Level {0}')],
  [
    'markup that was put in plain',
    'shown as text',
    view => text(view, warpWords('Get {0}', '[color=#ff0000]5[/color]')),
  ],
  ["a player's words in brackets", 'is obeyed', view => (text(view, '').ubb = `[b]${guildName()}[/b]`)],
  ["a player's words in angles", 'is obeyed', view => (text(view, '').html = guildName())],
  [
    "a player's words that are turned into markup",
    'is obeyed',
    view => (text(view, '').html = HTMLParse.UBB2HTML(guildName())),
  ],
  [
    'a text too long for its field',
    'ends in dots',
    view => (text(view, 'Take all the rewards of this season at once').autoSize = 'shrink'),
  ],
  [
    'a word longer than its line',
    'breaks within a word: ',
    view => Object.assign(sized(text(view, 'Breakthrough'), 0, 0, 100, 60), { wordWrap: true }),
  ],
  [
    'letters as dark as their ground',
    'is lost: #ff0000 on #40367a',
    view => {
      // The ground is added before the text, so that it lies behind the letters and gives the
      // second colour in the message.
      view.add(sized(new Shape({ fill: '#40367a' }), 0, 0, 200, 30));
      text(view, 'Not entered').color = '#ff0000';
    },
  ],
  ['letters that shrink to fit', 'shrunk', view => setTextScale(text(view, 'Breakthrough'), 60)],
  ['letters in a small holder', 'shrunk to 12', view => text(box(view), 'Gold').parent!.setScale(0.5)],
  [
    'a sentence in small letters',
    'shrunk to 17',
    view => (text(view, 'Choose the grand prize.').fontSize = 17),
  ],
  ['a cut text', 'is cut', view => text(Object.assign(box(view), { clip: true }), 'Gold', 90)],
  [
    'a second line beyond the panel of the first',
    'runs over the edge of its panel by 8',
    view => {
      // The panel ends at 40 and the message says 8, so the second line ends at 48: two lines of
      // 24. The field's own height of 30 would not reach the edge.
      view.add(sized(new Shape({ fill: '#40367a' }), 0, 0, 200, 40));
      text(view, 'Gold\nDiamonds').wordWrap = true;
    },
  ],
  ['a text below its window', 'lies 30 below its window', view => text(view, 'Gold', 606)],
  ['a text off the screen', 'edge of the screen', view => text(view, 'Gold', 2000)],
  ['two texts in one place', 'lies over', view => [text(view, 'Gold'), text(view, 'Diamonds', 10)]],
  ['a picture beside its button', 'outside of what can be tapped', view => button(view, 300)],
  [
    'more below, of which nothing can be seen',
    'that it goes on',
    view => {
      // The list shows 60 units. "Gold" ends at 30 and "Gems" begins at 80, so no piece of a
      // further row shows at the lower edge.
      const list = box(view, 60);
      list.scrollPane = new ScrollPane(list);
      text(list, 'Gold');
      text(list, 'Gems', 80);
    },
  ],
  ['a window that no tap closes', 'leaves open what says "Tap anywhere', view => text(view, lang('409'))],
  ['a covered button', 'is covered', view => [button(view), box(view)]],
  [
    'a button that is only called so',
    'needs the kind',
    view => Object.assign(box(view), { url: 'ui://Any/OkButton' }).on('click', () => {}),
  ],
  [
    'two things that call to be done next',
    'is golden beside "Fight"',
    view => {
      // The buttons are 80 high and stand 100 apart, so they do not cover each other. Their words
      // differ, which makes them two separate offers, and "Fight" comes first, so "Shop" is the
      // one reported beside it.
      for (const [i, words] of ['Fight', 'Shop'].entries()) {
        const one = button(view);
        one.y = 100 * i;
        one.add(sized(new SkinShape(), 0, 0, 200, 80)).skin = 'button';
        text(one, words).color = '#3a1a04';
      }
    },
  ],
  [
    'the only thing to do in a window, in the colour of what can be done, too',
    'is blue, though nothing else can be done',
    view => {
      // The skin `buttonBlue` counts as blue, and with no second button in the window nothing
      // golden leads the player.
      const one = button(view);
      one.add(sized(new SkinShape(), 0, 0, 200, 80)).skin = 'buttonBlue';
      text(one, 'Fight').color = '#3a1a04';
    },
  ],
  [
    'what another row has left in a cell',
    'Another row is left',
    view => {
      // The text is added only while a row has no name, so a row used again keeps its first words.
      // "Gold" also sets an alpha of 0.5, which no branch sets back for other words.
      const list = view.add(sized(new List(), 0, 0, 600, 600));
      list.rows<string>((words, row) => {
        row.name ||= text(row, words).text;
        if (words === 'Gold') row.children[0].alpha = 0.5;
      });
      list.items = ['Gold', 'Gems'];
    },
  ],
  [
    'an effect beside its button',
    'plays 200 beside',
    view => new UI3DScene(view).loadEffectWithin('UIEffect_PowerUp', button(view), { x: 400, y: 40 }),
  ],
])('%s is found', async (_, told, plant) => {
  // One matching message is enough; a plant may cause further faults beside the one it is meant
  // for.
  expect(await inspect(plant)).toContainEqual(expect.stringContaining(told));
});

// Here a single fault of whatever kind fails the case. In the first one the texts start 24 apart,
// at 100 and 124: their fields, 30 high, share 6 units, but the letters of size 24 only touch.
test.each<[string, Plant]>([
  [
    'texts below one another, and a button',
    view => [button(view), text(view, 'Gold', 100), text(view, 'Gems', 124)],
  ],
  [
    "a player's words that are kept plain",
    view => (text(view, '').ubb = warpWords('[b]{0}[/b]', guildName())),
  ],
  [
    'a price that is drawn at the end of the frame',
    view => {
      const list = view.add(sized(new List(), 0, 0, 600, 600));
      list.item = 'CommonCom/Money';
      list.rows<number>((num, row) =>
        drawOffer(row, () => ({ title: 'Buy', costs: [{ id: GOLD, num }], does() {} })),
      );
      list.items = [100, 200];
    },
  ],
  [
    'rows that are scrolled away',
    view => {
      // The counterpart to the list that hides its further rows: "Gold" starts at 20 in a box of
      // 30, so it is cut at the edge and shows that more follows. The button at 60 is wholly out
      // of sight.
      const list = box(view, 30);
      list.scrollPane = new ScrollPane(list);
      text(list, 'Gold', 20);
      button(list).y = 60;
    },
  ],
  [
    'an overlap that is meant',
    (view, player) => {
      // Both texts lie at y 0, which the table above reports as "lies over". `allow` names the
      // text by its quoted words and gives the reason.
      text(view, '500');
      text(view, 'Sold out');
      player.allow('"Sold out"', 'it is stamped over the price');
    },
  ],
  [
    'what lies under a panel',
    (view, player) => {
      // The same button and box as in the covered case. The difference is that the box has a name
      // and the player is told to look at it.
      button(view);
      box(view).name = 'panel';
      player.lookAt('panel');
    },
  ],
])('no fault: %s', async (_, plant) => expect(await inspect(plant)).toEqual([]));

// `EarlyNotes` reports a denial that goes within three frames of its appearance. Two frames fall
// inside that; half a second is well beyond it.
test.each([
  ['before the server has told', 2 * FRAME, ['"Nobody yet" is said before the server has told']],
  ['until the player has changed it', SECOND / 2, []],
])('somebody is missing %s', async (_, delay, faults) => {
  const found = await inspect(view => {
    // The field stays and only its words change, because a note counts as early only if its holder
    // is still shown when it goes.
    const name = text(view, 'Nobody yet');
    clock.once(delay, name, () => {
      name.text = 'Juniper';
    });
  });
  // The path of the node follows the first colon, so only the sentence before it is compared.
  expect(found.map(fault => fault.split(':')[0])).toEqual(faults);
});

test('a dialog that no sample shows is named, though its code is late', async () => {
  // Shows PLANTED once, so that the test also holds when it runs alone.
  await inspect(() => {});
  outside.code.delay = 4;
  const screens = [PLANTED, FORGOTTEN].map(type => ({
    name: `dialog ${type}`,
    load: () => dialogs.load(type),
  }));
  expect(await inspector.unseen(screens)).toEqual([`dialog ${FORGOTTEN} (Forgotten)`]);
});
