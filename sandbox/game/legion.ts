/*
 * Lets a player pay goods for his legion's experience, and gives the attributes of its level as a
 * shared bonus. The handlers, the veteran's start and the button all reach the record through
 * visit, which first clears a count left from another day. Both requests end in the same answer.
 */
import { q_goods, q_legion } from '../../src/data/config/honourProtoManagers';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { ReqLegionInfoMsg, ReqLegionRewardMsg, ResLegionInfoMsg } from '../../src/protocol/player';
import { LEGION_LEVELS } from '../content/corps';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { sharedBonus } from './heroes';
import { keep } from './player';
import { forVeteran } from './veteran';
import { pay } from './wallet';

const LEGION = 1493;

const legion = keep('legion', () => ({ level: 1, experience: 0, today: 0, day: 0 }));

/** Only once the player has met his legion. */
sharedBonus(player => {
  const hasMet = player.level >= (q_funcopen.get(LEGION)?.q_needlv ?? 0);
  const attributes = hasMet ? q_legion.get(legion(player).level)?.q_atrrs : undefined;
  return () => attributes;
});

function visit({ player, world }: Turn) {
  const own = legion(player);
  const { day } = world;
  // Level and experience outlast the day. The new day is stored with the zero, so that a second
  // visit doesn't clear the count again.
  if (own.day !== day) Object.assign(own, { day, today: 0 });
  return own;
}

function infoOf(turn: Turn): ResLegionInfoMsg {
  const { level, experience, today } = visit(turn);
  return new ResLegionInfoMsg({ level, rewardValue: experience, todayValue: today });
}

on(ReqLegionInfoMsg, turn => turn.send(infoOf(turn)));

on(ReqLegionRewardMsg, (turn, { modelId, num }) => {
  const own = visit(turn);
  const goods = q_goods.get(modelId);
  const gained = (goods?.q_obtain ?? 0) * num;
  // An offer that goes over the day's limit is refused whole: with 60 gained today and a limit of
  // 100, one worth 50 gives nothing.
  const fits = own.today + gained <= (q_legion.get(own.level)?.q_reward_daily_max ?? 0);
  // A negative num would slip under the limit, so it is tested by itself. Paying comes last, when
  // nothing else can refuse.
  if (goods && num > 0 && fits && pay(turn, `${goods.q_goods_id},${goods.q_quantity}`, num)) {
    own.today += gained;
    own.experience += gained;
    // One offer may raise several levels: 250 experience, where two levels need 100 and 120,
    // leaves 30. A level without a need ends the loop.
    for (let needed = neededOn(own.level); needed && own.experience >= needed; needed = neededOn(own.level)) {
      own.experience -= needed;
      own.level++;
    }
  }
  turn.send(infoOf(turn));
});

const neededOn = (level: number) => q_legion.get(level)?.q_reward_max;

forVeteran(turn => Object.assign(visit(turn), { level: 14, experience: 1100, today: 60 }));

// The client hears of it when the legion's tab opens next.
playerButton('Mine and legion', 'The legion reaches its last level', turn =>
  Object.assign(visit(turn), { level: LEGION_LEVELS, experience: 0 }),
);
