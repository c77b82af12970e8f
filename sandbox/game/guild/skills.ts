/*
 * Keeps the guild skills of a player as one number for each class, the levels bought so far, and
 * derives the rest from it. The number is turned into the current row of each skill type, and the
 * lowest of these rows holds the price of the next level. Buying, resetting, listing and the bonus
 * for heroes all work from it, so there is no stored list of skills that could disagree.
 */
import { q_god } from '../../../src/data/config/godTables';
import {
  GuildSkillManager,
  q_guildtech,
  q_guildtech_group,
  type Tech,
} from '../../../src/data/config/guild/guildSkillManager';
import { GUILD_CONTRIBUTION } from '../../../src/data/config/guild/guildTables';
import { TechOpt } from '../../../src/data/nodes/guild/guildDataNode';
import {
  GodJobGuildTechInfo,
  ReqGodJobGuildTechOptMsg,
  ResGodJobGuildTechChangeMsg,
  ResGuildTechInfosMsg,
  ResGuildTechResetCostMsg,
} from '../../../src/protocol/guild';
import { DIAMONDS } from '../../content/items';
import { on } from '../handlers';
import { sharedBonus } from '../heroes';
import { keep, type Player } from '../player';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { award, pay, stock } from '../wallet';

/**
 * In diamonds. The same value is charged for a reset and told to the client.
 */
const RESET_COST = 100;

/** How many levels a player has bought, by class. The class's skills rise in turn. */
const steps = keep('guildSkills', () => ({}) as Record<number, number>);

/**
 * With three types and a count of 4 the levels are ceil(4/3) = 2, ceil(3/3) = 1 and ceil(2/3) = 1.
 * A count of 0 selects the rows of level 0, which carry the price of the first level.
 */
function techsAfter(job: number, count: number): Tech[] {
  const types = GuildSkillManager.Instance.getTypes(job);
  const levelOf = (type: number) => Math.ceil((count - types.indexOf(type)) / types.length);
  return q_guildtech
    .values()
    .filter(tech => tech.q_godJob === job && tech.q_lv === levelOf(tech.q_tech_type));
}

const techIds = (player: Player, job: number) =>
  techsAfter(job, steps(player)[job] ?? 0).map(tech => tech.q_id);
/**
 * Equal levels keep the order of the table, which has to agree with getTypes for the row paid for
 * to be the one that rises.
 */
const nextAfter = (job: number, count: number): Tech | undefined =>
  techsAfter(job, count).sort((a, b) => a.q_lv - b.q_lv)[0];

/** Heroes learn the skills of their class. */
sharedBonus(player => {
  const attributes = new Map(
    Object.entries(steps(player)).map(([job, count]) => {
      // A reset leaves a 0 behind, which must not bring in the rows of level 0.
      const techs = count ? techsAfter(Number(job), count) : [];
      // Object keys are strings, but heroes are looked up by a numeric class, so the key is
      // converted.
      return [Number(job), techs.map(tech => tech.q_technology_attrs).join(';')];
    }),
  );
  return hero => attributes.get(q_god.find(hero.model)?.q_job ?? 0);
});

on(ReqGodJobGuildTechOptMsg, (turn, { optFlag, godJob }) => {
  const { player, send } = turn;
  const count = steps(player)[godJob] ?? 0;
  if (optFlag === TechOpt.levelUp) {
    const tech = nextAfter(godJob, count);
    if (!tech?.q_next_lv_id) return refuse(turn);
    if (!pay(turn, tech.q_cost)) return;
    steps(player)[godJob] = count + 1;
    send(new ResGodJobGuildTechChangeMsg({ godJob, godJobTechMIds: techIds(player, godJob) }));
    return;
  }
  if (optFlag === TechOpt.reset) {
    if (!count || !pay(turn, `${DIAMONDS},${RESET_COST}`)) return;
    // Refunds the purchases by replaying them: after 3 levels these are the costs at counts 0, 1
    // and 2.
    award(turn, Array.from({ length: count }, (_, i) => nextAfter(godJob, i)?.q_cost).join(';'));
    steps(player)[godJob] = 0;
    send(new ResGodJobGuildTechChangeMsg({ godJob }));
  } else {
    const godJobTechInfos = q_guildtech_group
      .keys()
      .map(job => new GodJobGuildTechInfo({ godJob: job, techMIds: techIds(player, job) }));
    send(new ResGuildTechInfosMsg({ godJobTechInfos }));
  }
  send(new ResGuildTechResetCostMsg({ cost: RESET_COST }));
});

forVeteran(turn => {
  steps(turn.player)[1] = 17;
  stock(turn, `${GUILD_CONTRIBUTION},8000`);
});
