/*
 * Shows what a copy of resources has yielded. `set` takes totals, not increments: for experience
 * and gold they run up as two numbers, with the latest gain floating beside them, and for other
 * copies they become rows of text. `drawCopyRow` draws such a row and puts an item's icon in place
 * of its token. `clear` must run between copies, or the next gain would be reckoned from the old
 * total.
 */
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GOLD } from '../../../data/config/currencies';
import { q_item } from '../../../data/config/itemTables';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { getHeight } from '../../../framework/utils/measure';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { stopTweens, tween } from '../../../platform/tween';
import type { ViewOf } from './fightView';

const EXPERIENCE = -12;
const COUNT_TIME = 400;
/** What has just been gained floats up from the foot of the panel. */
const FLOAT = { from: 220, to: 170, ms: 800 };
/** From here on a number is shortened. */
const LONG_NUMBER = 10_000_000;
const TEXT_WIDTH = 145;
/**
 * The ids may be negative. `matchAll` requires the global flag.
 */
const ITEM_TOKEN = /#(-?\d+)#/g;

/** A text, in which "#id#" stands for the icon of an item; some have stars beside them. */
export type CopyRow = string | readonly [text: string, stars: number];

/** What the player has gained so far in a copy of resources: two running numbers, or rows of text. */
export class CopyGains {
  LeftCoypListData: readonly CopyRow[] = [];
  private readonly numbers = { num_1: 0, num_2: 0 };

  /**
   * The last total of the second number, from which the next gain is reckoned.
   */
  private gained = 0;

  constructor(
    private readonly body: ViewOf<'FightLeftDownCom'>,
    private readonly label: ViewOf<'FightLeftCom'>['m_gain'],
  ) {
    body.m_copy_list.rows(drawCopyRow);
  }

  static hasNumbers(zoneId: number): boolean {
    return zoneId === CopyTypeName.copyEXP || zoneId === CopyTypeName.copyGold;
  }

  set(zoneId: number, values: readonly number[]): void {
    // These copies have no row titles, so the list below is emptied for them.
    if (CopyGains.hasNumbers(zoneId)) this.countTo(zoneId === CopyTypeName.copyEXP, values);
    this.LeftCoypListData = rowTitles(zoneId).map(
      (title, i) =>
        `<font color='#00ff00' size='18'>${lang(title)}</font><br><font color='#fbb400' size='40'>${values[i]}</font>`,
    );
    this.body.m_copy_list.items = this.LeftCoypListData;
  }

  /** The next copy counts from nothing. */
  clear(): void {
    // A tween still running would write its values over the zeros.
    stopTweens(this.numbers);
    Object.assign(this.numbers, { num_1: 0, num_2: 0 });
    this.gained = 0;
    this.label.visible = false;
  }

  private countTo(isExperience: boolean, [num_1, num_2]: readonly number[]) {
    const { body, numbers } = this;
    body.m_title_1.text = lang(isExperience ? '102065' : '102066');
    body.m_title_2.text = lang('131');
    body.m_icon.url = iconOf(isExperience ? EXPERIENCE : GOLD) ?? '';
    const update = () => {
      body.m_num_1.text = numberText(numbers.num_1);
      body.m_num_2.text = numberText(numbers.num_2);
    };
    // The new tween starts from the values reached so far, so totals that arrive in quick
    // succession don't make the numbers jump.
    stopTweens(numbers);
    tween(numbers, { num_1, num_2 }, COUNT_TIME, { update });
    update();
    // Going from 100 to 130 floats "+30"; an equal or smaller total floats nothing. While the
    // panel is folded nothing floats either, but the total is still noted, so that gain isn't
    // shown later.
    if (num_2 > this.gained && body.visible) this.float(num_2 - this.gained);
    this.gained = num_2;
  }

  private float(gain: number) {
    const { label } = this;
    // Keeps an earlier float from moving and hiding the label that starts anew here.
    stopTweens(label);
    label.html = warpColorStr(GlobalConst.GREEN, `+${numberText(gain)}`);
    Object.assign(label, { y: FLOAT.from, alpha: 1, visible: true });
    tween(label, { y: FLOAT.to, alpha: 0 }, FLOAT.ms, {
      complete: () => Object.assign(label, { visible: false }),
    });
  }
}

export function drawCopyRow(entry: CopyRow, row: ViewOf<'FightLeftTxt'>): void {
  // A plain string leaves `stars` undefined and hides them, while a count of 0 is still shown.
  const [text, stars] = typeof entry === 'string' ? [entry] : entry;
  row.m_star.visible = stars !== undefined;
  row.m_star.text = String(stars ?? '');
  // Takes the first token whose item has an icon; others stay in the text. The blanks keep room
  // for the icon, which is drawn apart from the text.
  const token = [...text.matchAll(ITEM_TOKEN)].find(([, id]) => iconOf(Number(id)));
  const gap = '&nbsp;'.repeat(ScreenConfig.IsOnMobile() ? 8 : 4);
  const html = token ? text.replace(token[0], gap) : text;
  row.m_sp.visible = !!token;
  row.m_sp.url = (token && iconOf(Number(token[1]))) ?? '';
  row.height = row.m_content.height = getHeight(row.m_content, html, TEXT_WIDTH, 0, token ? 18 : 12);
}

function rowTitles(zoneId: number): string[] {
  if (zoneId === CopyTypeName.copyGem) return ['102067', '102068'];
  return zoneId === CopyTypeName.copyXueZhan ? ['102069', '102070'] : [];
}

function iconOf(itemId: number): string | undefined {
  // An unknown item gives undefined, by which `drawCopyRow` passes over its token.
  const item = q_item.find(itemId);
  return item && ResPath.getGoodsIcon(item.q_icon_id);
}

function numberText(value: number): string {
  // The tween passes through fractions, so 12.3 is shown as 13. Rounding comes before the
  // comparison, so 9,999,999.5 already counts as long.
  const whole = Math.ceil(value);
  return whole < LONG_NUMBER ? String(whole) : shortNumberByUnit(whole);
}
