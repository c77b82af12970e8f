/*
 * Turns a line typed into the main page's box into an action. A text equal to a key of `commands`
 * runs that command and stays in the input. Otherwise the first prefix in `commandsWithValue` that
 * fits gets the rest of the text, and what fits neither goes to the server. The 3D code is
 * imported on demand, so its switches change after `runCommand` has returned.
 */
import { hostPage } from '../../core/hostPage';
import { askServer } from '../../core/orders';
import { withFights } from '../../fight';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { GmCommandMsg } from '../../protocol/connection';
import { ReqUseInvitationCodeMsg, ResUseInvitationCodeMsg } from '../../protocol/invitation';
import { onTap } from '../framework/buttonEffects';
import { openPage } from '../framework/openPage';
import { pages } from '../framework/registry';
import { GuideTool } from './guideTool';
import type { MainView } from './mainView';

const send = (request: object) => MsgDispatcher.Instance.sendNetData(request);

let guideTool: GuideTool | null = null;

/** These leave what was typed, to be used again. */
const commands: Readonly<Record<string, () => void>> = {
  '&OpenGuideTool': () => {
    // A tool destroyed elsewhere is still referenced here, so it is replaced before anything is
    // opened on it.
    if (!guideTool || guideTool.isDestroyed) guideTool = new GuideTool();
    guideTool.onOpenGuideTool();
  },
  '&CloseGuideTool': () => {
    guideTool?.onCloseGuideTool();
    guideTool = null;
  },
  '&TestFight': () => MsgDispatcher.Instance.sendEvent(Message.Test_FIGHT),
  '&openGLLog': () => {
    hostPage.webglLog = true;
  },
  '&closeGLLog': () => {
    hostPage.webglLog = undefined;
  },
  '&debug_peak 0': () => {
    hostPage.debug_peak = 0;
  },
  '&debug_peak 1': () => {
    hostPage.debug_peak = 1;
  },
};

type Switch = 'noScene' | 'noSkill' | 'noCloth' | 'test3d' | 'noWord' | 'noHead' | 'noTitle';

/** The 3D code comes when somebody wants to change it. */
const d3 = () => import('../../d3/core/d3Util').then(m => m.D3Util);
/**
 * Exactly "1" switches on: "&noscene 1" sets `D3Util.noScene` to true, while "0" or an empty value
 * sets it to false.
 */
const flip = (name: Switch) => (value: string) =>
  d3().then(D3Util => {
    D3Util[name] = value === '1';
  });

/** Commands with a value, by what stands before it. */
const commandsWithValue: readonly (readonly [prefix: string, run: (value: string) => unknown])[] = [
  ['&inviteCode ', useInvitation],
  ['&firstrecharge ', id => services.data.RechargeNode.ReqGetFirstRechargeReward(Number(id))],
  ['&monivideo ', path => withFights(({ VideoDebug }) => VideoDebug.debugMoNiVersion1(path))],
  ['&2monivideo ', record => withFights(({ VideoDebug }) => VideoDebug.debugMoNiVersion2(record))],
  ['&noscene ', flip('noScene')],
  ['&noskill ', flip('noSkill')],
  ['&nocloth ', flip('noCloth')],
  ['&test3d ', flip('test3d')],
  ['&noword ', flip('noWord')],
  ['&nohead ', flip('noHead')],
  ['&notitle ', flip('noTitle')],
  [
    '&fightlog ',
    value =>
      import('../../d3/core/playerUtil').then(({ PlayerUtil }) => {
        PlayerUtil.showFightLog = value === '1';
      }),
  ],
  [
    '&factor ',
    factor =>
      d3().then(D3Util => {
        D3Util.factor = Number(factor);
      }),
  ],
  ['&autoOpenPage ', first => _autoOpenPage(Number(first))],
];

const refusals: Readonly<Record<number, string>> = { 2: '190', 3: '191', 4: '187', 5: '193' };

function useInvitation(invitationCode: string): void {
  askServer(send, new ReqUseInvitationCodeMsg({ invitationCode }), ResUseInvitationCodeMsg, ({ result }) => {
    // A result without an entry shows nothing; 3 floats the text that `lang` has for "191".
    if (result in refusals) services.floatTip(lang(refusals[result]));
  });
}

const lookTime = 3000;

/** Opens one page after another, from this number on. */
function _autoOpenPage(first: number): void {
  // An empty value becomes 0 and is raised to 2. Something that isn't a number becomes NaN, which
  // no type reaches, so the list stays empty.
  const types = Object.values(PageUIType)
    .filter(type => pages.has(type) && type >= Math.max(first, 2))
    .sort((a, b) => a - b);
  // The function itself owns the timer, so a second command ends the round that the first began.
  clock.clearAll(_autoOpenPage);
  const next = () => {
    const type = types.shift();
    if (type === undefined) clock.clearAll(_autoOpenPage);
    else openPage(type);
  };
  next();
  // With an empty list the call above clears before this loop exists; the loop then ends itself on
  // its first turn.
  clock.loop(lookTime, _autoOpenPage, next);
}

/** The line for developers: commands to the client, and to the server what the client doesn't know. */
export function wireDebugBox({ m_n1: input, m_n2: button }: MainView['m_sendGM']): void {
  onTap(button, () => {
    if (!runCommand(input.text)) input.text = '';
  });
}

/** Tells whether the text stays. */
export function runCommand(text: string): boolean {
  H5Console.error('GM --- >', text);
  // A plain lookup would also find inherited names such as "toString".
  if (Object.hasOwn(commands, text)) {
    commands[text]();
    return true;
  }
  // The prefixes end in a space, so "&factor" alone goes to the server, while "&factor 2" hands
  // over "2".
  const known = commandsWithValue.find(([prefix]) => text.startsWith(prefix));
  if (known) known[1](text.slice(known[0].length));
  else send(new GmCommandMsg({ command: text }));
  return false;
}
