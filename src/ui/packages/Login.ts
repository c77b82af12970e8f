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
    children: [
      ['eff', 'component'],
      ['desp', 'text'],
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
    children: [
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  agreeRules: {
    children: [
      ['rule', 'Login/Rule'],
      ['gou', 'loader'],
    ],
  },
  Loading: {
    children: [
      ['mask', 'loader'],
      ['top', 'component'],
      ['down', 'Login/HalfDoor'],
      ['sun', 'text'],
      ['xhh', 'component'],
      ['n1', 'component'],
      ['n2', 'text'],
    ],
    controllers: [['type', '0', '1']],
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
