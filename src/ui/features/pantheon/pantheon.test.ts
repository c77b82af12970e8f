/*
 * Plays the pantheon through its real windows in a headless game: a test starts with an account of
 * its own, taps things by name or by their text, and then checks the data node, the messages sent
 * or what is on the screen. Many of the tests are about timing, and raise outside.delay to hold
 * answers back while the player goes on tapping. They set it back to 1 before waiting for the
 * outcome, so that the answers can arrive. Accounts, names and texts have to match what the views
 * set, such as cell1 or hero0.
 */
import { expect, test } from 'vitest';
import { centreOf } from '../../../../test/hand';
import { outside, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { CellKind } from '../../../data/nodes/holyLand/pantheonCells';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import { pointer } from '../../../platform/pointer';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ReqPantheonAddMsg, ReqPantheonClearCdMsg, ReqPantheonFillMsg } from '../../../protocol/pantheon';
import type { PantheonView } from './pantheonUtils';

/**
 * A function, because the services are filled when a game starts, which is after this module has
 * loaded.
 */
const node = () => services.data.PantheonDataNode;

test('a placed hero holds the lifted level, gets its own back, and leaves a cell that rests', async () => {
  const anna = await play({ account: 'veteranLifts' });
  await anna.taps('Heroes', 'Pantheon', 'cell1', 'sure');
  // Confirming with no hero chosen must send nothing.
  expect(anna.sent(ReqPantheonAddMsg)).toEqual([]);
  await anna.taps('hero0', 'sure', lang('409'));
  // Both values are taken out now, while the hero sits in the cell; after the removal the cell no
  // longer tells who he was.
  const { godId, keepLvl } = node().getCells()[1];
  const hero = () => GodDataCtrl.Instance.getGodPicByGodId(godId);
  // His own level must be below 150, or the next check would not prove that he has been lifted.
  expect(keepLvl).toBeLessThan(150);
  expect(hero()).toMatchObject({ level: 150, keepLvl });

  await anna.taps('cell1', 'sure');
  expect(hero()).toMatchObject({ level: keepLvl, keepLvl: 0 });
  // The cell is resting now, so the next tap on it offers to end the cooldown. The balance is read
  // first to show that exactly 20 diamonds are taken.
  const { diamond } = services.data.CharactorInfo;
  await anna.taps('cell1', lang('sure'));
  expect(services.data.CharactorInfo.diamond).toBe(diamond - 20);
  expect(node().getCellCding(1)).toBe(0);

  // Cell 3 is still locked and comes first, so cell 4 merely gets the tip.
  await anna.taps('cell4');
  expect(anna.text()).toContain(lang('107211'));
  await anna.taps('cell3', lang('sure'));
  // A lock of 0 means open, and the count of unlocked cells goes from 0 to 1, which moves the next
  // price on by one row.
  expect([node().getCells()[3].lock, node().getUnlockCellCnt()]).toEqual([0, 1]);
  // The slow answer leaves the unlocking of cell 4 pending while cell 5 is tapped. The player
  // should then read that something is on its way, not that the cell is locked.
  outside.delay = 20;
  await anna.taps('cell4', lang('sure'), 'cell5');
  outside.delay = 1;
  expect(anna.text()).toContain(lang('stillOnItsWay'));
});

test('nothing is said of the cells and the resonance before the server has told of them', async () => {
  const anna = await play({ account: 'veteranComesEarly' });
  // The delay keeps the page open for a while before the pantheon's info has come, which is the
  // state under test.
  outside.delay = 10;
  await anna.open(PageUIType.pantheon);
  expect(anna.text()).not.toContain(lang('pantheonAwaken'));
  outside.delay = 1;
  await anna.see(lang('pantheonAwaken'));
});

test('a hero who came or left without an answer closes the dialog that asked for it', async () => {
  const anna = await play({ account: 'veteranWhosePantheonIsFar' });
  await anna.taps('Heroes', 'Pantheon', 'cell1', 'hero0');
  // The answer to the request is lost, so the dialog has to learn from the pantheon's data that
  // the hero has arrived.
  await anna.loseAnswerTo(async () => {
    await anna.tap('sure');
    await anna.wait(1200);
    // It is the first hero who came, whoever is chosen by now.
    await anna.tap('hero1');
  });
  await anna.until(() => anna.find(lang('409')), 'the success');
  expect(node().godIn(1)).toBeTruthy();
  await anna.taps(lang('409'), 'cell1');
  // The same for leaving: the question closes once the cell no longer holds the god it was opened
  // for.
  await anna.loseAnswerTo('sure');
  await anna.until(() => !anna.find('sure'), 'the question to close');
  expect(node().godIn(1)).toBe(0n);
});

test('while a hero is on his way into a cell, no other is sent there', async () => {
  const anna = await play({ account: 'veteranChangesHerMind' });
  await anna.open(PageUIType.pantheon);
  await anna.taps('cell1', 'hero0');
  // The row's parent is the list, whose items tell which hero stands behind hero0 and hero1.
  const offered = (anna.find('hero0')!.parent as List).items as GodPictorialInfo[];
  // Asked for and waited on before the delay goes up, so that these answers still come at the
  // quick pace. The callbacks have nothing to do.
  for (const { godId } of offered.slice(0, 2)) GodDataCtrl.Instance.getGodInfo(godId, () => {});
  await anna.wait(300);
  outside.delay = 20;
  // The second confirmation, with another hero chosen, falls while the first request is still
  // unanswered.
  for (const what of ['sure', 'hero1', 'sure']) {
    await anna.tap(what);
    await anna.wait(300);
  }
  outside.delay = 1;
  await anna.until(() => anna.find(lang('409')), 'the success');
  // Arrays must match in length too, so this also proves that a single request was sent.
  expect(anna.sent(ReqPantheonAddMsg)).toMatchObject([{ godId: offered[0].godId }]);
});

test('what a late answer has done is no longer offered', async () => {
  const anna = await play({ account: 'veteranOffersAnew' });
  await anna.open(PageUIType.pantheon);
  /** Taps, leaves, and has the next window open before the answer comes. */
  const goOnBeforeAnswer = async (...things: string[]) => {
    outside.delay = 20;
    for (const what of things) {
      await anna.tap(what);
      await anna.wait(200);
    }
    outside.delay = 1;
  };
  await anna.taps('cell1', 'hero0');
  // Read afresh at each call, since the dialog is opened a second time for cell 2 and its list
  // changes when the answer comes.
  const offered = () => (anna.find('hero0')!.parent as List).items as GodPictorialInfo[];
  const [chosen] = offered();
  GodDataCtrl.Instance.getGodInfo(chosen.godId, () => {});
  await anna.wait(300);
  await goOnBeforeAnswer('sure', 'closeBtn', 'cell2');
  // The answer is still out, so the hero is rightly offered for cell 2; once it has come he must
  // vanish from the open list.
  expect(offered()).toContain(chosen);
  await anna.until(() => node().godIn(1), 'the answer');
  expect(offered()).not.toContain(chosen);

  await anna.taps('closeBtn', 'activate');
  // A pause after waking the resonance, because a tap that follows too quickly is not taken as a
  // wish to charge it.
  await anna.wait(1000);
  await anna.taps('resonate', 'resonate', 'resonate');
  // The resonance has not risen yet when the button is pressed again, so the same level is offered
  // once more. The late answer makes that offer outdated and must close it.
  await goOnBeforeAnswer('sure', 'resonate');
  await anna.until(() => !anna.find('sure'), 'the offer of the next level to close');
  await anna.taps('resonate');
  // The same course for the stage, whose dialog confirms with a control named button.
  await goOnBeforeAnswer('button', 'resonate');
  await anna.until(() => !anna.find('button'), 'the offer of the next stage to close');
});

// In both rows no charge may be sent. What differs is whether the second tap counts: after 200 ms
// it is ignored, after 1000 ms it opens the question.
test.each([
  ['a double tap', 200, false],
  ['a thumb that taps once in a second', 1000, true],
])('%s on what wakes the resonance doesn’t pay for its first charge', async (_, pause, isAsked) => {
  const anna = await play({ account: `veteranTapsAgainAfter${pause}` });
  await anna.open(PageUIType.pantheon);
  await anna.see('activate');
  await anna.wait(1000);
  // The place is noted before the first tap, because the second one goes to the same spot, 5 units
  // aside, whatever is shown there by then.
  const { x, y } = centreOf(anna.find('activate')!);
  pointer.tap(x, y);
  await anna.wait(pause);
  pointer.tap(x + 5, y);
  await anna.wait(500);
  expect([node().isActiveReson(), anna.sent(ReqPantheonFillMsg)]).toEqual([true, []]);
  expect(isOpen(DialogWindowType.AlertDialog)).toBe(isAsked);
});

test('a cooldown that is over by now isn’t paid for', async () => {
  const anna = await play({ account: 'veteranThinksItOver' });
  await anna.open(PageUIType.pantheon);
  // The first tap on the cell and sure take the god out; the second opens the question about the
  // cooldown, which then stays open.
  await anna.taps('cell0', 'sure', 'cell0');
  const { diamond } = services.data.CharactorInfo;
  // Three hours pass with the question on the screen. On confirming, no seconds are left, so
  // neither a message goes out nor a diamond.
  for (let hour = 0; hour < 3; hour++) await anna.press('An hour later');
  await anna.taps(lang('sure'));
  expect([anna.sent(ReqPantheonClearCdMsg), services.data.CharactorInfo.diamond]).toEqual([[], diamond]);
});

test('a fire cell takes only a hero with divine fire, and gives him back', async () => {
  const anna = await play({ account: 'veteranBurns' });
  await anna.press('A young hero for a fire cell');
  await anna.open(PageUIType.pantheon);
  await anna.taps('fireCell0', 'hero0', 'sure', lang('409'));
  // Looks up whoever sits in fire cell 0 at the time of the call, and gives undefined once the
  // cell is empty.
  const seated = () => GodDataCtrl.Instance.getGodPicByGodId(node().getFireInfo().fireCells[0].godId);
  expect(seated()?.reincarnateLv).toBeGreaterThan(0);
  await anna.taps('fireCell0', 'sure');
  // The hero is out and the cell has begun to rest, checked together.
  expect([seated(), node().getFireInfo().getCellCding(0) > 0]).toEqual([undefined, true]);
});

test('the resonance is woken, charged, raised and broken through, and lifts those in the cells', async () => {
  const anna = await play({ account: 'veteranResonates' });
  await anna.open(PageUIType.pantheon);
  const lifted = () => GodDataCtrl.Instance.getGodPicByGodId(node().getCells()[0].godId)?.level ?? 0;
  const before = lifted();
  await anna.taps('activate');
  await anna.wait(1000);
  // By the last press the charge is full, so the button opens the offer of a level, and sure
  // belongs to that dialog.
  await anna.taps('resonate', 'resonate', 'resonate', 'sure');
  expect(anna.text()).toContain(lang('118023'));
  // The bar is full and the level stands at the limit of its stage, so the same button now leads
  // to the breakthrough.
  await anna.taps('resonate', 'button');
  expect(node().reson).toMatchObject({ level: 2, stage: 2, energy: 0 });
  // The hero in cell 0 has gained two levels over the whole course.
  expect(lifted()).toBe(before + 2);
});

test('the price of a charge and the mark of the next cell follow what the player holds', async () => {
  const anna = await play({ account: 'veteranWhoGetsPoor' });
  await anna.open(PageUIType.pantheon);
  await anna.taps('activate');
  const cell = () => anna.find('cell3') as PantheonView<'Cell'>;
  // The searched text is a 77 that ends a coloured stretch and is followed by a slash, so it
  // appears when the holding shown beside the price is 77.
  const shown = () => [cell().m_rp.visible, anna.text().includes('>77</font>/')];
  expect(shown()).toEqual([true, false]);
  const { gold } = services.data.CharactorInfo;
  // Leaves exactly 77 gold: with 500 the change is 77 - 500 = -423. The second part takes away
  // 50000 of -26, after which the next cell loses its mark.
  await anna.receive(`-1,${77 - Number(gold)};-26,-50000`);
  await anna.wait(200);
  expect(shown()).toEqual([false, true]);
});

test('no red point calls the player to a free cell, or to the next one, that none of his heroes can take', async () => {
  const anna = await play({ account: 'veteranWithFire' });
  await anna.until(() => node().getCells().length, 'the pantheon');
  const before = node().getIconRedPoint();
  // Changes the heroes' own records, so that the temple no longer counts them as candidates and
  // the red point has no reason left.
  for (const god of node().candidatesFor(CellKind.temple)) god.reincarnateLv = 1;
  expect([before, node().getIconRedPoint()]).toEqual([true, false]);
  await anna.open(PageUIType.pantheon);
  expect((anna.find('cell3') as PantheonView<'Cell'>).m_rp.visible).toBe(false);
});

test('those in the cells go down with a top hero that starts anew', async () => {
  const anna = await play({ account: 'veteranFalls' });
  await anna.until(() => node().getCells()[0]?.godId, 'the pantheon');
  const lifted = () => GodDataCtrl.Instance.getGodPicByGodId(node().getCells()[0].godId)?.level ?? 0;
  const before = lifted();
  await anna.receive('-2,10000');
  // Empty places among the top gods are 0n, which find(Boolean) skips, so the reset goes to a real
  // god.
  GodDataCtrl.Instance.sendGodResetMsg(node().getTopGodIds().find(Boolean)!);
  await anna.until(() => lifted() < before, 'the lower level');
});

test('a cell that has rested is free on the open page', async () => {
  const anna = await play({ account: 'veteranWaits' });
  await anna.open(PageUIType.pantheon);
  await anna.taps('cell0', 'sure');
  expect(node().getCellCding(0)).toBeGreaterThan(0);
  for (let hour = 0; hour < 3; hour++) await anna.press('An hour later');
  // Nothing is tapped here: the open page itself has to notice that the time is over and ask for
  // the pantheon's info again.
  await anna.until(() => !node().getCells()[0].remainTime, 'the free cell');
});
