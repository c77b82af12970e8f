/*
 * Lets the player use a carried item, either a key at once or poison on a chosen troop. Both
 * dialogs end in useItem, which sends the item type with its parameters, closes on the reply and
 * calls the opener's callback on success. The poison dialog lists the troops present in the scene
 * and keeps the chosen event in selected, from which the ticks and the button's condition are
 * derived.
 */
import { AdvProtoMgr } from '../../../../data/config/adventure/advProtoMgr';
import { type AdvEvent, type AdvThing, isTroop } from '../../../../data/config/adventure/advTables';
import { monstersOf } from '../../../../data/config/copyAllProtoManager';
import { q_lvattr_base, q_monster_model } from '../../../../data/config/monsterTables';
import { getSpecialStar } from '../../../../data/text/godStars';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { dialog, type UIWndBase } from '../../../framework/dialog';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { partsOf } from '../../../framework/icons/parts';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';
import { drawItem, thingTexts } from '../parts';
import { drawThing, ThingView } from './thingView';

const PoisonView = layout(PageAdventure, 'AdvUseItemDlg2', {
  frame: 'm_n0',
  icon: 'm_item',
  name: 'm_name',
  heading: 'm_title',
  desc: 'm_desc',
  choose: 'm_title2',
  troops: 'm_list',
  button: 'm_button',
});

/**
 * Compared with the first entry of the reply's parameter list, which holds strings.
 */
const SUCCESS = '1';
const tables = AdvProtoMgr.Instance;

/** The dialog closes with the reply, and its opener hears of a success. */
function useItem(owner: UIWndBase, { q_type }: AdvThing, params: string[]) {
  // Taken before the request, so the reply works with the callback and closer of this use even if
  // the owner has been given others since.
  const { callback, closesThis } = owner;
  services.data.AdventureData.reqUseTing(q_type, params, ({ paramList }) => {
    // A disposed dialog is neither closed again nor does it call its opener.
    if (owner.isDispose) return;
    closesThis();
    if (paramList[0] === SUCCESS) callback?.();
  });
}

/** A key that leads up or down. */
export class AdvUseItemDlg extends dialog(ThingView) {
  override initLogic() {
    this.ui.button.title = lang('Use');
    this.click(this.ui.button, () => useItem(this, this.args, []));
  }

  override fill(key: AdvThing) {
    drawThing(this.ui, key);
  }
}

/** Poison, for one of the troops in the scene. */
export class AdvUseItemDlg2 extends dialog(PoisonView) {
  private selected: AdvEvent | undefined;

  override initLogic() {
    const { ui } = this;
    ui.heading.text = lang('useDesc');
    ui.choose.text = lang('110207');
    ui.button.title = lang('Use');
    ui.troops.rows<AdvEvent>((troop, icon, index) => {
      // Gives the icons names by position, troop0, troop1 and so on, by which they can be found.
      icon.name = `troop${index}`;
      drawLeader(icon, tables.thingOf(troop)!);
      itemUIMask(icon, troop === this.selected ? Overlay.ticked : Overlay.none);
      this.click(icon, () => this.select(troop));
    });
    // Without a choice the reason depends on the list: if there are troops the player is told to
    // choose, if there are none, that nobody is here.
    this.offers(ui.button, () => ({
      whyNot: !this.selected && lang(ui.troops.numItems ? 'chooseFirst' : 'nobodyHere'),
      does: () => this.selected && useItem(this, this.args, [String(this.selected.q_key)]),
    }));
  }

  override fill(poison: AdvThing) {
    const { ui } = this;
    const { name, desc } = thingTexts(poison);
    ui.name.text = name;
    ui.desc.html = desc;
    drawItem(ui.icon, poison);
    const troops = services.data.AdventureData.presentEvents.filter(event => isTroop(tables.thingOf(event)));
    // On a refill the choice is kept by key and looked up among the troops now present. If key 7
    // was chosen and is gone, nothing is selected; a first fill starts without a choice in any
    // case.
    const chosen = this.isFirstFill ? undefined : this.selected?.q_key;
    this.selected = troops.find(({ q_key }) => q_key === chosen);
    ui.troops.items = troops;
  }

  private select(troop: AdvEvent) {
    // Tapping the chosen troop again keeps it chosen and saves a redraw.
    if (troop === this.selected) return;
    this.selected = troop;
    this.ui.troops.redraw();
  }
}

/** The god who leads a troop, with the level and the stars of its first monster. */
function drawLeader(icon: Component, { q_param, q_param2 }: AdvThing) {
  // The first number is the monster group, the second the level, so '301,20' would mean group 301
  // at level 20 if commas part them. Missing numbers count as 0.
  const [group = 0, level = 0] = GetNumArray(q_param);
  const monster = q_monster_model.find(monstersOf(group)[0]);
  const atLevel = q_lvattr_base.find(level);
  // The stars need both the monster and the level row; if either is missing the value is null, and
  // the star part is hidden below instead of showing a wrong count.
  const stars = monster && atLevel ? getSpecialStar(monster.q_addgod, atLevel.q_Star) : null;
  godItemUI(icon, { modelId: q_param2, click: HeroClick.none, level, starCnt: stars });
  const { m_stars } = partsOf(icon);
  // Set both ways, because list icons are reused and one hidden for an earlier troop has to come
  // back.
  if (m_stars) m_stars.visible = stars !== null;
}
