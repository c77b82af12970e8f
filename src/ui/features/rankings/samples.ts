/*
 * Opens the rankings page at a choice of rank types, as samples for the screen tests.
 */
import type { Samples } from '../../../../test/screens/sample';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

/**
 * Gives back a function, so nothing opens until the sample runs. Without a kind the page begins
 * with its first open tab.
 */
const ranking = (kind?: number) => () => openPage(PageUIType.rank, 0, { args: kind });

export const samples: Samples = {
  'by power': ranking(),
  'by campaign': ranking(RankKind.expedition),
  'by hero': ranking(RankKind.godPower),
  'of the arena': ranking(RankKind.arena),
  'of the cross arena': ranking(RankKind.crossGrade),
  'of the ladder': ranking(RankKind.ladder),
  'of the extra rank': ranking(RankKind.extraRank),
  'of the abyss': ranking(RankKind.abyss),
  'by element': ranking(RankKind.firstElement + 1),
  'of the peak arena': ranking(RankKind.peak),
  async 'the zones of the peak arena'(player) {
    // The opener is called here, as this sample goes on to tap a zone.
    ranking(RankKind.peak)();
    await player.tap('Sunrise zone');
  },
};
