import { definePackage } from '../../platform/kit/package';

export const AppPreload = definePackage('AppPreload', '0blj7ssa', {
  AlertOKDialog2: {
    children: [
      ['n0', 'component'],
      ['n41', 'component'],
      ['numBg', 'loader'],
      ['QX', 'button'],
      ['QD', 'button'],
      ['icon', 'image'],
      ['contentTxt', 'text'],
      ['curTxt', 'text'],
      ['curNum', 'text'],
    ],
  },
  NameAuthenDialog: {
    children: [
      ['n0', 'component'],
      ['n1', 'input'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'button'],
      ['n7', 'text'],
    ],
  },
  inputCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  AlertOKDialog4: {
    children: [
      ['bgCom', 'image'],
      ['line', 'image'],
      ['sure', 'button'],
      ['cancel', 'button'],
      ['contentTxt', 'text'],
    ],
  },
  CharMoveCodeWind: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
    ],
  },
  moveTag: {
    kind: 'label',
    children: [
      ['icon', 'image'],
      ['title', 'text'],
    ],
  },
  RiseTextTipBg: {
    children: [
      ['tipsBg1', 'loader'],
      ['tipsBg2', 'loader'],
    ],
  },
  CardFrameCom: {
    children: [
      ['bg', 'image'],
      ['frame1', 'image'],
      ['frame2', 'image'],
      ['title', 'text'],
    ],
  },
  RiseTextTipChild: {
    children: [
      ['tipsBg1', 'loader'],
      ['Text', 'text'],
    ],
  },
  CharMoveWindow: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
    ],
  },
  CharMoveSelectWind: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
    ],
    controllers: [['select', '0', '1']],
  },
  CharCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
    ],
    controllers: [['select', '0', '1']],
  },
  WhiteWindow: {
    children: [['n0', 'component']],
    transitions: [['t0']],
  },
  DialogDiCom: {
    children: [
      ['bg', 'loader'],
      ['line0', 'image'],
      ['line1', 'image'],
      ['bg1', 'image'],
      ['line', 'image'],
      ['closeBtn', 'button'],
      ['title', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  CloseBig: {
    kind: 'button',
    children: [['icon', 'image']],
  },
  RiseTextTip: {
    children: [['n0', 'AppPreload/RiseTextTipChild']],
    transitions: [['t0']],
  },
  DialogTopCom: {
    children: [['n0', 'component']],
  },
  DialogMask: {
    children: [
      ['mask', 'image'],
      ['bg', 'image'],
    ],
  },
  Windows: {
    children: [
      ['mask', 'loader'],
      ['bg01', 'image'],
      ['bg02', 'image'],
      ['BgCom', 'image'],
      ['bg', 'loader'],
      ['bg_activity', 'loader'],
    ],
  },
  TxtNode: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  AlertOKDialog: {
    children: [
      ['n43', 'component'],
      ['n41', 'component'],
      ['contentTxt', 'text'],
      ['QD', 'button'],
    ],
  },
  ConfirmDialog: {
    children: [
      ['n43', 'text'],
      ['n41', 'component'],
      ['n0', 'component'],
      ['QX', 'button'],
      ['QD', 'button'],
      ['contentTxt', 'text'],
      ['tip', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  Button: {
    kind: 'button',
    children: [
      ['bg', 'image'],
      ['title', 'text'],
      ['n1', 'component'],
      ['rp', 'image'],
    ],
    controllers: [
      ['color', '0', '1'],
      ['type', '0', '1'],
    ],
  },
  YellowButton: {
    kind: 'button',
    children: [
      ['icon', 'image'],
      ['title', 'text'],
    ],
  },
  AlertOKDialog3: {
    children: [
      ['n43', 'component'],
      ['n41', 'component'],
      ['contentTxt', 'text'],
      ['tip', 'text'],
      ['QD', 'button'],
    ],
  },
  WidgetLine: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  opTag: {
    kind: 'label',
    children: [
      ['icon', 'image'],
      ['title', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    AppPreload: typeof AppPreload;
  }
}
