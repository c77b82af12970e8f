/*
 * Supplies the pieces that statue views share: drawing the holder of a statue, looking that holder
 * up, the wait before the next challenge and the offer of more tickets. The last two read the
 * grabStatue data afresh on each call, so a result that is kept does not follow later changes.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { CutName } from '../../../core/playerName';
import { GbsProtoMgr, GbsSetting } from '../../../data/config/copies/gbsProtoMgr';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { ticketOffer } from '../../../data/nodes/ticketOffer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondsUntil } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import { ResStatueInfoMsg } from '../../../protocol/statue';
import { drawRoleHead, THAT_IS_YOU } from '../../common/players/roleHead';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import type { Offer } from '../../framework/offers';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import type { PageDailyCopy } from '../../packages/PageDailyCopy';

type Components = (typeof PageDailyCopy)['components'];
export type GbsView<Name extends keyof Components> = View<Components[Name]>;

const FROM_STATUES = 43;

export function drawHolder(view: GbsView<'RecordItem' | 'ChallengeTop'>, who: RoleInfo): void {
  drawRoleHead(view.m_head, who);
  view.m_name.text = CutName(who.name);
  view.m_power.m_Power.text = String(who.fightPower);
  setGuildItem(view.m_guild, CutName(who.guildName), who.guildBadge);
  setGMIcon(view.m_gm, who.officeRank);
}

export function lookAt({ id }: RoleInfo): void {
  // Handed on as `chatCb`, so the two dialogs stay open while the player is looked up and close
  // only if that callback is run.
  const beforeChat = () => {
    closeDialogByType(DialogWindowType.GbsRecordDlg);
    closeDialogByType(DialogWindowType.GbsChallengeDlg);
  };
  // The player's own id is answered with a prompt and never reaches the lookup.
  if (id === services.data.CharactorInfo.personId) services.showPrompt(THAT_IS_YOU);
  else CheckPlayer(id, FROM_STATUES, { chatCb: beforeChat });
}

export const secondsToWait = () => secondsUntil(services.data.grabStatue.getData().challengeTime);

export function tickets(): Offer {
  const statues = services.data.grabStatue;
  const tables = GbsProtoMgr.Instance;
  const bought = statues.getData().boughtTickets;
  // With 5 for sale in the tables and 2 already bought, 3 are left; the same number goes into the
  // message below.
  const left = tables.getCfgValue(GbsSetting.ticketsForSale) - bought;
  return ticketOffer({
    told: ResStatueInfoMsg,
    bought,
    left,
    // One flat price from the tables, whatever has been bought before.
    priceAfter: () => tables.getCfgValue(GbsSetting.ticketPrice),
    buy: count => statues.reqBuyTickets(count),
    soldOut: lang('statueSoldOut'),
    msg: lang('statueTicketsForSale', left),
    title: lang('102161'),
  });
}
