import { ResPath } from '../../../core/resPath';
import { countInColour } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';

/** The picture at the head of a panel. */
export const headPicture = (name: string) => ResPath.UIPath + name + ResPath.FileType[1];

/** A value for a text: green, or red when it is 0. */
export const colouredCount = (count: number) => rich(countInColour(count));
