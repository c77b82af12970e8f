/*
 * Scripted ways to bring a player to the various states of the smelting page, keyed by a
 * description. `onTab` opens a tab and then taps the named views in turn; `withSwords` wraps such
 * a sample and presses a preparing entry before it runs.
 */
import type { Sample, Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

/**
 * These must match the order of `tabs` in pageSmelt.ts.
 */
const Tab = { equipment: 0, arms: 1, skins: 2 };
const SPECIAL_ARMS = 'tab3';
const JOB_EQUIPMENT = 'tab4';

/** Opens a tab, and taps on. */
const onTab =
  (tab: number, ...taps: string[]): Sample =>
  async player => {
    openPage(PageUIType.smelt, tab);
    // One tap at a time, because a later view may exist only through an earlier tap: 'gouDi'
    // belongs to the dialog that 'btnOneKey' opens.
    for (const what of taps) await player.tap(what);
  };

const withSwords =
  (sample: Sample): Sample =>
  async player => {
    await player.press('Swords and charms for the forge');
    await sample(player);
  };

export const samples: Samples = {
  equipment: withSwords(onTab(Tab.equipment)),
  'all equipment at once': withSwords(onTab(Tab.equipment, 'oneKeyCompose')),
  'equipment for a job': onTab(Tab.equipment, JOB_EQUIPMENT),
  'a charm for it': onTab(Tab.equipment, JOB_EQUIPMENT, 'amulet', 'charm0'),
  'putting in an arm': onTab(Tab.arms, 'arm0'),
  'putting in a special arm': onTab(Tab.arms, SPECIAL_ARMS, 'arm0'),
  'three arms': onTab(Tab.arms, 'arm0', 'Put in'),
  'a charm for arms': onTab(Tab.arms, 'useItem'),
  'all arms at once': onTab(Tab.arms, 'btnOneKey'),
  'clovers for all': onTab(Tab.arms, 'btnOneKey', 'gouDi'),
  'putting in a skin': onTab(Tab.skins, 'skin0'),
  'three skins': onTab(Tab.skins, 'skin0', 'Put in'),
};
