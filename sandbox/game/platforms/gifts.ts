/*
 * Answers the panels and claims of gifts from outside platforms and awards the goods. Gifts paid
 * once and the privileges of three tables note the day of the claim in one shared record, `taken`,
 * which then decides what a panel says and whether a claim pays. The handlers are registered while
 * the module loads, through `gift`, the loop over the tables or directly. A fan title lives in the
 * same record and is sent again when its player enters.
 */
import { q_share, ShareEntry } from '../../../src/data/config/sharingTables';
import {
  GiftType,
  type PrivilegeGift,
  q_blue_diamond,
  q_hclevel,
  q_qqhall,
} from '../../../src/data/config/welfare/qqGameProtoMgr';
import {
  q_360_login_reward,
  q_wx_share_cfg,
  ShareSetting,
} from '../../../src/data/config/welfare/wxProtoMgr';
import { GiftState } from '../../../src/data/nodes/welfare/qqGameNode';
import * as wire from '../../../src/protocol';
import type { MessageClass, WireMessage } from '../../../src/protocol/wire';
import { PINNING_REWARD } from '../../content/platforms/rewards';
import { badge } from '../badges';
import { on, onEnter, type Turn } from '../handlers';
import { keep } from '../player';
import { refuse } from '../refuse';
import { award } from '../wallet';

/** In characters. */
const LONGEST_TITLE = 20;

// What outside platforms give. Whether the player has done what they ask, the sandbox takes on trust.

const record = keep('platformGifts', () => ({
  /** The day on which each gift was taken last. */
  taken: {} as Record<string, number>,
  fanTitle: '',
}));

/** A gift that is paid once. `tell` makes the message that says whether it was. */
function gift(
  name: string,
  Question: MessageClass,
  Claim: MessageClass,
  goods: () => string | undefined,
  tell: (isTaken: boolean) => WireMessage,
): void {
  // Only the presence of the name counts, so a gift taken on day 0 is taken too, and no later day
  // brings it back.
  const isTaken = ({ player }: Turn) => name in record(player).taken;
  on(Question, turn => turn.send(tell(isTaken(turn))));
  on(Claim, turn => {
    // `isTaken` has to be asked before the next line writes the name, or nothing would ever be
    // paid. A repeated claim just moves the day on.
    if (!isTaken(turn)) award(turn, goods() ?? '');
    record(turn.player).taken[name] = turn.world.day;
  });
}

/**
 * Gives back a function, so the row is looked up when a claim comes and not while the module
 * loads.
 */
const entry = (id: number) => () => q_share.find(id)?.q_value;

// The name is the key in `taken` as well as in `ShareEntry`. These answers say taken with 3, those
// of the two gifts below with 2.
for (const [name, Question, Claim, Answer] of [
  ['share', wire.ReqZRFBSharePanelMsg, wire.ReqZRFBShareRewardMsg, wire.ResZRFBSharePanelMsg],
  ['like', wire.ReqZRFBSupportPanelMsg, wire.ReqZRFBSupportRewardMsg, wire.ResZRFBSupportPanelMsg],
  ['bind', wire.ReqZRBindAccountPanelMsg, wire.ReqZRBindAccountRewardMsg, wire.ResZRBindAccountPanelMsg],
  ['group', wire.ReqZRJumpGroupPanelMsg, wire.ReqZRJumpGroupRewardMsg, wire.ResZRJumpGroupPanelMsg],
  ['shortcut', wire.ReqShortcutRewardStateMsg, wire.ReqShortcutGetRewardMsg, wire.ResShortcutRewardStateMsg],
] as const)
  gift(name, Question, Claim, entry(ShareEntry[name]), isTaken => new Answer({ state: isTaken ? 3 : 1 }));

gift(
  'authorize',
  wire.ReqWeiXinLoginPanelMsg,
  wire.ReqWeiXinAuthorizeMsg,
  () => q_wx_share_cfg.find(ShareSetting.authorizeRewards)?.q_param,
  isTaken => new wire.ResWeiXinLoginPanelMsg({ state: isTaken ? 2 : 1 }),
);
gift(
  'bigPlayer',
  wire.Req360LoginInfoMsg,
  wire.Req360LoginGetRewardMsg,
  () => q_360_login_reward.find(1)?.q_reward,
  isTaken => new wire.Res360LoginInfoMsg({ state: isTaken ? 2 : 1 }),
);

on(wire.ReqShareInfoMsg, ({ player, send }) =>
  send(new wire.ResShareInfoMsg({ setTopState: Number('pinning' in record(player).taken) })),
);
on(wire.ReqShareMsg, (turn, { key }) => {
  const { taken } = record(turn.player);
  // Only the first share with this key pays and is answered with 1; a repeated one, or another
  // key, gets 0.
  const isDue = key === ShareEntry.pinning && !('pinning' in taken);
  if (isDue) {
    taken.pinning = turn.world.day;
    award(turn, PINNING_REWARD);
  }
  turn.send(new wire.ResShareMsg({ key, state: Number(isDue) }));
});

// privileges

function stateOf({ player, world }: Turn, { q_id, q_type, q_parameter }: PrivilegeGift): number {
  // A daily gift taken on day 5 is open again on day 6, while one of another type stays taken. The
  // level is asked only after that: a gift for level 50 is not earned at 49.
  const day = record(player).taken[q_id];
  if (q_type === GiftType.daily ? day === world.day : day !== undefined) return GiftState.taken;
  return player.level >= q_parameter ? GiftState.claimable : GiftState.notEarned;
}

// All three tables write to the same `taken` by `q_id`, so an id must stand in only one of them;
// otherwise a claim in one would mark a gift in another.
for (const [gifts, functions, Question, Panel, Claim, Claimed] of [
  [
    q_qqhall,
    [1801, 1803],
    wire.ReqQQPrivilegePanelMsg,
    wire.ResQQPrivilegePanelMsg,
    wire.ReqQQPrivilegeGetRewardMsg,
    wire.ResQQPrivilegeGetRewardMsg,
  ],
  [
    q_blue_diamond,
    [1802],
    wire.ReqQQBluePrivilegePanelMsg,
    wire.ResQQBluePrivilegePanelMsg,
    wire.ReqQQBluePrivilegeGetRewardMsg,
    wire.ResQQBluePrivilegeGetRewardMsg,
  ],
  [
    q_hclevel,
    [1805],
    wire.ReqLevelPrivilegePanelMsg,
    wire.ResLevelPrivilegePanelMsg,
    wire.ReqLevelPrivilegeGetRewardMsg,
    wire.ResLevelPrivilegeGetRewardMsg,
  ],
] as const) {
  const infos = (turn: Turn) =>
    gifts.values().map(one => new wire.PrivilegeGiftInfo({ qId: one.q_id, state: stateOf(turn, one) }));
  on<WireMessage>(Question, turn => turn.send(new Panel({ infos: infos(turn) })));
  on<WireMessage & { qId: number }>(Claim, (turn, { qId }) => {
    const wanted = gifts.find(qId);
    if (!wanted || stateOf(turn, wanted) !== GiftState.claimable) return refuse(turn);
    record(turn.player).taken[qId] = turn.world.day;
    award(turn, wanted.q_reward);
    turn.send(new Claimed({ qId }));
  });
  // Functions of one table show the same number: 1801 and 1803 both count the claimable gifts of
  // `q_qqhall`.
  for (const id of functions)
    badge(id, turn => infos(turn).filter(({ state }) => state === GiftState.claimable).length);
}

// the rest

on(wire.ReqTransferAppPanelMsg, ({ player, send }) =>
  send(new wire.ResTransferAppPanelMsg({ account: player.account, password: 'not-needed' })),
);

on(wire.ReqChangeSubscribeMsg, ({ send }, { mIds }) => {
  if (mIds.length) send(new wire.ResSubscribeSuccessMsg());
});

function setFanTitle({ player, send }: Turn, title: string): void {
  record(player).fanTitle = title;
  send(new wire.ResSiaSetFanTitleMsg({ state: 1, title }));
}

on(wire.ReqSiaSetFanTitleMsg, (turn, { title }) => setFanTitle(turn, title.slice(0, LONGEST_TITLE)));
// Cancelling stores an empty title, which the next entry doesn't send.
on(wire.ReqSiaCancelFanTitleMsg, turn => setFanTitle(turn, ''));
onEnter(turn => {
  const { fanTitle } = record(turn.player);
  if (fanTitle) setFanTitle(turn, fanTitle);
});
