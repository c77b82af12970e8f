/*
 * Adds friend points, a counter and parting to the common list of people. Each refresh first lets
 * the base class fetch, sort and draw the friends, then renews the counter, the buttons below and
 * the red mark. Points go out as requests for one friend or for all at once, and parting goes
 * through a dialog that gets the ticked friends.
 */
import { ResPath } from '../../../core/resPath';
import { FRIENDSHIP } from '../../../data/config/currencies';
import { q_item } from '../../../data/config/itemTables';
import { type RelationInfo, RelationType } from '../../../data/nodes/society/relationInfo';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import { GREY } from '../../../platform/node';
import {
  ReqGetFpPointsMsg,
  ReqGiveFpPointsMsg,
  ReqOneKeyGetGiveMsg,
  ResRelationListMsg,
} from '../../../protocol/relations';
import { setFittingTitle } from '../../common/buttonTitle';
import { onOffer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { link_Click } from '../../framework/utils/links';
import type { PageSociety } from '../../packages/PageSociety';
import { AbstractTab, type Click } from './abstractTab';
import type { PlayerRow } from './playerRow';

type Panel = View<(typeof PageSociety)['components']['MyFriendPanel']>;

/**
 * `global` is the key of the configured limit, and `otherwise` is used when there is no such
 * value.
 */
const MOST_FRIENDS = { global: 1000302, otherwise: 50 };
const POINTS_WAIT = 1450;
/** The altar, where friend points pay for summons. */
const ALTAR = 'Panel_101_101';

const Way = { give: 0, take: 1 } as const;

const send = (request: object) => MsgDispatcher.Instance.sendNetData(request);

/** Who is there comes first, the stronger before the weaker; then who has left, the last one first. */
export function byPresence({ roleInfo: a }: RelationInfo, { roleInfo: b }: RelationInfo): number {
  // A positive result puts `b` first. Of two who are there, powers 500 and 900 give 400, so the
  // 900 leads; of two who have left, times 100 and 200 give 100, so the later one leads. The times
  // are bigints, and `sort` needs a number.
  return (
    b.isOnline - a.isOnline || (a.isOnline ? b.fightPower - a.fightPower : Number(b.offline - a.offline))
  );
}

const mayGive = (info: RelationInfo) => info.fpPointsTo < services.data.SociData.max_giveCnt;
/**
 * Taking needs points from this friend and something left of the player's own count, so one
 * friend's button can go grey because of the others.
 */
const mayTake = (info: RelationInfo) => info.fpPointsFrom > 0 && services.data.SociData.m_leftFPCnt > 0;

/** The player's friends, and the points that they give each other. */
export class FriendTab extends AbstractTab {
  protected readonly type = RelationType.friends;
  protected readonly source = 41;

  constructor(
    private readonly panel: Panel,
    private readonly click: Click,
  ) {
    super(panel.m_friendList, panel.m_hadFriend);
    panel.m_noText.text = lang('102103');
    setFittingTitle(panel.m_addFri, lang('2413'));
    setFittingTitle(panel.m_addFriCopy, lang('2413'));
    setFittingTitle(panel.m_oneKey, lang('2414'));
    setFittingTitle(panel.m_delFri, lang('delfriend'));
    panel.m_bt_zh.m_n2.text = lang('100113');
    // One friend to whom points can be given, or from whom they can be taken, is enough for the
    // button to work.
    onOffer(panel.m_oneKey, () => ({
      told: ResRelationListMsg,
      whyNot: ![...this.dicData.values()].some(info => mayGive(info) || mayTake(info)) && lang('noMoreToday'),
      does: () => send(new ReqOneKeyGetGiveMsg()),
    }));
    click(panel.m_delFri, () => this.delFriend());
    click(panel.m_bt_zh, () => link_Click(ALTAR));
  }

  override refreshSelf(withEffect = false, clears = false): void {
    super.refreshSelf(withEffect, clears);
    const most = services.globalValue(MOST_FRIENDS.global) ?? MOST_FRIENDS.otherwise;
    const count = `[color=#00ff00]${this.dicData.size}[/color]/${most}`;
    // Stays blank until the list is known, so that nobody reads a 0 that only means that no answer
    // has come. Three friends and a limit of 50 give 3/50.
    this.panel.m_friNumText.ubb = this.isKnown ? count : '';
    this._setButtonState();
    this._freshRP();
  }

  /**
   * Apart from the refresh, because `PageSoci` also calls it when only the red marks change.
   */
  _freshRP(): void {
    this.panel.m_oneKey.m_n7.visible = services.data.RPData.hasRP(POINTS_WAIT);
  }

  protected override prepare(infos: RelationInfo[]): RelationInfo[] {
    return infos.sort(byPresence);
  }

  protected override renderList(info: RelationInfo, row: PlayerRow): void {
    // Has to come first: `drawPlayer` writes the name afresh and hides both point buttons. Run
    // later, it would wipe out the title and hide what `offer` shows; run first, it also keeps the
    // title from piling up when a row is drawn again.
    super.renderList(info, row);
    const { id, fanTitle } = info.roleInfo;
    if (fanTitle) row.m_name.text += ` [${fanTitle}]`;
    this.offer(row.m_bt_song, Way.give, mayGive(info), new ReqGiveFpPointsMsg({ toRoleId: id }));
    this.offer(row.m_bt_shou, Way.take, mayTake(info), new ReqGetFpPointsMsg({ oRoleId: id }));
  }

  protected override chooseItem(info: RelationInfo, row: PlayerRow): void {
    super.chooseItem(info, row);
    // The base class changes only the row, so the buttons below the list must follow here.
    this._setButtonState();
  }

  /**
   * Sets up one point button of a row. What is not possible now stays visible, but grey and deaf
   * to taps. Both states are written at each drawing, so that a button can come back to life.
   */
  private offer(button: PlayerRow['m_bt_song'], way: number, isPossible: boolean, request: object): void {
    const points = q_item.find(FRIENDSHIP);
    if (points) button.m_icon.url = ResPath.getGoodsIcon(points.q_icon_id);
    button.visible = true;
    button.m_type.selectedIndex = way;
    button.touchable = isPossible;
    button.saturation = isPossible ? 0 : GREY;
    this.click(button, () => send(request));
  }

  private _setButtonState(): void {
    // The two buttons take turns: without a tick one can add friends, with at least one tick one
    // can part from them.
    this.panel.m_addFri.visible = !this.chooseDic.size;
    this.panel.m_delFri.visible = this.chooseDic.size > 0;
  }

  private delFriend(): void {
    if (!this.chooseDic.size) return;
    const { delFriends } = services.data.SociData;
    // The dialog gets an array of its own, so ticks changed later don't alter whom it asks about.
    openDialog(DialogWindowType.DeleteFriendTips, {
      type: this.type,
      roleInfos: this.ChoosedInfos,
      delFriends,
    });
  }
}
