/*
 * Checks that an effect placed at one point of the screen ends at the same height with and without
 * a notch.
 */
import { expect, test } from 'vitest';
import { givenClient } from '../../../../test/given';
import { ScreenConfig } from '../../../core/screenConfig';
import { with3D } from '../../../d3/ui/onDemand';
import { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import { BattleRoyaleD3 } from './battleRoyaleD3';

test.each([0, 64])('an effect stands over its place on the map, below a notch of %i', async notch => {
  givenClient();
  await new Promise(with3D);
  ScreenConfig.UIPosYForFringe = notch;
  const d3 = new BattleRoyaleD3(stage.add(new Component()));
  const effect = new Sprite3D();
  // biome-ignore lint/complexity/useLiteralKeys: the scene isn't public
  d3['scene'].addEffect(effect);
  d3.updateEffectPos(effect, 360, 640);
  // The holder is lowered by the notch and the effect raised by as much, so only the sum of both
  // stays the same in either case.
  expect(effect.parent!.position.y + effect.position.y).toBe(-10);
  ScreenConfig.UIPosYForFringe = 0;
});
