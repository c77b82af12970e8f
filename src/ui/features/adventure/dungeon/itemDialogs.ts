/*
 * The windows for an item found on the floor and for using or buying one that is held. The first
 * passes its event to carryOut and closes when that event is answered or done. The second lists
 * gods or bosses by the item's model, keeps one of them selected and sends the request that fits
 * its kind. Replies and news lead back through refresh, which renews the selection from the
 * current records before drawing, while counts are read from the dungeon's state each time.
 */
import { orders } from '../../../../core/orders';
import { ResPath } from '../../../../core/resPath';
import { DgaItemId, EVENT_DONE, q_dungeon_item } from '../../../../data/config/adventure/dgaProtoMgr';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { bossTroopOf } from '../../../../data/nodes/adventure/dgaTroops';
import { DgaSceneMsg } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import { GetNumArray, rich } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import * as wire from '../../../../protocol/dungeon';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { ResSglZoneGodsAbilityMsg } from '../../../../protocol/zoneFight';
import { drawGod, drawHealth } from '../../../common/godIcons';
import { BatchTips4Param, batchHandleTips04 } from '../../../framework/alerts';
import { dialog } from '../../../framework/dialog';
import { monsterHead } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { show } from '../../../framework/icons/parts';
import { layout } from '../../../framework/layout';
import { PageDungeon } from '../../../packages/PageDungeon';
import { ThingView } from '../dialogs/thingView';
import { carryOut } from './dgaEvents';
import { drawDgaItem, dungeon, healthOf, ITEM_QUALITY, itemIconOf, listedTroop } from './dgaUtils';

/**
 * Gods and bosses share one list; isBoss tells them apart by class, so a boss must be a real
 * DungeonBossBean and not a plain object of the same shape.
 */
type Target = GodPictorialInfo | wire.DungeonBossBean;

const UseView = layout(PageDungeon, 'DgaUseEventDlg', {
  close: 'm_Close',
  icon: 'm_icon',
  name: 'm_name',
  heading: 'm_title',
  desc: 'm_desc',
  choose: 'm_title2',
  targets: 'm_gods',
  use: 'm_button',
  buy: 'm_buy',
});

const Prompt = {
  noTarget: 170001,
  used: 170002,
  dead: 170003,
  noneHeld: 170006,
  unhurt: 170007,
  noUses: 170012,
  noMoreToBuy: 170016,
};
/**
 * Beside the buy button the use button is narrower and further right, from 332 to 568; alone it
 * spans 140 to 446.
 */
const USE_BUTTON = { beside: { x: 332, width: 236 }, alone: { x: 140, width: 306 } };

const isBoss = (target: Target) => target instanceof wire.DungeonBossBean;
/** The record of a boss stays his, while the one on the next floor has the same place. */
const idOf = (target: Target) => (isBoss(target) ? target : target.godId);

/**
 * An id without a row or texts yields empty strings, so callers can draw the result without checks
 * of their own; the row itself may be undefined.
 */
function describe(modelId: number | undefined) {
  const row = q_dungeon_item.find(modelId);
  const texts = ModeTextProtoManager.Instance.getDgaItemDesc(row?.q_desc);
  return {
    row,
    name: texts?.q_name ?? '',
    desc: UBB2HTML(texts?.q_desc ?? ''),
    button: texts?.q_buttonName ?? '',
  };
}

/** An item that lies on the floor. */
export class DgaItemEventDlg extends dialog(ThingView) {
  override initLogic() {
    this.click(this.ui.button, this.take);
    // It may also be taken up by itself, just after the entry.
    this.listen(wire.ResDungeonEventDoMsg, ({ qid }) => {
      // The message may concern another event of the floor, which mustn't close this window.
      if (qid !== this.args[1].qid) return;
      this.onHideSelf();
    });
    this.closeWhenGone(wire.ResDungeonSceneMsg);
  }

  override hasGone() {
    return this.args[1].step === EVENT_DONE;
  }

  override fill([, event]: readonly [wire.DungeonBossBean, wire.DungeonTriggerEvent]) {
    const { ui } = this;
    const { row, name, desc, button } = describe(event.subIds[0]);
    ui.heading.text = name;
    ui.desc.html = desc;
    ui.scene.url = row ? `${ResPath.advUrl}${row.q_tag_icon}${ResPath.FileType[0]}` : '';
    ui.button.title = button;
  }

  private take() {
    const [boss, event] = this.args;
    carryOut(boss, event);
  }
}

/** Heals a god of the troop, or kills a boss, and sells more of the item. */
export class DgaUseEventDlg extends dialog(UseView) {
  override readonly renewal = 'showsAnew';
  private selected: Target | undefined;

  override initLogic() {
    const { ui } = this;
    ui.heading.text = lang('useDesc');
    ui.choose.text = lang('110207');
    ui.use.title = lang('Use');
    ui.buy.title = lang('buyItem');
    ui.name.color = GlobalConst.EquiptColor[ITEM_QUALITY];
    ui.targets.rows<Target>((target, icon, index) => {
      icon.name = `target${index}`;
      drawTarget(icon, target);
      // Compared by identity, which works because refresh puts the record from the current list
      // into the selection.
      itemUIMask(icon, target === this.selected ? Overlay.ticked : Overlay.none);
      this.click(icon, () => this.select(target));
    });
    this.offers(ui.use, () => ({ whyNot: this.refusal(), does: () => this.use() }));
    this.offers(ui.buy, () => ({
      whyNot: this.usesLeft <= this.item.num && Prompt.noMoreToBuy,
      does: () => this.buy(),
    }));
    // A purchase changes the counts but not the targets, so the list is left as it is.
    this.listen(wire.ResDungeonBuyItemMsg, this.drawItem);
    // A boss falls while the server fights, and what lies about is taken up by itself.
    for (const news of [wire.ResDungeonBossKillMsg, wire.ResDungeonEventDoMsg, ResSglZoneGodsAbilityMsg])
      this.listen(news, this.refresh);
    // That he has fallen may be told first, and then he is chosen no more.
    this.listen(wire.ResDungeonUseKillItemMsg, ({ pos }) =>
      this.onUsed(!this.selected || this.selected === dungeon().bossAt(pos)),
    );
    this.listen(wire.ResDungeonUseHpItemMsg, ({ godId }) => {
      // Settled before onUsed, whose refresh may change the selection. A selected boss never
      // matches, because his id is his record and not a number.
      const isChosen = !!this.selected && idOf(this.selected) === godId;
      this.onUsed(isChosen);
      if (isChosen) DgaSceneMsg.onUseBlessing();
    });
  }

  override fill(_item: wire.DungeonItemBean) {
    // A later fill of the open window keeps the choice, as far as refresh still finds it among the
    // targets.
    if (this.isFirstFill) this.selected = undefined;
    this.refresh();
  }

  override refresh() {
    // An item of any other model has no targets, so the list stays empty and the use is refused.
    const byItem = { [DgaItemId.hp]: listedTroop(), [DgaItemId.kill]: dungeon().standingBosses };
    const targets: readonly Target[] = byItem[this.args.modelId as keyof typeof byItem] ?? [];
    const chosen = this.selected && idOf(this.selected);
    // A god is found again by his id even if his record was replaced, a boss only by the same
    // record. Without a match the selection becomes undefined. This must precede the drawing of
    // the rows, which read it.
    this.selected = targets.find(target => idOf(target) === chosen);
    this.ui.targets.items = targets;
    this.drawItem();
  }

  /**
   * The dungeon's record has the current counts; the one the window was opened with serves while
   * the dungeon has none.
   */
  private get item(): wire.DungeonItemBean {
    return dungeon().getItem(this.args.modelId) ?? this.args;
  }

  /**
   * With a limit of 9 and 2 used, 7 are left. The result never falls below 0, and an item without
   * a row has no uses.
   */
  private get usesLeft(): number {
    return Math.max((q_dungeon_item.find(this.item.modelId)?.q_limit_num ?? 0) - this.item.useCount, 0);
  }

  private drawItem() {
    const { ui, item, usesLeft } = this;
    const { row, name, desc } = describe(item.modelId);
    const left = warpColorStr(usesLeft > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, usesLeft);
    drawDgaItem(ui.icon, item);
    ui.name.text = name;
    ui.desc.html = `${warpColorStr(GlobalConst.BLUE_GRAY2, rich(desc))}<br/>${lang('110206')}${left}`;
    // An item without a price isn't for sale, and the use button then takes the wide place.
    ui.buy.visible = !!row?.q_cost;
    Object.assign(ui.use, ui.buy.visible ? USE_BUTTON.beside : USE_BUTTON.alone);
  }

  private select(target: Target) {
    if (target === this.selected) return;
    this.selected = target;
    this.ui.targets.redraw();
  }

  /**
   * Sends the request and leaves the window open; the reply closes it through onUsed.
   */
  private use() {
    const { selected } = this;
    if (!selected) return;
    if (isBoss(selected)) dungeon().reqDgaUseKillItem(selected.pos);
    else dungeon().reqDgaUseHpItem(selected.godId);
  }

  /**
   * The first obstacle found is the one told: uses, then stock, then the target. Undefined means
   * that nothing stands in the way.
   */
  private refusal(): number | undefined {
    if (!this.usesLeft) return Prompt.noUses;
    // What he has just bought he can use at once: the server hears of the purchase first.
    const { modelId, num } = this.item;
    if (num < 1 && !orders.isHandling(new wire.ReqDungeonBuyItemMsg({ modelId }))) return Prompt.noneHeld;
    if (!this.selected) return Prompt.noTarget;
    // A boss may have been marked as killed since he was chosen.
    if (isBoss(this.selected)) return this.selected.kill ? Prompt.noTarget : undefined;
    const { hp } = healthOf(this.selected.godId);
    // Health strictly between 0 and the maximum is what allows healing; a dead god isn't revived
    // by it.
    if (hp >= GlobalConst.maxHp) return Prompt.unhurt;
    return hp <= 0 ? Prompt.dead : undefined;
  }

  /** After another choice the window stays, with one item less. */
  private onUsed(isOnChosen: boolean) {
    if (!isOnChosen) {
      this.refresh();
      return;
    }
    this.onHideSelf();
    services.showPrompt(Prompt.used);
  }

  private buy() {
    const { item } = this;
    const row = q_dungeon_item.find(item.modelId);
    // Whatever the player holds beyond his uses is lost with the dungeon.
    const most = () => this.usesLeft - this.item.num;
    if (!row) return;
    const [currency, price] = GetNumArray(row.q_cost);
    // Passed as a function, so that each call gives the maximum of that moment.
    const purchase = () => ({
      ...new BatchTips4Param(),
      max: most(),
      name: row.q_name,
      quality: ITEM_QUALITY,
      icon: itemIconOf(item.modelId),
      costId: currency,
      prices: [price],
      subDesc1: lang('dungeonItemsLost'),
      sureCb: (count: number) => {
        // A count of 0 sends no request.
        if (count) dungeon().reqDgaBuyItems(item.modelId, count);
      },
    });
    batchHandleTips04(purchase, { isModal: true });
  }
}

/** A boss has the face of his first monster, and the hit points of all. */
function drawTarget(icon: Component, target: Target) {
  if (isBoss(target)) {
    const { monsterIds, level } = bossTroopOf(dungeon().stage, target.pos);
    // Monsters are asked for by places that start at 1, while the array index starts at 0.
    const hps = monsterIds.map((_, i) => dungeon().getMonsterHpByPos(target.pos, i + 1).ability.hp);
    monsterHead(icon, monsterIds[0], level, true);
    // The bar shows the mean: monsters at 8000 and 2000 give 4000 + 1000 = 5000. A fallen one
    // still counts in the divisor, so the bar sinks as monsters die.
    drawHealth(icon, { hp: hps.reduce((sum, hp) => sum + hp / hps.length, 0), anger: 0 });
  } else {
    drawGod(icon, target);
    drawHealth(icon, healthOf(target.godId));
  }
  show(icon, false, 'm_process_orange');
}
