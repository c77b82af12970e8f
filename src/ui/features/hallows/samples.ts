/*
 * Lists, by caption, the ways to bring up the screens of hallows for the test screens. Most go
 * through one helper, which opens the page, taps a hallow by name and then makes further taps in
 * order.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

/**
 * The taps are functions so that lang is asked when the tap is due, not when this module loads.
 */
const hallow =
  (name: string, ...taps: (() => string)[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.holyLand);
    await player.tap(name);
    // The further taps aim at the view of the hallow, so they come after this wait.
    await player.see('n16');
    for (const what of taps) await player.tap(what());
  };
const halos = () => lang('8004');

/**
 * The names halo0 and halo3 are given by HaloSection, which counts its rows from 0.
 */
export const samples: Samples = {
  'all hallows': () => openPage(PageUIType.holyLand),
  'level and skill': hallow('Thunder Horn'),
  halos: hallow('Thunder Horn', halos),
  refining: hallow('Thunder Horn', () => lang('8015')),
  spirits: hallow('Thunder Horn', () => lang('8022')),
  'one that is yet to be found': hallow('Crown of Courage'),
  'before a break': hallow('Cup of Dew'),
  'a break': hallow(
    'Cup of Dew',
    () => 'n7',
    () => 'button',
  ),
  'a halo': hallow('Thunder Horn', halos, () => 'halo0'),
  'a locked halo': hallow('Thunder Horn', halos, () => 'halo3'),
  'the skill': hallow(
    'Cup of Dew',
    () => 'n7',
    () => 'skill',
  ),
  'the preview': hallow('Thunder Horn', () => 'n16'),
  "anybody's hallow": () => openDialog(DialogWindowType.HolyInfoDialog, { holyId: 1, level: 12, stage: 2 }),
};
