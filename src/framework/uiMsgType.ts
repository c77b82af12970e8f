import type { DialogWindowVO } from '../ui/framework/dialogVo';
import type { PageArgsVO } from '../ui/framework/pageArgs';
import type { MaskVO } from '../ui/framework/system/maskVo';
import type { DialogType } from './dialogTypes';
import type { PageType } from './pageUIType';

/** What the UI system does when it is asked by `services.sendUIMsg`, or by `sendUIMsg` of a screen. */
export const UIMsgType = {
  /** Shows the main page when loading has finished. */
  openPanel: 1,
  /** Screens call the function `openPage`. */
  openPage: 2,
  closePage: 3,
  /** The same as `openPage`, for a page that closes into another one. */
  openOtherPage: 4,
  /** Screens call the function `openDialog`. */
  openDialog: 5,
  closeDialog: 6,
  /** Covers the screen as a `MaskVO` says. */
  mask: 7,
  /** Shows a picture behind the page. */
  background: 10,
  /** Shows a hero or boss in 3D, or takes it away. */
  model: 11,
  /** Tells {type, data} to the `onNotify` of the pages in show. */
  notifyPage: 12,
  /** Closes every dialog, the page, and the board of notices. */
  closeAll: 13,
  /** Closes all dialogs but some. */
  closeDialogs: 14,
} as const;

/** What goes with each message. */
interface UIMessages {
  [UIMsgType.openPanel]: [page: PageType];
  [UIMsgType.openPage]: [page: PageType, args?: PageArgsVO | null];
  /** Without a number the page in the common frame. */
  [UIMsgType.closePage]: [page?: PageType];
  [UIMsgType.openOtherPage]: [page: PageType, args?: PageArgsVO | null];
  [UIMsgType.openDialog]: [opening: DialogWindowVO];
  [UIMsgType.closeDialog]: [dialog: DialogType | 'HideAll'];
  [UIMsgType.mask]: [mask: MaskVO];
  [UIMsgType.background]: [picture: unknown, how?: unknown];
  [UIMsgType.model]: [shown: unknown];
  [UIMsgType.notifyPage]: [notice: { type: number; data?: unknown }];
  [UIMsgType.closeAll]: [nothing?: undefined];
  [UIMsgType.closeDialogs]: [typesToKeep?: readonly DialogType[]];
}

export type UIMessage = {
  [Code in keyof UIMessages]: [code: Code, ...handed: UIMessages[Code]];
}[keyof UIMessages];
