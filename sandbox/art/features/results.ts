import type { PictureRule } from '../pictureRule';

export const pictures: readonly PictureRule[] = [];
