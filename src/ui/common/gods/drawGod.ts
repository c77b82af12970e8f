import type { Component } from '../../../platform/kit/component';
import type { GodInfo } from '../../../protocol/godRecords';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';

export type DrawnGod = Pick<GodInfo, 'modelId' | 'level' | 'starCnt' | 'skinModelId' | 'reincarnateLv'>;

/** A hero as this record has it, whatever has become of it since. The icon takes no taps of its own. */
export function drawGod(
  icon: Component,
  { modelId, level, starCnt, skinModelId, reincarnateLv }: DrawnGod,
): void {
  godItemUI(icon, modelId, null, null, HeroClick.none, level, starCnt, skinModelId, reincarnateLv);
}
