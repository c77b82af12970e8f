import { q_hook_mon_build } from '../../src/data/config/monsterTables';
import { numberPairs } from '../../src/framework/utils/text';
import {
  ReqExpedGetStageIdMsg,
  ReqExpedWinMsg,
  ReqJoinExpedFBMsg,
  ResExpedGetStageIdMsg,
  ResExpedHookChangeMsg,
  ResExpedStageIdChangeMsg,
  ResJoinExpedFBMsg,
} from '../../src/protocol/expedition';
import { EndPanelItems, ResEndPanelItemsMsg } from '../../src/protocol/zoneFight';
import { SglZoneAwardItem } from '../../src/protocol/zoneRecords';
import { on } from './handlers';
import { keep, type Player } from './player';
import { EXPERIENCE, GOLD, give } from './wallet';

const ENTERED = 1;
const NO_STAGE = -1;
const HERO_EXPERIENCE = -12;

const campaign = keep('campaign', () => ({ won: 0 }));

/** The stage to fight for, the stage where the troop waits meanwhile, and the last one that was won. */
function stages(player: Player) {
  const all = q_hook_mon_build.keys();
  const { won } = campaign(player);
  const done = all[won - 1] ?? 0;
  return { next: all[won] ?? NO_STAGE, waiting: done || all[0], done };
}

on(ReqExpedGetStageIdMsg, ({ player, send }) => {
  const { next, waiting, done } = stages(player);
  send(new ResExpedGetStageIdMsg({ nStageId: next, nHookStageId: waiting, doneStageId: done }));
});

on(ReqJoinExpedFBMsg, ({ send }) => send(new ResJoinExpedFBMsg({ state: ENTERED })));

on(ReqExpedWinMsg, turn => {
  const { won } = campaign(turn.player);
  const reward = `${EXPERIENCE},${60 + 40 * won};${GOLD},${500 + 100 * won};${HERO_EXPERIENCE},${100 + 20 * won}`;
  campaign(turn.player).won++;
  give(turn, reward);
  const { next, waiting, done } = stages(turn.player);
  const awards = numberPairs(reward).map(([itemModelId, num]) => new SglZoneAwardItem({ itemModelId, num }));
  turn.send(
    new ResExpedStageIdChangeMsg({ nStageId: next, doneStageId: done }),
    new ResExpedHookChangeMsg({ nStageId: waiting }),
    new ResEndPanelItemsMsg({ panelInfo: new EndPanelItems({ awards }) }),
  );
});
