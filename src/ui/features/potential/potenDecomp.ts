/*
 * Asks whether to turn a slot's active skill into its book, and shows the gain and the price.
 * `initLogic` binds the buttons and the listener, and `fill` puts in the skill that the arguments
 * name. Taking up the offer only sends the request; the dialog stays until the reply for the same
 * god and slot comes in.
 */
import { PotenProtoMgr, q_talent_skill } from '../../../data/config/gods/potenProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PotenDataNode } from '../../../data/nodes/gods/potenDataNode';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { ResGodTalentResolveMsg } from '../../../protocol/talent';
import { dialog } from '../../framework/dialog';
import { showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PagePotential } from '../../packages/PagePotential';

export interface PotenDecompArgs {
  godId: bigint;
  pos: number;
  /** The skill that is active there. */
  mid: number;
}

const View = layout(PagePotential, 'Decomp', {
  frame: 'm_n0',
  gains: 'm_n2',
  cancel: 'm_n3',
  decompose: 'm_n4',
  question: 'm_n5',
});

/** Turns the active skill of a slot into its book, for a price. */
export class PotenDecomp extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    const { gains, cancel, decompose } = this.ui;
    this.title = decompose.title = lang('124016');
    cancel.title = lang('cancel');
    gains.rows<number>((itemModelId, icon) => showReward(icon, { itemModelId, num: 1 }));
    this.click(cancel, () => this.onHideSelf());
    const [id, num] = PotenProtoMgr.Instance.cost_decompose;
    this.offers(decompose, () => ({
      costs: [{ id, num }],
      // `args` is read when this runs, not when it is bound, so the request goes to the slot the
      // dialog is showing by then.
      does: () => services.data.potenNode.ReqGodTalentResolve(this.args.godId, this.args.pos),
    }));
    // Other talent replies come by the same event, so kind, god and slot must all match. A reply
    // about slot 2 leaves the dialog of slot 1 open.
    this.listen(PotenDataNode.MSG_UPDATE_GOD_TALENT, (reply: object) => {
      const { godId, pos } = this.args;
      if (reply instanceof ResGodTalentResolveMsg && reply.godId === godId && reply.slotId === pos)
        this.onHideSelf();
    });
  }

  override get heroId() {
    return this.args.godId;
  }

  override fill({ mid }: PotenDecompArgs) {
    const { gains, question } = this.ui;
    const skill = q_talent_skill.find(mid);
    // The same setting that the button's offer is made from, so the question and the cost agree.
    const [itemId, price] = PotenProtoMgr.Instance.cost_decompose;
    const icon = rich(`[img=42,42,0,middle]${fullVerPath(itemIconUrl(itemId))}[/img]`);
    // A skill id that isn't in the table leaves both the gain and the question empty.
    gains.items = skill ? [skill.q_book_id] : [];
    question.html = skill ? UBB2HTML(lang('124017', icon, price, skill.q_skill_name)) : '';
  }
}
