/*
 * Plays big skills in a standing fight and watches what their display does to time, light and
 * anger. The tests press the button through `cast`, let frames go by with `pass` or `until`, and
 * then read the game speed, the map mask and the fighters' state. The speed and the effect loader
 * are shared by the whole program, so several tests set or replace them on purpose. Real and game
 * milliseconds differ here: normal speed is 0.8.
 */
import { describe, expect, it, vi } from 'vitest';
import { buffs } from '../../../sandbox/content/fightBuffs';
import { givenStandstill, putBuff } from '../../../test/givenStandstill';
import { WSTimer } from '../../d3/core/wsTimer';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { D3ActionName } from '../constants';
import { FightMessageHandler } from '../rules/damage/fightMessageHandler';
import { StateMachineHelper } from './animation/stateMachineHelper';
import { BIG_SKILL_GAME_SPEED } from './bigSkill';
import type { Player3D } from './player3D';

function cast(caster: Player3D) {
  // Anger is filled first, so that a later reading of 1 proves that the cast has spent it.
  caster.anger.setSp(caster.anger.getSpMax());
  caster.bigSkill.onOperateUseBigSkill();
}

function givenDisplay() {
  const battle = givenStandstill();
  // Five units away the enemy is within the skill's reach, and so stays lit while the friend is
  // dimmed.
  battle.enemy.setPosition(battle.hero.getX() + 5, 0, battle.hero.getZ());
  cast(battle.hero);
  return battle;
}

type Display = ReturnType<typeof givenDisplay>;

describe('the display', () => {
  it('stops time for all but the caster, and dims those whom the skill will not reach', () => {
    const { fight, hero, friend, enemy, pass } = givenDisplay();
    pass(33);

    expect([WSTimer.gameSpeed, fight.scene.isMapMaskShowing(), hero.anger.getSp()]).toEqual([
      BIG_SKILL_GAME_SPEED,
      true,
      1,
    ]);
    // The caster keeps the normal speed, 33 * 0.8 = 26.4, while the friend gets 33 * 0.0001 =
    // 0.0033.
    expect(hero.getDelta()).toBeCloseTo(26.4);
    expect(friend.getDelta()).toBeLessThan(0.01);
    expect([hero, enemy, friend].map(one => one.comPlayerData.m_hpBarAlphaFactor)).toEqual([1, 1, 0.5]);
  });

  it("ends with the animation's own event, and then the skill strikes", () => {
    const { hero, enemy, until } = givenDisplay();

    // The fallback comes 100 ms after the animation's event, so an end this early can only be the
    // event's work.
    expect(until(() => !hero.bigSkill.m_waitUnpauseEvent)).toBeLessThan(hero.bigSkill.getUnpauseTime() - 33);
    expect(enemy.health.getHp()).toBe(enemy.health.getHpMax());
    expect(until(() => enemy.health.getHp() < enemy.health.getHpMax())).toBeLessThan(500);
  });

  it.each<[string, (display: Display) => unknown]>([
    ['its event', () => {}],
    [
      'the fallback, when the animation is broken off',
      ({ hero }) => StateMachineHelper.forceEnterIdle(hero.motion.getStateMachine()),
    ],
    ['a stun', ({ hero, enemy }) => putBuff(buffs.stun, hero, enemy)],
    [
      "the caster's death",
      ({ hero, enemy }) => {
        // Emptied by hand and then reported, so that the caster dies without a blow having to
        // land.
        hero.health.setHp(0);
        FightMessageHandler.handleHpAt0(enemy, hero, false, 1);
      },
    ],
    ["the caster's deletion", ({ hero }) => hero.onDelete()],
    [
      'being entered anew',
      ({ hero }) => StateMachineHelper.forceEnterAction(hero.motion.getStateMachine(), D3ActionName.SKILL3),
    ],
  ])('gives the speed back after %s', (_, happen) => {
    const display = givenDisplay();
    const { fight, hero, friend, pass } = display;
    pass(100);
    happen(display);
    // Long enough even for the skill entered anew, whose fallback starts over 100 ms into the
    // first display.
    pass(hero.bigSkill.getUnpauseTime());

    expect([WSTimer.gameSpeed, fight.scene.isMapMaskShowing(), hero.getNowSpeedMode()]).toEqual([
      0.8,
      false,
      1,
    ]);
    expect(friend.comPlayerData.m_hpBarAlphaFactor).toBe(1);
  });

  it('leaves the speed alone once its fight is deleted', () => {
    const { fight, pass } = givenDisplay();
    fight.onDelete();
    expect(WSTimer.gameSpeed).toBe(0.8);

    // Set by hand, as a next fight's display would; nothing left over from the deleted fight may
    // raise it.
    WSTimer.gameSpeed = BIG_SKILL_GAME_SPEED;
    pass(3000);
    expect(WSTimer.gameSpeed).toBe(BIG_SKILL_GAME_SPEED);
  });

  it('lasts until the second of two casters is through', () => {
    const { fight, hero, friend, pass, until } = givenDisplay();
    // The head start makes the hero finish first, while the friend's display still runs.
    pass(300);
    cast(friend);
    until(() => !hero.bigSkill.m_waitUnpauseEvent);
    // The hero's end finds the friend still waiting, so the spotlight moves over instead of time
    // going on. Mode 2 is the friend's own running time.
    expect([WSTimer.gameSpeed, fight.scene.isMapMaskShowing(), friend.getNowSpeedMode()]).toEqual([
      BIG_SKILL_GAME_SPEED,
      true,
      2,
    ]);

    until(() => !friend.bigSkill.m_waitUnpauseEvent);
    expect([WSTimer.gameSpeed, fight.scene.isMapMaskShowing()]).toEqual([0.8, false]);
  });

  it('shows its charge only if that has loaded before its end', () => {
    // Loads nothing, so that the test can call the loader's callback itself, at the moment it
    // chooses.
    const load = vi.spyOn(Other3DResLoader.Instance, 'load').mockImplementation(() => {});
    const { hero, until } = givenDisplay();
    const charge = load.mock.calls.find(([name]) => name === 'SceneEffect_BigSkillJuQi')!;
    // Hands over a fresh effect as the loader would, and tells whether it was kept.
    const arrive = () => {
      const effect = new Sprite3D();
      charge[1](effect);
      return !effect.destroyed;
    };
    expect(arrive()).toBe(true);
    until(() => !hero.bigSkill.m_waitUnpauseEvent);
    expect(arrive()).toBe(false);
  });

  it("doesn't cut short the slow motion at a fight's end", () => {
    const { hero, until } = givenDisplay();
    // Any speed other than the display's own counts as somebody else's, and the end of the display
    // leaves it alone.
    WSTimer.gameSpeed = 0.03;
    until(() => !hero.bigSkill.m_waitUnpauseEvent);
    expect(WSTimer.gameSpeed).toBe(0.03);
  });

  it.each([true, false])("is the enemy's too only if the fight shows it: %s", shown => {
    const { fight, enemy } = givenStandstill();
    fight.rules.team2BigSkillSpShow = shown;
    cast(enemy);
    // The skill's action plays either way; only the mask depends on the rule.
    expect([enemy.motion.getActionName(), fight.scene.isMapMaskShowing()]).toEqual([
      D3ActionName.SKILL3,
      shown,
    ]);
  });
});

it('costs the anger and tells everybody, but strikes nobody, when a buff forbids it', () => {
  const { hero, enemy, pass } = givenStandstill();
  enemy.setPosition(hero.getX() + 5, 0, hero.getZ());
  putBuff(buffs.strength, hero).totals._canUseBigSkill = false;
  const seen = vi.spyOn(enemy.getCPU()!, 'onSeePeopleUseBigSkill');
  cast(hero);
  // The ban is looked at after the anger is spent and the news told, but before the display and
  // the attack lock, so only the anger has changed.
  expect([hero.anger.getSp(), WSTimer.gameSpeed, hero.mind.inActionInterval()]).toEqual([1, 0.8, false]);

  pass(3000);
  expect(seen).toHaveBeenCalledExactlyOnceWith(hero);
  expect(enemy.health.getHp()).toBe(enemy.health.getHpMax());
});

it('ignores the button for a second of game time after the display', () => {
  const { hero, pass, until } = givenDisplay();
  until(() => !hero.bigSkill.m_waitUnpauseEvent);
  // 1100 ms at speed 0.8 are 880 of game time, short of the 1000 needed; the further 200 make it
  // 1040.
  pass(1100);
  cast(hero);
  expect(hero.bigSkill.m_waitUnpauseEvent).toBe(false);

  pass(200);
  cast(hero);
  expect(hero.bigSkill.m_waitUnpauseEvent).toBe(true);
});
