/*
 * Holds the special conditions that `FuncOpenData.funcHasOpen` looks up by function id. It asks
 * the first table after the shields and the channel's hidden functions, and the second after the
 * inner activities. A rule found there gives the final answer, so the later checks for activity
 * panels and paid functions are skipped, and a rule must name such needs itself. Rules read
 * settings and other nodes afresh at each question and store nothing.
 */
import { GameConfig } from '../../../core/gameConfig';
import { cfg, isOn, type Setting } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { CopyTypeName } from '../../config/copyTypeName';
import { q_funcopen } from '../../config/qFuncopenProtoManger';
import { q_share } from '../../config/sharingTables';
import { SIA_API } from '../welfare/siaApi';
import type { FuncOpenData } from './funcOpenData';
import { ABYSS_FUNCTIONS, SecretKeys } from './functionLists';

/** Says whether a function is open. `state` is what the server said. */
type Rule = (state: boolean, functions: FuncOpenData, id: number) => boolean;

/**
 * The row of `q_share` that holds the level limit; without it the limit below applies.
 */
const LEVEL_LIMIT_OF_GIFTS = 1002;
const USUAL_LEVEL_LIMIT = 50;

/**
 * An unset value becomes "undefined" and so doesn't count as released.
 */
const isReleased = () => String(cfg.auditState) === '0';
const isOneOrTwo = (setting: Setting | undefined) => ['1', '2'].includes(String(setting));

/** What the publishing channel offers. */
const channel = () =>
  (cfg.zandroParam ?? {}) as Partial<
    Record<'shareFunc' | 'likeFunc' | 'accountBindFunc' | 'lineFunc', unknown>
  >;

const withSponsorship: Rule = state => state && SIA_API.hasOpen;
/**
 * Leaves the server's state out: the target activity alone decides.
 */
const withTarget: Rule = (_, _functions, id) => services.data.ActivityNode.isTargetOpen(id);
const withPayment: Rule = state => state && GameConfig.ios_pay_enabled;
/**
 * The calendar is asked last, for an order that the server has opened and that can be paid.
 */
const secretOrder: Rule = (state, functions, id) =>
  state && GameConfig.ios_pay_enabled && functions.calendar.isOpen(id);

/** Zones of the abyss open by how far the player has come in its main tower. */
const abyss: Rule = (state, _functions, id) => {
  const { q_needabyss = 0, q_needabyss2 = 0 } = q_funcopen.get(id) ?? {};
  if (!q_needabyss && !q_needabyss2) return state;
  const passed = services.data.AbyssNode.getAbyssInfo(CopyTypeName.copyChasm)?.passedfloor ?? 0;
  // With `q_needabyss2` the floor alone counts: at 30, a player who has passed 29 is refused even
  // with state 1. With just `q_needabyss`, either the server's word or the floor is enough.
  return q_needabyss2 ? passed >= q_needabyss2 : state || passed >= q_needabyss;
};

/**
 * Gives several functions one rule; the rule gets the id to tell them apart.
 */
const sameFor = (ids: readonly number[], rule: Rule) => Object.fromEntries(ids.map(id => [id, rule]));

/** Functions whose opening takes more than the server's word. */
export const openRules: Readonly<Record<number, Rule>> = {
  107: state => state && services.data.CharactorInfo.guanzhiLv > 0,
  // Asks for the zones through `funcHasOpen`, so a zone that is hidden doesn't count. Its own
  // state is ignored.
  157: (_, functions) => ABYSS_FUNCTIONS.some(id => functions.funcHasOpen(id)),
  186: (state, functions) => state || functions.funcHasOpen(1864),
  188: state => state && isReleased(),
  // 201 is also on the list of activity panels, but this rule comes first: an activity or the
  // state is enough.
  201: (state, functions) => functions.hasActivity(201) || state,
  1201: state => {
    const limit = Number(q_share.get(LEVEL_LIMIT_OF_GIFTS)?.q_value ?? USUAL_LEVEL_LIMIT);
    // The limit itself is excluded: with 50, level 49 still has the function and level 50 doesn't.
    return state && GameConfig.IS_MINI_GAME && services.data.CharactorInfo.level < limit;
  },
  // `hasGrowup` goes through the welfare entries and asks for each in turn, so the cheap checks
  // stand before it.
  1294: (state, functions) => state && isReleased() && functions.hasGrowup(),
  1817: state => state && isReleased() && !!cfg.PublicAcc,
  1818: state => state && !!cfg.downLoadIcon,
  1819: state => state && isOn(cfg.advertAppDownLoad) && Number(GameConfig.isGameLobby) !== 1,
  1821: withPayment,
  2001: state => state && services.data.GiftPackNode.hasSeries,
  3001: state => state && !!services.data.ActivityNode.SevenDTargetID,
  8010: state => state && !!services.data.ActivityNode.homerID,
  13002: state => state && GameConfig.enableBreakSiege,
  14001: state => state && !!channel().shareFunc,
  14002: state => state && !!channel().likeFunc,
  14003: state => state && !!channel().accountBindFunc,
  14004: state => state && isReleased() && !!channel().lineFunc,
  14005: state => state && isOneOrTwo(cfg.enableFBDiscord),
  ...sameFor(SecretKeys, secretOrder),
  ...sameFor([1291, 1292, 1293], withTarget),
  ...sameFor(ABYSS_FUNCTIONS, abyss),
  ...sameFor([15001, 15002, 15003], withSponsorship),
};

/** The same for functions that may be those of an inner activity: then only that counts. */
export const lateOpenRules: Readonly<Record<number, Rule>> = {
  // Leads back into `funcHasOpen` for 3010, which has no rule in either table, so the questions
  // end there.
  3009: (state, functions) => state && functions.hasCommonActivity(),
  3011: state => state && isOneOrTwo(cfg.subscribeType),
  3012: state => state && isOneOrTwo(cfg.subscribeType),
};
