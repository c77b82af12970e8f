import { ResPath } from '../../../core/resPath';
import { countInColour } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import type { DisplayNode } from '../../../platform/node';

const BELOW_TEXTS = 24;

/** The picture at the head of a panel. */
export const headPicture = (name: string) => ResPath.UIPath + name + ResPath.FileType[1];

/** Lets the ground behind a panel's texts end below the last of them. */
export function endBelow(ground: DisplayNode, end: number): void {
  ground.height = end + BELOW_TEXTS - ground.y;
}

/** A value for a text: green, or red when it is 0. */
export const colouredCount = (count: number) => rich(countInColour(count));
