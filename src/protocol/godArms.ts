/*
 * Covers the work on a god's arms and, after that, runes and transfers between gods. A fitted arm
 * is addressed by godId and pos. Baptizing and enchanting run in two stages: a payment request
 * answered with a targetId, then a claim that either saves or cancels it. ConsumeItem is needed
 * while this module loads, because field tables are built in the extends clauses, so godEquip must
 * not come to import from here.
 */
import { ConsumeItem } from './godEquip';
import { GodArmBean, GodInfo, GodPictorialInfo } from './godRecords';
import { SimpleItem } from './itemRecords';
import { amount, chosen, claim, i32, i64, list, msg, payment, place, rec } from './wire';

// Arms

export class GodArmGroup extends rec({ modelId: list(i32), compoundModelId: i32 }) {}
/**
 * The list is called modelIds here but modelId in GodArmGroup, so an object built for one cannot
 * be passed on as the other.
 */
export class ReqGodArmCompoundMsg extends payment(227203, { modelIds: list(i32), compoundModelId: i32 }) {}
/**
 * Since the raising of a worn arm ends here too, a handler cannot take this message as proof that
 * ReqGodArmCompoundMsg was sent.
 */
export class ResGodArmCompoundMsg extends msg(227103, { modelId: i32, items: list(SimpleItem) }) {}
export class ReqGodArmOneKeyCompMsg extends payment(227204, { groups: chosen(list(GodArmGroup)) }) {}
/**
 * Results and statuses come in separate lists, with nothing but position to link an entry of
 * modelIds to one of status.
 */
export class ResGodArmOneKeyCompMsg extends msg(227104, {
  modelIds: list(i32),
  items: list(SimpleItem),
  status: list(i32),
}) {}
export class ReqGodArmOnekeyInlayMsg extends claim(227208, { godId: i64 }) {}
export class ResGodArmOnekeyInlayMsg extends msg(227108, { godId: i64, godArms: list(GodArmBean) }) {}
export class ReqGodArmBaptizeMsg extends payment(227201, { modelId: i32, godId: i64, pos: i32 }) {}
/**
 * The save and cancel requests do not send targetId back, so the server has to remember it between
 * the two stages.
 */
export class ResGodArmBaptizeMsg extends msg(227101, { modelId: i32, godId: i64, pos: i32, targetId: i32 }) {}
export class ReqGodArmEnchantmentMsg extends payment(227202, { modelId: i32, godId: i64, pos: i32 }) {}
export class ResGodArmEnchantmentMsg extends msg(227102, {
  modelId: i32,
  godId: i64,
  pos: i32,
  targetId: i32,
}) {}
export class ReqGodArmEnchantmentSaveMsg extends claim(227205, { modelId: i32, godId: i64, pos: i32 }) {}
/**
 * Can arrive without a ReqGodArmEnchantmentSaveMsg before it, because an enchantment paid for with
 * arms ends in this message as well.
 */
export class ResGodArmEnchantmentSaveMsg extends msg(227105, {
  modelId: i32,
  godId: i64,
  pos: i32,
  targetId: i32,
}) {}
export class ReqGodArmInlayMsg extends claim(227206, { godId: i64, modelId: i32, pos: i32 }) {}
export class ResGodArmInlayMsg extends msg(227106, { godId: i64, godArm: GodArmBean }) {}
export class ReqGodArmUnloadMsg extends claim(227207, { godId: i64, pos: i32 }) {}
export class ResGodArmUnloadMsg extends msg(227107, { godId: i64, pos: i32 }) {}
export class ReqGodArmOnekeyUnloadMsg extends claim(227209, { godId: i64 }) {}
export class ResGodArmOnekeyUnloadMsg extends msg(227109, { godId: i64 }) {}
export class ReqGodArmSaveMsg extends claim(227210, { modelId: i32, godId: i64, pos: i32 }) {}
export class ResGodArmSaveMsg extends msg(227110, { modelId: i32, godId: i64, pos: i32, targetId: i32 }) {}
/** Raises a worn arm, which is the first of the list. Answered like a composition. */
export class ReqGodArmUpLvMsg extends payment(227214, {
  godId: i64,
  pos: i32,
  modelIds: chosen(list(i32)),
}) {}
/** Answered like the saving of an enchantment. */
export class ReqGodArmEnchantByArmsMsg extends payment(227215, {
  modelId: i32,
  godId: i64,
  pos: i32,
  consumeItems: chosen(list(ConsumeItem)),
}) {}

// Runes and transfer

export class ReqGodHighTransferMsg extends payment(226204, { godId: i64, costGodIds: chosen(list(i64)) }) {}
/**
 * Differs from ReqGodHighTransferMsg in the code alone, 226202 against 226204, so the fields give
 * no hint when the two are mixed up.
 */
export class ReqGodTransferMsg extends payment(226202, { godId: i64, costGodIds: chosen(list(i64)) }) {}
export class ResGodTransferMsg extends msg(226102, {
  state: i32,
  godId: i64,
  costGodIds: list(i64),
  detail: list(GodInfo),
  pictorial: list(GodPictorialInfo),
  items: list(SimpleItem),
}) {}
export class RuneSelect extends rec({ star: place, modelId: i32 }) {}
export class ReqSelectRuneMsg extends claim(226201, { godId: i64, runes: list(RuneSelect) }) {}
export class ResSelectRuneMsg extends msg(226101, { godId: i64, runes: list(RuneSelect) }) {}
export class ReqGodBackMsg extends payment(226203, { godId: i64 }) {}
export class ResGodBackMsg extends msg(226103, { state: i32, godId: i64, items: list(SimpleItem) }) {}
export class ReqGodArmBaptizeCancelMsg extends claim(227211, { modelId: i32, godId: i64, pos: i32 }) {}
export class ReqGodArmEnchantmentCancelMsg extends claim(227212, { modelId: i32, godId: i64, pos: i32 }) {}
/**
 * Takes a model and a count but no godId or pos, so it cannot point at the arm in a certain god's
 * place.
 */
export class ReqGodArmDecomposeMsg extends payment(227213, { modelId: i32, num: amount }) {}
export class ResGodArmBaptizeCancelMsg extends msg(227111, { modelId: i32, godId: i64, pos: i32 }) {}
export class ResGodArmEnchantmentCancelMsg extends msg(227112, { modelId: i32, godId: i64, pos: i32 }) {}
export class ResGodArmDecomposeMsg extends msg(227113, { items: list(SimpleItem) }) {}
