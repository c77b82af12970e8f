/*
 * Runs the tab where three skins are traded for a new one. A tap on a listed skin opens a dialog,
 * and the count it answers goes into `inputs`, which holds the pieces on the bench. `compound`
 * sends those pieces as counts per model and sets `isUnanswered`; the reply then reaches
 * `onDisplay`, which empties the bench. A skin update redraws without emptying it, so the two
 * messages may come in either order.
 */
import { orders } from '../../../core/orders';
import { q_skin } from '../../../data/config/godLookTables';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqGodSkinxCompoundMsg, ResGodSkinUpdateMsg, ResGodSkinxCompoundMsg } from '../../../protocol/gods';
import { GodSkinBean } from '../../../protocol/roleRecords';
import { nameOfSkin, skinIcon } from '../../framework/icons/gearIcons';
import { itemUInil } from '../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageSmelt } from '../../packages/PageSmelt';
import { Inputs } from './inputs';

const Bench = layout(PageSmelt, 'SkinCompound', {
  positions: 'm_positions',
  preview: 'm_outcome',
  tip: 'm_tip',
  list: 'm_Items',
  empty: 'm_noText',
  compound: 'm_btnCompound',
});

/** Makes a skin, which the server draws by lot, of three that the player can spare. */
export class SkinCompound extends page(Bench) {
  private readonly inputs = new Inputs<GodSkinBean>(skin => skin.modelId);
  /** Whether what is put in may have been used up. */
  private isUnanswered = false;

  override initLogic() {
    const { preview, tip, list, empty, compound } = this.ui;
    itemUInil(preview);
    itemUIMask(preview, Overlay.hidden);
    tip.text = lang('skinCompoundTip');
    empty.text = lang('skinCompoundEmpty');
    compound.title = lang('114012');
    this.offers(compound, () => ({
      whyNot: this.inputs.free > 0 && lang('114015'),
      loses: this.lastCopies,
      does: () => this.compound(),
    }));
    list.rows<GodSkinBean>((skin, icon, index) => {
      // Shows what is left to put in, not what is owned: of 5 copies with 1 worn and 2 on the
      // bench, it shows 2.
      skinIcon(icon, skin.modelId, skin.num - this.taken(skin));
      icon.name = `skin${index}`;
      this.offers(icon, () => ({
        whyNot: !this.inputs.free && lang('114029'),
        does: () => this.putIn(skin),
      }));
    });
    this.listen(ResGodSkinxCompoundMsg, this.onDisplay);
    // Another server may tell what is left of the skins only after what was made of them.
    this.listen(ResGodSkinUpdateMsg, this.refresh);
  }

  override onOpen() {
    this.inputs.clear();
  }

  override onDisplay() {
    // After a request the pieces may be gone, so the whole bench is emptied. Without one, `check`
    // takes out just those that exceed the owned count.
    if (this.isUnanswered) this.inputs.clear();
    this.isUnanswered = false;
    this.inputs.check(countOf);
    this.refresh();
  }

  override refresh() {
    const { positions, list, empty } = this.ui;
    // Strictly more: a skin whose copies are all worn or on the bench isn't offered.
    list.items = services.data.SkinData.skinValues.filter(skin => skin.num > this.taken(skin));
    empty.visible = !list.numItems;
    this.inputs.draw(
      positions,
      (icon, skin) => skinIcon(icon, skin.modelId, 0, false),
      position => {
        this.inputs.takeOut(position);
        this.refresh();
      },
    );
  }

  /** The copies that are put in, or that gods wear. */
  private taken(skin: GodSkinBean): number {
    // Each god wearing the skin takes up one copy.
    const wearers = services.data.GodData.getPicData()
      .values()
      .filter(god => god.skinModelId === skin.modelId);
    return this.inputs.countOf(skin) + wearers.length;
  }

  /** Of these skins nothing would be left. */
  private get lastCopies(): string[] {
    // `filled` has one entry per piece, so a skin put in twice turns up twice; the Set below names
    // it once. Copies that gods wear count as left over here.
    const spent = this.inputs.filled.filter(skin => this.inputs.countOf(skin) >= countOf(skin));
    return [...new Set(spent.map(({ modelId }) => modelId))].map(id =>
      lang('skinNamed', nameOfSkin(q_skin.drawn(id))),
    );
  }

  private putIn(skin: GodSkinBean) {
    const callback = (count: number) => {
      this.inputs.put(skin, count);
      this.refresh();
    };
    // A function rather than a value, so the dialog can ask again when the skins or the bench
    // change while it is open.
    const room = () => ({ spare: countOf(skin) - this.taken(skin), free: this.inputs.free });
    openDialog(Type.SkinCompPutInTips, [skin, room], { callback });
  }

  private compound() {
    // Comes before the flag is set: a press that has to wait must not mark the pieces as possibly
    // spent.
    if (orders.mustWaitFor(new ReqGodSkinxCompoundMsg())) return;
    // Repeated models fall together as keys of the map: pieces of models 7, 7 and 9 become 7 with
    // 2 and 9 with 1.
    const counts = new Map(this.inputs.filled.map(skin => [skin.modelId, this.inputs.countOf(skin)]));
    this.isUnanswered = true;
    services.data.SkinData.reqSkinxComp(
      Array.from(counts, ([modelId, num]) => new GodSkinBean({ modelId, num })),
    );
  }
}

/**
 * Looks the skin up by model, since the record passed in may be older than the stored one. A skin
 * that is gone counts as 0.
 */
const countOf = ({ modelId }: GodSkinBean) =>
  services.data.SkinData.skinValues.find(skin => skin.modelId === modelId)?.num ?? 0;
