/*
 * Draws the event cards of a maze node and moves them into place. An event's look comes from its
 * show type, which the maze's data tells, and from its row in q_stars_maze_event; without a row
 * drawEvent leaves the card as it was. It hands the head to drawMonster, which also accepts no
 * event and then hides the head.
 */
import { monstersOf } from '../../../data/config/copyAllProtoManager';
import { EventType, q_stars_maze_event } from '../../../data/config/stars/starCopyMgr';
import { ShowType } from '../../../data/nodes/stars/starCopyInfo';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { StarsMazeEventBean } from '../../../protocol/starsMaze';
import { monsterHead } from '../../framework/icons/heroIcon';
import { maze, mazePicture, type Part, tables } from './parts';

const TITLES: Readonly<Record<number, string>> = {
  [ShowType.monster]: 'fight',
  [ShowType.box]: '127010',
  [ShowType.stone]: '127011',
};
const SLIDE_STEP = 100;

/** The head of an event's first monster; hidden for what shows as no monster. */
export function drawMonster(head: Component, event: StarsMazeEventBean | undefined): void {
  const row = q_stars_maze_event.find(event?.eventKey);
  head.visible = !!event && maze().getData().getEventShowType(event) === ShowType.monster;
  if (!row || !head.visible) return;
  // A q_param2 that is empty or no number gives 0 or NaN, and the first truthy entry of monstersOf
  // is taken instead.
  const model = Number(row.q_param2) || monstersOf(Number.parseInt(row.q_param, 10)).find(Boolean);
  monsterHead(head, model ?? 0, maze().getMonsterLevel(row));
}

export function drawEvent(card: Part<'EventCard'>, event: StarsMazeEventBean, isNodeBlocked: boolean): void {
  const info = maze().getData();
  const row = q_stars_maze_event.find(event.eventKey);
  if (!row) return;
  const showType = info.getEventShowType(event);
  const blocks = info.isBlockModel(event);
  const isDisguised = row.q_type === EventType.boxMonster && showType === ShowType.box;
  // A monster that shows as a box borrows the name and description of the first ordinary box row,
  // so that the text doesn't give it away. Without such a row its own are used.
  const { q_name, q_desc } = (isDisguised && tables.get_stars_maze_event_by_type(EventType.box)[0]) || row;
  const hasLevel = showType === ShowType.monster && row.q_type !== EventType.unseenMonster;
  card.m_c1.selectedIndex = showType + 1;
  card.m_n0.url = mazePicture(blocks ? 'xzmg_k6.png' : 'xzmg_k5.png');
  card.m_name.text = hasLevel ? `${LvStr}${maze().getMonsterLevel(row)} ${q_name}` : q_name;
  card.m_desc.text = q_desc;
  card.m_n2.name = `event${event.eventKey}`;
  card.m_n2.title = lang(TITLES[showType]);
  // On a blocked node only an event that itself blocks keeps its button live.
  card.m_n2.touchable = blocks || !isNodeBlocked;
  card.m_n2.m_c1.selectedPage = card.m_n2.touchable ? 'active' : 'disabled';
  drawMonster(card.m_n4, event);
}

/** The cards of a new node come in one after the other, from the right and from the left in turn. */
export function slideIn(item: Part<'EventItem'>, index: number, isAnimated: boolean): void {
  const isEven = index % 2 === 0;
  item.m_t0.stop();
  item.m_t1.stop();
  // Card 2 is even: it starts one width to the right and plays m_t1 after a delay of 200. Card 3
  // starts one width to the left and plays m_t0 after 300.
  item.m_n0.x = isAnimated ? item.m_n0.width * (isEven ? 1 : -1) : 0;
  if (isAnimated) (isEven ? item.m_t1 : item.m_t0).play({ delay: index * SLIDE_STEP });
}
