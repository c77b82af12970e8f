/*
 * Draws the part of the window that belongs to a devil, and hides it for other openings. refresh
 * fills in what stays the same for an opening, while tick redraws the tickets and the two
 * countdowns: by the second, on news about tickets, and after a call for friends. The favoured god
 * comes from a running event if there is one, otherwise from the pool of the boss.
 */
import { DevilComingProtoManager } from '../../../data/config/devil/devilComingProtoManager';
import { DEVIL_TICKET } from '../../../data/config/devil/devilTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { fillZero, split } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { ResTicketInfoMsg } from '../../../protocol/devilBefall';
import { godItemUI } from '../../framework/icons/heroIcon';
import { setTextScale } from '../../framework/utils/styling';
import { Panel, panelOf } from './panels';
import { WindowPart } from './windowPart';

const CURRENCY_PROPERTY = 1000000;
const CALL_TOO_SOON = 104023;
const NAME_WIDTH = 178;

/** The god who is strong against this devil, and two lines on what he brings; an empty one isn't shown. */
type FavouredGod = readonly [modelId: number, first: string, second: string];

/** Beside a devil: the favoured god, the player's tickets, and the call for friends. */
export class DevilPanel extends WindowPart {
  override initLogic(): void {
    const { m_ticket, m_callFriend } = this.ui.m_devil;
    this.offers(m_ticket, () => services.data.DevilNode.tickets, m_ticket.m_add);
    this.click(m_callFriend, () => this.callFriends());
    this.listen(ResTicketInfoMsg, () => this.tick());
    // The timer keeps running while the panel is hidden; tick then returns at once.
    this.every(SECOND, () => this.tick());
  }

  refresh(): void {
    const { m_devil } = this.ui;
    m_devil.visible = panelOf(this.opening) === Panel.devil;
    if (!m_devil.visible) return;
    m_devil.m_ticket.m_icon.url = itemIconUrl(DEVIL_TICKET);
    this.drawGodTip(favouredInEvent() ?? favouredAgainst(this.opening.args.boss?.uniqueId));
    this.tick();
  }

  private drawGodTip(favoured: FavouredGod | undefined): void {
    const { m_godTip } = this.ui.m_devil;
    m_godTip.visible = !!favoured;
    if (!favoured) return;
    // The first entry is the god, the rest are the texts for the two rows.
    const [modelId, ...lines] = favoured;
    m_godTip.m_name.text = lang('201001');
    setTextScale(m_godTip.m_name, NAME_WIDTH);
    godItemUI(m_godTip.m_god, { modelId });
    [m_godTip.m_tip_1, m_godTip.m_tip_2].forEach((row, i) => {
      // An empty line hides its row, which is how a bonus with a rate of 0 drops out.
      row.visible = !!lines[i];
      row.m_desp.text = lines[i];
    });
  }

  private tick(): void {
    const { visible, m_ticket, m_time_s, m_callFriend } = this.ui.m_devil;
    if (!visible) return;
    const { DevilNode } = services.data;
    const most = DevilComingProtoManager.Instance.getTickMax();
    m_ticket.m_num.html = UBB2HTML(`[color=#00FF00]${DevilNode.getTicketCount()}[/color]/${most}`);
    m_time_s.m_title.text = secondToTimeStr(DevilNode.getTicketLeftTime());
    m_callFriend.title = cooldown() > 0 ? secondToTimeStr(cooldown()) : lang('troopCallFriends');
  }

  private callFriends(): void {
    // Read once, so that the minutes and the seconds belong to the same moment: 125 left gives 2
    // and 5.
    const left = cooldown();
    if (left > 0) services.showPrompt(CALL_TOO_SOON, [fillZero(Math.floor(left / 60)), fillZero(left % 60)]);
    else services.data.DevilNode.reqAskFriend(this.opening.args.devilId);
    this.tick();
  }
}

/**
 * Rounded down, so with 0.6 of a second left the call is open already.
 */
const cooldown = () => Math.floor(services.data.DevilNode.askFriendCD);

function favouredInEvent(): FavouredGod | undefined {
  const event = services.data.DevilNode.getActivityInfo();
  if (!event) return undefined;
  const { specialAttFlag, attParams } = event.specialAttr;
  return [event.actGod, bonus(specialAttFlag, attParams[0]), bonus(CURRENCY_PROPERTY, event.currencyUpRate)];
}

function favouredAgainst(devilId: bigint | undefined): FavouredGod | undefined {
  // No boss, an unknown boss and a boss without a pool end as 0 alike, and then no god is shown.
  const poolId = devilId ? (services.data.DevilNode.getDevilBoss(devilId)?.poolMid ?? 0) : 0;
  if (poolId <= 0) return undefined;
  // Of several ids, as in '12;15', the first is shown.
  const [god] = split(DevilComingProtoManager.Instance.getBossByPool(poolId)?.q_enemy_god, ';');
  return [Number(god), lang('201002'), lang('201003')];
}

/**
 * Rates are hundredths of a percent: 1250 reads as 12.5%. A missing rate, or one of 0 or less,
 * gives an empty line.
 */
function bonus(property: number, rate = 0): string {
  if (rate <= 0) return '';
  return `${DevilComingProtoManager.Instance.getFightProperty(property)?.q_property_name ?? ''}${rate / 100}%`;
}
