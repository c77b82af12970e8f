// Places that most dialogs share. Dialogs are as wide as the screen, 720; their frame leaves a margin.

/** The frame of a dialog. */
export const frame = { x: 10, y: 0, right: 10, bottom: 0 } as const;
/** A frame's close button, for dialogs that draw their own frame. */
export const closeCorner = { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' } as const;
/** The same in panels without a margin. */
export const panelClose = { right: 16, y: 16, w: 60, h: 60, skin: 'close', text: '×' } as const;
/** The title of a dialog that draws its own frame. */
export const titleTop = { center: 'x', y: 18, w: 400, h: 50, skin: 'title', align: 'center' } as const;
export const oneButton = { center: 'x', bottom: 36, w: 306, h: 66 } as const;
export const leftButton = { x: 86, bottom: 36, w: 236, h: 66, skin: 'buttonBlue' } as const;
export const rightButton = { x: 398, bottom: 36, w: 236, h: 66 } as const;
export const redPoint = { right: 0, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false } as const;
/** What a dialog tells or asks lies in it, above the buttons. */
export const dialogWell = { x: 40, y: 96, right: 40, bottom: 122, skin: 'well' } as const;
/** The well of a dialog that has nothing else but a list. */
export const sheet = { x: 30, y: 96, right: 30, bottom: 30, skin: 'well' } as const;
/** The button at the end of a row. */
export const rowButton = { right: 16, center: 'y', w: 150, h: 62 } as const;
/** Things side by side, with their icons. */
export const itemRow = { item: 'CommonCom/ItemIconCom', flow: 'right', gap: 8 } as const;
/** The same in the middle, as rewards stand. */
export const rewardRow = { item: 'CommonCom/ItemIconCom', flow: 'right', gap: 14, align: 'center' } as const;
/** The name below an icon, in two lines if need be: it mustn't run into the next one's, and stands on pictures too. */
export const iconName = { center: 'x', y: 108, w: 104, h: 42, size: 18, outline: '#1c1238', align: 'center', valign: 'top' } as const;
/** What a page's head and its foot leave free on a screen of the design's height. */
export const pageRoom = { y: 92, h: 1068 } as const;
/** The picture between them. */
export const pageBack = { x: 0, y: 92, w: 720, bottom: 120, fit: 'cover', endless: true, skin: 'page' } as const;
/** What has been reached, in large letters on a plate over the window's edge. */
export const banner = { x: 100, y: 50, w: 520, h: 120, skin: 'plate' } as const;
export const bannerTitle = { x: 100, y: 64, w: 520, h: 90, skin: 'big', align: 'center' } as const;
/** A band of a page that goes on to the sides of a window wider than the design. */
export const across = { x: -1080, right: -1080 } as const;
/** Darkens the whole screen behind something that a page shows in front of itself. */
export const shade = { x: -720, y: -1000, right: -720, bottom: -1000, skin: 'shade', touchable: true } as const;
/** For children that the layout has no use for. */
export const unseen = { x: 0, y: 0, w: 1, h: 1, visible: false } as const;
/** The button on the picture at a panel's head: on the left, where nothing is painted. */
export const headButton = { x: 24, y: 134, w: 230, h: 70 } as const;
/** A point at which effects or models are put. */
export const spot = (x: number, y: number) => ({ x, y, w: 1, h: 1, touchable: false }) as const;
