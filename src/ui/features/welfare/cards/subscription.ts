/*
 * Works out what is shown and sold for the two monthly privileges. A function key picks one of two
 * constant descriptions, which hold the record id, picture, text keys, config lookup and request.
 * subscriptionOf joins that description with the server's record and the payment settings into one
 * plain object. The object is a snapshot, so callers have to ask for a new one after each reply.
 */
import { GameConfig } from '../../../../core/gameConfig';
import { SubscribeProtoMgr } from '../../../../data/config/rechargeProtoManager';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { cfg } from '../../../../framework/cfg';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { numberPairs, split } from '../../../../framework/utils/text';
import { headPicture } from '../parts';

/** Values of the setting `subscribeType`. */
export const SubscribeType = { purchase: 1, subscription: 2 } as const;

const ANGEL_FUNCTION = 3011;
const HELD = 2;
/**
 * Added to the key of the terms outside iOS: the channel "onestore" turns 204001 into 204001one. A
 * channel that isn't listed adds nothing.
 */
const CHANNEL_SUFFIX: Readonly<Record<string, string>> = { sam: 'sam', onestore: 'one' };

const tables = SubscribeProtoMgr.Instance;
const ANGEL = {
  id: 1,
  picture: 'hd_tszf_pic',
  conds: '204006',
  terms: '204001',
  iosTerms: '204003',
  // A function, so that the row is looked up at each use and not while the module loads.
  row: () => tables.getAnglePlgCfg(),
  ask: () => services.data.BlessNode.reqAngelPrivilege(),
};
const GOD: typeof ANGEL = {
  id: 2,
  picture: 'hd_zscf_pic',
  conds: '204007',
  terms: '204002',
  iosTerms: '204004',
  row: () => tables.getGodPlgCfg(),
  ask: () => services.data.BlessNode.reqGodPrivilege(),
};

/**
 * Every key but the angel's gives the god's privilege, 0 and unknown ones included.
 */
const blessingOf = (funcKey: number) => (funcKey === ANGEL_FUNCTION ? ANGEL : GOD);

export const askForSubscription = (funcKey: number): void => blessingOf(funcKey).ask();

/** What the panel shows of a monthly privilege; nothing until the server has told of it. */
export function subscriptionOf(funcKey: number) {
  const blessing = blessingOf(funcKey);
  const record = services.data.BlessNode.getData().getInfo(blessing.id);
  if (!record) return undefined;
  const row = blessing.row();
  const type = Number(cfg.subscribeType) || 0;
  const renews = type === SubscribeType.subscription;
  // A subscription and a purchase are separate products, so id, price and recharge type must all
  // follow the same mode. Without a config row the id falls back to 0.
  const rechargeId = (renews ? row?.q_sub_recharge_id : row?.q_recharge_id) ?? 0;
  const isHeld = record.state === HELD;
  const price = showMoneyTxtById(rechargeId);
  // The button's title before and after buying. A subscription sets the price into a text, a
  // purchase shows the bare price.
  const [offered, held] = renews ? [lang('204005', price), lang('204011')] : [price, lang('hasbuyed')];
  return {
    type,
    isHeld,
    rechargeId,
    rechargeType: renews ? row?.q_sub_recharge_type : row?.q_recharge_type,
    buyTitle: isHeld ? held : offered,
    hasRecoverButton: renews && GameConfig.IS_ON_IOS,
    bg: headPicture(blessing.picture),
    content: renews ? termsOf(blessing) : '',
    conds: split(lang(blessing.conds), ','),
    rewards: numberPairs(row?.q_reward),
    expireTime: Number(record.expireTime),
  };
}

/**
 * The channel counts only outside iOS, where the key has no suffix. Text 204013 is added only if
 * the settings hold an address named renewUrl.
 */
function termsOf({ terms, iosTerms }: typeof ANGEL): string {
  const key = GameConfig.IS_ON_IOS ? iosTerms : terms + (CHANNEL_SUFFIX[cfg.subscribeChannel ?? ''] ?? '');
  return lang(key) + (addressOf('renewUrl') ? lang('204013') : '');
}

/** Where a link of the terms leads, by its name. */
export function addressOf(name: string): string {
  // The setting is untyped, so a missing name or a value that isn't a string counts as no address.
  const address = ((cfg.subscribeParam ?? {}) as Record<string, unknown>)[name];
  return typeof address === 'string' ? address : '';
}
