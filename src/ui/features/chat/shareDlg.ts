/*
 * Offers four channels and sends what the dialog was opened with to the one that is tapped. On
 * filling, kind and id become a condition text and one GoodsInfoReq; a tap adds the channel and
 * passes the whole to shareLine, whose callback closes the dialog and shows a prompt. If nothing
 * could be built from the arguments, a tap sends nothing.
 */
import { q_god } from '../../../data/config/godTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { Channel } from '../../../data/nodes/society/chatChannel';
import { langList } from '../../../framework/utils/lang';
import { GoodsInfoReq, ReqChatMsg } from '../../../protocol/chat';
import { shareLine } from '../../common/chat/shareLine';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'ShareDlg', {
  title: 'm_title',
  close: 'm_close',
  world: 'm_world',
  guild: 'm_guild',
  cross: 'm_cross',
  city: 'm_city',
});

const Kind = { item: 0, god: 1, trophy: 2 } as const;
const Prompt = { trophy: 190001, shared: 138005 } as const;

export type ShareArgs = readonly [kind: number, id: bigint | number];

/** Shows an item, a god or a trophy to one channel of the chat. */
export class ShareDlg extends dialog(View) {
  /** What the chat has already would be shared once more. */
  override readonly renewal = 'closes';
  private line: Pick<ReqChatMsg, 'condition' | 'other'> | undefined;

  override initLogic() {
    // The first text is the title; the rest are given out by position, so they must come in the
    // order world, guild, cross, city.
    const [title, ...captions] = langList('106901');
    this.ui.title.text = title;
    (['world', 'guild', 'cross', 'city'] as const).forEach((name, i) => {
      this.ui[name].title = captions[i];
      this.click(this.ui[name], () => this._reqChat(Channel[name]));
    });
  }

  override fill([kind, id]: ShareArgs) {
    // Overwritten even with undefined, so that a line from earlier arguments can't go out under
    // new ones.
    this.line = _parse(kind, id);
  }

  private _reqChat(chattype: number): void {
    const { line, closesThis } = this;
    const shared = () => {
      closesThis();
      PromptProtoMgr.ShowText(Prompt.shared);
    };
    // Each tap builds a new request from the line, which itself stays without a channel and can
    // serve another button.
    if (line) shareLine(new ReqChatMsg({ ...line, chattype }), shared);
  }
}

/** Nothing for what the player doesn't have any more. */
function _parse(kind: number, id: bigint | number) {
  const line = (condition: string, shown: Partial<GoodsInfoReq>) => ({
    condition,
    other: [new GoodsInfoReq(shown)],
  });
  if (kind === Kind.item) {
    const item = ItemProtoManager.Instance.getItemBySId(BigInt(id))?.item_c;
    return item && line(`\f${item.q_name}`, { itemId: BigInt(id) });
  }
  if (kind === Kind.god) {
    // The id isn't the key of the table: it leads to a modelId, and that to the row with the name.
    const god = q_god.find(GodDataCtrl.Instance.getGodPicByGodId(BigInt(id))?.modelId);
    return god && line(`\f${god.q_name}`, { godId: BigInt(id) });
  }
  if (kind !== Kind.trophy) return undefined;
  // The text is the same for every trophy; only cupId tells which one is meant.
  return line(PromptProtoMgr.Instance.getProtoText(Prompt.trophy), { cupId: Number(id) });
}
