/*
 * Describes rewards tied to the channel through which the game is played: shortcuts, sharing,
 * platform privileges, binding an account and joining a group. The simpler ones have a panel
 * answer with a single `state`, and the privilege ones a list of gifts with a state for each.
 * Reward requests differ in kind: some are built with `claim`, those for sharing, support and
 * group jumps with `report`.
 */
import { claim, i32, list, msg, rec, report, setting, str } from './wire';

export class ReqShortcutRewardStateMsg extends msg(209201, {}) {}
export class ResShortcutRewardStateMsg extends msg(209101, { state: i32 }) {}
export class ReqShortcutGetRewardMsg extends claim(209202, {}) {}
export class ReqZRFBSharePanelMsg extends msg(209203, {}) {}
export class ResZRFBSharePanelMsg extends msg(209103, { state: i32 }) {}
export class ReqZRFBShareRewardMsg extends report(209204, {}) {}
export class ReqQQPrivilegePanelMsg extends msg(209205, {}) {}
/**
 * Three panels share this record, and `qId` is only told apart by the panel that listed it. Each
 * panel has its own reward request and answer, so a `qId` has to go back through the pair that
 * belongs to it.
 */
export class PrivilegeGiftInfo extends rec({ qId: i32, state: i32 }) {}
export class ResQQPrivilegePanelMsg extends msg(209105, { infos: list(PrivilegeGiftInfo) }) {}
export class ReqQQPrivilegeGetRewardMsg extends claim(209206, { qId: i32 }) {}
export class ResQQPrivilegeGetRewardMsg extends msg(209106, { qId: i32 }) {}
export class ReqQQBluePrivilegePanelMsg extends msg(209207, {}) {}
export class ResQQBluePrivilegePanelMsg extends msg(209107, { infos: list(PrivilegeGiftInfo) }) {}
export class ReqQQBluePrivilegeGetRewardMsg extends claim(209208, { qId: i32 }) {}
export class ResQQBluePrivilegeGetRewardMsg extends msg(209108, { qId: i32 }) {}
export class ReqLevelPrivilegePanelMsg extends msg(209209, {}) {}
export class ResLevelPrivilegePanelMsg extends msg(209109, { infos: list(PrivilegeGiftInfo) }) {}
export class ReqLevelPrivilegeGetRewardMsg extends claim(209210, { qId: i32 }) {}
export class ResLevelPrivilegeGetRewardMsg extends msg(209110, { qId: i32 }) {}
export class ReqZRBindAccountPanelMsg extends msg(209211, {}) {}
export class ResZRBindAccountPanelMsg extends msg(209111, { state: i32 }) {}
export class ReqZRBindAccountRewardMsg extends claim(209212, {}) {}
export class ReqZRFBSupportPanelMsg extends msg(209213, {}) {}
export class ResZRFBSupportPanelMsg extends msg(209113, { state: i32 }) {}
export class ReqZRFBSupportRewardMsg extends report(209214, {}) {}
export class ReqZRJumpGroupPanelMsg extends msg(209215, {}) {}
export class ResZRJumpGroupPanelMsg extends msg(209115, { state: i32 }) {}
export class ReqZRJumpGroupRewardMsg extends report(209216, {}) {}
export class ReqChangeSubscribeMsg extends setting(209217, { mIds: list(i32) }) {}
/**
 * Carries no ids, so the chosen `mIds` have to be remembered from elsewhere. Its number, 209118,
 * is not the 209117 that taking 100 from `ReqChangeSubscribeMsg` would give.
 */
export class ResSubscribeSuccessMsg extends msg(209118, {}) {}
export class ReqTransferAppPanelMsg extends msg(209219, {}) {}
export class ResTransferAppPanelMsg extends msg(209119, { account: str, password: str }) {}
