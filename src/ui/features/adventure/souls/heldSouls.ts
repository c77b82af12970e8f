/*
 * Shows the souls a player holds as a list, and one of them as a large card. Both dialogs are
 * written once as abstract classes and take their data through a mode object, so the adventure and
 * dungeon versions differ in nothing but that mode. The view number in the arguments decides the
 * content: the troop view adds figures per rarity and the gods whom a soul fits, the plain view
 * shows details instead. Tapping a card in the list hands that view on to the card dialog.
 */
import type { SoulRow } from '../../../../data/config/adventure/soulColumns';
import { fitsSoul, membersOf, SOUL_QUALITIES, type SoulTroop } from '../../../../data/nodes/adventure/souls';
import { lang } from '../../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { drawGod } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { PageAdventure } from '../../../packages/PageAdventure';
import { AdvUtils } from '../advUtils';
import { CardGlow, detailsOf, fillBigCard, fillSmallCard } from './soulCard';
import { adventureSouls, dungeonSouls, SOULS_LOOK, type SoulMode, SoulView } from './soulModes';

/** `view` is a `SoulView`. */
export type SoulListArgs = readonly [view: number, troop: SoulTroop];
/**
 * The gods are worked out by the list before the card opens, and are empty outside the troop view.
 */
export type SoulCardArgs = readonly [id: number, view: number, gods: readonly GodPictorialInfo[]];

const ListView = layout(PageAdventure, 'AdvSoulDetailDlg', {
  name: 'm_Name',
  heading: 'm_title',
  note: 'm_txt',
  tip: 'm_tip',
  help: 'm_wenhaoBox',
  close: 'm_close',
  leave: 'm_LeavePageBox',
  cards: 'm_list',
  rarities: 'm_raritys',
  view: 'm_c1',
});
const CardView = layout(PageAdventure, 'AdvSoulDlg', {
  card: 'm_card',
  details: 'm_details',
  fitting: 'm_god',
  tip: 'm_tip',
});

const HELP = 62;
/**
 * Distances for the card list, which starts lower when the rarity figures stand above it.
 */
const LIST = { top: 76, topUnderFigures: 270, bottom: 80, tipGap: 6 };

/** The soul cards that the player holds. */
abstract class SoulList extends dialog(ListView) {
  protected abstract readonly mode: SoulMode;

  override initLogic() {
    const { ui } = this;
    ui.name.text = lang('110015');
    ui.heading.text = lang('110016');
    ui.note.text = lang('110017');
    this.click(ui.help, () => showHelpDialog(HELP));
    this.click(ui.leave, () => this.onHideSelf());
    ui.cards.rows<SoulRow>((soul, card) => {
      fillSmallCard(card, soul);
      this.click(card, () => this.showCard(soul));
    });
    ui.rarities.rows<number>((quality, row) => {
      const [, troop] = this.args;
      // Read from the arguments at drawing time, so the rows follow the troop of the latest
      // opening.
      const node = this.mode.node();
      row.m_c1.selectedIndex = AdvUtils.getCtrlIndex(quality);
      row.m_num.text = String(node.statiAdvSoul(troop, quality));
      // The bonus is a fraction: 0.125 with one decimal becomes "+12.5%".
      row.m_plus.text = `+${(100 * node.getSoulPlusByQuality(troop, quality)).toFixed(this.mode.decimals)}%`;
    });
  }

  override fill([view]: SoulListArgs) {
    const { ui, mode } = this;
    // Ids without a row in the table drop out here, and the result is a new array, so the sort
    // below leaves the mode's own list in its order.
    const souls = mode.held().flatMap(id => mode.find(id) ?? []);
    ui.view.selectedIndex = view;
    ui.cards.y = view === SoulView.troop ? LIST.topUnderFigures : LIST.top;
    ui.rarities.items = view === SoulView.troop ? SOUL_QUALITIES : [];
    ui.tip.text = lang(souls.length ? 'advSoulTip' : 'advNoSouls');
    // Needed after cards.y was set, as the height of the list is derived from it.
    this.onResize();
    // Highest quality first; souls of equal quality go by ascending id.
    ui.cards.items = souls.sort((a, b) => b.q_buffQuality - a.q_buffQuality || a.q_id - b.q_id);
  }

  override onResize() {
    const { cards, tip } = this.ui;
    this.fillScreen();
    // In a view 1000 high, a list at y 76 gets height 844 and one at 270 gets 650. Both end at
    // 920, so the tip sits at 926 either way.
    cards.height = this.View!.height - cards.y - LIST.bottom;
    tip.y = cards.y + cards.height + LIST.tipGap;
  }

  private showCard(soul: SoulRow) {
    const [view, troop] = this.args;
    const gods = view === SoulView.troop ? membersOf(troop).filter(god => fitsSoul(god, soul)) : [];
    // isModal comes after the spread so that it wins over a value in SOULS_LOOK.
    openDialog(this.mode.cardDialog, [soul.q_id, view, gods], { ...SOULS_LOOK, isModal: false });
  }
}

/** One card, with its details or with the gods whom it fits. */
abstract class OneSoul extends dialog(CardView) {
  protected abstract readonly mode: SoulMode;
  private readonly glow = new CardGlow();

  override initLogic() {
    const { card, details, fitting, tip } = this.ui;
    card.m_c1.selectedIndex = 1;
    details.m_title.text = lang('110018');
    fitting.m_title.text = lang('110019');
    this.closesAnywhere(tip);
    fitting.m_gods.rows<GodPictorialInfo>((god, row) => {
      drawGod(row.m_item, god);
      // The figure is this god's value for the one soul on show, whose id is the first argument.
      row.m_power.text = shortNumberByUnit(Math.round(this.mode.node().statiSingleGod(god, this.args[0])));
    });
  }

  override fill([id, view, gods]: SoulCardArgs) {
    const { card, details, fitting } = this.ui;
    this.glow.play(card);
    fillBigCard(card, this.mode.find(id));
    fitting.visible = view === SoulView.troop;
    fitting.m_gods.items = gods;
    // The details panel stays hidden when the soul has no further text, even in the plain view.
    details.visible = view === SoulView.plain && !!detailsOf(id);
    details.m_desc2.html = detailsOf(id);
  }

  /**
   * Ends the sparkle together with the dialog; the scene object itself is kept for the next
   * opening.
   */
  override onRemove() {
    this.glow.clear();
  }
}

export class AdvSoulDetailDlg extends SoulList {
  protected readonly mode = adventureSouls;
}

export class DgaBuffDlg extends SoulList {
  protected readonly mode = dungeonSouls;
}

export class AdvSoulDlg extends OneSoul {
  protected readonly mode = adventureSouls;
}

export class DgaBuffDetailDlg extends OneSoul {
  protected readonly mode = dungeonSouls;
}
