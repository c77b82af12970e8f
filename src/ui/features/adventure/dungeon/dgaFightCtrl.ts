/*
 * Runs the controls over a dungeon floor and links the scene, the server's messages and the
 * dialogs. The scene gets this object as its host; a touched boss, event or door ends in a dialog
 * or a request. The listeners set up in `follow` redraw the title, items, fight god and red points
 * from the shared dungeon node, not from values kept here. While a fight is shown, the reactions
 * that would close windows or touch the map hold back.
 */
import { closeAll, closeDialogByType } from '../../../../core/dialogs';
import { fights } from '../../../../core/fights';
import { GameConfig } from '../../../../core/gameConfig';
import { ResPath } from '../../../../core/resPath';
import {
  DgaEventType,
  EVENT_DONE,
  q_dungeon_shop_item,
  q_dungeon_task,
} from '../../../../data/config/adventure/dgaProtoMgr';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { funcHasOpen, getFuncName } from '../../../../data/config/qFuncopenProtoManger';
import { DgaNode, DgaTaskState } from '../../../../data/nodes/adventure/dgaNode';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import type { DgaHost } from '../../../../fight/explore/dungeon/dgaScene';
import { DgaSceneMsg } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { DgaSceneUtil, fightGod } from '../../../../fight/explore/dungeon/dgaSceneUtil';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { Message } from '../../../../framework/message';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import type { DisplayNode } from '../../../../platform/node';
import * as wire from '../../../../protocol/dungeon';
import { ResRedPointInfoMsg } from '../../../../protocol/redPoint';
import { ResBreakFightFlgMsg, ResSglZoneGodsAbilityMsg } from '../../../../protocol/zoneFight';
import { drawGod } from '../../../common/godIcons';
import { createCommand } from '../../../framework/composite';
import { godItemUIDead } from '../../../framework/icons/heroIcon';
import { layout } from '../../../framework/layout';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { link_Click } from '../../../framework/utils/links';
import {
  setBrowsScreenBottom,
  setBrowsScreenLeft,
  setBrowsScreenRight,
} from '../../../framework/utils/placing';
import { SetProcessRect } from '../../../framework/utils/styling';
import { PageDungeon } from '../../../packages/PageDungeon';
import { ExploreCtrl } from '../exploreCtrl';
import { DgaSoulBuffEffect, DgaSoulsEffect } from '../souls/flyingSouls';
import { SOULS_LOOK, SoulView } from '../souls/soulModes';
import { carryOut, serveEvent } from './dgaEvents';
import { DgaShopIconEffect } from './dgaShopIconEffect';
import { DgaUtils, drawDgaItem, dungeon, healthOf, ShopKind } from './dgaUtils';
import { changeSwitchFlg, isSkipping, setSwichFlag } from './skipSwitch';

const View = layout(PageDungeon, 'DgaFight', {
  headBack: 'm_backBg',
  name: 'm_Name',
  head: 'm_HeadLeftCom',
  leave: 'm_LeavePageBox',
  help: 'm_wenhaoBox',
  menu: 'm_menu',
  secretOrder: 'm_secretOrder',
  souls: 'm_soul_force',
  gods: 'm_god',
  godCard: 'm_godCard',
  firstItem: 'm_item_0',
  secondItem: 'm_item_1',
  joystick: 'm_joystick',
  skip: 'm_switch',
});

const HELP = 63;
const SECRET_ORDER = 807;
/**
 * The keys must be names of parts in `View`, because `initLogic` looks each of them up in `ui` to
 * place it.
 */
const FROM_BOTTOM = {
  souls: -133,
  gods: -137,
  joystick: -99,
  firstItem: -389,
  secondItem: -389,
  godCard: -368,
  skip: -279,
};
const FROM_RIGHT = { menu: 2, secretOrder: -3 };
/** Milliseconds from the map's coming to the events that go on by themselves, and from there to the items among them. */
const AUTO_DELAY = { events: 1000, item: 300 };
const MODAL = { isModal: true };

/** The controls over a floor of the dungeon. */
export class DgaFightCtrl extends ExploreCtrl<ReturnType<typeof View.parts>> implements DgaHost {
  private static instance?: DgaFightCtrl;

  /**
   * Made on first use and kept from then on.
   */
  static get Instace(): DgaFightCtrl {
    return (DgaFightCtrl.instance ??= createCommand(DgaFightCtrl));
  }

  /**
   * Reads the field rather than `Instace`, so that asking doesn't create the controls. Before
   * their first use the answer is false.
   */
  static get isActive(): boolean {
    return !!DgaFightCtrl.instance?.isActive;
  }

  protected readonly homePage = PageUIType.adventureMain;
  /**
   * The three effects exist only from `initLogic` on, since they need the built view as their
   * parent.
   */
  private pickedSoul!: DgaSoulBuffEffect;
  private foundSouls!: DgaSoulsEffect;
  private shopIcons!: DgaShopIconEffect;
  /** The fight god who is shown. */
  private godId: bigint | undefined;

  init() {
    this.build(View);
  }

  override initLogic() {
    super.initLogic();
    const { ui } = this;
    this.pickedSoul = new DgaSoulBuffEffect(this.View!, ui.souls);
    this.foundSouls = new DgaSoulsEffect(this.View!, ui.souls);
    this.shopIcons = new DgaShopIconEffect(this.View!);
    this.bindButtons();
    this.follow();
    setBrowsScreenLeft(ui.head);
    for (const [part, offset] of Object.entries(FROM_RIGHT))
      setBrowsScreenRight(ui[part as keyof typeof FROM_RIGHT], offset);
    for (const [part, offset] of Object.entries(FROM_BOTTOM))
      setBrowsScreenBottom(ui[part as keyof typeof FROM_BOTTOM], offset);
  }

  override close() {
    // Only active controls close the dialogs. Closing idle ones would otherwise shut dialogs that
    // belong to another page.
    if (this.isActive) closeAll();
    super.close();
  }

  override onRemove() {
    // Flights still under way end with the controls; the shop icons go back to their pool and can
    // be used again.
    for (const flights of [this.shopIcons, this.foundSouls, this.pickedSoul]) flights.clear();
  }

  // what the god touches

  triBossEvent(boss: wire.DungeonBossBean) {
    this.joystick.cancel();
    // Without skipping, the dialog shows the troop and sends the join request itself. With
    // skipping, the same request is sent from here and no troop is shown.
    if (!isSkipping()) {
      closeAll();
      openDialog(Type.DgaBossEventDlg, boss, MODAL);
      return;
    }
    // The jump is requested from the callback of the join request, so the join goes out first.
    const skip = () =>
      dungeon().reqDgaJoinFB(CopyTypeName.copyDga, boss.pos, () => dungeon().reqDgaJumpFight(boss.pos));
    // A fight god without health makes the player visit the gods' dialog first, which receives
    // `skip` as its callback. If there is no fight god at all, the request goes out at once.
    const godId = DgaUtils.dgaFightGodId();
    if (godId && healthOf(godId).hp <= 0)
      openDialog(Type.DgaFightGodsDlg, null, { ...MODAL, callback: skip });
    else skip();
  }

  triggerDgaEvent(boss: wire.DungeonBossBean, event: wire.DungeonTriggerEvent) {
    // Checked before the joystick is cancelled, so that walking over a finished event doesn't stop
    // the player.
    if (event.step === EVENT_DONE) return;
    this.joystick.cancel();
    serveEvent(boss, event, this);
  }

  triDoorEvent() {
    // From floor 3 this gives 4; without any dungeon info it gives 1.
    const next = (dungeon().dgaInfo?.chapterId ?? 0) + 1;
    const arrive = () => this.showFloor(true);
    this.joystick.cancel();
    // The order is the player's consent, the god's way out, then the request. Title and items
    // change only in `arrive`, once the new floor has been answered.
    DgaUtils.openEnterNextTips(() => DgaSceneMsg.onTPOut(() => dungeon().reqDgaScene(next, arrive)));
  }

  playBuffEffect(id: number, card: DisplayNode) {
    // The soul dialog holds this method as a callback and may call it after the controls have
    // closed.
    if (this.isActive) this.pickedSoul.play(id, card);
  }

  protected enterScene() {
    this._setTitle();
    this._setItems();
    this._setFightGod();
    this.drawRedPoints();
    setSwichFlag(this.ui.skip);
    fights.handler?.onEnterDgaScene({
      host: this,
      onLoaded: () => this.later(AUTO_DELAY.events, this._autoDoEvent),
    });
    this.ui.menu.m_menu.visible = !GameConfig.IS_IOS_MINIGAME_AUDIT;
    // Called once by hand, because the listeners in `follow` run only on later changes.
    this.onFuncOpenChange();
  }

  protected exitScene() {
    fights.handler?.onExitDgaScene();
  }

  /** With a reply that was lost, the god may already be on the next floor. */
  protected catchUp() {
    // Remembered before the request, since the node may already hold the new floor when the reply
    // is handled. With 2 remembered and 3 in the reply, `showFloor` gets true; read afterwards,
    // both could be 3.
    const floor = dungeon().dgaInfo?.chapterId;
    this.request(new wire.ReqDungeonInfoMsg(), wire.ResDungeonInfoMsg, ({ troopEdit, chapterId }) => {
      // A reply without a troop asks for no scene. `onInfo` listens to the same message type and
      // deals with that case.
      if (troopEdit) dungeon().reqDgaScene(chapterId, () => this.showFloor(chapterId !== floor));
    });
  }

  private bindButtons() {
    const { ui } = this;
    this.click(ui.leave, this.close);
    this.click(ui.help, () => showHelpDialog(HELP));
    this.click(ui.godCard, () => openDialog(Type.DgaFightGodsDlg, null, MODAL));
    this.click(ui.skip, changeSwitchFlg);
    this.click(ui.secretOrder, this._onSecretOrder);
    // `as const` keeps the rows as tuples, so button, text and action keep their own types in the
    // loop.
    for (const [button, text, act] of [
      [ui.menu.m_menu, 'dgaShop', () => openDialog(Type.DgaShopDlg, ShopKind.dungeon, MODAL)],
      [ui.menu.m_diary, 'dgaTasks', () => openDialog(Type.DgaTaskDlg)],
      [ui.souls, '110015', () => openDialog(Type.DgaBuffDlg, [SoulView.plain, []], SOULS_LOOK)],
      [ui.gods, 'jitanylTitle', () => openDialog(Type.DgaGodsDlg)],
    ] as const) {
      button.title = lang(text);
      this.click(button, act);
    }
    ui.skip.m_n3.color = GlobalConst.ORANGE;
    ui.secretOrder.m_icon.url = ResPath.getMainIcon('zjm_icon_dlml');
    ui.secretOrder.title = getFuncName(SECRET_ORDER);
  }

  private follow() {
    const { ResDungeonUseHpItemMsg, ResDungeonUseKillItemMsg, ResDungeonEventDoMsg, ResDungeonBuyItemMsg } =
      wire;
    // An item can be used up, come out of an event or be bought, so all four messages lead to the
    // same redraw.
    for (const message of [
      ResDungeonUseHpItemMsg,
      ResDungeonUseKillItemMsg,
      ResDungeonEventDoMsg,
      ResDungeonBuyItemMsg,
    ])
      this.listen(message, () => this._setItems());
    for (const message of [wire.ResDungeonBuyMsg, wire.ResDungeonKillTaskMsg])
      this.listen(message, () => this.drawRedPoints());
    this.listen(ResSglZoneGodsAbilityMsg, () => this._setFightGod());
    this.listen(services.data.WarTeamData.updateNotify, () => this._setFightGod());
    this.listen(wire.ResDungeonInfoMsg, this.onInfo);
    // Works beside two other listeners for this message: the item redraw above and the one in the
    // events module that shows the goods.
    this.listen(ResDungeonEventDoMsg, this.showFlights);
    this.listen(wire.ResDungeonBossKillMsg, this._killBossEvent);
    this.listen(ResBreakFightFlgMsg, () => setSwichFlag(this.ui.skip));
    this.listen(ResRedPointInfoMsg, this.onFuncOpenChange);
    this.listen(services.data.onFuncOpenChange, this.onFuncOpenChange);
    this.listen(dungeon().onFinishListUpdate, DgaSceneMsg.onDgaFinishListUpdate);
    this.listen(DgaNode.DGA_FIGHT_FAIL, this._fightFail);
    this.listen(Message.SOCKET_CLOSED, this._closeNet);
    // When the time has run out, the dungeon's info is asked for again. The answer reaches
    // `onInfo`, which closes the floor if there is no troop any more.
    this.whenOver(
      () => dungeon().secondsLeft,
      () => dungeon().reqDgaInfo(),
    );
  }

  // what happens

  /** Takes up the souls, small boxes and items that were left lying. */
  private _autoDoEvent() {
    // Stricter than the count in `_setTitle`, which takes in any `kill` other than 0.
    for (const boss of dungeon().dgaEvents.filter(({ kill }) => kill === 1))
      for (const event of boss.events) {
        // Goes straight to `carryOut`, past the dialog that introduces a new item. With both
        // delays it happens 1300 ms after the map has loaded, behind the souls and boxes. Shops,
        // big boxes and the other kinds wait for a touch.
        if (event.eventType === DgaEventType.item) this.later(AUTO_DELAY.item, () => carryOut(boss, event));
        else if (event.eventType === DgaEventType.soul || event.eventType === DgaEventType.box)
          this.triggerDgaEvent(boss, event);
      }
  }

  /** A dungeon that has begun anew has no troop yet, and this floor is gone. */
  private onInfo({ troopEdit }: wire.ResDungeonInfoMsg) {
    // Without a troop, a fight in progress isn't cut off: `isBehind` is set and the controls stay
    // open. Otherwise they close at once.
    if (troopEdit) this.drawRedPoints();
    else if (this.isFighting) this.isBehind = true;
    else this.close();
  }

  private showFlights({ pos, eventType, step, params: [, ...told] }: wire.ResDungeonEventDoMsg) {
    // The merchant's icon flies only when the shop event is done, not when it is first carried
    // out.
    if (eventType === DgaEventType.shop && step === EVENT_DONE) this._shopIconEffect(pos);
    if (eventType !== DgaEventType.bigBox) return;
    // The first entry of `params` holds the goods and is skipped in the signature; the others are
    // souls. Entries of goods, '12' and '15' send off two souls and call `onUseAfterglow` once.
    for (const soul of told) this.foundSouls.addSoulEffect(Number(soul));
    if (told.length) DgaSceneMsg.onUseAfterglow();
  }

  /** After a fight that is shown, the scene sees to the map by itself. */
  private _killBossEvent({ pos }: wire.ResDungeonBossKillMsg) {
    this._setTitle();
    this.drawRedPoints();
    // Title and red points are brought up to date even during a fight; closing windows and
    // changing the map are not for that moment.
    if (this.isFighting) return;
    if (dungeon().isTurnedTo(pos)) closeFightWindows();
    DgaSceneUtil.playDieEffect(dungeon().stage?.q_id ?? 0, pos);
    DgaSceneMsg.onDgaFinishListUpdate();
  }

  private _fightFail(bossPos: number) {
    // A failure reported for another boss must not close the windows of the one at hand.
    if (!dungeon().isTurnedTo(bossPos)) return;
    closeFightWindows();
    DgaSceneMsg.onCloseDialog();
  }

  /** What a window waits for may be lost. A fight reports its end again by itself. */
  private _closeNet() {
    if (!this.isFighting) closeAll();
  }

  private showFloor(isNew: boolean) {
    this._setTitle();
    this._setItems();
    // A new floor may let him skip fights.
    setSwichFlag(this.ui.skip);
    // A new floor needs the whole scene refreshed, while on the same floor it is enough to update
    // what is finished.
    if (isNew) DgaSceneMsg.onAdvSceneRefresh();
    else DgaSceneMsg.onDgaFinishListUpdate();
  }

  private _onSecretOrder() {
    // Closing comes first, because `close` shuts all dialogs and would take along one that the
    // link opens.
    this.close();
    link_Click(`Panel_${SECRET_ORDER}`, PageUIType.adventureMain);
  }

  // what is shown

  private _shopIconEffect(bossPos: number) {
    const { m_shopEventInfo, stage } = dungeon();
    // The first entry alone stands for the merchant's goods. With no entry, or one that the table
    // lacks, no icon flies.
    const goods = q_dungeon_shop_item.find(m_shopEventInfo[0]?.shopId);
    if (!goods) return;
    const [item, count] = GetNumArray(goods.q_item);
    // The boss's place is a text with the map's x and z, 0 where one is missing. `get2DPos` turns
    // them into the stage point that `addIconEffect` expects as its start.
    const [x = 0, z = 0] = GetNumArray(DgaSceneUtil.getBossPos(stage, bossPos));
    this.shopIcons.addIconEffect(item, count, DgaSceneUtil.get2DPos(x, z), this.ui.menu);
  }

  private _setTitle() {
    const { dgaInfo, dgaEvents } = dungeon();
    this.ui.name.text = DgaUtils.getDgaTitle(dgaInfo?.chapterId ?? 0);
    // With `kill` values of 1, 0 and 1 the text receives 2 and 3.
    this.ui.head.m_progress.text = lang(
      'dgaBosses',
      dgaEvents.filter(({ kill }) => kill).length,
      dgaEvents.length,
    );
  }

  private _setItems() {
    // There are two cells, so entries past the second aren't shown, and a cell without an entry is
    // hidden.
    for (const [i, cell] of [this.ui.firstItem, this.ui.secondItem].entries()) {
      const item = dungeon().dgaInfo?.items[i];
      cell.visible = !!item;
      if (!item) continue;
      drawDgaItem(cell, item);
      // Looked up again at the click, so the dialog gets the node's present entry. The item as
      // drawn is used only if the node has none.
      this.click(cell, () => openDialog(Type.DgaUseEventDlg, dungeon().getItem(item.modelId) ?? item, MODAL));
    }
  }

  private _setFightGod() {
    const { m_godCard: icon, m_bg: track, m_fg: bar } = this.ui.godCard;
    const god = fightGod();
    // Without a god this isn't a number, so `hp === 0` below marks a fallen god and not an empty
    // card. The bar then falls back to 0 but is hidden.
    const hp = god && healthOf(god.godId).hp;
    drawGod(icon, god);
    godItemUIDead(icon, hp === 0);
    track.visible = bar.visible = !!god;
    SetProcessRect(bar, hp ?? 0, GlobalConst.maxHp);
    // Compared before `godId` is overwritten, so the scene hears of another god but not of a mere
    // change in health.
    if (god?.godId !== this.godId) DgaSceneUtil.onChangeFightGod();
    this.godId = god?.godId;
  }

  private drawRedPoints() {
    const { m_menu: shop, m_diary: tasks } = this.ui.menu;
    shop.m_rp.visible = !!dungeon().dgaInfo?.shopRedPoint;
    tasks.m_rp.visible = q_dungeon_task
      .values()
      .some(task => dungeon().getTaskState(task) === DgaTaskState.ready);
  }

  private onFuncOpenChange() {
    const { secretOrder } = this.ui;
    secretOrder.visible = funcHasOpen(SECRET_ORDER);
    // Reads the visibility set just above, so a closed function shows no red point even if one is
    // recorded.
    secretOrder.m_rp.visible = secretOrder.visible && services.data.RPData.hasRP(SECRET_ORDER);
  }
}

/** They stay open while the server fights. */
function closeFightWindows() {
  WarTeamMsg.Instance.closeFormation();
  closeDialogByType(Type.DgaBossEventDlg);
}
