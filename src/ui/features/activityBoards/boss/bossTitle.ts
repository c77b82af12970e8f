/*
 * Shows an activity's boss with his rewards, skills and 3D model, and offers to fight or sweep
 * him. `draw` reads the title's widgets and its missions and stores buttons, price and damage
 * ranges in fields, which the press handlers read later. A press goes through `attempt`, which
 * states the price and any obstacle, before `swap` or `challenge` sends the request. A challenge
 * carries on in `challengeBoss` once the server has answered. The 3D scene lives from the first
 * drawn boss until the title is removed.
 */
import { ResPath } from '../../../../core/resPath';
import { ifStillHere } from '../../../../core/whereabouts';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { UIDynamicModelManager } from '../../../../d3/ui/uiDynamicModelManager';
import { priceAt } from '../../../../data/config/arenas/ticketPrices';
import { DIAMONDS } from '../../../../data/config/currencies';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_skill } from '../../../../data/config/skillTables';
import { parseBossSkills } from '../../../../data/gods/godRules';
import { SkillInfoPanelStruct } from '../../../../data/gods/skillInfoPanelStruct';
import type { ActRangeInfo } from '../../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { UIMsgType } from '../../../../framework/uiMsgType';
import { GetNumArray } from '../../../../framework/utils/text';
import { ResZoneFightSelectorMsg } from '../../../../protocol/troops';
import { drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { questionOfEntry } from '../../../common/copies/difficultyButton';
import { itemUIType, showItem } from '../../../framework/icons/itemIcon';
import type { Offer } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { showPriceNumber } from '../../../framework/utils/itemTexts';
import { isReady } from '../missions';
import { bossOf, challengeBoss } from './bossChallenge';

/**
 * Control indexes within the title's own widgets. `Attempts` and `Range` index the widgets of a
 * mission instead, so the same number differs in meaning: 4 is the enemy here but the bought
 * attempts there.
 */
const Own = {
  picture: 1,
  time: 2,
  fightTime: 3,
  enemy: 4,
  buffs: 5,
  rewards: 6,
  plate: 7,
  position: 8,
  /** "scale in percent,height,angle" */
  model: 9,
  copyTitle: 10,
} as const;
/**
 * `mission` is the model to look for; the other values are control indexes within that mission's
 * widgets.
 */
const Attempts = { mission: 2047, challenge: 1, swap: 2, bought: 4, left: 5, money: 6, prices: 7 } as const;
const Range = { mission: 2048, min: 1, max: 2 } as const;
const HELP = 81;
const NO_ATTEMPTS = 28007;
const SKILL_LEVEL = 3;

/** A boss whose damage earns rewards: he is fought, or swept with the second button. */
export class NewActivityTitle_18 extends widget(activityView('title_18')) {
  /**
   * Set anew by each `drawAttempts` and undefined when the mission has no such button, so the
   * press handlers check it again.
   */
  private m_challege_btn?: ActButtonInfo;
  private m_swap_btn?: ActButtonInfo;
  private hasAttempt = false;
  /** What the next attempt costs; nothing while one is free. */
  private price: readonly CostInfo[] = [];
  /**
   * One range per mission of the range model. They travel with a challenge as its `bands` and come
   * back with the result of the fight.
   */
  private injuryRanges: ActRangeInfo[] = [];
  private scene?: UI3DScene;
  /** A redraw doesn't load him again. */
  private shownModel = '';

  private get m_enemyInfo(): string {
    return textAt(this.widgets, Own.enemy);
  }

  /**
   * The offers are passed as functions, so price and remaining attempts are those of the press and
   * not of the moment the title was built.
   */
  override initLogic() {
    this.click(this.ui.m_help, () => showHelpDialog(HELP));
    this.offers(this.ui.m_swap, () => this.attempt(() => this.swap()));
    this.offers(this.ui.m_challege, () => this.attempt(() => this.challenge()));
  }

  override onDisplay() {
    this.sendUIMsg(UIMsgType.background, '', { ignoreAnim: true });
  }

  override onResize() {
    this.fillPage();
  }

  /**
   * `shownModel` must be reset together with the scene. Otherwise the next showing of the same
   * boss would return early from `drawBoss` and have no model.
   */
  override onRemove() {
    super.onRemove();
    UIDynamicModelManager.Instance.clear();
    this.scene?.onDelete();
    this.scene = undefined;
    this.shownModel = '';
  }

  draw() {
    const { m_bg, m_bg2, m_bg3, m_time, m_items } = this.ui;
    m_bg.url = m_bg2.url = textAt(this.widgets, Own.picture);
    m_bg3.url = textAt(this.widgets, Own.plate);
    this.walk({
      [Own.time]: this.into(m_time),
      [Own.rewards]: ({ params }) =>
        fillList(m_items, params.map(GetNumArray), (icon, [, id]) => {
          showItem(icon, id);
          itemUIType(icon);
        }),
    });
    this.roll(m_items);
    this.injuryRanges = this.missionsOf(Range.mission).map(({ widgets }) => ({
      min: numberAt(widgets, Range.min),
      max: numberAt(widgets, Range.max),
    }));
    this.drawAttempts();
    this.drawSkills();
    this.drawBoss();
  }

  private drawAttempts(): void {
    const { m_swap, m_challege, m_desc, m_c1, m_cost, m_cost2 } = this.ui;
    // Only the last mission of this model counts. Without one, the widgets are an empty list and
    // both buttons are undefined.
    const mission = this.missionsOf(Attempts.mission).at(-1);
    const widgets = mission?.widgets ?? [];
    // The widget holds the bought attempts first and their limit second. With no free attempt
    // left, 2 bought of 3 still allows another, while 3 of 3 doesn't.
    const [bought, limit] = [0, 1].map(param => numberAt(widgets, Attempts.bought, param));
    const isFree = numberAt(widgets, Attempts.left, 1) > 0;
    this.hasAttempt = isFree || bought < limit;
    this.walk({ [Attempts.left]: this.into(m_desc) }, widgets);

    const swap = buttonAt(mission, Attempts.swap);
    const challenge = buttonAt(mission, Attempts.challenge);
    [this.m_swap_btn, this.m_challege_btn] = [swap, challenge];
    drawButton(m_swap, swap?.buttonInfo.text ?? '', isReady(swap), 'blue');
    drawButton(m_challege.m_button, challenge?.buttonInfo.text ?? '', isReady(challenge));
    m_challege.touchable = isReady(challenge);

    const money = numberAt(widgets, Attempts.money);
    // The number already bought picks the price of the next attempt from the list, so the price
    // can change with every purchase.
    const price = priceAt(GetNumArray(textAt(widgets, Attempts.prices)), bought);
    // A free attempt empties the price that is charged, yet the cost labels below are still
    // filled. The controller tells the two cases apart with page 0 for free and page 1 for paid.
    this.price = isFree ? [] : [{ id: money, num: price }];
    m_c1.selectedIndex = Number(!isFree);
    for (const { m_icon, m_num } of [m_cost, m_cost2]) {
      m_icon.url = itemIconUrl(money);
      showPriceNumber(m_num, { id: money, num: price });
    }
  }

  private drawSkills(): void {
    const [modelId, skills] = parseBossSkills(this.m_enemyInfo, SKILL_LEVEL);
    const { godMaxBreach } = GodProtoManager.Instance;
    fillList(this.ui.m_skills, skills, (cell, { mid, level }) => {
      // A skill without a row or an icon still gets its cell and its click; only the picture stays
      // blank.
      const icon = q_skill.get(mid)?.q_icon;
      cell.m_icon.url = icon ? ResPath.getGodSkillIcon(icon) : '';
      this.click(cell, () =>
        openDialog(
          DialogWindowType.SkillInfoPanel,
          SkillInfoPanelStruct.creatFromInfo(mid, level, modelId, godMaxBreach),
        ),
      );
    });
  }

  /**
   * The name is written on every draw, but the model is loaded only when the boss or his look
   * changes. Boss 7 with the look "80,20,30" is remembered as "7 80,20,30"; the same key on the
   * next draw leaves the model as it stands.
   */
  private drawBoss(): void {
    const boss = bossOf(this.m_enemyInfo);
    const look = textAt(this.widgets, Own.model);
    this.ui.m_title.text = boss?.name ?? '';
    if (!boss || this.shownModel === `${boss.id} ${look}`) return;
    this.shownModel = `${boss.id} ${look}`;
    // "80,20,30" gives a scale of 0.8, a height of 20 and an angle of 30. Values missing at the
    // end fall back to full size, no offset and no turn.
    const [percent = 100, offsetY = 0, angle_y = 0] = GetNumArray(look);
    // Created on first need and reused when the boss changes; `onRemove` deletes it.
    this.scene ??= new UI3DScene(this.ui.m_bg2);
    const model = { monsterID: boss.id, scale: percent / 100, offsetY, angle_y };
    UIDynamicModelManager.Instance.showActivityBoss(model, this.scene);
  }

  /**
   * `whyNot` is false while an attempt remains, and otherwise names the notice. The question is
   * asked only when the price is in diamonds; a free attempt has no price and so no question.
   */
  private attempt(does: () => void): Offer {
    const [price] = this.price;
    return {
      whyNot: !this.hasAttempt && NO_ATTEMPTS,
      costs: this.price,
      question: price?.id === DIAMONDS && questionOfEntry(price.num),
      does,
    };
  }

  private swap(): void {
    const button = this.m_swap_btn;
    if (button) this.OnMisButtonClick(this.activityId, button.index, button.ctrlIndex);
  }

  private challenge(): void {
    const { m_challege_btn: button, activityId, widgets } = this;
    if (!button) return;
    // The terms are read before the request is sent, because the answer comes later, when the
    // widgets may have changed or the title may be gone. The callback therefore uses these values
    // and not `this`.
    const terms = {
      fightTime: numberAt(widgets, Own.fightTime),
      enemyInfo: this.m_enemyInfo,
      buffs: textAt(widgets, Own.buffs),
      positionId: numberAt(widgets, Own.position),
      copyTitle: textAt(widgets, Own.copyTitle),
      bands: this.injuryRanges,
    };
    this.node.ReqMissionDo(
      activityId,
      button.index,
      button.ctrlIndex,
      -1,
      '',
      false,
      ifStillHere((selector: ResZoneFightSelectorMsg) => challengeBoss(activityId, selector, terms)),
      ResZoneFightSelectorMsg,
    );
  }
}
