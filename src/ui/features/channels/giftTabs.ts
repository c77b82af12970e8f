/*
 * The common page for gifts sorted into tabs; a subclass supplies the banner, tabs, gifts and the
 * calls that ask for, judge and claim them. Opening selects the first tab, displaying calls
 * `follow`, and `follow` must see to it that `redraw` runs when states arrive. From then on `type`
 * decides what is seen: `redraw` refreshes the tab slots and fills the list with that type's
 * gifts, and a tap on another tab changes it and redraws.
 */
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { GiftType, type PrivilegeGift } from '../../../data/config/welfare/qqGameProtoMgr';
import { PlayerDataNode } from '../../../data/nodes/player/playerDataNode';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { GiftState } from '../../../data/nodes/welfare/qqGameNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { numberPairs, rich } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { ActivityView } from '../../common/activities/activityView';
import { onTap } from '../../framework/buttonEffects';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { PageQQGame } from '../../packages/PageQQGame';

const View = layout(PageQQGame, 'QQGamePageCom', {
  land: 'm_vista',
  banner: 'm_bg',
  tabs: 'm_iconList',
  list: 'm_bodyList',
});

export type GiftTab = readonly [type: number, icon: string, title: string];

const SLOTS = 6;
/** The view leaves so much room for the head of a page, and at its end. */
const Margin = { top: 104, bottom: 14 } as const;

/** The gifts of a platform, a tab for each of their types. */
export abstract class GiftTabs extends page(View) {
  protected abstract readonly banner: string;
  /** Every opening begins with the first. */
  protected abstract readonly tabs: readonly GiftTab[];
  /**
   * May hold gifts of several types; `giftsOf` picks out those of one tab.
   */
  protected abstract readonly gifts: readonly PrivilegeGift[];
  /**
   * Holds 0 only until `onOpen` puts the first tab's type here.
   */
  private type = 0;

  /** Asks for the states, and sees to it that `redraw` follows them. */
  protected abstract follow(): void;
  protected abstract isGot(giftId: number): boolean;
  protected abstract isAllowGet(giftId: number): boolean;
  protected abstract claim(giftId: number): void;

  protected get node() {
    return services.data.QQGameData;
  }

  override initLogic() {
    const { banner, tabs, list } = this.ui;
    banner.url = ResPath.QQGame + this.banner + ResPath.FileType[1];
    // There are six slots whatever the number of tabs. With two tabs, slots 2 to 5 get undefined
    // and are drawn empty.
    tabs.itemRenderer = (index, slot) => this.drawTab(this.tabs.at(index), slot);
    list.rows<PrivilegeGift>((gift, row) => this.drawGift(gift, row));
    // The server tells only who asks that a new level has earned a gift.
    this.listen(PlayerDataNode.MSG_LEVEL_RISE, () => this.follow());
  }

  override onOpen() {
    // Takes the first number of the first tab. A subclass must therefore have at least one tab, or
    // this throws.
    [[this.type]] = this.tabs;
    // Until the server has answered, the rows of the last time stand there.
    if (this.ui.tabs.numItems) this.redraw();
  }

  override onDisplay() {
    this.follow();
  }

  /** Inside the welfare hub the page has a smaller room, without a head. */
  override onResize() {
    super.onResize();
    const view = this.View!;
    const room = view.parent;
    // Without a parent, or in a parent of zero or full design width, the ordinary size stands.
    if (!room?.width || room.width >= ScreenConfig.WINDOW_DESIGN_WIDTH) return;
    // Centres the view and pushes its head out above the room. In a room 600 wide and 800 high, a
    // view 720 wide goes to x -60 and y -104 with a height of 918, so it ends 14 below the room's
    // edge.
    view.setPosition((room.width - view.width) / 2, -Margin.top);
    view.height = room.height + Margin.top + Margin.bottom;
    // The hub has the same land.
    this.ui.land.visible = false;
  }

  protected redraw() {
    const isTaken = (gift: PrivilegeGift) => Number(this.isGot(gift.q_id));
    this.ui.tabs.numItems = SLOTS;
    // Gifts already taken go to the end, the others come by rising parameter, and equal parameters
    // by id. With 10 taken and 20 and 30 not, the order is 20, 30, 10. Sorting in place leaves
    // `gifts` as it was, since the filter has made a new array.
    this.ui.list.items = this.giftsOf(this.type).sort(
      (a, b) => isTaken(a) - isTaken(b) || a.q_parameter - b.q_parameter || a.q_id - b.q_id,
    );
  }

  private giftsOf(type: number | undefined) {
    return this.gifts.filter(gift => gift.q_type === type);
  }

  private stateOf({ q_id }: PrivilegeGift) {
    // Asked first, so a gift that is taken never shows as claimable, whatever `isAllowGet` says.
    if (this.isGot(q_id)) return GiftState.taken;
    return this.isAllowGet(q_id) ? GiftState.claimable : GiftState.notEarned;
  }

  private drawTab(tab: GiftTab | undefined, slot: ActivityView<'iconItem'>) {
    // An empty slot leaves type and icon undefined and the title blank. Its type then matches no
    // selection, so it is not highlighted either.
    const [type, icon, title = ''] = tab ?? [];
    slot.m_icon.visible = slot.touchable = !!tab;
    slot.m_icon.url = icon ? ResPath.QQGame + icon + ResPath.FileType[0] : '';
    slot.m_activityid.text = title;
    slot.m_n17.visible = slot.m_orangeBtn.visible = type === this.type;
    // Looks at the gifts of the slot's own type, so a tab that is not open can still show that
    // something waits there.
    slot.m_ResPoint.visible = this.giftsOf(type).some(gift => this.isAllowGet(gift.q_id));
    onTap(slot, () => {
      // Empty slots and the open tab ignore the tap, which spares a needless redraw.
      if (type === undefined || type === this.type) return;
      this.type = type;
      this.redraw();
    });
  }

  private drawGift(gift: PrivilegeGift, row: ViewOf<(typeof PageQQGame)['components']['GiftRow']>) {
    const { q_id, q_type, q_parameter: level, q_reward } = gift;
    const state = this.stateOf(gift);
    const isForLevel = q_type === GiftType.level;
    // The state's number serves directly as the controller's page, so the two must keep the same
    // order.
    row.m_c1.selectedIndex = state;
    rollRewards(row.m_list, numberPairs(q_reward));
    row.m_tip_0.html = isForLevel ? lang('qd0007', rich(warpColorStr(GlobalConst.DEEP_YELLOW, level))) : '';
    row.m_tip_1.text = isForLevel ? `${playerLevel()}/${level}` : '';
    row.m_list.y = isForLevel ? 54 : 32;
    row.m_button.y = isForLevel ? 80 : 52;
    row.m_button.m_n2.text = lang('132');
    // The state is the one from the time of drawing. A tap claims only if the gift was claimable
    // then, and a later change takes effect when `redraw` draws the row again.
    this.click(row.m_button, () => state === GiftState.claimable && this.claim(q_id));
  }
}
