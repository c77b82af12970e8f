import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { play, startAfresh } from '../../../../test/headless';
import { fights } from '../../../core/fights';
import {
  type AdvEvent,
  q_adventure,
  q_advscene,
  q_advthings,
  ThingType,
} from '../../../data/config/adventure/advTables';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { fillSlots } from '../../../data/nodes/adventure/monsterSlots';
import { warpChooseGodInfos } from '../../../data/troops/fightingGods';
import { TEAM_ENEMY } from '../../../fight/constants';
import { AdvSceneMsg, advScene } from '../../../fight/explore/adventure/advSceneMsg';
import { services } from '../../../framework/services';
import { ReqDungeonInfoMsg, ResDungeonInfoMsg } from '../../../protocol/dungeon';
import { ReqGodAdventureSaveAbilityMsg } from '../../../protocol/godAdventure';
import { createCommand } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { PageUIType } from '../../framework/pageUIType';
import { mainPage } from '../../main/mainPageApi';
import { PageAdventure } from '../../packages/PageAdventure';
import { ExploreCtrl } from './exploreCtrl';

const View = layout(PageAdventure, 'AdvFight', { joystick: 'm_joystick' });

/** The least controller of an adventure. */
class Controls extends ExploreCtrl<ReturnType<typeof View.parts>> {
  readonly advNode = services.data.AdventureData;
  readonly touched: AdvEvent[] = [];
  protected readonly homePage = PageUIType.adventureMain;
  init = () => this.build(View);
  getSceneCfg = () => q_advscene.get(101);
  getGodMid = () => ({ q_id: 0, q_get: 1001 });
  getAdvZone = () => ({ q_limit_time: 90 });
  triggerAdvEvent = (event: AdvEvent) => void this.touched.push(event);
  advSceneTalk() {}
  advWinTalk() {}
  protected enterScene = () => fights.handler?.onEnterAdvScene(this);
  protected exitScene = () => fights.handler?.onExitAdvScene();
}

test('the god walks to a troop, leaves the fight with his wounds saved, and gives the main page back', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  given(q_advscene, [{ q_key: 101, q_mapId: 2001, q_born_pos: '0,20' }]);
  given(q_advthings, [{ q_id: 1, q_type: ThingType.troop }]);
  given(q_adventure, [{ q_key: 10101, q_things: 1, q_pos: '0,10' }]);
  const controls = createCommand(Controls);
  controls.advNode.nowAdvId = 1;
  controls.advNode.setNowScene(1);
  controls.open();
  await player.until(() => advScene()?.canWalk, 'the god');
  const scene = advScene()!;
  await player.until(() => controls.touched.length || fights.handler?.onJoystickUpdate(0, -1), 'the touch');
  await player.wait(1000);
  const place = scene.getMainGod()!.getPositionXZ();
  expect(controls.touched).toHaveLength(1);

  AdvSceneMsg.onAdvEnterFight({
    zone: { zoneModelId: CopyTypeName.copyAdventure, subModelId: 0 },
    gods: warpChooseGodInfos([1n]),
    godsHp: [{ id: 1n, hp: 5000, anger: 0 }],
    monsters: fillSlots('1,5,1', []).map((slot, i) => ({ ...slot, hp: i ? 2500 : 0 })),
    onFinish: AdvSceneMsg.onRefreshAdvAfterFight,
    foe: controls.touched[0],
  });
  await player.wait(500);
  expect(
    scene
      .getPlayerManager()
      .getAllTeamPlayer(TEAM_ENEMY)
      .map(one => one.teamPos),
  ).toEqual([2, 3, 4, 5]);
  scene.onBtnLeaveImpl();
  await player.until(() => !scene.isFighting(), 'the way back');
  const [{ ability, monsterAbility }] = player.sent(ReqGodAdventureSaveAbilityMsg);
  expect(ability[0].hp / 10000).toBeCloseTo(0.5);
  expect(monsterAbility.map(({ id }) => id)).toEqual([102, 103, 104, 105]);
  expect(scene.getMainGod()!.getPositionXZ()).toEqual(place);

  controls.close();
  await player.until(() => player.find('Transcend road'), 'the hub');
  expect([mainPage()?.m_Type, advScene(), controls.isActive]).toEqual([0, null, false]);
});

test("the dungeon's countdown asks once when it has run out", async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.adventureMain);
  services.data.DgaData.dgaInfo = new ResDungeonInfoMsg({ remainTime: 2000n });
  player.sent(ReqDungeonInfoMsg);
  await player.wait(8000);
  expect(player.sent(ReqDungeonInfoMsg)).toHaveLength(1);
});
