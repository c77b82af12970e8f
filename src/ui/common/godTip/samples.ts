/*
 * Sample openings of the god dialog: an own hero, another player's hero and a bare model.
 */
import type { Samples } from '../../../../test/screens/sample';
import { godForShow } from '../../../data/nodes/player/godForShow';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';

const HERO = 1n;
const DRESSED = 2n;
const NEIGHBOUR = 4n;
const EMBER = 1012;

export const samples: Samples = {
  'an own hero': () => openGodDetailDialog({ godId: HERO, modelId: 0 }),
  async 'its arms and potential'(player) {
    openGodDetailDialog({ godId: DRESSED, modelId: 0 });
    // Unfolds the block, since a hero comes folded.
    await player.tap('Arms and potential');
  },
  async 'a hero of another player'(player) {
    openGodDetailDialog({ ownerId: NEIGHBOUR, godId: HERO, modelId: 0 });
    // The hero belongs to somebody else, so his record has to arrive before there is anything to
    // see.
    await player.wait(500);
  },
  'what a model can become': () =>
    openGodDetailDialog({ modelId: EMBER, god: godForShow(EMBER, {}), preview: 1 }),
};
