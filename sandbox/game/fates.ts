/*
 * Lets the player activate fates, which become due once enough of the heroes they name have been
 * met. The kept list of activated ids is the shared state: it feeds the bonus for heroes, the
 * panel, the badge and the check against a second activation. Each activation pays its reward
 * once.
 */
import { type Fate, GodFateProtoMgr, q_god_fetters } from '../../src/data/config/gods/godFateProtoMgr';
import { GetNumArray } from '../../src/framework/utils/text';
import {
  GodFettersInfo,
  ReqGodFettersActivateMsg,
  ReqGodFettersOpenPanelMsg,
  ResGodFettersActivateMsg,
  ResGodFettersOpenPanelMsg,
} from '../../src/protocol/fetters';
import { ResOpenFunPanelMsg } from '../../src/protocol/functionOpen';
import { FATES } from '../content/heroCollection';
import { badge } from './badges';
import { playerButton } from './buttons';
import { on } from './handlers';
import { metModels, sharedBonus } from './heroes';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { give } from './wallet';

const activated = keep('fates', (): number[] => []);

sharedBonus(player => {
  // Joined once for the player; the returned function then hands out the same text on every call.
  const attributes = activated(player)
    .map(id => q_god_fetters.get(id)?.q_attr)
    .join(';');
  return () => attributes;
});

/** Tells of the groups in which something is activated. */
on(ReqGodFettersOpenPanelMsg, ({ player, send }) => {
  const info = [...GodFateProtoMgr.Instance.fatesDic].flatMap(([fetterGroup, fates]) => {
    const doneFetterIds = fates.map(({ q_id }) => q_id).filter(id => activated(player).includes(id));
    // The empty array vanishes in flatMap, so groups without an activated fate are left out.
    return doneFetterIds.length ? new GodFettersInfo({ fetterGroup, doneFetterIds }) : [];
  });
  send(new ResGodFettersOpenPanelMsg({ info }));
});

function isDue(player: Player, { q_id, q_need_gods, q_need_num }: Fate): boolean {
  const known = metModels(player);
  // The number needed may be smaller than the list. If 3 models are named and 2 are needed, any 2
  // of them will do.
  const met = GetNumArray(q_need_gods).filter(model => known.includes(model));
  return met.length >= q_need_num && !activated(player).includes(q_id);
}
badge(FATES, ({ player }) => q_god_fetters.values().filter(fate => isDue(player, fate)).length);

on(ReqGodFettersActivateMsg, (turn, { fetterId }) => {
  const { player, send } = turn;
  const fate = q_god_fetters.get(fetterId);
  // A fate that is already activated is not due either, so asking twice brings no second reward.
  if (!fate || !isDue(player, fate)) return refuse(turn);
  activated(player).push(fetterId);
  give(turn, fate.q_activate_reward, { shownBy: ResGodFettersActivateMsg });
  send(new ResGodFettersActivateMsg({ groupId: fate.q_fetters_group, fetterId }));
});

playerButton('Heroes', 'Suggest an expedition', ({ send }) =>
  send(new ResOpenFunPanelMsg({ funId: 604, addParam: '330', panelFlg: 0 })),
);
