/*
 * Shows the guild skills of one class at a time, with the attributes they give, what the next
 * level adds and what it costs, and lets the player raise or reset them. The whole page is drawn
 * for the class in _curJob. Picking a tab changes it through the Job setter, which runs
 * _freshData; the server's messages run the same method, so the levels shown follow the server and
 * not the click. _freshData fills the lists, calls refresh for what depends on the player's means,
 * then draws the icons and lets showRise compare levels with those last seen.
 */
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { DIAMONDS } from '../../../data/config/currencies';
import { costsOf } from '../../../data/config/gods/costs';
import {
  GuildSkillManager,
  q_guildtech,
  q_guildtech_group,
  type Tech,
  type TechGroup,
} from '../../../data/config/guild/guildSkillManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_property } from '../../../data/config/propertyTables';
import { GuildRedPoint } from '../../../data/nodes/guild/guildDataModel';
import { TechOpt } from '../../../data/nodes/guild/guildDataNode';
import { attrsOf, type TechAttrLine, type TechGainLine } from '../../../data/nodes/guild/techLines';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, LvStr, rich, shortNumberByUnit } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { GREY } from '../../../platform/node';
import { ResGodJobGuildTechChangeMsg, ResGuildTechInfosMsg } from '../../../protocol/guild';
import { ifConfirmed } from '../../common/askFirst';
import { alertOK } from '../../framework/alerts';
import { itemUI } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { type Offer, takeUp } from '../../framework/offers';
import { page } from '../../framework/page';
import { SetColorFilter } from '../../framework/utils/styling';
import { PageGuild } from '../../packages/PageGuild';
import type { GuildView } from './parts';

const View = layout(PageGuild, 'GuildSkills', {
  picture: 'm_picture',
  reset: 'm_n5',
  first: 'm_n6',
  second: 'm_n7',
  third: 'm_n8',
  fourth: 'm_n9',
  fifth: 'm_n10',
  attributes: 'm_n11',
  costs: 'm_n12',
  levelUp: 'm_n13',
  title: 'm_n14',
  attributesTitle: 'm_n15',
  gainsTitle: 'm_n16',
  gains: 'm_n55',
  classes: 'm_n56',
});

const NOTHING_TO_RESET = 27081;
const NamePlate = { least: 122, margin: 37 } as const;
const MAX = ' Max';

/** The skills that a guild teaches each class of heroes. The five of a class rise in turn. */
export class GuildSkills extends page(View) {
  private _curJob = 0;
  /** The level last seen, by type: what has risen since then gets an effect. */
  private readonly _oldLevels = new Map<number, number>();
  private scene: UI3DScene | undefined;
  private readonly lights = new Map<Component, Sprite3D>();

  override initLogic() {
    const { ui } = this;
    ui.picture.url = `${ResPath.CommonUIPath}guild_skills.jpg`;
    ui.reset.title = lang('ReSet');
    ui.attributesTitle.text = lang('104002');
    ui.gainsTitle.text = lang('104003');
    ui.levelUp.title = lang('104004');
    ui.classes.rows<TechGroup>((group, tab) => this.drawClass(group, tab));
    ui.costs.rows<string>(drawCost);
    ui.attributes.rows<TechAttrLine>(({ icon, desp }, row) => {
      row.m_icon.url = icon && ResPath.sysUrl + icon;
      row.m_txt.html = desp;
    });
    ui.gains.rows<TechGainLine>(({ title, desp }, row) => {
      row.m_n0.ubb = title;
      row.m_n1.text = desp;
    });
    this.offers(ui.reset, () => this.resetOffer);
    this.click(ui.levelUp, () => takeUp(() => this.nextLevel));
    const { first, second, third, fourth, fifth, title, attributes, gains, costs, levelUp, reset } = ui;
    const skills = [first, second, third, fourth, fifth];
    this.hideUntilTold(ResGuildTechInfosMsg, ...skills, title, attributes, gains, costs, levelUp, reset);
    this.listen(ResGuildTechInfosMsg, this._freshData);
    this.listen(ResGodJobGuildTechChangeMsg, this._freshData);
  }

  override onOpen() {
    // Sets the field and not Job, because the drawing is left to onDisplay. An empty table gives
    // class 0.
    this._curJob = q_guildtech_group.values()[0]?.q_job ?? 0;
  }

  override onDisplay() {
    const groups = q_guildtech_group.values();
    services.data.ServerDataNode.reqPanelOpened(GuildRedPoint.skills, 0);
    this.ui.classes.items = groups;
    this._freshData();
  }

  override onRemove() {
    // The map is emptied along with the scene's effects, so no icon keeps a light from the last
    // display. _oldLevels stays, so a rise that happens between two displays is still noticed at
    // the next.
    this.scene?.clearEffect();
    this.lights.clear();
  }

  private get node() {
    return services.data.GuildNode;
  }

  private set Job(job: number) {
    if (job === this._curJob) return;
    this._curJob = job;
    this._freshData();
  }

  /** In the order in which they are shown. */
  private get techs(): (Tech | undefined)[] {
    // A type without an id looks up row 0; where that finds nothing the entry is undefined and
    // _freshData hides its icon. Such entries keep their places, so that each index still fits its
    // icon.
    const ids = this.node.getTypeMids(this._curJob);
    return GuildSkillManager.Instance.getTypes(this._curJob).map(type => q_guildtech.get(ids.get(type) ?? 0));
  }

  private _freshData() {
    const { ui, node, techs, _curJob: job } = this;
    // The step is the level that the skills are working towards. Levels 3, 3, 2, 2, 2 give step 3;
    // once all stand at 3 it becomes 4. Missing skills are left out of levels, and with none at
    // all Math.min gives Infinity, so the step is 0.
    const levels = techs.flatMap(tech => tech?.q_lv ?? []);
    const highest = Math.max(0, ...levels);
    const step = Math.min(...levels) === highest ? highest + 1 : highest;
    const next = node.nextTechId(job);
    ui.title.text = lang(
      '104001',
      q_guildtech_group.get(job)?.q_class ?? '',
      node.allisMaxLevel(job) ? MAX : step,
    );
    ui.attributes.items = node.getTotalAttrList(job);
    ui.gains.items = node.getNextAttr(next);
    ui.costs.items = node.getCostItems(next);
    this.refresh();
    [ui.first, ui.second, ui.third, ui.fourth, ui.fifth].forEach((icon, i) => {
      const tech = techs[i];
      icon.visible = !!tech;
      if (!tech) return;
      drawSkill(icon, tech, step, tech.q_id === next);
      this.showRise(icon, tech);
    });
  }

  /** What shows whether the player can pay. */
  override refresh() {
    const { levelUp, costs, classes } = this.ui;
    const canRise = this.node.canLevelUp(this.node.nextTechId(this._curJob));
    levelUp.touchable = levelUp.m_rp.visible = canRise;
    levelUp.m_color.selectedPage = canRise ? 'gold' : 'grey';
    costs.redraw();
    // The tabs are redrawn after this call because drawClass asks the node which of them get a
    // mark.
    this.node._setRPData();
    classes.redraw();
  }

  private showRise(icon: GuildView<'SkillIcon'>, { q_tech_type, q_lv }: Tech) {
    // A type seen for the first time is compared with itself and so has not risen. One last seen
    // at 4 and now at 5 has.
    const hasRisen = (this._oldLevels.get(q_tech_type) ?? q_lv) < q_lv;
    // Right after a login all seem to stand at level 0.
    if (this.node.knowsTechs) this._oldLevels.set(q_tech_type, q_lv);
    // The classes share the same icons, so a light from an earlier drawing must go even when
    // nothing has risen now.
    this.lights.get(icon)?.destroy();
    if (!hasRisen) return;
    this.scene ??= new UI3DScene(this.View!);
    playSound(SoundType.SKILLUP);
    const middle = { x: icon.width / 2, y: icon.m_bg.height / 2 };
    const job = this._curJob;
    this.scene.loadEffectWithin('UIEffect_SkillLevelup', icon, middle, light => {
      // While it was loading the player may have gone on to another class.
      if (job !== this._curJob) return light.destroy();
      // Two loads for the same icon can overlap; the one that ends later replaces the other.
      this.lights.get(icon)?.destroy();
      this.lights.set(icon, light);
    });
  }

  private drawClass({ q_job, q_job_icon, q_class }: TechGroup, tab: GuildView<'ClassTab'>) {
    tab.m_n1.url = ResPath.sysUrl + q_job_icon;
    tab.m_n2.visible = this.node.getRPvisible(q_job);
    tab.m_n3.text = q_class;
    tab.m_state.selectedIndex = Number(q_job === this._curJob);
    this.click(tab, () => {
      this.Job = q_job;
    });
  }

  private get nextLevel(): Offer {
    // The class is held in job, so the request names the one that the offer was made for, even if
    // the player picks another tab before it is sent.
    const { node, _curJob: job } = this;
    return {
      costs: node.getCostItems(node.nextTechId(job)).flatMap(costsOf),
      does: () => node.ReqGodJobGuildTechOpt(job, TechOpt.levelUp),
    };
  }

  private get resetOffer(): Offer {
    // One price goes into both the question and the costs, so the player is asked about the same
    // sum that the offer takes. There is something to reset as soon as one skill stands above
    // level 0.
    const price = this.node.ReSetCost;
    const job = this._curJob;
    const question = lang('104006', rich(`|##${DIAMONDS}|`), price);
    const look = { title: lang('104005'), okTitle: lang('sure'), others: { pivotX: 0, align: 'left' } };
    return {
      whyNot: !this.techs.some(tech => tech?.q_lv) && NOTHING_TO_RESET,
      costs: [{ id: DIAMONDS, num: price }],
      question: yes => alertOK(question, ifConfirmed(yes), look),
      does: () => this.node.ReqGodJobGuildTechOpt(job, TechOpt.reset),
    };
  }
}

/** An icon is grey until its skill has reached the step of the class. */
function drawSkill(icon: GuildView<'SkillIcon'>, tech: Tech, step: number, isNext: boolean) {
  // A skill with no next level shows Max in place of its number, carries no mark for the next rise
  // and does not turn grey. Without that last rule finished skills would be greyed, since the step
  // passes the highest level once all are equal.
  const hasNext = tech.q_next_lv_id > 0;
  const property = q_property.get(attrsOf(tech)[0]?.[0] ?? 0);
  icon.m_n1.visible = isNext && hasNext;
  icon.m_n4.text = hasNext ? LvStr + tech.q_lv : MAX;
  SetColorFilter(icon.m_n3, 0, 0, hasNext && tech.q_lv < step ? GREY : 0);
  icon.m_n3.url = property ? ResPath.sysUrl + property.q_property_icon_guild : '';
  icon.m_n5.text = property?.q_property_name ?? '';
  // The name must be set before this, as its width is measured here. A text 100 wide gives a plate
  // of 137; one of 60 would give 97 and gets the least, 122. The plate is then centred, with a
  // negative x if it is wider than the icon.
  icon.m_n2.width = Math.max(icon.m_n5.textWidth + NamePlate.margin, NamePlate.least);
  icon.m_n2.x = (icon.width - icon.m_n2.width) / 2;
}

function drawCost(cost: string, cell: GuildView<'SkillCost'>) {
  const [itemId, need] = GetNumArray(cost);
  const held = ItemProtoManager.Instance.getBagNumByMid(itemId);
  // Holding just what is needed is enough: 10 of 10 is green, 9 of 10 red. If need is 0 or
  // missing, no text is shown at all.
  const color = held < need ? '#FF0000' : '#00FF00';
  itemUI(cell.m_icon, itemId);
  cell.m_Txt.ubb = need
    ? `[color=${color}]${shortNumberByUnit(held)}[/color]/${shortNumberByUnit(need)}`
    : '';
}
