/*
 * Names scenes of the altar and its dialogs, and brings each one to the state it is named after.
 * Some only open a page or dialog; others let a player tap, press and wait until the state is
 * reached. `drawTen` draws through the altar itself, while `showDraw` opens the results directly
 * with chosen gods. The texts to tap or see have to match what the screen shows.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { q_god } from '../../../data/config/godTables';
import { DrawType, q_lucky_cost } from '../../../data/config/holyLand/jiTanCostProtoManager';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { LuckyDrawRollItem } from '../../../protocol/luckyDraw';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { link_Click } from '../../framework/utils/links';

const Tab = { gods: 0, arms: 1, dragons: 2 } as const;
const kind = (type: number) => q_lucky_cost.drawn(type);

async function drawTen(player: Sitter, tab: number) {
  openPage(PageUIType.altar, tab);
  await player.wait(600);
  await player.tap('Summon ×10');
  await player.tap('Skip');
  // The offer of another ten comes only after the skip has opened all cards, so seeing it tells
  // that the reveal is over.
  await player.see('Ten more');
  await player.wait(1200);
}

/** Shows ten gods of these models as a draw has brought them. */
function showDraw(...models: number[]) {
  // The star decides the quality and with it the build-up of each card. Every model needs a row in
  // `q_god`, as its first star is read from there.
  const results = models.map(
    id => new LuckyDrawRollItem({ type: 1, id, num: 1, star: q_god.get(id)!.q_initStar }),
  );
  // `simulate` isn't set and the count is 10, so the dialog ends with the offer to draw again.
  openDialog(Type.DrawResultDlg, results, { hasD3effect: true, others: { type: DrawType.high, count: 10 } });
}
/**
 * The order counts: 1012 is the first card to be revealed. 1001 comes twice, so the batch also
 * holds a duplicate.
 */
const LUCKY_TEN = [1012, 1001, 1004, 1002, 1009, 1003, 1008, 1006, 1010, 1001];

export const samples: Samples = {
  'the altar': () => openPage(PageUIType.altar),
  async "the odds of an activity's draw"(player) {
    openPage(PageUIType.altar);
    await player.wait(1500);
    await player.tap('previewLotteryDraw');
  },
  async 'the altar at full moon'(player) {
    await player.press('An hour of full moon');
    await player.press('Fill the summon power');
    openPage(PageUIType.altar, Tab.gods, { args: [DrawType.friendship] });
    await player.wait(1000);
  },
  'the arms': () => openPage(PageUIType.altar, Tab.arms),
  'the dragons': () => openPage(PageUIType.altar, Tab.dragons),
  async 'a legend is coming'(player) {
    showDraw(...LUCKY_TEN);
    player.allow('(ui/skipBtn) is blue', 'the legend comes by himself');
    await player.see('Skip');
    // Still within the build-up, which takes at least 1620 ms before a card turns.
    await player.wait(600);
  },
  async 'the first card'(player) {
    showDraw(...LUCKY_TEN);
    // This title begins the countdown of three seconds, so the first card has opened and come to
    // rest.
    await player.see('Go on (3)');
  },
  async 'ten heroes'(player) {
    showDraw(...LUCKY_TEN);
    await player.see('Go on (3)');
    // Skipping is allowed again between two cards; here it opens the other nine at once.
    await player.tap('Skip');
    await player.wait(2500);
  },
  async 'the time until the next free summon'(player) {
    openPage(PageUIType.altar, Tab.arms);
    await player.wait(1500);
    await player.tap('Summon ×1');
    await player.tap('Skip');
    // Closes the results, so the altar is in view again after the summon.
    await player.tap('OK');
    await player.wait(1000);
  },
  'ten arms': player => drawTen(player, Tab.arms),
  'ten from the nest': player => drawTen(player, Tab.dragons),
  'the odds of heroes': () => openDialog(Type.DragonSummonPreview, kind(DrawType.high)),
  'the odds of arms': () => openDialog(Type.JiTanArmPre, [kind(DrawType.highArm)]),
  async 'the odds of the limited draw'(player) {
    link_Click('panel_7008');
    await player.wait(1500);
    await player.tap('probablityPre');
  },
  'the dragon pack': () => openDialog(Type.DragonGiftPack),
  'a wish': () =>
    openDialog(Type.DrawGodSelDlg, [1006, [1001, 1004, 1006, 1007, 1011, 1012], 'Whom do you wish for?']),
  tickets: () => openDialog(Type.JiTanBuyItemDialog),
  'the power': () => openDialog(Type.JiTanEnergyTip),
  async 'the black card'(player) {
    await player.press('Advertise the black card');
    await player.see('Go there');
  },
};
