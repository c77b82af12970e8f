/*
 * Keeps each player's star signs, which are bought, raised in level and stage, reset and bound to
 * a hero. The signs lie in the player's record, and a bound one adds its attributes to its hero
 * through the shared bonus. Requests about a sign that is owned run through one helper, which
 * finds it, lets the request check and pay, writes the new values and sends the sign back. Costs
 * and limits come from the config tables.
 */
import { ConstellationProtoMgr } from '../../src/data/config/holyLand/constellationProtoMgr';
import type { SingleCostInfo } from '../../src/data/config/holyLand/singleCostInfo';
import * as wire from '../../src/protocol/constellation';
import { COMET_SHARD, STAR_CHART, STARDUST, skillAttribute } from '../content/constellation';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { camp, findHero, sharedBonus } from './heroes';
import { keep, type Player } from './player';
import { refuse, refused } from './refuse';
import { forVeteran } from './veteran';
import { award, goodsOf, pay, stock } from './wallet';

interface Sign {
  modelId: number;
  level: number;
  stage: number;
  godId: bigint;
}

const tables = ConstellationProtoMgr.Instance;
const signs = keep('constellations', () => [] as Sign[]);
const findSign = (player: Player, id: number) => signs(player).find(sign => sign.modelId === id);
const newSign = (modelId: number, level = 1, stage = 0, godId = 0n): Sign => ({
  modelId,
  level,
  stage,
  godId,
});

/** What a sign gives to its hero. */
function attributesOf({ modelId, level, stage }: Sign): string {
  // The skill joins the attributes once the stage has unlocked it, so a sign of low stage gives
  // the plain attributes of its level alone.
  const skill = tables.getSkillParams(modelId, stage);
  const all = tables.getConstellationAttr(modelId, level).map(String);
  if (skill && tables.isUnlockSkill(stage)) all.push(`${skillAttribute(modelId)},${skill}`);
  return all.join(';');
}

sharedBonus(player => hero => {
  const sign = signs(player).find(({ godId }) => godId === hero.id);
  return sign && attributesOf(sign);
});

/** A hero who is gone has left his place. */
const beanOf = (player: Player, sign: Sign) =>
  new wire.ConstellationBean({ ...sign, godId: findHero(player, sign.godId) ? sign.godId : 0n });

/**
 * A cost without an item id means that the tables have no such step, so it is refused and not
 * taken as free.
 */
const payFor = (turn: Turn, { itemModelId, num }: SingleCostInfo) =>
  itemModelId ? pay(turn, `${itemModelId},${num}`) : refused(turn);

/** `next` refuses by itself. */
function change(turn: Turn, id: number, next: (sign: Sign) => Partial<Sign> | false): void {
  const sign = findSign(turn.player, id);
  if (!sign) refuse(turn);
  // A falsy result ends it without a change or an answer, so `next` must do its checks and its
  // payment before it returns the new values. These are written into the kept sign itself.
  const news = sign && next(sign);
  if (!news) return;
  const constellation = beanOf(turn.player, Object.assign(sign, news));
  turn.send(new wire.ResConstellationChangeMsg({ constellation }));
}

on(wire.ReqConstellationInfoMsg, ({ player, send }) =>
  send(new wire.ResConstellationInfoMsg({ constellations: signs(player).map(sign => beanOf(player, sign)) })),
);

on(wire.ReqConstellationUnlockMsg, (turn, { modelId }) => {
  const { player, send } = turn;
  if (findSign(player, modelId)) return refuse(turn);
  // The payment is the last check. A sign that is owned already is refused before it, so nobody
  // pays twice for one.
  if (!payFor(turn, tables.getUnlockCostInfo(modelId))) return;
  const sign = newSign(modelId);
  signs(player).push(sign);
  send(new wire.ResConstellationUnlockMsg({ constellation: beanOf(player, sign) }));
});

on(wire.ReqConstellationUpgradeMsg, (turn, { modelId }) =>
  change(turn, modelId, ({ level, stage }) => {
    // The stage caps the level. At the cap the sign needs a break first, and the refusal comes
    // before anything is paid.
    const canRise = level < tables.getMaxLevelByBreak(stage) || refused(turn);
    return canRise && payFor(turn, tables.getUpgradeCostInfo(modelId, level)) && { level: level + 1 };
  }),
);

on(wire.ReqConstellationUpStageMsg, (turn, { modelId }) =>
  change(
    turn,
    modelId,
    ({ level, stage }) =>
      (tables.isBreak(stage, level) || refused(turn)) &&
      payFor(turn, tables.getBreakCostInfo(stage)) && { stage: stage + 1 },
  ),
);

on(wire.ReqConstellationResetMsg, (turn, { modelId }) =>
  change(turn, modelId, ({ level, stage }) => {
    const price = tables.getConstellationBreak(stage)?.q_reset_consume;
    if (price && !pay(turn, price)) return false;
    // The refund is reckoned from the level and stage that the sign still has here, because
    // `change` overwrites them only after this returns. Rows with an amount of 0 are left out. The
    // hero stays bound, since `godId` is not among the new values.
    const refund = tables.getResetRewards(modelId, level, stage).filter(({ num }) => num);
    award(turn, goodsOf(refund));
    return { level: 1, stage: 0 };
  }),
);

on(wire.ReqConstellationBindMsg, (turn, { modelId, godId }) => {
  // One hero has one sign at most, which the bonus above relies on, as it takes the first that
  // matches. A sign that has another hero simply changes over to the new one.
  const isBound = signs(turn.player).some(sign => sign.godId === godId);
  const canBind = !isBound && !!findHero(turn.player, godId);
  change(turn, modelId, () => (canBind || refused(turn)) && { godId });
});

on(wire.ReqConstellationUnbindMsg, (turn, { modelId }) => change(turn, modelId, () => ({ godId: 0n })));

const giveStarGoods = (turn: Turn) => void stock(turn, `${STAR_CHART},6;${STARDUST},400;${COMET_SHARD},12`);

// One stands before its first break, one has a hero, one is full-grown.
forVeteran(turn => {
  // Without any hero the id is undefined, and the default of `newSign` makes it 0, so the sign is
  // free.
  signs(turn.player).push(
    newSign(7, 5),
    newSign(8, 7, 1, camp(turn.player).heroes[0]?.id),
    newSign(6, 20, 3),
  );
  giveStarGoods(turn);
});

playerButton('Give', 'Star charts and sky dust', giveStarGoods);
