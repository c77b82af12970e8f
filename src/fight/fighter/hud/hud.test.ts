/*
 * Tests the display over fighters by building a small fight at a standstill, letting time pass,
 * and reading the views that result. `givenViews` has to come first in each case, because the
 * pieces ask for their views while they are being made. Together the cases cover the bar's look
 * and place, the reuse of labels and views, the clearing up after a fight, and the speech bubbles.
 */
import { Vector3 } from 'three';
import { expect, it, vi } from 'vitest';
import { buffs } from '../../../../sandbox/content/fightBuffs';
import { given } from '../../../../test/given';
import { givenStandstill, putBuff } from '../../../../test/givenStandstill';
import { center } from '../../../d3/core/center';
import { UpdateCore } from '../../../d3/core/updateCore';
import { q_guide_bubble } from '../../../data/config/monsterTables';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { DisplayNode, stage } from '../../../platform/node';
import type { D3 } from '../../../ui/packages/D3';
import '../../../ui/packages/D3';
import '../../../ui/packages/D3FightFont';
import { fightScreen } from '../../ports';
import { GodBuilder } from '../godBuilder';
import { HUDFactory } from './hudFactory';
import { HUDType } from './hudManager';
import { HUDObject } from './hudObjects';
import { HUDPool, HUDPoolType } from './hudPool';
import { PlayerTalk } from './playerTalk';

type Components = (typeof D3)['components'];

/** From now on the fight has views. */
function givenViews() {
  const battle = givenStandstill();
  fightScreen.createView = (from, name) => createView(from, name) ?? null;
  // Looks through the layers of the main screen and takes the first view with that name. The cast
  // hides that there may be none, so ask after the piece was added to the fight.
  const drawn = <Name extends keyof Components>(name: Name) =>
    center
      .layerHUDTop!.children.flatMap(layer => layer.children)
      .find(view => 'url' in view && view.url === `ui://D3/${name}`) as View<Components[Name]>;
  return { ...battle, drawn };
}

it('shows a bar from the first injury on, in the colour of its team, over the fighter', () => {
  const { fight, enemy, drawn, pass } = givenViews();
  const fighter = GodBuilder.buildGod(fight, enemy.identity.getGodInfo()!, 3, 2);
  const bar = drawn('HpBar');
  // Before any injury the bar is there but fully transparent, which is why `alpha` is tested and
  // not `visible`.
  expect([bar.alpha, bar.m_hp.m_nhong.visible, bar.m_hp.m_nlv.visible]).toEqual([0, true, false]);

  fighter.setPosition(-5, 0, 0);
  fighter.health.beInjure(fighter.health.getHpMax() / 2, null, 0, true);
  putBuff(buffs.strength, fighter);
  pass(33);
  const { x } = bar;
  // Half the hit points leave 36 of the 72 that a full bar measures. The lost part still stands at
  // 72, since 33 ms is less than its wait of 250 ms.
  expect([bar.alpha, bar.m_hp.m_nhong.width, bar.m_hp.m_nhuang.width, bar.m_buff.m_n0.visible]).toEqual([
    1,
    36,
    72,
    true,
  ]);

  fighter.setPosition(5, 0, 0);
  // Long enough for the lost part to catch up, which takes 250 + 450 ms, and for the bar to fade
  // out again.
  pass(5000);
  expect(bar.x).toBeGreaterThan(x);
  expect([bar.alpha, bar.m_hp.m_nhuang.width]).toEqual([0, 36]);
});

it('moves nothing over a hidden fight, and all is in its place when that is shown again', () => {
  const { fight, enemy, drawn, pass } = givenViews();
  const fighter = GodBuilder.buildGod(fight, enemy.identity.getGodInfo()!, 3, 2);
  const bar = drawn('HpBar');
  pass(33);
  const { x } = bar;
  fight.hide();
  fighter.setPosition(5, 0, 0);
  pass(33);
  expect(bar.x).toBe(x);
  // No time passes between this and the check, so showing the fight must itself put the bar in its
  // new place.
  fight.show();
  expect(bar.x).not.toBe(x);
});

it('shows it over the fighter in a small view, too', () => {
  const { fight, enemy, pass } = givenViews();
  const view = stage.add(new DisplayNode());
  fight.connectToMini(view, 0, 0, 360, 240);
  const fighter = GodBuilder.buildGod(fight, enemy.identity.getGodInfo()!, 3, 2);
  // `drawn` searches the main screen's layers, so here the bar is sought beneath the small view,
  // and then told from its neighbours by being visible yet transparent.
  const bars = view.children.flatMap(hud => hud.children).flatMap(layer => layer.children);
  const bar = bars.find(({ visible, alpha }) => visible && !alpha)!;
  for (const x of [-6, 9]) {
    fighter.setPosition(x, 0, 4);
    pass(33);
    const { parent, x: barX, y: barY } = bar;
    const seen = new Vector3(x, 7.2, 4).project(fight.getCamera());
    const place = parent!.localToStage(barX, barY);
    // `project` gives -1 to 1 across the view, and 180 is half its width of 360. A `seen.x` of 0.5
    // therefore lies at 270. Height works the same with 120, but turned round, as y grows
    // downwards on the screen.
    expect(place.x).toBeCloseTo(180 * (1 + seen.x));
    expect(place.y).toBeCloseTo(120 * (1 - seen.y));
  }
});

it('uses a label again, at the same size and fully in sight', () => {
  const { fight, pass } = givenViews();
  const play = () => {
    const label = HUDFactory.Instance.createHUDFightLabel(fight, HUDFactory.MissLabel);
    fight.field.getHUDManager().addObject(HUDType.TOP, label);
    label.setBeginPos({ x: 0, y: 5, z: 0 });
    return label.getLabel()!;
  };
  const first = play();
  // Gives the first label time to finish and return to the pool, so the next call must get the
  // same one.
  pass(1000);
  expect(play()).toBe(first);
  // Shrinking the reused label a second time would give 14, the rounded-up 0.65 × 21.
  expect([first.fontSize, first.alpha]).toEqual([21, 1]);
  // The second label is still in use here, so a third must be another object.
  expect(play()).not.toBe(first);
});

it('leaves no object behind its fight, and saves what can be used again', () => {
  const { fight, enemy } = givenViews();
  GodBuilder.buildGod(fight, enemy.identity.getGodInfo()!, 3, 2);
  // A bubble and a buff text are added so that the clean-up is tested on more kinds than the bar
  // and the name.
  new PlayerTalk(fight).sayWordLeft();
  fight.field.getHUDManager().addObject(HUDType.TOP, HUDFactory.Instance.createHUDBuffText(fight));
  fight.onDelete();

  expect(UpdateCore.Instance.getList(10).filter(member => member instanceof HUDObject)).toEqual([]);
  for (const key of [HUDPoolType.HpBar, HUDPoolType.NameText, 'FightLabelBuffText']) {
    expect(HUDPool.get(key)).toMatchObject({ disposed: false, visible: false });
  }
});

it('keeps talk on the screen, and never says a line twice running', () => {
  const { fight, drawn, pass } = givenViews();
  const line = (q_id: number, q_showStart: number) => ({
    q_id,
    q_text: `line ${q_id}`,
    q_showStart,
    q_showEnd: 999,
  });
  // The third line has a different range, from 998 on, and must not turn up among the sayings
  // below.
  given(q_guide_bubble, [line(1, 0), line(2, 0), line(3, 998)]);
  // Puts every point left of the screen, at -40. The bubble's `x` of 0 further down then shows
  // that it was held at the edge.
  vi.spyOn(fight.getCamera(), 'project').mockImplementation((_point, out) =>
    Object.assign(out, { x: -40, y: 10, z: 0 }),
  );
  const talk = new PlayerTalk(fight);
  const bubble = drawn('PlayerTalk');
  const said = [1, 2, 3, 4].map(() => {
    talk.sayWordLeft();
    return bubble.m_word.text;
  });
  pass(300);
  // With two lines to choose from and no repeats, four sayings must alternate; which one begins is
  // left open.
  expect(said.join()).toMatch(/^(line 1,line 2,?){2}$|^(line 2,line 1,?){2}$/);
  expect([bubble.visible, bubble.x]).toEqual([true, 0]);

  // Hushing must work both some time after a line was said and at the very moment it is said.
  for (const msSinceSaid of [300, 0]) {
    talk.sayWordLeft();
    pass(msSinceSaid);
    talk.shutUp2();
    pass(650);
    expect(bubble.visible, `hushed after ${msSinceSaid} ms`).toBe(false);
  }
});
