/*
 * Shows the gods of one team, attack or defence, whose life isn't full, and sells their cure one
 * at a time or together. fill empties the screen and asks the server, and MSG_WANT_REVIVE_GODS
 * then sets isTold and draws the list. refresh is the centre: it filters the gods, settles the
 * pick, and then draws the rows, the empty notice and both buttons from it. The pick also decides
 * what the button for all covers, since the dead and the hurt are cured by different requests. A
 * tick of a cooldown redraws one cell only.
 */
import { ResPath } from '../../../core/resPath';
import { CampSetting } from '../../../data/config/campWar/campArenaProtoMgr';
import { DIAMONDS } from '../../../data/config/currencies';
import { CampArenaModel as Model } from '../../../data/nodes/campWar/campArenaModel';
import { Team } from '../../../data/nodes/campWar/campGods';
import type { ReviveGod } from '../../../data/nodes/campWar/campRecords';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { cfg } from '../../../framework/cfg';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { secondToTimeStr } from '../../../framework/utils/times';
import { dialog } from '../../framework/dialog';
import { godItemUIProcess } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { show } from '../../framework/icons/parts';
import { layout } from '../../framework/layout';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { type CampPart, drawPrice, drawTroopGod, war, whyNoWar } from './parts';

const View = layout(PagePowerWar, 'CampGodReliveDlg', {
  frame: 'm_n0',
  tabs: 'm_tops',
  gods: 'm_gods',
  tip: 'm_tips',
  one: 'm_one',
  all: 'm_all',
  isEmpty: 'm_c1',
  emptyPicture: 'm_xiaoxiaohui',
  emptyText: 'm_noTips',
});

const TABS = [
  { team: Team.attack, title: '115057', icon: 'slz_jg' },
  { team: Team.defence, title: '115058', icon: 'slz_fs' },
] as const;

/** Who has waited his time comes back for nothing. */
const _getPrice = ({ cd, cnt }: ReviveGod) => (cd > 0 ? CampUtil.priceOf(CampSetting.revivePrices, cnt) : 0);

/**
 * Each god is priced by its own cnt and then summed, so of three gods with cd 0, 0 and 30 only the
 * last one costs anything. An empty list gives 0.
 */
const priceOf = (gods: readonly ReviveGod[]) => gods.reduce((sum, god) => sum + _getPrice(god), 0);

/** The dead and the hurt of the camp war, and their cure. */
export class CampGodReliveDlg extends dialog(View) {
  private team: number = Team.attack;
  /**
   * The very array whose gods are on screen, in row order: _onCDSChange turns a god into a row by
   * its index here.
   */
  private m_renderGodList: readonly ReviveGod[] = [];
  /**
   * Matched by id when new data comes, but compared by reference when a cell is drawn, so refresh
   * puts the current record here each time.
   */
  private m_selGodMix: ReviveGod | undefined;
  /** The server has told who needs it now. Until then nothing is offered. */
  private isTold = false;

  override initLogic() {
    const { ui } = this;
    this.title = lang('115015');
    ui.tip.text = lang('115077');
    ui.emptyPicture.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    ui.emptyText.text = lang('115070');
    ui.tabs.rows<(typeof TABS)[number]>(({ team, title, icon }, tab) => {
      tab.m_picture.url = campPicture(icon);
      tab.title = lang(title);
      // The mark follows this.team only when the row is drawn, which is why refresh hands over
      // TABS again though they don't change.
      tab.m_chosen.selectedIndex = Number(team === this.team);
      this.click(tab, () => {
        this.team = team;
        this.refresh();
      });
    });
    ui.gods.rows<ReviveGod>((god, cell) => this.drawGod(god, cell));
    const fontSize = ['vn', 'ru'].includes(cfg.language ?? '') ? 22 : 24;
    for (const button of [ui.one, ui.all]) button.m_iconText.m_text.fontSize = fontSize;
    // The gods come as a function because the pick changes long after initLogic: the price and the
    // cure each read the list of that moment.
    const sell = (button: typeof ui.one, gods: () => readonly ReviveGod[]) =>
      this.offers(button, () => ({
        whyNot: whyNoWar(),
        costs: [{ id: DIAMONDS, num: priceOf(gods()) }],
        priceField: button.m_iconText.m_text,
        does: () => this.cure(gods()),
      }));
    sell(ui.one, () => (this.m_selGodMix ? [this.m_selGodMix] : []));
    sell(ui.all, () => this.likeThePick);

    this.listen(Model.MSG_RELIFE_GOD_CD_CHANGE, this._onCDSChange);
    // The flag must be set before refresh, which otherwise shows an empty list.
    this.listen(Model.MSG_WANT_REVIVE_GODS, () => {
      this.isTold = true;
      this.refresh();
    });
    for (const event of [
      Model.MSG_RELIFE_GOD,
      Model.MSG_RECOVER_GOD,
      Model.MSG_RELIFE_GOD_CD_STATE_CHANGE,
      Model.MSG_UPDATE_RESET_REVIVEN_CNT,
    ])
      this.listen(event, this.refresh);
  }

  override onOpen() {
    this.team = Team.attack;
  }

  /**
   * The flag falls first, so that refresh clears the rows and hides the buttons and the empty
   * notice while the answer is awaited.
   */
  override fill() {
    this.isTold = false;
    this.refresh();
    war().reqWantReviveGods();
  }

  override refresh() {
    const { ui } = this;
    const { reviveAtkGods, reviveDefGods } = war().getData();
    const ofTeam = this.team === Team.attack ? reviveAtkGods : reviveDefGods;
    // hpPercent is a fraction where 1 is full life, so a god at 0.99 is still listed.
    const gods = this.isTold ? ofTeam.filter(god => god.hpPercent < 1) : [];
    // Looks the former pick up by id, as the records may be other objects by now. If god 7 was
    // picked and has been cured, it is no longer in the list and the first god takes its place; an
    // empty list gives undefined.
    const pick = gods.find(({ id }) => id === this.m_selGodMix?.id) ?? gods.at(0);
    // Before the answer the list is empty and pick is undefined. Storing that would lose the
    // player's choice on every fill.
    if (this.isTold) this.m_selGodMix = pick;
    ui.tabs.items = TABS;
    // The pick has to be settled by now, since drawGod compares with it. The assignment runs from
    // right to left, so m_renderGodList is set before the rows get their items.
    ui.gods.items = this.m_renderGodList = gods;
    // The notice needs both conditions: an empty list before the answer doesn't mean that
    // everybody is well.
    ui.isEmpty.selectedIndex = Number(this.isTold && !pick);
    ui.one.visible = ui.all.visible = !!pick;
    if (!pick) return;
    drawPrice(ui.one, _getPrice(pick), lang(_getPrice(pick) ? '115023' : '115060'));
    drawPrice(ui.all, priceOf(this.likeThePick), lang('115024'));
  }

  /** The dead when a dead god is picked, else the hurt. */
  private get likeThePick(): ReviveGod[] {
    // Includes the pick itself. With three dead and two hurt gods and a hurt one picked, it gives
    // the two hurt. Without a pick isDead is compared with undefined, and nothing matches.
    return this.m_renderGodList.filter(god => god.isDead === this.m_selGodMix?.isDead);
  }

  /**
   * drawTroopGod switches the life and anger display on, so the parts not wanted here are hidden
   * after it: all of it for the dead, the anger for the hurt.
   */
  private drawGod(god: ReviveGod, cell: CampPart<'GodCell'>) {
    drawTroopGod(cell.m_god, god.info);
    if (god.isDead) godItemUIProcess(cell.m_god, false);
    // What is cured here is the life alone.
    else show(cell.m_god, false, 'm_process_orange');
    itemUIMask(cell.m_god, god === this.m_selGodMix ? Overlay.ticked : Overlay.none);
    drawCooldown(god, cell);
    // A full refresh is needed, as the tick leaves another cell and both prices depend on the
    // pick.
    this.click(cell, () => {
      this.m_selGodMix = god;
      this.refresh();
    });
  }

  /**
   * Redraws the waiting time alone. A god of the other team or one not listed has index -1 and is
   * passed over, and so is a god whose row isn't there.
   */
  private _onCDSChange(god: ReviveGod) {
    const index = this.m_renderGodList.indexOf(god);
    const cell = index < 0 ? undefined : this.ui.gods.rowOf(index);
    if (cell) drawCooldown(god, cell);
  }

  /**
   * One request goes out for the whole list and the first god decides which, so the gods must be
   * all dead or all hurt. Both buttons keep to that: one passes a single god, the other
   * likeThePick.
   */
  private cure(gods: readonly ReviveGod[]) {
    if (!gods.length) return;
    const ids = gods.map(({ id }) => id);
    // Both teams go through the same two requests, whatever the Atk in their names; this.team
    // tells them apart.
    if (gods[0].isDead) war().reqReliveAtkGod(ids, this.team);
    else war().reqRecoverAtkGod(ids, this.team);
  }
}

/**
 * Both fields are also emptied when there is nothing to wait for, or a cell would keep the clock
 * it showed before. A hurt god shows no clock even if its cd is above 0.
 */
function drawCooldown({ isDead, cd }: ReviveGod, cell: CampPart<'GodCell'>): void {
  const waits = isDead && cd > 0;
  cell.m_icon.url = waits ? ResPath.clockPicture : '';
  cell.m_note.html = waits ? warpColorStr(GlobalConst.DEEP_RED, secondToTimeStr(cd)) : '';
}
