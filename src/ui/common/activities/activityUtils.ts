/*
 * Turns the text parameters of activity widgets into what the player sees: plain or dynamic texts,
 * countdowns, item icons, progress bars and buttons. Countdowns are the part with state: `setText`
 * remembers one tick per owner and field, the clock runs it each second, and `clearCd` stops all
 * ticks of an owner. The other helpers keep nothing between calls.
 */
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { WidgetType } from '../../../data/nodes/activities/activityKinds';
import { getDynamicText } from '../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import type { RestrictedBuyGiftInfo, RewardChoice } from '../../../data/nodes/activities/optionalReward';
import { warpWords3 } from '../../../data/text/placeholders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { UBB2HTML } from '../../../framework/utils/markup';
import { toNumber } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { Button } from '../../../platform/kit/button';
import type { Controller } from '../../../platform/kit/controller';
import { showShare } from '../../../platform/kit/progressBar';
import type { DisplayNode } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import type { WidgetInfo } from '../../../protocol/activities';
import { openDialog } from '../../framework/openDialog';

// How the parameters of widgets are shown.

/** The ticks of each owner's countdown texts. */
const countdowns = new WeakMap<object, Map<TextField, () => void>>();

/** A countdown goes on until `clearCd`, or until the owner's timers are cleared. */
export function setText(owner: object, widget: WidgetInfo, field: TextField): void {
  const { params, type } = widget;
  const ticks = countdowns.get(owner) ?? new Map<TextField, () => void>();
  const earlier = ticks.get(field);
  // A field that is drawn again first loses its old tick, or that would go on writing over the new
  // text.
  if (earlier) clock.clear(owner, earlier);
  // With fewer than two parameters there is no time to count, so even a countdown widget shows its
  // first parameter as it is, or an empty text.
  if (params.length < 2) field.ubb = params[0] ?? '';
  else if (type !== WidgetType.countdown) field.ubb = getDynamicText(params);
  else {
    const tick = () => LoopTextTime(widget, field);
    // The same function object has to be remembered and given to the clock, since it is what
    // `clear` is later called with.
    countdowns.set(owner, ticks.set(field, tick));
    tick();
    clock.loop(1000, owner, tick);
  }
}

export function LoopTextTime({ type, params }: WidgetInfo, field: TextField): void {
  if (type === WidgetType.countdown) field.html = countdownHtml(params);
}

/**
 * The first parameter is the format, the second the seconds for its "{0}", and the rest go to
 * `warpWords3`. Each `replace` with a plain string changes the first match only.
 */
export function countdownHtml([format = '', seconds, ...values]: readonly string[]): string {
  const timed = format.replace('{0}', toDateTime(toNumber(seconds)));
  const text = values.length ? warpWords3(timed, values) : timed;
  return UBB2HTML(text.replace(' ', '\u00a0')).replace('#clock#', ResPath.clockHTMLURL);
}

/**
 * Stops only the countdown texts; other timers of the owner go on. An owner without countdowns is
 * fine.
 */
export function clearCd(owner: object): void {
  for (const tick of countdowns.get(owner)?.values() ?? []) clock.clear(owner, tick);
  countdowns.delete(owner);
}

/** Gives the text for display, with each "[item]id,label[/item]" as the item's icon and the label. */
export function getItemText(text: string | null | undefined): string {
  // The id ends at the first comma and the label at the closing tag: "[item]7,Gem[/item]" becomes
  // the icon of item 7 followed by "Gem". Without a comma the label is empty.
  const withIcons = (text ?? '').replace(
    /\[item\]([^,[]*),?(.*?)\[\/item\]/g,
    (_, id, label) => `[img=40,40,0,middle]${itemIconUrl(Number(id))}[/img]${label}`,
  );
  return UBB2HTML(withIcons);
}

export function showProgress(
  { type, params }: WidgetInfo,
  bar: DisplayNode | null,
  field: TextField | null,
): void {
  // The second number is the maximum. A percent widget may leave it out, as its value is then the
  // share itself.
  const [value, max = 1] = params.map(toNumber);
  const isBar =
    (type === WidgetType.bar && params.length > 1) || (type === WidgetType.percent && params.length > 0);
  if (!field) return;
  if (type === WidgetType.fraction && params.length > 1) field.text = `${params[0]}/${params[1]}`;
  if (!bar || !isBar) return;
  // Leaves before the division, so bar and text stay as they were.
  if (max === 0) {
    H5Console.log('Cannot be zero');
    return;
  }
  // A lone share is cut to thousandths, so 0.4567 reads as 45.6%, while 3 of 4 gives 0.75. Both
  // are capped at 1, so a surplus can't overfill the bar.
  const share = Math.min(params.length > 1 ? value / max : Math.floor(value * 1000) / 1000, 1);
  const reached = Math.min(value, max);
  // Rounds the filled part down to whole units of width: at width 200 a share of 0.456 fills 91,
  // not 91.2. The text below still uses the unrounded share.
  showShare(bar, Math.floor(bar.width * share) / bar.width);
  // Fifteen digits leave out the noise of binary fractions.
  if (type === WidgetType.percent) field.text = `${Number((share * 100).toPrecision(15))}%`;
  else field.ubb = `[color=${reached === 0 ? '#ffffff' : '#00ff00'}]${reached}[/color]/${params[1]}`;
}

export type ActivityButton = Button & { readonly m_c1: Controller; readonly m_redPoint: DisplayNode };

/** A button that isn't live takes no taps. */
export function drawButton(
  button: ActivityButton,
  title: string,
  isLive: boolean,
  colour: 'gold' | 'blue' = 'gold',
): void {
  button.title = title;
  button.touchable = isLive;
  // Pages are chosen by name, so the button's controller needs "gold", "blue" and "off".
  button.m_c1.selectedPage = isLive ? colour : 'off';
}

/** The dialog buys nothing itself: it tells of each choice and each press. */
export function openRestrictedBuyGiftDlg(
  info: RestrictedBuyGiftInfo,
  onChoice: RewardChoice,
  callback?: (button: ActButtonInfo) => void,
): void {
  openDialog(DialogWindowType.RestrictedBuyGiftDlg, [info, onChoice], { isModal: true, callback });
}
