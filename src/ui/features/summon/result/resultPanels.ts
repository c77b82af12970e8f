/*
 * Fills the cells of the grid and the details of the selected result. The panels for items and for
 * gods exclude each other, because `setTargetItemData` and `ShowGodInfo` both begin with `clear`.
 * The id of the shown god is kept for the skill dialog, which opens from a tap in the skill list.
 */
import { DisplayLayerManager } from '../../../../core/displayLayerManager';
import { ResPath } from '../../../../core/resPath';
import { costsOf } from '../../../../data/config/gods/costs';
import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { q_item } from '../../../../data/config/itemTables';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { q_skill } from '../../../../data/config/skillTables';
import { getGodJob, getGodTroop } from '../../../../data/gods/godTexts';
import { SkillInfoPanelStruct } from '../../../../data/gods/skillInfoPanelStruct';
import { getGodStars, getRarityColor } from '../../../../data/text/godStars';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { numberPairs } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { report } from '../../../../platform/report';
import { onTap } from '../../../framework/buttonEffects';
import { HeroClick, ItemClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUIType } from '../../../framework/icons/heroIcon';
import { itemUI, itemUICnt, itemUInil, itemUIType, roomForName } from '../../../framework/icons/itemIcon';
import { setGodRarity } from '../../../framework/icons/labels';
import { openDialog } from '../../../framework/openDialog';
import type { ViewOf } from '../tabs/drawButtons';
import { isGod, isItem, type Result } from './results';

const NORMAL_ATTACK = 1;
/**
 * Text height up to which a description counts as a single line.
 */
const ONE_LINE = 28;

interface Gain {
  id: number;
  num: number;
}

/** A result in the grid. */
export function drawCell(cell: Component, result: Result): void {
  roomForName(cell);
  // Taps on the icon itself are switched off, because the dialog puts its own handler on the cell
  // to select it. A god needs a row in `q_god`; without one the cell is emptied and the id
  // reported.
  if (isItem(result)) drawItem(cell, result, ItemClick.none);
  else if (isGod(result) && q_god.find(result.id)) {
    godItemUI(cell, { modelId: result.id, click: HeroClick.none, starCnt: result.star });
    godItemUIType(cell, 0);
  } else {
    itemUInil(cell);
    if (isGod(result)) report.error(`a draw has brought the unknown god ${result.id}`);
  }
}

/** What the window of results tells of the one that is selected. */
export class ResultPanels {
  /**
   * Id of the god whose skills are listed, 0 while none is shown; `_openGodSkillPanel` passes it
   * to the dialog.
   */
  private m_curGodId = 0;

  /** `onStudy` hears that the player has opened a skill. */
  constructor(
    private readonly view: ViewOf<'SummonResult'>,
    onStudy: () => void,
  ) {
    view.m_jitanTargetItem.m_n50.rows<Gain>((gain, icon) => {
      roomForName(icon);
      drawItem(icon, gain, ItemClick.tips);
    });
    view.m_jitanTargetItem.m_targetItem.visible = false;
    view.m_skillList.rows<number>((skillId, cell) => {
      cell.name = `skill${skillId}`;
      cell.m_icon.url = ResPath.getGodSkillIcon(q_skill.get(skillId)?.q_icon ?? '');
      onTap(cell, () => {
        // Comes first, so the countdown has stopped before the dialog opens over the window.
        onStudy();
        this._openGodSkillPanel(skillId);
      });
    });
    this.clear();
  }

  clear(): void {
    const { m_godInfo, m_skillList, m_jitanTargetItem, m_descTxt } = this.view;
    this.m_curGodId = 0;
    m_godInfo.visible = m_jitanTargetItem.visible = false;
    m_skillList.items = [];
    m_descTxt.text = '';
  }

  /** `extras` is what each of so many `draws` has brought besides. */
  setTargetItemData(item: Result, extras: string | undefined, draws: number): void {
    const panel = this.view.m_jitanTargetItem;
    const about = panel.m_descTxt;
    // Hides this panel as well, so it must come before the panel is made visible.
    this.clear();
    panel.visible = true;
    // The item keeps its own number and only the extras are multiplied: 5 for each draw become 50
    // after ten draws.
    panel.m_n50.items = [item, ...costsOf(extras).map(({ id, num }) => ({ id, num: num * draws }))];
    about.html = ModeTextProtoManager.Instance.get_q_item_desc(q_item.find(item.id)?.q_descid ?? 0);
    // The height is known only once the text is set. Longer texts are aligned left, and a single
    // line stands in the middle.
    about.align = about.textHeight > ONE_LINE ? 'left' : 'center';
  }

  ShowGodInfo({ id, star }: Result): void {
    const god = q_god.find(id);
    // Runs before the check, so an unknown god leaves the panels empty instead of showing the
    // details of the previous selection.
    this.clear();
    if (!god) return;
    const { m_godInfo, m_skillList, m_descTxt } = this.view;
    const plate = m_godInfo.m_JiTanGodInfoLeft;
    this.m_curGodId = id;
    m_godInfo.visible = true;
    m_descTxt.html = GodProtoManager.Instance.getGodDesc(id);
    plate.m_smallBgImg.url = `${ResPath.UIPath}zh_pic_01.png`;
    // Rarity, stars and the colour of the name follow the star of the result, not the god's row in
    // the table.
    setGodRarity(plate.m_n1, star, false);
    plate.m_godClassLabel.text = getGodStars(star);
    plate.m_godNameLabel.text = god.q_title;
    plate.m_n2.text = god.q_name;
    plate.m_n2.color = getRarityColor(star);
    plate.m_targetLabel.text = getGodJob(god.q_job);
    plate.m_troop.text = String(god.q_troopId);
    plate.m_quality.url = getGodTroop(god.q_troopId);
    // Without skills the list stays empty, as `clear` left it, and the two animations below aren't
    // played.
    if (!god.q_skillId) return;
    // The first number of each pair is the skill's id. A skill whose row or type is missing counts
    // as a normal attack and is left out too.
    m_skillList.items = numberPairs(god.q_skillId)
      .map(([skillId]) => skillId)
      .filter(skillId => (q_skill.get(skillId)?.q_type ?? NORMAL_ATTACK) !== NORMAL_ATTACK);
    m_godInfo.m_t0.play();
    m_godInfo.m_t1.play();
  }

  /** The lights of the grid stay behind the skill's dialog. */
  private _openGodSkillPanel(skillId: number): void {
    const effects = DisplayLayerManager.Instance.layer_UI3DEffect;
    // Read before the dialog opens, so that closing it can restore this value.
    const { sortingOrder } = effects;
    openDialog(
      DialogWindowType.SkillInfoPanel,
      SkillInfoPanelStruct.creatFromInfo(skillId, 1, this.m_curGodId),
      {
        // Puts the layer of effects just below the dialog: if that opens at order 20, the layer
        // goes to 19.
        displayCall: order => (effects.sortingOrder = order - 1),
        hideHandler: () => (effects.sortingOrder = sortingOrder),
        forceRunHandler: true,
      },
    );
  }
}

/**
 * Serves both the grid and the item panel; `click` decides whether a tap on the icon shows tips.
 */
function drawItem(icon: Component, { id, num }: Gain, click: number): void {
  itemUI(icon, id, { click });
  itemUIType(icon, 0);
  itemUICnt(icon, num, id);
}
