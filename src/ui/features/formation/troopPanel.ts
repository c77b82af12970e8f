/*
 * Draws the five slots of the shown troop, its power and its bonuses, and turns drags and taps on
 * the slots into changes of the opening. It keeps no copy of the troop: each refresh reads
 * `opening.slots` again. The host calls `refresh` after a change of the troop, `refreshPower` when
 * only the numbers may differ, and `rearm` when the lock changes.
 */
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { drawGod, drawHealth } from '../../common/godIcons';
import { Overlay } from '../../framework/icons/overlay';
import { openDialog } from '../../framework/openDialog';
import { GuideMsg } from '../../main/guide/guideMsg';
import { guideState } from '../../main/guide/guideState';
import { mayEdit, takeOut } from './choosing';
import { showElementBonus } from './enemyPanel';
import { healthOf } from './godHealth';
import { ItemDrag } from './itemDrag';
import type { Slot } from './opening';
import { elementBonus, soulsOf, troopPower } from './powers';
import { type FormationView, WindowPart } from './windowPart';

type Icon = FormationView['m_team']['m_icon0'];

const SLOTS = [0, 1, 2, 3, 4] as const;
/**
 * In the order of `soulCounts`: quality 5 goes to `m_rarity2`.
 */
const SOUL_QUALITIES = [2, 3, 5];
/** The dialogs of the souls show what they give to a troop. */
const SOULS_OF_TROOP = 1;
const SOULS_LOOK = { isModal: true, bgType: 8, bgAlpha: 0.9 };

/** The shown troop: its slots, its power and its bonuses. */
export class TroopPanel extends WindowPart {
  private icons: Icon[] = [];
  private drag!: ItemDrag;

  override initLogic(): void {
    const { m_team, m_singleCard, m_element1 } = this.ui;
    this.icons = SLOTS.map(slot => m_team[`m_icon${slot}`]);
    this.drag = new ItemDrag(
      this.icons,
      (from, to) => this.opening.swap(from, to),
      slot => {
        this.playBtnSound();
        takeOut(this.opening, slot);
      },
      slot => !this.opening.slots[slot],
      () => mayEdit(this.opening),
    );
    // The single card always stands for slot 0.
    this.click(m_singleCard, () => takeOut(this.opening, 0));
    this.click(m_element1, () => showElementBonus(this.bonus.counts));
    for (const count of this.soulCounts) this.click(count, () => this.showSouls());
    // No slot has the number -1, so it puts out every frame.
    this.listen(GuideMsg.Guide_Select_Msg, (isOn: boolean, slot: number) => this.mark(isOn ? slot : -1));
  }

  override onDisplay(): void {
    // The tutorial may have chosen its slot before the window was shown, when the message was
    // missed.
    this.mark(guideState.markedSlot ?? -1);
  }

  override onRemove(): void {
    this.drag.removeDragEvent();
  }

  /** Undoes a drag that is under way: it would end in another troop than it began. */
  rearm(): void {
    if (this.locked) this.drag.removeDragEvent();
    else this.drag.addDragEvent();
  }

  refresh(): void {
    const { slots } = this.opening;
    const { m_singleCard, m_element1 } = this.ui;
    for (const slot of SLOTS) this.draw(this.icons[slot], slots[slot]);
    this.draw(m_singleCard, slots[0]);
    m_element1.url = this.bonus.icon;
    this.refreshPower();
  }

  refreshPower(): void {
    const { opening } = this;
    const { m_myPower, m_advplus } = this.ui;
    m_myPower.m_num.text = String(troopPower(opening));
    const souls = soulsOf(opening);
    // Only the adventure and the dungeon have souls; elsewhere these texts stay as they were.
    if (!souls) return;
    this.soulCounts.forEach(({ m_num }, i) => {
      m_num.text = String(souls.statiAdvSoul(opening.slots, SOUL_QUALITIES[i]));
    });
    // A bonus of 0.125 reads "+12.50%". `troopPower` has already applied it to the gods' power,
    // but not to hallow or honours.
    m_advplus.text = `+${(100 * souls.getGodsPlus(opening.slots)).toFixed(2)}%`;
  }

  private draw(icon: Icon, god: Slot): void {
    const { opening } = this;
    const { mode, count, limit } = opening;
    // The peak arena shows its own level for every god. The copy keeps the player's god unchanged.
    const shown = god && mode.isPeak ? { ...god, level: TopArenaProtoMgr.Instance.godLv } : god;
    // With a limit of 3 and 3 gods placed, the two empty slots look locked; with 2 placed, the
    // three empty ones invite a hero.
    drawGod(icon, shown, count < limit ? Overlay.emptyHero : Overlay.locked);
    drawHealth(icon, god && mode.showsHp ? healthOf(opening, god) : undefined);
    icon.m_ass.visible = god?.assKey === AssistKey.mercenary;
  }

  /** Lights the frame of the slot at which the tutorial points. */
  private mark(marked: number): void {
    // The frames have odd numbers, so slot 2 is lit by `m_bg5`.
    const { m_bg1, m_bg3, m_bg5, m_bg7, m_bg9 } = this.ui.m_team;
    [m_bg1, m_bg3, m_bg5, m_bg7, m_bg9].forEach((frame, slot) => {
      frame.visible = slot === marked;
    });
  }

  private showSouls(): void {
    const { mode, slots } = this.opening;
    const type = mode.isAdventure ? DialogWindowType.AdvSoulDetailDlg : DialogWindowType.DgaBuffDlg;
    openDialog(type, [SOULS_OF_TROOP, slots], SOULS_LOOK);
  }

  private get soulCounts() {
    return [this.ui.m_rarity0, this.ui.m_rarity1, this.ui.m_rarity2];
  }

  /**
   * Worked out at each reading, so a tap shows the counts of the present troop. Empty slots add
   * nothing.
   */
  private get bonus() {
    return elementBonus(this.opening.slots.map(god => god?.modelId));
  }
}
