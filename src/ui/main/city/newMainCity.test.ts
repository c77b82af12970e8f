/*
 * Drives the city and its helpers on the stage, with a player, a finger and a time that the tests
 * control. `beforeEach` gives a fresh player and forgets the scroll place. `givenCity` puts a city
 * on the stage and returns ways to hide it and show it again. Much of what is checked takes effect
 * after a while, so the tests call `pass` between an action and a look at its result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { pathOf } from '../../../../test/hand';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { GVGMatchModel } from '../../../data/nodes/guildWar/gvgMatchModel';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { Loader } from '../../../platform/kit/loader';
import type { View } from '../../../platform/kit/package';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { createCommand } from '../../framework/composite';
import { uiState } from '../../framework/utils/uiState';
import { registerKitExtensions } from '../../framework/widgets/kitExtensions';
import type { PageMainCity } from '../../packages/PageMainCity';
import { buildingsIn, showState } from './buildings';
import { CityBackground } from './cityBackground';
import { NewMainCity } from './newMainCity';

type Town = View<(typeof PageMainCity)['components']['PortraitCityMain']>;

const TOWN = 166;
const TOWER = 158;
const SUMMON = 101;
const DAILY_COPIES = 149;

/**
 * Lets so many milliseconds go by. It comes with the player, so each test gets its own.
 */
let pass: (ms: number) => void;

beforeEach(() => {
  ({ pass } = givenPlayer());
  registerKitExtensions();
  // Changes of the frame rate go nowhere unless a test puts its own spy here.
  services.setFrameRate = () => {};
  given(q_funcopen, [{ q_id: SUMMON, q_title: 'Summon' }]);
  // Just these two are opened, so a building such as `TOWER` is pale until a test opens it.
  for (const id of [SUMMON, TOWN]) services.data.FuncOpenData.funChange(id, 1);
  // Both live outside the city object and would carry a place from one test into the next.
  NewMainCity.percY = uiState.cityFoucsKey = null;
});

function givenCity() {
  const city = createCommand(NewMainCity);
  const show = () => {
    stage.add(city.View!);
    // Longer than the 10 ms for which `scrollToView` takes touch away, so the city is ready for
    // the finger.
    pass(100);
  };
  show();
  return { city, show, pane: city.View!.scrollPane!, hide: () => city.View!.removeSelf() };
}

test('the city comes up where its buildings or the player want it', () => {
  const { city, show, pane, hide } = givenCity();
  // Nothing is remembered and no building asked for, so the town's main building decides, and that
  // one leads to the end.
  expect(pane.shareY).toBe(1);
  pane.shareY = 0.25;
  hide();
  show();
  // Scrolling stored 0.25 in `percY`, which counts as long as no building is asked for.
  expect(pane.shareY).toBe(0.25);
  uiState.cityFoucsKey2 = TOWER;
  // Setting the key has scrolled at once: the tower stands in `m_top`, so the share is 0, and
  // touch is off until the hold is over.
  expect([pane.shareY, city.View!.touchable]).toEqual([0, false]);
  pass(100);
  expect(city.View!.touchable).toBe(true);
  hide();
  // Clears `percY`, so the city shows its end again instead of the 0 where it was left.
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  show();
  expect(pane.shareY).toBe(1);
});

test('the town moves at the full rate under the finger only', () => {
  // With 30 as the usual rate, the 60 of a drag can be told from it. The setting outlives the
  // test, so its last line puts 60 back.
  GameUtils.setGameFrameRate(30);
  const rates = vi.fn();
  services.setFrameRate = rates;
  givenCity();
  expect(rates).toHaveBeenLastCalledWith(30);
  pointer.press(300, 300);
  pointer.move(300, 500);
  expect(rates).toHaveBeenLastCalledWith(60);
  pointer.release(300, 500);
  // Gives the movement after the release time to run out.
  pass(5000);
  expect(rates).toHaveBeenLastCalledWith(30);
  GameUtils.setGameFrameRate(60);
});

test('a city that leaves while it is held still can be pressed when it is back', () => {
  // `givenCity` would let 100 ms pass, but here the city has to leave before the hold of 10 ms is
  // over.
  const city = createCommand(NewMainCity);
  stage.add(city.View!);
  city.View!.removeSelf();
  stage.add(city.View!);
  pass(100);
  expect(city.View!.touchable).toBe(true);
});

test('at its top the buildings are larger and stand apart', () => {
  const { city, pane } = givenCity();
  const layer = (city.View as Town).m_n0.m_n3;
  // The buildings follow the scrolling once a frame, so they are read after some frames have gone
  // by.
  pass(50);
  const places = () => [layer.scaleX, layer.m_n13.x, layer.m_n8.x];
  const [, hunt, expedition] = places();
  pane.shareY = 0;
  pass(50);
  // `m_n13` moves from share 0 on and gets its full 180. `m_n8` begins at 0.4, so it goes -30 * (1
  // - 0.4) = -18.
  expect(places()).toEqual([1.4, hunt + 180, expedition - 18]);
  pane.shareY = 1;
  pass(50);
  expect(places()).toEqual([1, hunt, expedition]);
});

test('the name plate of each building leads there, wherever the town is scrolled', () => {
  const { city, pane } = givenCity();
  const ids = buildingsIn((city.View as Town).m_n0.m_n3).map(({ id }) => id);
  // The plate of a closed building is hidden and could not be hit.
  for (const id of ids) services.data.FuncOpenData.funChange(id, 1);
  const taken: string[] = [];
  for (const share of [0, 0.2, 0.4, 0.6, 0.8, 1]) {
    pane.shareY = share;
    pass(50);
    for (const id of ids) {
      const { m_n4: plate } = city.getIcon(id)!;
      // Three places across the plate, each 2 from its upper and lower edge, find a neighbour that
      // covers just a corner.
      for (const x of [2, plate.width / 2, plate.width - 2]) {
        for (const y of [2, plate.height - 2]) {
          const place = plate.localToStage(x, y);
          const hit = stage.hit(place.x, place.y);
          // No hit at all is accepted, as a plate may be scrolled off the stage. A node that is
          // not part of the building has taken the press.
          if (hit && !hit.isWithin(city.getIcon(id)!)) taken.push(`${id} at ${share}: ${pathOf(hit)}`);
        }
      }
    }
  }
  expect(taken).toEqual([]);
});

test('buildings tell whether they are open and what waits in them', () => {
  const { city } = givenCity();
  const look = (id: number) => {
    const building = city.getIcon(id)!;
    // In the plate, `m_n1` is the red point and `m_n4` the number in it.
    const { visible, m_n1, m_n4 } = building.m_n4;
    return [building.alpha, visible, m_n1.visible, m_n4.text];
  };
  expect([look(SUMMON), look(TOWER)]).toEqual([
    [1, true, false, ''],
    [0.5, false, false, ''],
  ]);
  services.data.RPData.clientSetRP(SUMMON, 3);
  pass(600);
  expect(look(SUMMON)).toEqual([1, true, true, '']);
  services.data.RPData.clientSetRP(SUMMON, 0);
  pass(600);
  expect(look(SUMMON)).toEqual([1, true, false, '']);
  services.data.FuncOpenData.funChange(DAILY_COPIES, 1);
  const total = vi.spyOn(services.data.dailyCopyNode, 'totalCnt', 'get');
  const counted = [7, 100, 0].map(count => {
    total.mockReturnValue(count);
    // Daily copies have no building in the table, so their count is drawn on the summoning one.
    // This works because `showState` takes id and view separately.
    showState(DAILY_COPIES, city.getIcon(SUMMON)!);
    return look(SUMMON).slice(2);
  });
  expect(counted).toEqual([
    [true, '7'],
    [true, '99+'],
    [false, ''],
  ]);
});

test('the guild war is told of while it can be entered', () => {
  const { city } = givenCity();
  const plate = city.getIcon(702)!.m_n4.m_n5;
  expect(plate.visible).toBe(false);
  const war = {
    isActive: true,
    errCode: 0,
    period: 1,
    periodCDTime: 65,
    lastChampion: '[1001]Owls',
    lastBadgeQid: 3,
  };
  services.data.FuncOpenData.funChange(1701, 1);
  // It is the same object each time, so the period changed below is seen at the next event.
  Object.assign(services.data.gvgMatch, { getData: () => war });
  MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_ZONE);
  // The bracketed part of `[1001]Owls` is cut before the name is shown.
  expect([plate.visible, plate.m_n2.text]).toEqual([true, 'Owls']);
  expect(plate.m_n3.text).toContain('00:01:05');
  // The final period also needs a champion guild, so the name has to give way.
  war.period = 5;
  MsgDispatcher.Instance.sendEvent(GVGMatchModel.MSG_UPDATE_TIMER);
  expect(plate.m_n2.text).not.toBe('Owls');
});

test('backgrounds fade into one another', () => {
  const pair = [new Loader(), new Loader()] as const;
  const background = new CityBackground(pair);
  const look = () => pair.map(({ url, alpha }) => [url, alpha]);
  background.show('day');
  background.show('day');
  expect(look()).toEqual([
    ['day', 1],
    ['', 0],
  ]);
  background.show('dusk');
  pass(1000);
  // The fade of 3000 ms is a third done. `night` stops it and goes into the loader that held
  // `day`, and after 3100 ms its own fade is over.
  background.show('night');
  pass(3100);
  expect(look()).toEqual([
    ['night', 1],
    ['dusk', 0],
  ]);
});
