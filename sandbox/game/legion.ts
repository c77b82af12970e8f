import { q_goods, q_legion } from '../../src/data/config/honourProtoManagers';
import { ReqLegionInfoMsg, ReqLegionRewardMsg, ResLegionInfoMsg } from '../../src/protocol/player';
import { LEGION_LEVELS } from '../content/corps';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { forVeteran } from './veteran';
import { pay } from './wallet';

const legion = keep('legion', () => ({ level: 1, experience: 0, today: 0, day: 0 }));

function visit({ player, world }: Turn) {
  const own = legion(player);
  const { day } = world;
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
  const fits = own.today + gained <= (q_legion.get(own.level)?.q_reward_daily_max ?? 0);
  if (goods && num > 0 && fits && pay(turn, `${goods.q_goods_id},${goods.q_quantity}`, num)) {
    own.today += gained;
    own.experience += gained;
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
