/*
 * Names the package's views by component, so that a part's type follows from its name, and draws a
 * god's face that doesn't react to taps.
 */
import type { View } from '../../../platform/kit/package';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import type { PageTranscendRoad } from '../../packages/PageTranscendRoad';

type Components = (typeof PageTranscendRoad)['components'];
export type TsrPart<Name extends keyof Components> = View<Components[Name]>;

/** The god who stands for a chapter or a stage. */
export function drawFace(icon: TsrPart<'TsrChapterCell'>['m_god'], modelId: number): void {
  godItemUI(icon, { modelId, click: HeroClick.none });
  // Hidden last, so that the drawing before it can't leave it visible.
  icon.m_ele.visible = false;
}
