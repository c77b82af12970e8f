/*
 * Paints the lucky cat's page from the widgets of its activity and lets the player pay for a roll.
 * A tap puts the price to the player, sends the click and, if that call returns true, hands the
 * node the prize text as it stands. A change of the prize widget resets the node's draw entry.
 * When the page is drawn with a prize other than zero, the node is asked with the current text
 * whether the number shall roll. One pool does all the rolls of the page.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { playSound, SoundType } from '../../../../core/soundType';
import { asCost } from '../../../../data/config/gods/costs';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { getGodProto } from '../../../../data/gods/godRules';
import { ButtonState, RewardType } from '../../../../data/nodes/activities/activityKinds';
import { parseItem } from '../../../../data/nodes/activities/activityRecords';
import { NewActivityNode } from '../../../../data/nodes/activities/newActivityNode';
import { textAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import {
  GetNumArray,
  getSpaces,
  shortNumberByUnit,
  toNumber,
  warpWords,
} from '../../../../framework/utils/text';
import { device } from '../../../../platform/device';
import type { Loader } from '../../../../platform/kit/loader';
import type { TextField } from '../../../../platform/text/textField';
import { ResWidgetParamsChangeMsg } from '../../../../protocol/activities';
import { drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { takeUp } from '../../../framework/offers';
import { link_Click } from '../../../framework/utils/links';
import { changesOf, showCost, winOf } from '../parts';
import { RollPrizePool } from './rollNum';

const Own = { time: 1, most: 2, price: 3, mostLabel: 4, wins: 5, button: 6, hint: 7, prize: 8 } as const;
const ITEM_MARK = '[item]';
/** Blanks that keep room for an icon in a text. */
const Room = { mobile: 8, desktop: 4 } as const;
const ICON_SHIFT = 30;

/** The lucky cat, who takes diamonds and gives more of them back. */
export class NewActivityTitle_5 extends widget(activityView('title_5')) {
  private lastTarget = 0;
  private rollPrizePool?: RollPrizePool;

  override initLogic() {
    this.click(this.ui.m_vipPlus, () => link_Click('panel_116'));
    this.clickSilently(this.ui.m_button, this.stroke);
    this.listen(ResWidgetParamsChangeMsg, change => {
      if (change.activityId !== this.activityId) return;
      // Others' prizes change the activity too: only the player's own starts a roll.
      if (changesOf(change, widgetAt(this.widgets, Own.prize)?.widgetId).length)
        this.node.openDraws.set(this.activityId, undefined);
    });
  }

  override onResize() {
    this.fillPage();
  }

  /** Not before: when the page is shown anew, the number rolls on. */
  override onLeave() {
    super.onLeave();
    // A roll still running is cut short here and its prize shown, so leaving the page doesn't
    // swallow it.
    this.rollPrizePool?.onClosePage();
  }

  draw() {
    const { ui } = this;
    this.walk({
      0: this.background,
      [Own.time]: this.into(ui.m_tip_0),
      [Own.mostLabel]: this.into(ui.m_tip_3),
      [Own.hint]: this.into(ui.m_tip_1),
      [Own.most]: ({ params }) => showAmount(params[0], ui.m_max, ui.m_max_icon),
      [Own.price]: () => showCost(ui.m_pay_icon, ui.m_pay, this.price),
      [Own.wins]: ({ params }) => this.showWins(params),
      [Own.button]: ({ params }) => {
        const [title, state] = this.GetButtonTitle(params);
        drawButton(ui.m_button, title, state === ButtonState.ready);
        // Comes after drawButton, so that a redraw in mid-roll can't hand the button back early.
        if (this.rollPrizePool?.isRolling) ui.m_button.touchable = false;
      },
      [Own.prize]: ({ params }) => {
        this.lastTarget = toNumber(params[0]);
        // A zero prize ends the test before the node is asked. The parameters are joined just as
        // in stroke, so that both calls give the node comparable texts.
        if (this.lastTarget && this.node.takeDraw(this.activityId, params.join())) this.rollPrize();
      },
    });
  }

  private get price() {
    return asCost(parseItem(textAt(this.widgets, Own.price)));
  }

  private stroke(): void {
    const does = () => {
      if (this.OnMisButtonClick(this.activityId, 0, Own.button, true, -1, ''))
        this.node.beginDraw(this.activityId, widgetAt(this.widgets, Own.prize)?.params.join());
    };
    // The price is read inside the callback, when takeUp asks for it, and not when the page was
    // drawn.
    takeUp(() => ({ costs: [this.price], does }));
  }

  private rollPrize(): void {
    this.rollPrizePool ??= new RollPrizePool();
    this.rollPrizePool.createRollNumList(this.lastTarget, this.ui);
    playSound(SoundType.LUCKY_CAT);
  }

  private showWins(params: readonly string[]): void {
    // Kept in a static field: the first text that isn't empty stays the template, even when a
    // later list comes without one.
    NewActivityNode.fortuneCattTxt ||= params[0] ?? '';
    const template = NewActivityNode.fortuneCattTxt;
    const room = getSpaces(device.onMobile ? Room.mobile : Room.desktop);
    // The first entry counts as a win unless it holds the mark, so "template, win, win" and "win,
    // win" both give two rows.
    const wins = params.filter((text, i) => text && (i > 0 || !text.includes(ITEM_MARK)));
    fillList(this.ui.m_infoList, wins.map(winOf), ({ m_txt, m_icon }, { name, itemId, count }) => {
      // Set first only to be measured: the icon goes near the end of the text before the mark.
      // With x 10 and a width of 200 it stands at 10 + 200 - 30 = 180.
      m_txt.ubb = warpWords(template.split(ITEM_MARK)[0], CutName(name));
      m_icon.x = m_txt.x + m_txt.textWidth - ICON_SHIFT;
      m_icon.url = itemIconUrl(itemId);
      m_txt.ubb = warpWords(
        template.replace(ITEM_MARK, '').replace('[/item]', ''),
        CutName(name),
        room,
        count,
      );
    });
  }
}

/** "kind,id,count" */
function showAmount(text: string, amount: TextField, icon: Loader): void {
  const fields = GetNumArray(text);
  const [kind, id, count = 0] = fields;
  amount.text = shortNumberByUnit(count);
  // Cleared first, so that a text without exactly three fields, another kind or an unknown god
  // leaves no old icon behind.
  icon.url = '';
  if (fields.length !== 3) return;
  const god = kind === RewardType.hero ? getGodProto(id) : undefined;
  if (kind === RewardType.item) icon.url = itemIconUrl(id);
  else if (god) icon.url = ResPath.getGodHeadsIcon(god.q_icon);
}
