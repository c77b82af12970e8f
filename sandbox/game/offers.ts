import { q_lifetime_card, q_lifetime_card_exreward } from '../../src/data/config/moneyTables';
import { q_first_charge } from '../../src/data/config/reFirstManager';
import {
  PrivilegeInfo,
  ReqAngelPrivilegePanelMsg,
  ReqExcellentFundPanelMsg,
  ReqGodPrivilegePanelMsg,
  ReqLuxuryFundPanelMsg,
  ResAngelPrivilegePanelMsg,
  ResExcellentFundPanelMsg,
  ResGodPrivilegePanelMsg,
  ResLuxuryFundPanelMsg,
} from '../../src/protocol/benefits';
import {
  ReqFirstRechargeInfoMsg,
  ReqGetFirstRechargeRewardMsg,
  ReqLifeCardInfoMsg,
  ReqLifeCardRewardMsg,
  ResFirstRechargeInfoMsg,
  ResGetFirstRechargeRewardMsg,
  ResLifeCardInfoMsg,
  ResLifeCardRewardMsg,
} from '../../src/protocol/recharge';
import { offers } from '../content/offers';
import { badge } from './badges';
import { on, type Turn } from './handlers';
import { keep, type Player } from './player';
import { boughtOn, onPurchase, paidDiamonds } from './recharge';
import { DAY } from './time';
import { give } from './wallet';

const claims = keep('offers', () => ({
  /** The last day on which the card for life brought something. */
  cardDay: -1,
  firstPurchase: [] as number[],
}));

/** How many days a product has been the player's, counting the first; 0 without it. */
function daysWith({ player, world }: Turn, product: number): number {
  const since = boughtOn(player, product);
  return since === undefined ? 0 : world.day - Math.floor(since / DAY) + 1;
}

// the card for life

function lifeCard(turn: Turn) {
  const day = daysWith(turn, offers.lifeCard.id);
  const isObtained = day > 0 && claims(turn.player).cardDay === day;
  return { isRecharge: day > 0 ? 1 : 0, isObtain: isObtained ? 1 : 0, day: Math.max(day, 1) };
}

on(ReqLifeCardInfoMsg, turn => turn.send(new ResLifeCardInfoMsg(lifeCard(turn))));

onPurchase((turn, product) => {
  if (product === offers.lifeCard.id) turn.send(new ResLifeCardInfoMsg(lifeCard(turn)));
});

on(ReqLifeCardRewardMsg, turn => {
  const { isRecharge, isObtain, day } = lifeCard(turn);
  if (isRecharge && !isObtain) {
    claims(turn.player).cardDay = day;
    give(turn, q_lifetime_card.get(1)?.q_reward ?? '');
    give(turn, q_lifetime_card_exreward.get(day)?.q_reward ?? '');
  }
  turn.send(new ResLifeCardInfoMsg(lifeCard(turn)), new ResLifeCardRewardMsg(lifeCard(turn)));
});

// privileges and funds

const ANGEL = 1;
const GOD = 2;
const MONTH = 30;

function privilege(turn: Turn, type: number, product: number): PrivilegeInfo {
  const day = daysWith(turn, product);
  const expireTime = BigInt((boughtOn(turn.player, product) ?? 0) + MONTH * DAY);
  return day > 0 && day <= MONTH
    ? new PrivilegeInfo({ type, state: 1, expireTime })
    : new PrivilegeInfo({ type });
}

on(ReqAngelPrivilegePanelMsg, turn =>
  turn.send(new ResAngelPrivilegePanelMsg({ info: privilege(turn, ANGEL, offers.angel.id) })),
);
on(ReqGodPrivilegePanelMsg, turn =>
  turn.send(new ResGodPrivilegePanelMsg({ info: privilege(turn, GOD, offers.god.id) })),
);

const fund = (turn: Turn, product: number) => {
  const day = daysWith(turn, product);
  return { isBuy: day > 0 ? 1 : 0, day };
};
on(ReqLuxuryFundPanelMsg, turn => turn.send(new ResLuxuryFundPanelMsg(fund(turn, offers.luxuryFund.id))));
on(ReqExcellentFundPanelMsg, turn =>
  turn.send(new ResExcellentFundPanelMsg(fund(turn, offers.excellentFund.id))),
);

// the first purchase

/** The reward that can be taken next, 0 when all are taken. */
const nextReward = (player: Player) =>
  q_first_charge.keys().find(id => !claims(player).firstPurchase.includes(id)) ?? 0;

const firstPurchase = (player: Player) =>
  new ResFirstRechargeInfoMsg({
    totalMoney: paidDiamonds(player),
    qid1: nextReward(player),
    gotIds: claims(player).firstPurchase,
  });

on(ReqFirstRechargeInfoMsg, ({ player, send }) => send(firstPurchase(player)));

on(ReqGetFirstRechargeRewardMsg, (turn, { qid }) => {
  const { player, send } = turn;
  const isDue = qid > 0 && qid === nextReward(player) && paidDiamonds(player) > 0;
  if (isDue) {
    claims(player).firstPurchase.push(qid);
    give(turn, q_first_charge.get(qid)?.q_reward ?? '');
  }
  send(new ResGetFirstRechargeRewardMsg({ state: isDue ? 1 : 0, qid }), firstPurchase(player));
});

const FIRST_PURCHASE = 117;
badge(FIRST_PURCHASE, ({ player }) => (paidDiamonds(player) > 0 && nextReward(player) ? 1 : 0));
