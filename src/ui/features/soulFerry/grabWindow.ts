/*
 * Shows one enemy ship and carries a grab of it through to the result. Whenever it is drawn, the
 * chosen player is looked up again in the node's current list. A grab runs as a chain of
 * callbacks: the selector reply opens the troop page, the troop replies come to onTroopReply,
 * node.grab brings the outcome, the comparison dialog opens, and its callback opens the result.
 * The fighters chosen on the way are kept in a field until the comparison needs them, while the
 * target is handed on as an argument.
 */
import { CutName } from '../../../core/playerName';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import type { GodWarChooseData } from '../../../data/gods/godWarChooseData';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { ferryShip } from '../../../data/nodes/voyage/ferryRules';
import type { GrabResult } from '../../../data/nodes/voyage/soulFerryNode';
import type { ArrangedTroops, FightReply } from '../../../data/troops/selectGodParam';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import type { GodInfo } from '../../../protocol/godRecords';
import { ItemInfo } from '../../../protocol/itemRecords';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import * as wire from '../../../protocol/soulFerry';
import { ResZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil, godItemUIType } from '../../framework/icons/heroIcon';
import { rollRewards } from '../../framework/icons/rewardList';
import { openDialog } from '../../framework/openDialog';
import { type FerryPart, scenery, shipPicture } from './parts';
import { PopWindow } from './popWindow';

const GOD_STYLE = 4;
const godsOf = (ship: wire.FerryInfoBean) => GodDataCtrl.Instance.changeGodInfoArr(ship.gods);

/** Another player's ship, with its guards and what it carries. */
export class GrabWindow extends PopWindow<FerryPart<'GrabWindow'>> {
  /**
   * Has to be set before show, which draws at once: without a match in the list, draw hides the
   * window again.
   */
  target: wire.FerryInfoBean | undefined;
  private fighters: GodWarChooseData[] = [];

  override initLogic() {
    const { ui } = this;
    ui.m_texture.url = scenery('linhun_bj2');
    ui.m_frame.m_title.text = lang('277');
    ui.m_n18.text = lang('278');
    ui.m_n7.text = lang('279');
    ui.m_n11.text = lang('enemytroop');
    ui.m_n12.text = lang('227');
    ui.m_bt.title = lang('283');
    ui.m_gods.rows<GodInfo | undefined>((god, icon) => {
      if (!god) return godItemUInil(icon);
      const owner = this.target?.roleId ?? null;
      godItemUI(icon, {
        modelId: god.modelId,
        godId: god.godId,
        ownerId: owner,
        click: HeroClick.none,
        level: god.level,
        starCnt: god.starCnt,
      });
      godItemUIType(icon, GOD_STYLE);
    });
    this.click(ui.m_bt, this.grabClick);
  }

  draw() {
    const { ui, node } = this;
    // Another day has other ships, and the same player may sail another one.
    const target = node.enemyList.find(ship => ship?.roleId === this.target?.roleId);
    if (!target) return this.hide();
    this.target = target;
    const gods = godsOf(target);
    ui.m_ship.url = shipPicture(target.shipType);
    ui.m_name.text = CutName(target.roleName);
    ui.m_count.text = String(node.leftGrabs);
    ui.m_power.m_Power.text = String(target.fightPower);
    // Rows past the last god get undefined, which the renderer above draws as an empty icon. So a
    // ship with few guards still shows TROOP_SIZE places, and a larger troop shows in full.
    ui.m_gods.items = Array.from({ length: Math.max(gods.length, TROOP_SIZE) }, (_, i) => gods.at(i));
    rollRewards(ui.m_items, DropOutManager.Instance.getDropShow(ferryShip(target.shipType)?.q_reward ?? 0));
  }

  private grabClick() {
    if (!this.target) return;
    const request = new wire.ReqJionRobFerryMsg({ robedId: this.target.roleId });
    this.request(request, ResZoneFightSelectorMsg, selector =>
      WarTeamMsg.Instance.OpenSelectGodPage(selector, request, reply => this.onTroopReply(reply)),
    );
  }

  /**
   * Gets more than one kind of reply. The fighters' message only fills the field; the grab goes on
   * when Res2RobFerryMsg arrives, and anything else, undefined included, ends here.
   */
  private onTroopReply(reply: FightReply | ArrangedTroops | undefined) {
    if (reply instanceof ResZoneFightGodsMsg)
      this.fighters = GodDataCtrl.Instance.warpChooseGodInfos(reply.gods);
    if (!(reply instanceof wire.Res2RobFerryMsg)) return;
    // The chosen ship may have changed while the answer was under way. The ship named in the reply
    // counts; if the list no longer has it, the current target stays.
    if (reply.robedId !== this.target?.roleId) {
      H5Console.error(`The server lets the ship of ${reply.robedId} be grabbed, not the chosen one`);
      this.target = this.node.enemyList.find(ship => ship?.roleId === reply.robedId) ?? this.target;
    }
    // Taken now, as the field can point to another ship by the time the grab is answered.
    const { target } = this;
    this.node.grab(reply.robedId, result => {
      this.hide();
      this.compare(target, result);
    });
  }

  private compare(target: wire.FerryInfoBean | undefined, result: GrabResult) {
    // Without a target the comparison still opens, with no role given and no enemy gods.
    const role = target && new RoleSimpleBean({ roleId: target.roleId, attributes: target.player });
    const fight = {
      fightType: 0,
      result: result.isWin,
      targetCharacet: new RoleInfo(role),
      selfGods: this.fighters,
      targetGods: target ? godsOf(target) : [],
      autoClose: true,
      closeCakkBack: () => this.showResult(target, result),
    };
    WarTeamMsg.Instance.closeFormation();
    openDialog(DialogWindowType.FightPKCmd, fight, { isModal: true, lucency: true, scaleTween: true });
  }

  private showResult(target: wire.FerryInfoBean | undefined, { items }: GrabResult) {
    if (target) this.node.ReqAbleRobed(target);
    // An empty list stays empty, and that is how the result window knows a defeat.
    const won = items.map(({ itemModelId, num }) => new ItemInfo({ itemModelId, num }));
    const look = { isModal: true, hasD3effect: won.length > 0, others: PageUIType.soulFerry };
    openDialog(DialogWindowType.GrabResultWindow, won, look);
  }
}
