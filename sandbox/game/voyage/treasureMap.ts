/*
 * Runs a map whose cells the player turns over for a price until every piece is found, and then
 * trades the full map for a treasure. The record holds the map's number, the cells found and a
 * count of turns that runs on from map to map. Whatever changes the chart or the purse is followed
 * by a fresh red point, which has to be worked out after the change.
 */
import { MAP_BOX, MAP_CELLS, q_voyage_map } from '../../../src/data/config/voyage/sailRobProtoMgr';
import { NO_PIECE, PanelRedPoint } from '../../../src/data/nodes/voyage/sailRecords';
import { PersonalNoticeMsg } from '../../../src/protocol/notice';
import * as wire from '../../../src/protocol/voyage';
import { DIAMONDS, GOLD } from '../../content/items';
import { SailTask, voyagePrompts, WOOD } from '../../content/voyage';
import { on } from '../handlers';
import { keep, type Player } from '../player';
import { forVeteran } from '../veteran';
import { canPay, give, pay } from '../wallet';
import { countTask } from './ship';

/** Every so many turns find this, and no piece. */
const FLOTSAM = { every: 3, goods: `${WOOD},60` };
const TREASURE = `${DIAMONDS},200;${GOLD},50000;${WOOD},1000`;
const ITEM = 1;

const chart = keep('treasureMap', () => ({ map: 1, found: [] as number[], turns: 0 }));

/**
 * The price belongs to the map now in play, so it can change when the next one begins.
 */
const costOf = (player: Player) => q_voyage_map.get(chart(player).map)?.q_cost ?? '';
const pieceAt = (pos: number) => new wire.UWTreasurePosBean({ pos, image: pos });

function redPoints(player: Player) {
  // The point lights up for a turn the player can afford as well as for a full map waiting for its
  // reward.
  const isDue = canPay(player, costOf(player)) || chart(player).found.length === MAP_CELLS;
  return { redPointInfo: [new wire.UWRedPointBean({ type: PanelRedPoint.treasure, num: Number(isDue) })] };
}

on(wire.ReqUWGetTreasureInfoMsg, ({ player, send }) => {
  const { map: mId, found } = chart(player);
  const treasure = new wire.UWTreasureBean({ mId, posInfos: found.map(pieceAt) });
  send(
    new wire.ResUWGetTreasureInfoMsg({ treasure }),
    new wire.ResUWUpdateInsideRedPointMsg(redPoints(player)),
  );
});

on(wire.ReqUWPanelInfoMsg, ({ player, send }) => send(new wire.ResUWPanelInfoMsg(redPoints(player))));

on(wire.ReqUWTurnTreasureMsg, (turn, { pos }) => {
  const own = chart(turn.player);
  // A cell out of range or already found is turned down before anything is paid.
  if (pos < 1 || pos > MAP_CELLS || own.found.includes(pos) || !pay(turn, costOf(turn.player))) return;
  const answer = new wire.ResUWTurnTreasureMsg({ mId: own.map, posInfo: pieceAt(pos) });
  // Turns 1 and 2 find pieces, and turn 3 leaves a remainder of 0 and brings flotsam. That cell
  // isn't recorded, so it can be turned again.
  if (++own.turns % FLOTSAM.every) own.found.push(pos);
  else {
    give(turn, FLOTSAM.goods, { shownBy: wire.ResUWTurnTreasureMsg });
    answer.posInfo.image = NO_PIECE;
    answer.items = [`${ITEM},${FLOTSAM.goods}`];
  }
  turn.send(answer, new wire.ResUWUpdateInsideRedPointMsg(redPoints(turn.player)));
  countTask(turn, SailTask.turn);
});

on(wire.ReqUWTreasureRewardMsg, turn => {
  const own = chart(turn.player);
  if (own.found.length < MAP_CELLS) return;
  // Emptying the list keeps a second request from being rewarded. The number wraps round: of 4
  // maps, 3 leads to 4 and 4 back to 1.
  Object.assign(own, { map: (own.map % q_voyage_map.size()) + 1, found: [] });
  give(turn, TREASURE, { shownBy: PersonalNoticeMsg });
  const about = { values: TREASURE.split(';'), panelcontent: [String(MAP_BOX)] };
  turn.send(
    new PersonalNoticeMsg({ promptIndex: voyagePrompts.opened, ...about }),
    new wire.ResUWUpdateInsideRedPointMsg(redPoints(turn.player)),
  );
});

forVeteran(({ player }) => {
  // Twelve pieces are in place, with gaps at 4, 9 and 13 among others that may follow 15.
  chart(player).found = [1, 2, 3, 5, 6, 7, 8, 10, 11, 12, 14, 15];
});
