import { ReqArenaRankPanelItemsMsg } from '../../src/protocol/zoneFight';
import { on } from './handlers';

// Asked after a fight among players. It is answered only when a new rank has earned a reward.
on(ReqArenaRankPanelItemsMsg, () => undefined);
