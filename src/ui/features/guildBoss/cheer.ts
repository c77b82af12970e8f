import { GuildBossProtoMgr } from '../../../data/config/guild/guildBossProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { lang } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';

const Prompt = { notThisJob: 111049, coolingDown: 28038 } as const;

/** What the button that cheers says, as HTML. */
export function cheerTitle(): string {
  const { chearCd } = services.data.GuildBossNode;
  if (chearCd > 0) return `${lang('111069')} (${toDateTime(chearCd)})`;
  const [itemId, count] = GuildBossProtoMgr.Instance.cheerCost;
  return `<img src="${fullVerPath(itemIconUrl(itemId))}" width="40" height="40" align="middle"/>${count} ${lang('111069')}`;
}

export function onCheerClick(): void {
  const node = services.data.GuildBossNode;
  if (node.cheerJobLimit) services.showPrompt(Prompt.notThisJob);
  else if (node.chearCd > 0) services.showPrompt(Prompt.coolingDown);
  else if (!node.enoughActCheer) services.floatTip(lang('107102'));
  else node.ReqSeasonBossCheer();
}
