/*
 * Builds three views once and checks, for four anchor nodes, that an effect set off from each
 * would land within ten units of the middle of the node it belongs to.
 */
import { expect, test } from 'vitest';
import { createView } from '../../platform/kit/build';
import type { DisplayNode } from '../../platform/node';
import { PageGVG } from './PageGVG';
import { PageNewActivity } from './PageNewActivity';
import { PageOnePiece } from './PageOnePiece';

const chest = createView(PageOnePiece, 'BoxDlgCom');
const guildWar = createView(PageGVG, 'Main_Page_0');
const heartGoals = createView(PageNewActivity, 'title_GodHeart');

test.each<[string, DisplayNode, [number, number], DisplayNode]>([
  ['the light behind a chest', chest.m_n0, [-55, -360], chest.m_n1],
  ['the burst of a chest', chest.m_n2, [-55, -250], chest.m_n1],
  ['the sparks of the guild war', guildWar.m_layer, [0, 0], guildWar.m_n4],
  ['the sparks of a reward that is due', heartGoals.m_n3, [-475, -230], heartGoals.m_n7],
])('%s: its anchor counts twice, and leads to what it is for', (_, anchor, [x, y], target) => {
  // The anchor's own position is already part of localToStage, so adding it again counts it twice:
  // at 100, with -55, it gives 145 in an unscaled parent at 0.
  const place = anchor.localToStage(anchor.x + x, anchor.y + y);
  const middle = target.localToStage(target.width / 2, target.height / 2);
  expect(Math.hypot(place.x - middle.x, place.y - middle.y)).toBeLessThan(10);
});
