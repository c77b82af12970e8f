/** What the UI system does when it is asked by `services.sendUIMsg`, or by `sendUIMsg` of a screen. */
export const UIMsgType = {
  /** Shows the main page when loading has finished. */
  openPanel: 1,
  /** Takes the page's type and its `PageArgsVO`; screens call `openPage`. */
  openPage: 2,
  closePage: 3,
  /** The same as `openPage`, for a page that closes into another one. */
  openOtherPage: 4,
  /** Takes a `DialogWindowVO`; screens call `openDialog`. */
  openDialog: 5,
  /** Takes the dialog's type, or "HideAll". */
  closeDialog: 6,
  /** Covers the screen as a `MaskVO` says. */
  mask: 7,
  /** Takes the picture behind the page, and how it is shown. */
  background: 10,
  /** Shows a hero or boss in 3D, or takes it away. */
  model: 11,
  /** Tells {type, data} to the `onNotify` of the pages in show. */
  notifyPage: 12,
  /** Closes every dialog, the page, and the board of notices. */
  closeAll: 13,
  /** Takes the types of the dialogs that stay. */
  closeDialogs: 14,
} as const;
