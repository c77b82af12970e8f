/*
 * Tells the player what he has obtained, in lines that rise from below the middle of the screen
 * and fade out. Items wait in one queue; next raises one and sets a timer for the following one,
 * until the queue is empty. Each line looks up its picture, name and colour by kind, then lives on
 * its own and is disposed of when its rise ends.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { q_god } from '../../../data/config/godTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { getQualityColor } from '../../../data/text/godStars';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { tween } from '../../../platform/tween';
import { CommonCom } from '../../packages/CommonCom';

/** Kinds are those of rewards: 1 for items, 2 for heroes. */
export type ObtainedItem = readonly [itemModelId: number, count: number, kind: number];

const hero = 2;
/**
 * Shorter than a line's rise, so up to seven lines can be on their way at once.
 */
const between = 220;
const riseTime = 1500;
const fadeTime = 300;
/** Where a line begins and how far it rises, as shares of the screen's height. */
const start = 0.6;
const way = 0.3;

/** Lines that tell what the player has got: they rise one after the other, each with its picture. */
export class GetItemTips {
  static readonly Instance = new GetItemTips();

  private readonly waiting: ObtainedItem[] = [];

  /** The next player would take them for his own. */
  constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      // The queue is emptied in place; a timer still running then finds nothing and ends the
      // chain.
      this.waiting.length = 0;
    });
  }

  setItemArr(items: readonly ObtainedItem[]): void {
    this.waiting.push(...items);
    // A pending timer means that the chain is running and will reach the new items. It also runs
    // once after the last item, which keeps the distance to a group that follows closely.
    if (!clock.has(this, this.next)) this.next();
  }

  private next(): void {
    const item = this.waiting.shift();
    if (!item) return;
    raise(item);
    clock.once(between, this, this.next);
  }
}

function raise(item: ObtainedItem): void {
  const { layer_Tip } = DisplayLayerManager.Instance;
  const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
  const line = createView(CommonCom, 'GetItemTipCom');
  const { picture, name, color } = lookOf(item);
  line.m_icon.url = picture;
  line.m_name.color = color;
  line.m_name.text = `${name} +${shortNumberByUnit(item[1])}`;
  // Has to follow the text, whose width it uses, and come before the line is centred by it.
  line.width = line.m_name.x + line.m_name.textWidth + line.m_icon.x + line.m_icon.width / 2;
  line.touchable = false;
  // On a screen 1280 high a line begins at 768 and rises by 384, less the screen's offset.
  line.setPosition((WINDOW_WIDTH - line.width) / 2 - UIPosX, WINDOW_HIGHT * start - UIPosY);
  layer_Tip.add(line);
  layer_Tip.show();
  tween(line, { y: line.y - WINDOW_HIGHT * way }, riseTime, { complete: () => line.dispose() });
  // Waits 1200 ms and fades for 300, so that both tweens end together and the line is invisible
  // when disposed of.
  tween(line, { alpha: 0 }, fadeTime, { delay: riseTime - fadeTime });
}

function lookOf([id, , kind]: ObtainedItem): { picture: string; name: string; color: string } {
  // A hero that isn't in the table is looked up as an item instead.
  const god = kind === hero ? q_god.find(id) : undefined;
  if (god) {
    const { q_name: name, q_icon, q_initStar } = god;
    return { picture: ResPath.get_God_Head(q_icon), name, color: getQualityColor(q_initStar) };
  }
  const { q_name: name, q_icon_id, q_quality } = ItemProtoManager.Instance.getProto(id);
  // A quality without a colour of its own is written in white.
  const color = GlobalConst.EquiptColor[q_quality] ?? GlobalConst.WHITE;
  return { picture: ResPath.getGoodsIcon(q_icon_id), name, color };
}
