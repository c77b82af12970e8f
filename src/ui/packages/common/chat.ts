/*
 * Describes three separate pieces: a window for writing a horn message, a strip that floats over
 * the screen, and a dialog with a button for each channel to share to. The window is put together
 * from its own input, counter and send button, found by their `CommonCom/...` keys. In the input,
 * the prompt lies over the first line of the field and is not touchable, so that a press goes
 * through to the field beneath. The floating strip starts invisible in its holder, and so has to
 * be made visible before it can be seen.
 */
import type { Components } from '../../../platform/kit/package';
import { closeCorner, frame, oneButton, titleTop } from '../places';

/**
 * The size and skin shared by ShareDlg's four buttons, whose positions are reckoned from it. The
 * columns start at 74 and 376: the left one ends at 344, which leaves 32 between them, and the
 * right one ends at 646, which leaves 74 at the edge, as on the left. The rows run from 110 to 180
 * and from 210 to 280. A new width or height therefore needs new positions too. It is spread after
 * each button's `x` and `y`, so a coordinate added here would override theirs and bring the
 * buttons into line on top of each other.
 */
const channelButton = { w: 270, h: 70, skin: 'buttonBlue' } as const;

/** What speaks to everybody from outside the chat's panel. */
export const chat = {
  HornChatWind: {
    size: [720, 470],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/HornInput', { x: 44, y: 104 }],
      ['n2', 'CommonCom/HornCounter', { right: 44, y: 286 }],
      ['n3', 'button', { x: 44, y: 282, w: 70, h: 58, skin: 'buttonBlue', text: '☺' }],
      ['n4', 'CommonCom/HornSendButton', oneButton],
    ],
  },
  HornInput: {
    size: [632, 164],
    children: [
      ['bg', 'shape', { fill: true, skin: 'input' }],
      ['Text', 'input', { x: 20, y: 14, w: 592, h: 136, size: 24, wrap: true }],
      ['prompt', 'text', { x: 20, y: 14, w: 592, h: 34, skin: 'soft', size: 24, touchable: false }],
    ],
  },
  HornCounter: {
    size: [190, 50],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'loader', { x: 4, y: 2, w: 46, h: 46 }],
      ['n3', 'text', { x: 54, y: 0, w: 88, h: 50, size: 24, align: 'center' }],
      ['n2', 'shape', { right: 10, y: 10, w: 30, h: 30, skin: 'plus' }],
    ],
  },
  HornSendButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['n2', 'rich', { x: 0, y: 0, w: 306, h: 66, skin: 'buttonText' }],
    ],
  },
  /** Holds the strip that flies over the main page. */
  FloatScreen: { size: [720, 10], opaque: false, children: [['title', 'CommonCom/TitleFloatScreenTip', { x: 0, y: 0, visible: false }]] },
  TitleFloatScreenTip: {
    size: [580, 110],
    children: [
      ['bg', 'shape', { x: 40, y: 10, right: 0, bottom: 10, skin: 'plate' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 0, y: 7 }],
      ['title', 'loader', { x: 108, y: 25, w: 150, h: 60 }],
      ['name', 'rich', { x: 270, y: 20, w: 290, h: 36, skin: 'name' }],
      ['desc', 'rich', { x: 270, y: 56, w: 290, h: 32, skin: 'gold' }],
    ],
  },
  ShareDlg: {
    size: [720, 340],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['title', 'text', titleTop],
      ['close', 'button', closeCorner],
      ['world', 'AppPreload/Button', { x: 74, y: 110, ...channelButton }],
      ['guild', 'AppPreload/Button', { x: 376, y: 110, ...channelButton }],
      ['cross', 'AppPreload/Button', { x: 74, y: 210, ...channelButton }],
      ['city', 'AppPreload/Button', { x: 376, y: 210, ...channelButton }],
    ],
  },
} as const satisfies Components;
