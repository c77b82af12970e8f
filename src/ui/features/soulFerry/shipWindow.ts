/*
 * Lets the player draw a ship, upgrade it for a price and send it off with a troop. The draw and
 * upgrade buttons only send requests; the node's new state comes back through draw, which refills
 * the prices and starts a roulette on the ship now held. The roulette runs on the clock, with its
 * place and remaining steps in one shared field, and reveals the items when it stops. Sending off
 * is a chain of its own: choose a troop, register it, then start.
 */
import { askServer } from '../../../core/orders';
import { playSound } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { DIAMONDS } from '../../../data/config/currencies';
import { q_ferry_ship } from '../../../data/config/voyage/ferryProtoManagers';
import { ferrySettings, ferryShip, freshmShipNeed, NO_UPGRADE } from '../../../data/nodes/voyage/ferryRules';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { H5Console } from '../../../framework/h5Console';
import { lang } from '../../../framework/utils/lang';
import { randomNum, shortNumberByUnit } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/soulFerry';
import { ReqSelectZoneDefendGodsMsg, ResZoneDefendSelectorMsg } from '../../../protocol/troops';
import { rollRewards } from '../../framework/icons/rewardList';
import type { Offer } from '../../framework/offers';
import { type FerryPart, shipPicture } from './parts';
import { PopWindow } from './popWindow';

const Prompt = { noUpgradesLeft: 103112, bestShip: 103115 } as const;
/** The roulette steps over so many ships, each so far from the next. */
const CELLS = 4;
const CELL_STEP = 175;
const STEP_TIME = 100;

/** Here the player draws a ship, upgrades it and sends it off. */
export class ShipWindow extends PopWindow<FerryPart<'ShipWindow'>> {
  private rouletteScene: UI3DScene | undefined;
  private roulette = { cell: 0, steps: 0 };

  override initLogic() {
    const { ui } = this;
    ui.m_frame.m_title.text = ui.m_bt_0.title = lang('275');
    ui.m_n7.text = lang('276');
    ui.m_ships.itemRenderer = (index, cell) => {
      // List cells count from 0 and ship types from 1.
      cell.m_ship.url = shipPicture(index + 1);
      cell.m_name.text = ferryShip(index + 1)?.q_name ?? '';
    };
    this.clickSilently(ui.m_bt_0, this.getShipClick);
    this.offers(ui.m_bt_1, () => this.freshShip);
    this.offers(ui.m_bt_2, () => ({
      costs: [{ id: DIAMONDS, num: ferrySettings().q_ferry_dia }],
      priceField: ui.m_bt_2.m_price,
      does: () => this.startFerryClick(),
    }));
  }

  override onRemove() {
    this.rouletteScene?.clearEffect();
  }

  /** A ship that was drawn before is only shown. */
  override show() {
    super.show();
    // Overrides the roulette that draw has just started, so opening the window shows the ship at
    // rest.
    this.doSelectTween(true);
  }

  draw() {
    const { ui } = this;
    const { prepareShipType, freshCnt } = this.node;
    const { q_free_up_cnt, q_ferry_dia: ferryNeed } = ferrySettings();
    const price = freshmShipNeed(prepareShipType, freshCnt);
    ui.m_type.selectedIndex = Number(prepareShipType > 0);
    ui.m_ships.numItems = q_ferry_ship.size();
    drawButton(ui.m_bt_1, lang('273') + (price === 0 ? `(${q_free_up_cnt - freshCnt})` : ''), price);
    drawButton(ui.m_bt_2, lang('274'), ferryNeed);
    this.doSelectTween(!prepareShipType);
  }

  // the roulette

  private doSelectTween(skip: boolean) {
    // Ship type 2 is cell 1. The steps are whole rounds of CELLS, so the frame ends where it
    // began: three rounds from cell 1 give (1 + 12) % 4 = 1. Type 0, no ship, is clamped to cell
    // 0.
    const cell = clamp(this.node.prepareShipType, 1, CELLS) - 1;
    this.roulette = { cell, steps: skip ? 0 : randomNum(3, 4) * CELLS };
    // The loop is set up before the direct call, as a step with nothing left to do clears it. The
    // other way round, a skipped roulette would tick once more and celebrate.
    clock.loop(STEP_TIME, this, this.step);
    this.step(skip);
  }

  private step(isSkipped = false) {
    const { ui, roulette } = this;
    ui.m_kuang.visible = this.node.prepareShipType > 0;
    ui.m_kuang.x = ui.m_ships.x + CELL_STEP * roulette.cell;
    // Upgrading is barred while the frame still has steps to go.
    ui.m_bt_1.touchable = roulette.steps === 0;
    if (roulette.steps > 0) {
      roulette.steps--;
      roulette.cell = (roulette.cell + 1) % CELLS;
      return;
    }
    clock.clear(this, this.step);
    rollRewards(ui.m_items, this.node.viewItems);
    if (!isSkipped) this.celebrate(roulette.cell);
  }

  private celebrate(cell: number) {
    const { m_ships } = this.ui;
    const scene = (this.rouletteScene ??= new UI3DScene(m_ships));
    playSound('bigship');
    scene.clearEffect();
    scene.loadEffectWithin('UIEffect_lhbd_shuaxin', m_ships, { x: 94 + CELL_STEP * cell, y: 32 });
  }

  // the buttons; the page draws the window anew when the node has the reply

  private getShipClick() {
    if (this.node.prepareShipType) {
      H5Console.error('A ship is drawn already');
      return;
    }
    // The button is registered as silent, so the sound comes only when a request goes out.
    this.playBtnSound();
    this.MsgDispatcher.sendNetData(new wire.ReqInitFreshmShipMsg());
  }

  /**
   * When both reasons hold, the best ship is the one named. With neither, whyNot is false and the
   * price is that of the next upgrade: for a ship of type 2, the first is free and the second
   * costs 40.
   */
  private get freshShip(): Offer {
    const { prepareShipType: shipType, freshCnt } = this.node;
    const dia = freshmShipNeed(shipType, freshCnt);
    return {
      whyNot: (!ferryShip(shipType + 1) && Prompt.bestShip) || (dia === NO_UPGRADE && Prompt.noUpgradesLeft),
      costs: [{ id: DIAMONDS, num: dia }],
      priceField: this.ui.m_bt_1.m_price,
      does: () => this.MsgDispatcher.sendNetData(new wire.ReqFreshmShipMsg({ shipType, dia })),
    };
  }

  private startFerryClick() {
    this.request(new wire.ReqJionFerryMsg(), ResZoneDefendSelectorMsg, selector =>
      WarTeamMsg.Instance.OpenSelectGodPage(selector, new wire.ReqJionFerryMsg(), sendOff, OpeningType.save),
    );
  }
}

/** The troop is chosen. This goes on though the window has closed meanwhile, as the ship's start closes it. */
function sendOff(zoneModelId: number, troopIndex: number) {
  const start = () => {
    const request = new wire.ReqStartFerryMsg({ dia: ferrySettings().q_ferry_dia });
    askServer(sendOff, request, wire.ResStartFerryMsg, () => WarTeamMsg.Instance.closeFormation());
  };
  // The start is sent only after the server has answered for the troop, and the troop page closes
  // only after the start is answered.
  askServer(sendOff, new ReqSelectZoneDefendGodsMsg({ zoneModelId, troopIndex }), wire.Res2FerryMsg, start);
}

function drawButton(button: FerryPart<'PriceButton'>, title: string, price: number) {
  button.title = title;
  button.m_type.selectedIndex = Number(price > 0);
  button.m_price.text = shortNumberByUnit(price);
}
