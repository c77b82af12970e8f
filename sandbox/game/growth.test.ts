/*
 * Checks that whatever a player improves shows in the client and tells in a fight. The first three
 * tests play with a headless client: they send a request, wait for the answer and read what the
 * client's own singletons then hold. The last one needs no client and hands two sides straight to
 * the referee, comparing the damage of a plain troop with that of an improved one.
 */
import { expect, test, vi } from 'vitest';
import { GbsId } from '../../src/data/config/copies/gbsProtoMgr';
import { GodDataCtrl } from '../../src/data/gods/godDataCtrl';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { services } from '../../src/framework/services';
import { ReqTitleChangeMsg } from '../../src/protocol/appearance';
import { ReqConstellationBindMsg, ReqConstellationUpgradeMsg } from '../../src/protocol/constellation';
import { ReqExpedOneKeyPassMsg } from '../../src/protocol/expedition';
import { ReqGodFettersActivateMsg } from '../../src/protocol/fetters';
import { ReqGodArmOnekeyInlayMsg, ReqSelectRuneMsg, RuneSelect } from '../../src/protocol/godArms';
import {
  ReqGodEquipOnekeyInlayMsg,
  ReqGodMagicActivateMsg,
  ReqGodSecretActivateMsg,
  ReqGodSlotUpgradeMsg,
} from '../../src/protocol/godEquip';
import { ReqGodSkinWearMsg, ReqGodUpLvlMsg } from '../../src/protocol/gods';
import { ReqGodJobGuildTechOptMsg } from '../../src/protocol/guild';
import { ReqHolyUpgradeMsg } from '../../src/protocol/holy';
import { ReqTruncheonMarkUpgardeMsg } from '../../src/protocol/items';
import { ReqLegionRewardMsg } from '../../src/protocol/player';
import { ReqGodTalentFillMsg, ReqGodTalentUseBookMsg } from '../../src/protocol/talent';
import { cashier, play } from '../../test/headless';
import { attackUp } from '../content/adventure/souls';
import { talentSkills } from '../content/potential';
import { referee, type Side } from '../referee';
import { abilityOf, camp, details, newHero } from './heroes';
import { strengthened } from './matches';

test('whatever grows, the fight power that the client shows grows with it', async () => {
  cashier.lookAway();
  const player = await play({ account: 'veteran' });
  const power = () => Number(services.data.CharactorAllInfo.totalFightPower);
  // The book is what the `talent` step below uses up to teach the same skill.
  await player.receive(`1500460001,50;${talentSkills[0].book},1`);
  const godId = 1n;
  // Run in the order written, all on one player, so each step builds on those before it.
  const steps = {
    level: new ReqGodUpLvlMsg({ godId: 3n, level: 1 }),
    equipment: new ReqGodEquipOnekeyInlayMsg({ godId }),
    strengthening: new ReqGodSlotUpgradeMsg({ godId, slotId: 1, level: 1 }),
    arms: new ReqGodArmOnekeyInlayMsg({ godId }),
    charge: new ReqGodTalentFillMsg({ godId, slotId: 1 }),
    talent: new ReqGodTalentUseBookMsg({ godId, slotId: 2, modelId: talentSkills[0].id }),
    skin: new ReqGodSkinWearMsg({ godId, skinModelId: 8101 }),
    magicWeapon: new ReqGodMagicActivateMsg({ godId: 3n }),
    secretWeapon: new ReqGodSecretActivateMsg({ godId: 3n }),
    fate: new ReqGodFettersActivateMsg({ fetterId: 7000 }),
    boundSign: new ReqConstellationBindMsg({ modelId: 7, godId: 2n }),
    sign: new ReqConstellationUpgradeMsg({ modelId: 8 }),
    legion: new ReqLegionRewardMsg({ modelId: 1, num: 15 }),
    guildSkill: new ReqGodJobGuildTechOptMsg({ optFlag: 0, godJob: 1 }),
    mark: new ReqTruncheonMarkUpgardeMsg({ pos: 1 }),
    title: new ReqTitleChangeMsg({ titleId: 1 }),
    hallow: new ReqHolyUpgradeMsg({ holyModelId: 1 }),
  };
  // Collects names instead of failing at once, so that one run shows every step without effect.
  const stagnant: string[] = [];
  const ask = async (request: object) => {
    MsgDispatcher.Instance.sendNetData(request);
    // The answer changes the client later; without the wait the old power would be read.
    await player.wait(300);
  };
  for (const [what, request] of Object.entries(steps)) {
    const before = power();
    await ask(request);
    // Power that merely stays the same counts as a failure, too.
    if (power() <= before) stagnant.push(what);
  }
  expect(stagnant).toEqual([]);

  // A rune is a choice: the blade gives attack, and takes the life that the heart gave.
  const ability = () => GodDataCtrl.Instance.getGodInfoByGodId(3n)!.abilityInfo;
  // Taken out as numbers before the request, to be compared with what `ability` reads afterwards.
  const { attack, maxHp } = ability();
  await ask(new ReqSelectRuneMsg({ godId: 3n, runes: [new RuneSelect({ star: 11, modelId: 2 })] }));
  expect([ability().attack > attack, ability().maxHp < maxHp]).toEqual([true, true]);

  // What grows with the player has reached the client's record of each hero.
  const shown = camp(player.record).heroes.map(
    ({ id }) => GodDataCtrl.Instance.getGodPicByGodId(id)?.fightPower,
  );
  // Compares the client's numbers with those worked out from the player's record, hero by hero in
  // the same order. A hero whom the client doesn't know gives undefined and fails.
  expect(shown).toEqual(camp(player.record).heroes.map(hero => abilityOf(hero).fightPower));
});

test('a new office counts in the power of its heroes, whose attributes the fight raises', async () => {
  const player = await play({ account: 'anna' });
  const shown = () => GodDataCtrl.Instance.getGodInfoByGodId(1n)!.abilityInfo;
  const { attack, fightPower } = shown();
  await player.press('A sweep of three stages');
  MsgDispatcher.Instance.sendNetData(new ReqExpedOneKeyPassMsg());
  await player.wait(300);
  // The attack has to stay exactly as it was: the office shows in the power alone, and its effect
  // on attributes belongs to the fight.
  expect([shown().attack, shown().fightPower > fightPower]).toEqual([attack, true]);
});

test('the gain of a hero is shown', async () => {
  cashier.lookAway();
  const player = await play({ account: 'veteran' });
  const { id: godId } = camp(player.record).heroes.find(hero => hero.level === 1)!;
  // The spy has to be in place before the request is sent. Called once means that the gain is
  // neither missed nor shown twice.
  const showGain = vi.spyOn(services.windows, 'showPowerGain');
  MsgDispatcher.Instance.sendNetData(new ReqGodUpLvlMsg({ godId, level: 1 }));
  await player.wait(300);
  expect(showGain).toHaveBeenCalledOnce();
});

/**
 * The measure for all cases: one hero of level 60 with no skills or honours besides. Each case
 * adds a single thing to it.
 */
const plain: Side = { gods: [details(newHero(1n, 1001, 60))] };

test.each<[string, Side]>([
  ['attributes that a mode gives', strengthened(plain, '110,2000')],
  ['skills that a place teaches', { ...plain, skills: [attackUp(2000)] }],
  ['the office of its player', { ...plain, honours: { guanzhiLv: 5 } }],
  ['the statue that he holds', { ...plain, honours: { titleModelId: GbsId.god } }],
])('the troop strikes harder by %s, against monsters as against heroes', (_, side) => {
  const monsters = { monsters: [{ model: 1, level: 150 }] };
  const heroes = { gods: [details(newHero(2n, 1003, 150))] };
  for (const team2 of [monsters, heroes]) {
    // Both sides fight with the same seed and for the same time, so a difference comes from what
    // the side has more.
    const damage = (team1: Side) =>
      referee({ team1, team2, seed: 1, seconds: 15 }).statistics.find(({ teamID }) => teamID === 1)!.injure;
    // If the plain troop does 10,000 damage, the other has to do more than 10,200, so a trifling
    // gain doesn't pass.
    expect(damage(side)).toBeGreaterThan(1.02 * damage(plain));
  }
});
