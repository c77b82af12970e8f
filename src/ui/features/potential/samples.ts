/*
 * Drives the potential dialogs into named states by opening the main dialog for one hero and
 * tapping through it. Samples that need the skills share `openSkills`, and those about a full slot
 * name it explicitly.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';

/** The veteran's first hero has a skill in its first slot, and its second slot is full. */
const HERO = 1n;
const FULL_SLOT = 2;

/**
 * Waits for the tab tap, so callers must await it before they tap a button on that tab.
 */
async function openSkills(player: Sitter, slot = 1) {
  openDialog(Type.PotenMainDlg, HERO, { others: slot, isModal: true });
  await player.tap('tab1');
}

export const samples: Samples = {
  'charging a slot': () => openDialog(Type.PotenMainDlg, HERO, { isModal: true }),
  'its skills': openSkills,
  async 'a reset'(player) {
    await openSkills(player);
    await player.tap('Reset');
  },
  async 'a skill becomes a book'(player) {
    await openSkills(player);
    await player.tap('Unlearn');
  },
  async 'the skills to wait for'(player) {
    await openSkills(player);
    await player.tap('Auto');
  },
  // The first tap leads to the switch dialog, and the second one rolls there. Waiting for the new
  // texts keeps the steps in order.
  async 'another skill'(player) {
    await openSkills(player);
    await player.tap('Transform');
    await player.see('New skill');
    await player.tap('roll');
    await player.see('Take this one');
  },
  // Stays on the tab that opens first, so it doesn't use `openSkills`.
  async 'a breakthrough'(player) {
    openDialog(Type.PotenMainDlg, HERO, { others: FULL_SLOT, isModal: true });
    await player.tap('Break through');
    await player.wait(2500);
  },
  async 'the first skill'(player) {
    await openSkills(player, FULL_SLOT);
    await player.tap('Free skill');
    await player.see('Skill awakened');
  },
};
