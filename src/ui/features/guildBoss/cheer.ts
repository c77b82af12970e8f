/*
 * Supplies the title and the offer for the button that cheers against the guild's boss. Both read
 * GuildBossNode when called, so the title has to be fetched again for its countdown to move.
 */
import { GuildBossProtoMgr } from '../../../data/config/guild/guildBossProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { lang } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';
import { ResGuildAloneGuildInfoMsg } from '../../../protocol/guild';
import type { Offer } from '../../framework/offers';

const Prompt = { notThisJob: 111049, coolingDown: 28038 } as const;

/** What the button that cheers says, as HTML. */
export function cheerTitle(): string {
  const { chearCd } = services.data.GuildBossNode;
  // While the wait runs, the time left takes the place of the price.
  if (chearCd > 0) return `${lang('111069')} (${toDateTime(chearCd)})`;
  const [itemId, count] = GuildBossProtoMgr.Instance.cheerCost;
  return `<img src="${fullVerPath(itemIconUrl(itemId))}" width="40" height="40" align="middle"/>${count} ${lang('111069')}`;
}

export function cheerOffer(): Offer {
  const node = services.data.GuildBossNode;
  // The first reason that holds is the one told, in the order job, rest, wait, activity. If none
  // holds, whyNot ends as false and the cheer may go ahead.
  return {
    told: ResGuildAloneGuildInfoMsg,
    whyNot:
      (node.cheerJobLimit && Prompt.notThisJob) ||
      (node.isResting && lang('guildBossRests')) ||
      (node.chearCd > 0 && Prompt.coolingDown) ||
      (!node.enoughActCheer && lang('107102')),
    does: () => node.ReqSeasonBossCheer(),
  };
}
