import { ResPath } from '../../../core/resPath';

export const SECOND = 1000;

/** The picture at the head of a panel. */
export const headPicture = (name: string) => ResPath.UIPath + name + ResPath.FileType[1];

/** Pages of a button's controller `m_color`. */
export const ButtonLook = { gold: 0, green: 2, grey: 3 } as const;
