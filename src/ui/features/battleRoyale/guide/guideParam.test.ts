/*
 * Checks where the first step puts its hand and narrator when a check points at a tile, on a
 * screen of the design's width and on a wider one.
 */
import { expect, onTestFinished, test } from 'vitest';
import { givenClient } from '../../../../../test/given';
import { ScreenConfig } from '../../../../core/screenConfig';
import type { GuideRow } from '../../../../data/config/battleRoyale/tables';
import { BattleRoyaleCheckParam } from './checks';
import { BattleRoyaleGuideParam } from './guideParam';

// At 960 wide the design begins at 120. A tile at 480 is then at 360, and 360 - 281 + 120 gives
// 199.
test.each([
  [720, 0, 0],
  [720, 720, 158],
  [960, 100, 0],
  [960, 480, 199],
  [960, 860, 398],
])(
  'on a screen %i wide the narrator speaks of a tile at %i from %i on, within the screen',
  (width, x, left) => {
    const { WINDOW_WIDTH, UIPosX } = ScreenConfig;
    // ScreenConfig is shared, so its old values are put back.
    onTestFinished(() => void Object.assign(ScreenConfig, { WINDOW_WIDTH, UIPosX }));
    Object.assign(ScreenConfig, { WINDOW_WIDTH: width, UIPosX: (width - 720) / 2 });
    givenClient();
    const check = new BattleRoyaleCheckParam();
    check.pointAt({ x, y: 640 });
    const row = { q_guideUIType: 4, q_guideXY: '', q_fitXY: '0,0', q_clipShapeSize: '', q_descXY: '' };
    const [step] = BattleRoyaleGuideParam.getParamsByProtos([row as GuideRow], check);
    expect(step.guideParam).toMatchObject({ hand: { x, y: 640 }, narrator: { pos: { x: left, y: 199 } } });
  },
);
