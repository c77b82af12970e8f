/*
 * Runs the tab on which a hero gains levels. `onDisplay` works out the hero's state with
 * `levelState`, stores it as the page of the controller `m_c1`, and draws button, price,
 * attributes and skills from it. `onClick` reads the same controller, so a press does what the
 * button shows: it buys levels, opens the breach or tells of the pantheon's limit. `levels` links
 * the two, as `showOffer` sets the number that the price and the order then use. Holding the
 * button repeats the click until something stops it.
 */
import { playButtonSound } from '../../../core/soundType';
import { tutorial } from '../../../core/tutorial';
import { CRYSTAL, GOLD } from '../../../data/config/currencies';
import { GlobalProto } from '../../../data/config/globalProto';
import { attributeValueText } from '../../../data/config/gods/attributeTexts';
import { type CostInfo, held } from '../../../data/config/gods/costs';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { PropertyProtoManager } from '../../../data/config/propertyProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { TextField } from '../../../platform/text/textField';
import type { GodInfo } from '../../../protocol/godRecords';
import { GodTab, type GodTabLogic } from '../../common/gods/godPage';
import * as GodUtils from '../../common/gods/godUtils';
import { addButtonEffects, onPress } from '../../framework/buttonEffects';
import { type Offer, takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { setBtnTxtScale } from '../../framework/utils/styling';
import { LongPressEvent } from '../../framework/widgets/pressEvents';
import { writeLevel } from './nameplate';
import { drawAttribute, drawSkill, fontSizeFor, type GodView, listedSkills } from './parts';
import { raiseToMax } from './raiseToMax';

const gods = GodDataCtrl.Instance;
const protos = GodProtoManager.Instance;
const points = GodRedPointCtrl.Instance;

/** The pages of the tab's controller. */
const LevelState = { level: 0, breach: 1, capped: 2, topBreach: 3, kept: 4, pantheon: 5 } as const;

/**
 * In milliseconds, as is the delay before the first repeat below.
 */
const REPEAT_EVERY = 100;
const REPEAT_AFTER = 300;
/**
 * The most that one tap asks for; fewer when the player can't pay for so many or the cap is
 * nearer.
 */
const LEVELS_AT_ONCE = 5;
/** A global value: from this level on a tap raises one level only. */
const SINGLE_LEVELS_FROM = 1006002;
const PANTHEON_PROMPT = 100612;
const GUIDE_LEVEL_BUTTON = 100032;
const BASIC = 1;
const IN_FIGHTS = 2;

/** The tab on which a hero gains levels, and breaks through their cap. */
export class GodLevelUpComLogic implements GodTabLogic {
  readonly m_index = GodTab.UpLvl;

  /**
   * The hero last shown. It is undefined until the tab is first displayed, so the handlers check
   * it.
   */
  private god: GodInfo | undefined;
  /** How many a tap asks for. */
  private levels = 1;
  private readonly longPress: LongPressEvent;

  constructor(private readonly view: GodView<'UpLevel'>) {
    view.m_advTxt.text = lang('103002');
    view.m_advTxt.fontSize = fontSizeFor(['pl', 'fr'], 20);
    view.m_lvlTxt.text = lang('idealv');
    view.m_attrTitle.text = lang('102025');
    view.m_skillTitle.text = lang('106703');
    view.m_goldIcon.url = itemIconUrl(GOLD);
    view.m_crystalIcon.url = itemIconUrl(CRYSTAL);
    view.m_propertyList.rows(drawAttribute);

    // Repeats are dropped while a guide runs, so that holding the button doesn't run ahead of it;
    // the first click still counts.
    const repeat = () => {
      if (!services.isGuiding()) this.onClick();
    };
    this.longPress = new LongPressEvent(
      view.m_upLvlBtn,
      REPEAT_EVERY,
      REPEAT_AFTER,
      () => this.onClick(),
      repeat,
    );
    addButtonEffects(view.m_upLvlBtn);
    onPress(view.m_tanhao, () => this.openAttributes());
    // Hands `raiseToMax` to the dialog as an argument, together with the hero's id.
    onPress(view.m_upToMax, () => {
      if (this.god) openDialog(Type.GodUpToMaxLvDlg, [this.god.godId, raiseToMax], { isModal: true });
    });
  }

  /**
   * Called for whichever tab is open, so the tab hides itself when it is not meant, and leaves its
   * old contents as they are.
   */
  onDisplay(god: GodInfo, tab: number): void {
    const { view } = this;
    view.visible = tab === this.m_index;
    if (!view.visible) return;
    this.god = god;
    view.m_advValue.text = GodUtils.getBreachDisplay(god.starCnt, god.breakcnt);
    writeLevel(view, god);
    view.m_maxLvlTxt.text = levelHint(god);
    // Has to come before `showButton`, which reads the state back from this controller.
    view.m_c1.selectedIndex = levelState(god);
    this.showButton(god);
    view.m_propertyList.items = PropertyProtoManager.Instance.getGodPropertys(god, BASIC).map(
      ({ icon, name, value, isPercent }) => [icon, name, attributeValueText(isPercent, value)],
    );
    this.showSkills(god);
  }

  /**
   * Ends a press that is still held, which would otherwise go on buying levels after the tab is
   * gone.
   */
  onRemove(): void {
    this.longPress.stop();
  }

  private showButton(god: GodInfo): void {
    const button = this.view.m_upLvlBtn;
    const show = (look: 'level' | 'breach', title: string, hasRedPoint: boolean) => {
      button.m_c1.selectedPage = look;
      button.m_title.text = title;
      button.m_redPoint.visible = hasRedPoint;
      setBtnTxtScale(button.m_title, button.width);
    };
    const state = this.view.m_c1.selectedIndex;
    // `showOffer` gives the title but also sets `levels` and writes the price, so it is called in
    // this state alone.
    if (state === LevelState.level) {
      show('level', this.showOffer(god), points.getGodUpLevelRedPoint(god.godId));
    } else if (state === LevelState.breach || state === LevelState.topBreach) {
      show('breach', lang('103002'), points.getGodBreachRedPoint(god.godId));
    } else if (state === LevelState.pantheon) show('level', lang('LevelUp'), false);
    else button.m_redPoint.visible = false;
  }

  /** Shows the price of the next levels, and gives the button's title. */
  private showOffer(god: GodInfo): string {
    // The first value is how many levels can be had now, up to five. At level 6 with a cap of 10,
    // for example, it is 4, and the button reads "Level +4".
    const [affordable = 0] = GodUtils.getGodCanUpLvl(god.godId, LEVELS_AT_ONCE) ?? [];
    const offersSeveral = god.level < GlobalProto.Instance.getValueByNumber(SINGLE_LEVELS_FROM);
    // When none can be paid for, one level is still offered, so that its price can be seen, in
    // red. From the set level on it is one in any case.
    this.levels = offersSeveral ? affordable || 1 : 1;
    const [gold, crystal] = this.priceOf(god);
    writePrice(this.view.m_goldNum, gold);
    writePrice(this.view.m_crystalNum, crystal);
    return offersSeveral ? lang('103006', this.levels) : lang('LevelUp');
  }

  /**
   * Depends on `levels`, so it has to follow the line in `showOffer` that sets it. Gold comes
   * first, crystals second.
   */
  private priceOf(god: GodInfo): CostInfo[] {
    const levels = [realLevel(god), this.levels, god.reincarnateLv] as const;
    return [
      { id: GOLD, num: protos.getUpLvlNeedGold(...levels) },
      { id: CRYSTAL, num: protos.getUpLvlNeedCrystal(...levels) },
    ];
  }

  private showSkills(god: GodInfo): void {
    const { m_skillList } = this.view;
    const skills = listedSkills(god.modelId);
    m_skillList.rows<(typeof skills)[number]>(({ row }, cell) => {
      // A skill the hero does not have yet counts as level 0.
      const level = god.skills.find(({ mid }) => mid === row.q_id)?.level ?? 0;
      // A skill whose switch is not 1 is drawn as level 1 once it is learned, whatever its level:
      // 3 becomes 1, while 0 stays 0. The window opened below still gets the true level.
      drawSkill(cell, row.q_id, level && row.q_lvUpSwicth !== 1 ? 1 : level);
      onPress(cell, () =>
        openDialog(Type.SkillInfoPanel, SkillInfoPanelStruct.creatFromGodInfo(row.q_id, level, god)),
      );
    });
    m_skillList.items = skills;
  }

  /**
   * Runs for a tap and for the repeats of a held button alike. When an offer can't be taken up,
   * the repeat stops, so the player gets the reason once and not ten times a second.
   */
  private onClick(): void {
    const { god } = this;
    const state = this.view.m_c1.selectedIndex;
    if (god && state === LevelState.level) {
      playButtonSound();
      if (!takeUp(() => this.offer(god))) this.longPress.stop();
      return;
    }
    // Outside the levels nothing is to be repeated. A held button that reaches the cap opens the
    // breach once, and then rests.
    this.longPress.stop();
    if (god && state === LevelState.pantheon) services.floatTip(pantheonText(god));
    if (god && state === LevelState.breach) {
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_LEVEL_BUTTON);
      openDialog(Type.GodBreakCom, [god.godId], { isModal: true });
    }
  }

  /**
   * Made anew at each click, so price and level are those of the moment. `whyNot` is false while
   * the hero is below the highest level, which lets the offer go on to its costs.
   */
  private offer(god: GodInfo): Offer {
    return {
      whyNot: realLevel(god) >= protos.godMaxLv && lang('106703'),
      costs: this.priceOf(god),
      does: () => {
        // Keeps the state before the order; without it the gain in attributes could not be worked
        // out when the answer comes.
        gods.setLastGodInfo(god.godId);
        gods.sendGodUpLvlMsg(god.godId, this.levels, () => {
          tutorial.guide?.triggerGuideByCodeModel(GUIDE_LEVEL_BUTTON);
          H5Console.log('点击升五级  成功！');
        });
      },
    };
  }

  private openAttributes(): void {
    const { god } = this;
    if (!god) return;
    // Gives a function, not a list: the panel can ask again later and gets the hero's present
    // record, or the one shown here if he is no longer found.
    const lines = (kind: typeof BASIC | typeof IN_FIGHTS) => () =>
      GodUtils.getGodAttrs2(gods.getGodInfoByGodId(god.godId) ?? god, kind);
    openDialog(Type.AttributePanel, [[0, lines(BASIC), lines(IN_FIGHTS)]]);
  }
}

/**
 * The level with the pantheon's share taken into account. Caps are compared with this one, while
 * the pantheon's limit is checked against the hero's own level.
 */
const realLevel = (god: GodInfo) => GodUtils.getGodRealLevel(god.level, god.pantheonLv);
const pantheonText = (god: GodInfo) =>
  PromptProtoMgr.Instance.wrapText(PANTHEON_PROMPT, protos.getPanthonLimit(god.level));

/**
 * The order decides, as several conditions can hold at once: a kept level goes before the caps,
 * and the caps before the pantheon. A hero of level 10 whose breaches allow 10 gets the breach,
 * since reaching the cap is enough.
 */
function levelState(god: GodInfo): number {
  const level = realLevel(god);
  if (god.keepLvl > 0) return LevelState.kept;
  if (protos.isCannotUpGodLvl(level, god.starCnt, god.breakcnt)) return LevelState.capped;
  if (protos.isMaxBreachLvl(god.breakcnt, god.starCnt, level)) return LevelState.topBreach;
  if (level >= protos.getGodBreachCanUpLvl(god.breakcnt)) return LevelState.breach;
  return GodUtils.isPanthonLimit(god.level) ? LevelState.pantheon : LevelState.level;
}

/** What raises the cap of the hero's level. */
function levelHint(god: GodInfo): string {
  // The pantheon's limit is asked before the breach here, but after it in `levelState`. When both
  // hold, the hint speaks of the pantheon while the button shows the breach.
  const { breakcnt, modelId, starCnt } = god;
  const topBreach = protos.getGodBreachMaxLvl(starCnt);
  if (god.keepLvl > 0) return lang('107216');
  if (GodUtils.isPanthonLimit(god.level)) return pantheonText(god);
  if (realLevel(god) >= protos.getGodBreachCanUpLvl(breakcnt) && breakcnt < topBreach) return lang('103040');
  // With the breaches for his stars used up, more stars are what raises the cap, as long as the
  // model has some left to gain.
  if (breakcnt === topBreach && !protos.isFullGodStar(modelId, starCnt)) {
    return lang(GodUtils.isCreation(starCnt) ? '103042' : '103041');
  }
  return lang('103003');
}

/**
 * Red means that the player holds less than the price. With a price of 100, holding 99 gives red
 * and holding 100 gives white.
 */
function writePrice(field: TextField, price: CostInfo): void {
  field.text = shortNumberByUnit(price.num);
  field.color = held(price.id) < price.num ? GlobalConst.RED : GlobalConst.WHITE;
}
