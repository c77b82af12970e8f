/*
 * Builds the picture of a road event from its plain data. `contentsOf` picks the pieces for the
 * kind and says how far from the middle of the road each stands; `makeEventView` then hangs them
 * into a common frame, with their feet on its lower edge. Hit films are requested while a piece is
 * built, not when the blow falls, because a clip stays blank until its last frame has come.
 */
import { RoadKind } from '../../../../data/config/adventure/breakThroughProtoMgr';
import { lang } from '../../../../framework/utils/lang';
import type { Component } from '../../../../platform/kit/component';
import { BreakThoughUtils, pictureUrl } from '../breakThoughUtils';
import { Gain } from './breakThroughtPlayer';
import type { RoadEvent } from './eventObject';
import { Film, loadFilm } from './films';
import { make, type RunPart } from './parts';

/** From the middle of the road to that of a lane. */
const LANE = 155;
const FOE = 1;
/** Where the figures of a group stand, from the back on. One stands for several monsters. */
const RANKS = [
  [-50, -40],
  [50, -40],
  [-100, 10],
  [100, 10],
  [0, 30],
];
const MONSTERS_IN_FIGURE = 4;

type Placed = readonly [content: Component, fromMiddle: number];

/** The component of an event. Its x and y name the middle of its foot. */
export function makeEventView(event: RoadEvent): RunPart<'BreakThroughEvent'> {
  const view = make('BreakThroughEvent');
  // The pivot serves as the anchor too, which is what lets callers place the event by its foot.
  view.setPivot(0.5, 1, true);
  // `EventObject` finds the content by its place among the children, so nothing else may be added
  // to the view before it.
  for (const [content, x] of contentsOf(event))
    view.add(content).setPosition((view.width - content.width) / 2 + x, view.height - content.height);
  return view;
}

function contentsOf({ kind, params, strength }: RoadEvent): Placed[] {
  // The first number of the first row picks the side: -1 gives -155, 1 gives 155, and 0 or an
  // empty table the middle.
  const side = (params[0]?.[0] ?? 0) * LANE;
  switch (kind) {
    case RoadKind.gates:
      // Each row is a pair of gain and value. The first gate goes to the left lane, a later one to
      // the right.
      return params.map(([gain, value], i) => [gate(gain, value), i ? LANE : -LANE]);
    case RoadKind.roadblock:
      return [[roadblock(strength), side]];
    case RoadKind.champion:
      return [[champion(strength), side]];
    case RoadKind.monsters:
      return [[monsters(strength), 0]];
    case RoadKind.boss:
      return [[boss(strength), BreakThoughUtils.bossPosX()]];
    default:
      return [[needleArch(), 0]];
  }
}

function gate(gain: number, value: number) {
  const view = make('BreakThroughAdd');
  const multiplies = gain === Gain.multiply;
  view.m_bg0.visible = !multiplies;
  view.m_bg1.visible = multiplies;
  view.m_icon.url = pictureUrl('cf_player.png');
  view.m_count.text = `${multiplies ? '×' : '+'}${value}`;
  return view;
}

function roadblock(strength: number) {
  const view = make('BreakThroughRoadblock');
  view.m_img.url = pictureUrl('cf_roadblock.png');
  view.m_count.text = `-${strength}`;
  return view;
}

function champion(strength: number) {
  const view = make('BreakThroughLvBu');
  view.m_lvbu.url = pictureUrl('cf_champion.png');
  loadFilm(view.m_shouji, Film.hit);
  writeCount(view.m_count, strength);
  return view;
}

function monsters(strength: number) {
  const view = make('BreakThroughMonster');
  writeCount(view.m_count, strength);
  // Counted from the end of `RANKS`, so small groups fill the front first: a strength of 9 gives 3
  // figures, the two at 10 and the one at 30. Above 20 it stays at five figures, and just the
  // number tells the strength.
  for (const [x, y] of RANKS.slice(-Math.ceil(strength / MONSTERS_IN_FIGURE))) {
    const figure = view.m_node.add(make('MonsterFigure'));
    figure.m_monster.url = pictureUrl('cf_monster.png');
    figure.setPosition(x - figure.width / 2, y - figure.height + 20);
    loadFilm(figure.m_shouji, Film.hit);
  }
  return view;
}

function boss(strength: number) {
  const view = make('BreakThroughBOSS');
  view.m_door.url = pictureUrl('cf_door.png');
  view.m_boss.m_boss.url = pictureUrl('cf_boss.png');
  view.m_name.text = lang('runnerBoss', strength);
  loadFilm(view.m_boss.m_shouji, Film.bigHit);
  return view;
}

function needleArch() {
  const view = make('BreakThroughFinal');
  view.m_bg.url = pictureUrl('cf_arch.png');
  return view;
}

function writeCount(count: RunPart<'BreakThroughCount'>, strength: number) {
  count.m_c1.selectedIndex = FOE;
  count.m_count.text = String(strength);
}
