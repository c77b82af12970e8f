/*
 * Lets a hero at the top of his stars, breaks and level pay to rise by one divine fire and start
 * again from level 1. A hero at TRIAL_FIRE must also have won a trial. Joining prepares that fight
 * with a win callback that records the hero in trials, where the next request to rise looks him
 * up.
 */
import { isFullGodStar, isMaxBreachLvl, maxima, TRIAL_FIRE } from '../../src/data/config/gods/godLevels';
import { q_god, q_god_fire } from '../../src/data/config/godTables';
import { TroopIndex } from '../../src/data/troops/troopIndex';
import * as wire from '../../src/protocol/gods';
import { DIVINE_EMBER } from '../content/divineFire';
import { zoneId } from '../content/zones';
import { playerButton } from './buttons';
import { endFight, prepareFight } from './fights';
import { on } from './handlers';
import { addHero, attributeNews, findHero, type Hero } from './heroes';
import { keep } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { pay, stock } from './wallet';

/** The heroes that have won their trial. */
const trials = keep('fireTrials', () => ({ passed: [] as bigint[] }));

const TRIAL_PRIZE = `${DIVINE_EMBER},5`;

/**
 * An ownLevel of 0 counts as none, and level is taken instead.
 */
const isAtItsTop = (hero: Hero) =>
  isFullGodStar(hero.model, hero.stars) &&
  isMaxBreachLvl(hero.breaks, hero.stars, hero.ownLevel || hero.level);

on(wire.ReqReincarnateSglPassMsg, ({ player, send }) =>
  send(new wire.ResReincarnateSglPassMsg({ godIds: trials(player).passed })),
);

on(wire.ReqReincarnateMsg, (turn, { godId }) => {
  const hero = findHero(turn.player, godId);
  const next = q_god_fire.get((hero?.fire ?? 0) + 1);
  // Only the step up from TRIAL_FIRE asks for the trial; lower and higher fires don't.
  const owesTrial = hero?.fire === TRIAL_FIRE && !trials(turn.player).passed.includes(godId);
  if (!hero || !next || !isAtItsTop(hero) || owesTrial) return refuse(turn);
  // Payment comes after all the checks, so a refused request costs nothing.
  if (!pay(turn, next.q_godfire_cost)) return;
  // ownLevel becomes 1 only if the hero has one. A 0 stays 0, so the test in isAtItsTop still
  // falls back to level.
  Object.assign(hero, {
    fire: next.q_id,
    level: 1,
    ownLevel: hero.ownLevel && 1,
    breaks: 0,
    stars: q_god.get(hero.model)?.q_initStar,
  });
  turn.send(attributeNews(hero), new wire.ResReincarnateMsg({ godId, reincarnateLv: next.q_id }));
});

on(wire.ReqReincarnateJoinFBMsg, (turn, { godId }) => {
  const hero = findHero(turn.player, godId);
  if (!hero || !isAtItsTop(hero)) return refuse(turn);
  const win = () => {
    trials(turn.player).passed.push(godId);
    turn.send(new wire.ResReincarnateUpdateSglPassMsg({ godId }));
    return TRIAL_PRIZE;
  };
  const place = q_god.get(hero.model)?.q_fire_fb ?? 0;
  prepareFight(turn, { zone: zoneId('copyGodFire'), place, win, namesHeroes: true }, [TroopIndex.godFire]);
});

on(wire.ReqReincarnateWinFBMsg, turn => endFight(turn, true));

const EMBERS = `${DIVINE_EMBER},60`;
forVeteran(turn => stock(turn, EMBERS));

playerButton('Give', 'Heroes for divine fire and its trial', turn => {
  // The second hero stands at TRIAL_FIRE, so he can be used to try the trial.
  const top = { stars: maxima.star(), level: maxima.level(), breaks: maxima.breach() };
  stock(turn, EMBERS);
  addHero(turn, 1009, top);
  addHero(turn, 1010, { ...top, fire: TRIAL_FIRE });
});
