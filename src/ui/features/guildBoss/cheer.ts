import { ResPath } from '../../../core/resPath';
import { GuildBossProtoMgr } from '../../../data/config/guild/guildBossProtoMgr';
import { q_item } from '../../../data/config/itemTables';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { lang } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';

const Prompt = { notThisJob: 111049, coolingDown: 28038 } as const;

export const iconOf = (itemId: number) => ResPath.getGoodsIcon(q_item.get(itemId)?.q_icon_id ?? '');

/** What the button that cheers says, as HTML. */
export function cheerTitle(): string {
  const { chearCd } = services.data.GuildBossNode;
  if (chearCd > 0) return `${lang('111069')} (${toDateTime(chearCd)})`;
  const [itemId, count] = GuildBossProtoMgr.Instance.cheerCost;
  return `<img src="${fullVerPath(iconOf(itemId))}" width="40" height="40" align="middle"/>${count} ${lang('111069')}`;
}

export function onCheerClick(): void {
  const node = services.data.GuildBossNode;
  if (node.cheerJobLimit) services.showPrompt(Prompt.notThisJob);
  else if (node.chearCd > 0) services.showPrompt(Prompt.coolingDown);
  else if (!node.enoughActCheer) services.floatTip(lang('107102'));
  else node.ReqSeasonBossCheer();
}
