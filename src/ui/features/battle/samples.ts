import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { fights } from '../../../core/fights';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_god } from '../../../data/config/godTables';
import { q_buffinfo, q_skill } from '../../../data/config/skillTables';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { GameCenter } from '../../../fight/entry/gameCenter';
import type { TestFight } from '../../../fight/modes/testFight';
import { TestFightAdapter } from '../../../fight/modes/testFightAdapter';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { openDialog } from '../../framework/openDialog';
import { FightBuffTipsPanel } from './fightBuffTipsPanel';
import { FightDragonSkillInfo } from './fightDragonSkill';
import { FightPageCtrl } from './fightPageCtrl';
import { TestFightMain } from './testFight/testFightMain';

const LEVEL = 60;
const page = FightPageCtrl.Instance;
const troop = (...ids: number[]) => ids.map(id => q_god.get(id)!);
const dragons = (...ids: number[]) => ids.map(dragonId => ({ ...FightDragonSkillInfo.getEmpty(), dragonId }));
const fight = () => GameCenter.tempFight as TestFight;

async function openTool(player: Sitter) {
  await player.until(() => fights.handler, 'the code of fights');
  fights.handler!.onTestFight(undefined);
  await player.wait(100);
  await player.see('Begin');
}

/** Five against five, without the tool's buttons. */
async function beginFight(player: Sitter) {
  await openTool(player);
  TestFightMain.page!.visible = false;
  const [mine, theirs] = [troop(1001, 1003, 1002, 1004, 1006), troop(1005, 1007, 1009, 1010, 1012)];
  TestFightAdapter.begin(fight(), mine, theirs, LEVEL, LEVEL);
  await player.until(() => page.View.m_GodList.numItems, 'the cards');
  page.setEnemyName('Bramblewick');
}

/** Each goes on with the fight of the one before. */
export const samples: Samples = {
  async 'the test tool'(player) {
    await openTool(player);
    await player.tap('Begin');
    player.lookAt('testTool');
  },
  'the heroes of a test fight': after('the test tool', async player => {
    await player.tap('Team');
    player.lookAt('toolPage');
  }),
  async 'a fight'(player) {
    await beginFight(player);
    await player.wait(1400);
  },
  'a big skill': after('a fight', async player => {
    GameCenter.setAutoUseBigSkill(false);
    for (const god of fight().field.getPlayerManager().getAllTeamPlayer(1))
      god.anger.addSp(god.anger.getSpMax());
    await player.wait(300);
    await player.tap('card3');
  }),
  'the effects on the fighters': after('a fight', async player => {
    GameCenter.setAutoUseBigSkill(true);
    await player.wait(3000);
    await player.tap('buffBt');
  }),
  'one effect': () => FightBuffTipsPanel.open({ overlap: 1, lessTime: 0, detailCfg: q_buffinfo.values()[0] }),
  'the halos': after('a fight', player => player.tap('ele1Click')),
  'the statistics': after('a fight', () =>
    openDialog(DialogWindowType.HurtStatisitcs, fight().field.getFightRecordManager().buildInjureRecord()),
  ),
  'the question before leaving': after('a fight', player => player.tap('LeaveIcon')),
  async 'rounds, dragons and hallows'(player) {
    await beginFight(player);
    await player.wait(600);
    page.setCopyName('Clover Meadow', '2-10');
    page.externalSetTime(83_000);
    page.refreshFightTeamWord(3, 3, [2, 1]);
    page.setSkipBtnShow(true);
    page.dragonSkill.setMySkill(dragons(1, 2));
    page.dragonSkill.setEnemySkill(dragons(3, 4, 5));
    page.dragonSkill.showAll();
    page.setHallowComActivity(true, true, 1);
    page.setHallowComActivity(false, true, 2);
    page.setHallowSkillSlide(1, true);
    page.setHallowSkillSlide(0.4, false);
    fight().bars.stopUpdateUIHp();
    page.setEnemyAllBlood(500_000, 500_000, 5);
    page.setEnemyAllBlood(260_000, 500_000);
  },
  'a ranking of damage': after('rounds, dragons and hallows', async player => {
    const roleInfo = new RoleInfo(services.data.CharactorInfo);
    const rows = [1_250_000, 640_000, 320_000, 160_000, 80_000, 40_000, 20_000].map(dmg => ({
      roleInfo,
      dmg,
    }));
    page.setListTitle(lang('hurtRank'), 'The more damage, the better the reward.');
    page.setInjureRankRows(rows, rows[1]);
    page.handlerActivityBOSS();
    page.setActivityBOSSProcess([{ min: 0, max: 1_000_000 }], 640_000);
    await player.tap('Damage ranking');
  }),
  'what a copy of gold has yielded': after('rounds, dragons and hallows', () => {
    page.setListTitle('Gold mine', '');
    page.setCopyData(CopyTypeName.copyGold, [48_200, 12_345_678]);
  }),
  'what a copy of gems has yielded': after('rounds, dragons and hallows', () => {
    page.setListTitle('Gem garden', '');
    page.setCopyData(CopyTypeName.copyGem, [7, 21]);
  }),
  'the buffs against the boss of a guild': () =>
    openDialog(DialogWindowType.GuildBossBuffDialog, [[[q_skill.keys()[0], 3, 'zhandou_buff']]]),
};
