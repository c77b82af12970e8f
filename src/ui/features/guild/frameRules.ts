import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { lang } from '../../../framework/utils/lang';
import { guildMoneys } from '../../common/guildWar/guildMoneys';
import type { FrameRules } from '../../framework/pages/frameRules';
import { hasGuild } from '../../framework/utils/playerState';

const SHOP_TAB = 4;
/** Where the shop's page lists the guild's shop. */
const SHOP_PLACE = [1, 4] as const;
const FINDING_HELP = 25;

/** Without a guild there is one way: to find one. It is drawn as the last tab, and opens the first. */
export const guildRules: FrameRules = {
  prepare(args) {
    if (!hasGuild()) args.openFootIndex = 0;
  },
  info: data => data.GuildData,
  changes: ['onGuild', 'onChangBoss', 'onChangeShop'],
  changesRedraw: ['foot', 'title'],

  title(tab) {
    if (!hasGuild()) return { title: lang('106'), helpkey: FINDING_HELP };
    const shop = tab === SHOP_TAB ? ModeTextProtoManager.Instance.get_shop_data(...SHOP_PLACE) : undefined;
    return shop && { title: shop.name, helpkey: shop.helpKey };
  },
  moneys: guildMoneys,

  describeTab: (index, names) => (index === names.length - 1 ? { hasRP: false } : {}),
  shownTabs: tabs => (hasGuild() ? tabs : tabs.slice(-1).map(tab => ({ ...tab, index: 0 }))),
};
