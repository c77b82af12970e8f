import { definePackage } from '../../platform/kit/package';

export const Login = definePackage('Login', '5r5bhe3x', {
  AgeLimitDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
    ],
  },
  ServerName: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  Gou: {
    children: [
      ['yuan', 'component'],
      ['gou', 'image'],
    ],
  },
  Rule: {
    children: [['font', 'text']],
  },
  NoticePanel: {
    children: [
      ['n0', 'component'],
      ['bg', 'text'],
      ['kuang_down', 'image'],
      ['n12', 'button'],
      ['list', 'list'],
    ],
    controllers: [['size', '0', '1']],
  },
  Sun: {
    size: [500, 160],
    children: [
      ['eff', 'component', { visible: false }],
      ['desp', 'text', { fill: true, align: 'center', valign: 'middle', size: 24, color: '#fdf3dc', wrap: true }],
    ],
  },
  SunEffect: {
    children: [
      ['n67', 'component'],
      ['n68', 'component'],
      ['n69', 'component'],
      ['n70', 'component'],
      ['n71', 'component'],
    ],
    transitions: [['tween']],
  },
  Bar2: {
    children: [
      ['bg', 'image'],
      ['sp', 'component'],
      ['miao', 'component'],
      ['lbl', 'text'],
    ],
  },
  Bar1: {
    children: [
      ['bg', 'image'],
      ['sp', 'component'],
      ['star', 'text'],
      ['lbl', 'text'],
    ],
    transitions: [['t0']],
  },
  demo: {
    children: [
      ['aTitle', 'text'],
      ['Account', 'text'],
      ['serverid', 'component'],
    ],
  },
  inputCom: {
    children: [
      ['bg', 'image'],
      ['nameTitle', 'text'],
      ['input', 'input'],
      ['sz', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
  LoginPanel: {
    children: [
      ['Bg', 'image'],
      ['bt_list', 'list'],
      ['18x', 'component'],
      ['banhaoCom', 'component'],
      ['inc', 'component'],
      ['repair', 'component'],
      ['limitAge', 'component'],
      ['down', 'Login/Down'],
      ['demo', 'Login/demo'],
      ['RP', 'image'],
      ['rule', 'Login/Rule'],
      ['rule_new', 'component'],
      ['Version1', 'component'],
      ['healthNotice', 'component'],
      ['n101', 'component'],
      ['n102', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  HalfDoor: {
    size: [720, 640],
    children: [
      ['n2', 'shape', { fill: true, skin: 'night' }],
      ['n3', 'shape', { fill: true, alpha: 0 }],
      ['n4', 'shape', { fill: true, alpha: 0 }],
      ['n0', 'loader', { fill: true, fit: 'cover' }],
      ['n1', 'loader', { fill: true, fit: 'cover' }],
    ],
  },
  agreeRules: {
    children: [
      ['rule', 'Login/Rule'],
      ['gou', 'loader'],
    ],
  },
  Loading: {
    size: [720, 1280],
    children: [
      ['mask', 'loader', { fill: true, fit: 'cover' }],
      ['top', 'Login/HalfDoor', { x: 0, y: 0 }],
      ['down', 'Login/HalfDoor', { x: 0, y: 640 }],
      ['sun', 'Login/Sun'],
      ['xhh', 'component', { visible: false }],
      ['n1', 'component', { visible: false }],
      ['n2', 'text', { center: 'x', y: 760, w: 600, align: 'center', size: 24, color: '#fdf3dc' }],
    ],
    controllers: [['type', 'plain', 'curtain', 'loading']],
    gears: [
      { on: 'type', page: [0, 2], child: 'top', set: { visible: false } },
      { on: 'type', page: [0, 2], child: 'down', set: { visible: false } },
      { on: 'type', page: 2, child: 'sun', set: { visible: false } },
      { on: 'type', page: [0, 1], child: 'n2', set: { visible: false } },
    ],
    transitions: [['t0']],
  },
  ServerButton: {
    children: [
      ['n7', 'component'],
      ['n8', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['state_sp', 'component'],
      ['n6', 'component'],
      ['n9', 'component'],
      ['state_lbl', 'text'],
      ['ServerName', 'text'],
      ['select', 'component'],
    ],
    controllers: [['state', '0', '1']],
  },
  StartButton: {
    children: [
      ['n3', 'component'],
      ['lbl', 'text'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
    transitions: [['t0']],
  },
  RulePanel: {
    children: [
      ['bg', 'image'],
      ['content', 'text'],
      ['page', 'component'],
      ['line', 'image'],
      ['disagree', 'image'],
      ['agree', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
  RuleContent: {
    children: [['font', 'text']],
  },
  LoginForbidDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
    ],
  },
  Down: {
    children: [
      ['bar1', 'Login/Bar1'],
      ['bar2', 'progress'],
      ['ChangeServer', 'component'],
      ['Start', 'component'],
      ['start_vn', 'component'],
      ['register_vn', 'component'],
      ['google_signin', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    Login: typeof Login;
  }
}
