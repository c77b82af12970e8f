/*
 * Fills a troop window that different dialogs can share, without holding any state itself. The
 * owner calls setUpTroopView once to set the texts and the slot renderer, then showTroop whenever
 * the troop changes. An empty troop clears both the slots and the power.
 */
import { ResPath } from '../../../../core/resPath';
import { sum } from '../../../../framework/mathUtils';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { godItemUInil, godItemUIProcess, monsterHead } from '../../../framework/icons/heroIcon';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';

// The window of an enemy troop, with what earlier fights have left of it: in the adventure and in the dungeon.

export const TroopView = layout(PageAdventure, 'AdvEventDlg2', {
  close: 'm_Close',
  heading: 'm_title',
  scene: 'm_picture',
  name: 'm_name',
  desc: 'm_desc',
  power: 'm_atk',
  slots: 'm_list',
  skip: 'm_switch',
  fight: 'm_fight',
});
type Parts = ReturnType<typeof TroopView.parts>;

/**
 * One place in the troop; a monsterId of 0 marks it as empty, and it is then drawn as a blank
 * icon.
 */
interface Slot {
  monsterId: number;
  level: number;
  hp: number;
  anger: number;
  power: number;
}

export function setUpTroopView(ui: Parts): void {
  ui.scene.url = `${ResPath.advUrl}explore_event_icon_1.png`;
  ui.heading.text = lang('enemytroop');
  ui.fight.title = lang('fight');
  ui.slots.rows<Slot>(({ monsterId, level, hp, anger }, icon) => {
    if (monsterId) monsterHead(icon, monsterId, level, true);
    else godItemUInil(icon);
    godItemUIProcess(icon, !!monsterId, hp, GlobalConst.maxHp, anger, GlobalConst.maxSp);
  });
}

export function showTroop(ui: Parts, slots: readonly Slot[]): void {
  ui.slots.items = slots;
  // The powers are added up, so 100 and 250 show as 350. An empty troop shows no number at all,
  // since 0 would read as a real strength.
  ui.power.m_Power.text = slots.length ? String(sum(slots.map(({ power }) => power))) : '';
}
