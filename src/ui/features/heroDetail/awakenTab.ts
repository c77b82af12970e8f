/*
 * Draws one rune slot for each awakening star of the shown hero and decides what a press on a slot
 * does. onDisplay stores the hero and then fills the list; drawSlot reads that stored hero and
 * fixes each slot's rune and state, which onSlotClick uses to choose between a hint, the awakening
 * and the rune dialog. The awakening itself is handed to the star tab's logic, and this view stays
 * hidden until that calls back.
 */
import { ResPath } from '../../../core/resPath';
import { q_god_rune, type Rune } from '../../../data/config/gods/godGrowthTables';
import { getDefRune, getOpenRuneStar } from '../../../data/config/gods/godStarRise';
import { q_god_star } from '../../../data/config/godTables';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { getCreationStar, isStarOpen } from '../../../data/gods/godRules';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { stopTweens, tween } from '../../../platform/tween';
import type { GodInfo } from '../../../protocol/godRecords';
import { GodTab, type GodTabLogic } from '../../common/gods/godPage';
import { onPress } from '../../framework/buttonEffects';
import { RuneState, runeItemUI, runeItemUInil } from '../../framework/icons/gearIcons';
import { setGodRarity } from '../../framework/icons/labels';
import { openDialog } from '../../framework/openDialog';
import type { GodView } from './parts';
import type { GodUpStarComLogic } from './starTab';
import { awakens } from './tabBar';

export const AWAKENING_STARS: readonly number[] = [11, 12, 13, 14, 15];
const STAR_NOT_OPEN = 160003;
const FLASH_TIME = 500;

/** The tab of a hero that awakens: a rune for each star from 11 on. */
export class GodAwakeLogic implements GodTabLogic {
  /**
   * Shares its index with the star tab; awakens(god) decides whether this view takes part for the
   * hero.
   */
  readonly m_index = GodTab.UpStar;

  /**
   * Unset until the first onDisplay for this tab, which comes before a slot is drawn.
   */
  private god!: GodInfo;

  constructor(
    private readonly view: GodView<'GodAwaken'>,
    private readonly upStar: GodUpStarComLogic,
  ) {
    view.m_tipTxt.text = lang('112003');
    view.m_fwdi1.url = view.m_fwdi2.url = `${ResPath.CommonUIPath}tianshen_fwdi.png`;
    view.m_runes.rows<number>((star, slot) => this.drawSlot(star, slot));
  }

  onDisplay(god: GodInfo, tab: number): void {
    const { view } = this;
    const isMine = tab === this.m_index && awakens(god);
    view.visible = isMine && !this.upStar.isAwakening;
    if (!isMine) return;
    // Must be set before the items below, because drawSlot takes the hero from here.
    this.god = god;
    setGodRarity(view.m_curRarity, god.starCnt);
    // Centred after the rarity is set, from the width it then has: a view of 640 and a label of
    // 100 give x = 270.
    view.m_curRarity.x = (view.width - view.m_curRarity.width) / 2;
    view.m_runes.items = AWAKENING_STARS;
  }

  onRemove(): void {}

  private drawSlot(star: number, slot: GodView<'RuneSlot'>): void {
    const { god } = this;
    const own = god.runes.find(rune => rune.star === star);
    const rune = own ? q_god_rune.get(own.modelId) : getDefRune(star);
    // At star count 12, star 13 is next if it is open; star 14 stays locked even when open.
    const isNext = god.starCnt + 1 === star && isStarOpen(god, star);
    const state = own ? RuneState.held : isNext ? RuneState.next : RuneState.locked;
    slot.m_stars.text = '★'.repeat(getCreationStar(star));
    if (rune) runeItemUI(slot.m_item, rune.q_id, state);
    else runeItemUInil(slot.m_item);
    onPress(slot, () => {
      if (rune) this.onSlotClick(star, rune, state);
    });
  }

  private onSlotClick(star: number, rune: Rune, state: number): void {
    const { god, view } = this;
    // This check comes first: a star that is not open also counts as locked when no rune is held,
    // and would get the wrong hint.
    if (god.starCnt < star && !isStarOpen(god, star)) tellWhenStarOpens(star);
    else if (state === RuneState.locked) {
      services.floatTip(lang('112011', getCreationStar(getOpenRuneStar(rune.q_id))));
    } else if (state === RuneState.next) {
      this.upStar.onDisplayByAwaken(god, rune, () => {
        view.visible = true;
      });
      // A redraw meanwhile keeps the view hidden for as long as upStar.isAwakening holds.
      view.visible = false;
    } else {
      // On a slow line the page may show another hero by then.
      const onChanged = (indexes: readonly number[]) => {
        // Compares ids, since a redraw may have put another record of the same hero into this.god.
        if (this.god.godId === god.godId) this.flash(indexes);
      };
      openDialog(DialogWindowType.GodRuneChangeDlg, [AWAKENING_STARS, god, onChanged], { isModal: true });
    }
  }

  /** Lights up the slots whose rune has changed. */
  private flash(indexes: readonly number[]): void {
    for (const index of indexes) {
      const effect = this.view.m_runes.rowOf(index)?.m_actEffect;
      if (!effect?.isOnStage) continue;
      // A fade still running would go on lowering alpha and hide the new flash too early.
      stopTweens(effect);
      effect.visible = true;
      effect.alpha = 1;
      const complete = () => {
        effect.visible = false;
      };
      tween(effect, { alpha: 0 }, FLASH_TIME, { complete });
    }
  }
}

/**
 * A star without a row in q_god_star is passed over without a message.
 */
export function tellWhenStarOpens(star: number): void {
  const row = q_god_star.get(star);
  if (row) PromptProtoMgr.ShowText(STAR_NOT_OPEN, [row.q_needlv, row.q_needworldlv]);
}
