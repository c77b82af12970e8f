/*
 * Runs the common course of the tabs on which one hero is picked from a list and given to a rite.
 * Subclasses say who is listed, who is chosen unasked, how the panel is drawn and what is offered.
 * The chosen hero is kept by id alone and looked up anew in GodDataCtrl at each refresh, since his
 * record may change or vanish. A change of hero data either redraws the tab or begins it anew, and
 * a successful ceremony begins it anew. While the ceremony is busy, taps on heroes do nothing.
 */
import { ALL_ELEMENTS } from '../../../data/config/godTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { canShiftBack, isGodFire } from '../../../data/gods/godRules';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { DisplayNode } from '../../../platform/node';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { setCellTap } from '../../framework/icons/clicks';
import { Overlay } from '../../framework/icons/overlay';
import type { Offer } from '../../framework/offers';
import { HostedPage } from '../../framework/page';
import { ALTAR, Ceremony, type Deed, type Rite } from './ceremony';
import { askToTake, drawOwnGod, ElementTabs, isBlocked, isOfElement, type PageGodView } from './parts';

type Common = PageGodView<'GodBackPage'>;

export interface RiteParts {
  tabs: Common['m_tabUI'];
  gods: Common['m_gods'];
  button: Common['m_button'];
  empty: Common['m_noText'];
  effect: DisplayNode;
}

/** The frame of return, transfer and inheritance: the heroes that qualify, and one of them chosen. */
export abstract class RiteTab<Ui extends RiteParts> extends HostedPage<Ui> {
  protected abstract readonly rite: Rite;
  protected ceremony!: Ceremony;
  private chosenId: bigint | undefined;
  private elements!: ElementTabs;
  private shown: GodPictorialInfo[] = [];

  /** Those that qualify, in their order. */
  protected abstract listed(gods: GodPictorialInfo[]): GodPictorialInfo[];
  /**
   * Gets the shown heroes that aren't blocked. Undefined leaves the present choice as it is.
   */
  protected abstract chosenByItself(free: GodPictorialInfo[]): GodPictorialInfo | undefined;
  protected abstract drawPanel(god: GodPictorialInfo | undefined): void;
  protected abstract offer(perform: (deed: Deed) => void): Offer;
  /** Whether a tapped hero can be taken at all. Who says no says why. */
  protected accepts(_god: GodPictorialInfo): boolean {
    return true;
  }
  /** Another hero or element was chosen. */
  protected onChoice(): void {}
  /** The tab begins anew. */
  protected onReset(): void {}

  protected override get locked(): boolean {
    return this.ceremony.isBusy;
  }

  /**
   * Overrides must call this first: locked needs the ceremony, and refresh needs the elements.
   */
  override initLogic() {
    const { tabs, gods, button, effect } = this.ui;
    this.ceremony = new Ceremony(effect, this.View!, { succeeded: () => this.beginAnew() });
    const onElement = () => {
      this.onChoice();
      this.rebuild();
    };
    this.elements = new ElementTabs(tabs, onElement, () => this.locked);
    gods.rows<GodPictorialInfo>((god, icon, index) => {
      icon.name = `hero${index}`;
      // The tick wins over the lock, so a chosen hero who is blocked still shows as chosen.
      const unchosen = isBlocked(god) ? Overlay.locked : Overlay.none;
      drawOwnGod(icon, god, god.godId === this.chosenId ? Overlay.ticked : unchosen);
      setCellTap(icon, () => this.choose(god));
    });
    // The parent is tested when the deed is performed, not when it is offered, since the tab may
    // have been left while the question stood open.
    this.offers(button, () => this.offer(deed => this.hasParent && this.ceremony.perform(this.rite, deed)));
    this.listen(services.data.onChangGod, () => this.keepChosen());
  }

  /**
   * Only forgets the old choice. Drawing follows in onDisplay, where keepChosen finds nobody under
   * an undefined id and begins anew.
   */
  override onOpen() {
    this.elements.show(ALL_ELEMENTS);
    this.chosenId = undefined;
    this.onReset();
  }

  override onDisplay() {
    this.keepChosen();
    this.nextFrame(() => this.showStandingEffects());
  }

  override onRemove() {
    this.ceremony.clearEffects();
  }

  override onLeave() {
    this.ceremony.end();
  }

  override refresh() {
    const ctrl = GodDataCtrl.Instance;
    this.shown = this.listed(ctrl.GodPicInfos.filter(god => isOfElement(god, this.elements.element)));
    this.ui.gods.items = this.shown;
    this.ui.empty.text = this.shown.length ? '' : lang('103035');
    this.drawPanel(ctrl.getGodPicByGodId(this.chosenId));
  }

  protected showStandingEffects() {
    for (const name of this.rite.standing) this.ceremony.below.loadEffectEx(name, ALTAR);
  }

  /** Who was chosen stays, also when the list shows another element, unless he is gone. */
  private keepChosen() {
    // Looks through the heroes of all elements, not through the shown list, which may be narrowed
    // to one element.
    const all = this.listed(GodDataCtrl.Instance.GodPicInfos);
    if (all.some(god => god.godId === this.chosenId)) this.refresh();
    else this.beginAnew();
  }

  private beginAnew() {
    // Replies and data changes can arrive when the tab is no longer on screen.
    if (!this.hasParent) return;
    this.chosenId = undefined;
    this.onReset();
    this.rebuild();
  }

  /**
   * The first refresh fills the shown list from which the choice is made; the second draws the
   * tick and the panel for that choice. If an element offers no candidate, the former hero stays
   * chosen.
   */
  private rebuild() {
    this.refresh();
    this.chosenId = this.chosenByItself(this.shown.filter(god => !isBlocked(god)))?.godId ?? this.chosenId;
    this.refresh();
  }

  private choose(god: GodPictorialInfo) {
    const { godId } = god;
    // accepts comes last because it may tell the player why not, which would be out of place for a
    // locked tab or a hero already chosen.
    if (this.locked || godId === this.chosenId || !this.accepts(god)) return;
    // The choice changes only in the callback, so a refusal leaves the former hero in place.
    // onChoice runs before refresh, so that the panel is drawn without what belonged to him.
    askToTake(godId, () => {
      this.chosenId = godId;
      this.onChoice();
      this.refresh();
    });
  }
}

export const canGoBack = (god: GodPictorialInfo): boolean =>
  canShiftBack(god.modelId, god.starCnt) && !isGodFire(god);
