import {
  EndPanelItems,
  ReqArenaRankPanelItemsMsg,
  ReqGetArenaRankHigUpAwardMsg,
  ResArenaRankPanelItemsMsg,
} from '../../../src/protocol/zoneFight';
import { DynamicSglZoneInfo, SglZoneAwardItem } from '../../../src/protocol/zoneRecords';
import { DIAMONDS } from '../../content/items';
import { on } from '../handlers';
import { keep, type Player } from '../player';
import { give } from '../wallet';

// Diamonds for each rank that a player holds for the first time.

const DIAMONDS_A_RANK = 5;

/** The best rank that he has won, and the best that he has been paid for; 0 before his first fight. */
const ranks = keep('arenaBestRank', () => ({ best: 0, paid: 0 }));

const owed = (player: Player) => DIAMONDS_A_RANK * (ranks(player).paid - ranks(player).best);

/** To be called after each fight that the player has begun. */
export function noteRank(player: Player, oldRank: number, nowRank: number): void {
  if (!oldRank || !nowRank) return;
  const own = ranks(player);
  own.paid ||= oldRank;
  own.best = Math.min(own.best || oldRank, nowRank);
}

// Asked when the result of a fight among players closes. The answer opens a window, so it comes only with a reward.
on(ReqArenaRankPanelItemsMsg, ({ player, send }) => {
  const num = owed(player);
  if (!num) return;
  const { best, paid } = ranks(player);
  const facts = Object.entries({ rankHigNew: best, rankHigOld: paid });
  send(
    new ResArenaRankPanelItemsMsg({
      panelInfo: new EndPanelItems({ awards: [new SglZoneAwardItem({ itemModelId: DIAMONDS, num })] }),
      dynamicInfos: facts.map(([key, rank]) => new DynamicSglZoneInfo({ key, value: String(rank) })),
    }),
  );
});

on(ReqGetArenaRankHigUpAwardMsg, turn => {
  const num = owed(turn.player);
  const own = ranks(turn.player);
  own.paid = own.best;
  if (num) give(turn, `${DIAMONDS},${num}`, { shownBy: ResArenaRankPanelItemsMsg });
});
