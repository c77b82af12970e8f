/*
 * Drives the panel at the foot of the camp war's map. `display` takes both lists afresh from the
 * war's data and shows the one whose tab is chosen, while `slide` and `initToDown` raise and lower
 * the panel and keep the arrow in step. The panel remembers what it listed, in the order of the
 * rows, so that `onUpdateRewardCD` can renew the times of one city without drawing everything
 * again. A tap on a row hands the city's id to the callback given at construction.
 */
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { type CrossSvsGodTroop, ResCrossSvsMyDefendTroopMsg } from '../../../protocol/campWar';
import { onPress, onTap } from '../../framework/buttonEffects';
import { setGMIcon } from '../../framework/icons/portraits';
import { openDialog } from '../../framework/openDialog';
import {
  type CampPart,
  cityName,
  drawGods,
  openCampEnergyBuyDlg,
  timeToReward,
  troopsIn,
  war,
} from './parts';

const Tab = { troops: 0, cities: 1 } as const;
const LOWERED_Y = 371;

/** The panel at the foot of the map: the player's troops, and the cities of his camp. */
export class CampComDown {
  private readonly m_ui: CampPart<'ComDown'>;
  private m_nowPage: number = Tab.cities;
  private m_nowShow = false;
  private troops: readonly CrossSvsGodTroop[] = [];
  private cities: readonly CampCity[] = [];

  constructor(
    private readonly m_uiSlider: CampPart<'DownSlider'>,
    private readonly onMoveToCity: (cityId: number) => void,
  ) {
    const ui = (this.m_ui = m_uiSlider.m_comDown);
    ui.m_btn1.title = lang('115042');
    ui.m_btn2.title = lang('115043');
    ui.m_btnEnergy.url = campPicture('slz_icon_gmtl');
    ui.m_btnHp.url = campPicture('slz_icon_hf');
    ui.m_xiaoxiaohui.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    ui.m_noTips.text = lang('115071');
    ui.m_lineList1.rows<CrossSvsGodTroop>((troop, row, index) => this.drawTroop(troop, row, index));
    ui.m_lineList2.rows<CampCity>((city, row, index) => this.drawCity(city, row, index));
    onPress(ui.m_btn1, () => this.showList(Tab.troops));
    onPress(ui.m_btn2, () => this.showList(Tab.cities));
    onPress(ui.m_btnUpDown, () => this.slide(!this.m_nowShow));
    onPress(ui.m_btnEnergy, openCampEnergyBuyDlg);
    onPress(ui.m_btnHp, () => openDialog(Type.CampGodReliveDlg));
    onPress(ui.m_btnDefence, () => openDialog(Type.CampDefenseDlg));
    ui.m_btnDefence.url = campPicture('slz_fs');
  }

  display(): void {
    const { m_ui: ui } = this;
    const { allEncampTeams, nodeDict } = war().getData();
    const showsTroops = this.m_nowPage === Tab.troops;
    const myCamp = war().getMyCampId();
    ui.m_lineList1.items = this.troops = allEncampTeams;
    // Spread into a new array, so filtering and sorting leave the war's own data as it is. Sorting
    // by id keeps each city at a steady place from one refresh to the next.
    ui.m_lineList2.items = this.cities = [...nodeDict.values()]
      .filter(city => city.camp === myCamp)
      .sort((a, b) => a.id - b.id);
    ui.m_btn1.m_chosen.selectedIndex = Number(showsTroops);
    ui.m_btn2.m_chosen.selectedIndex = Number(!showsTroops);
    ui.m_lineList1.visible = showsTroops && this.troops.length > 0;
    ui.m_lineList2.visible = !showsTroops;
    // An empty list says nothing until the server has told of the troops, so the note waits for
    // that message instead of showing during loading.
    ui.m_xiaoxiaohui.visible = ui.m_noTips.visible =
      showsTroops && !this.troops.length && hasTold(ResCrossSvsMyDefendTroopMsg);
  }

  /**
   * Lowers the panel at once, without the animation. The rising transition is stopped first, as it
   * would go on moving the panel away from the place set here.
   */
  initToDown(): void {
    this.m_uiSlider.m_up.stop();
    this.m_ui.y = LOWERED_Y;
    this.turnArrow(false);
  }

  onUpdateRewardCD(city: CampCity): void {
    const { m_lineList1, m_lineList2 } = this.m_ui;
    // Several troops may stand in one city, so each of them is checked. The index of a troop is
    // also that of its row, because `display` sets the array and the list together.
    const troopRows = this.troops.map(({ cityId }, i) =>
      cityId === city.id ? m_lineList1.rowOf(i) : undefined,
    );
    // Compared by identity, so it has to be the very object listed. Without the check a city of
    // another camp would ask for the row at -1.
    const cityRow = this.cities.includes(city) ? m_lineList2.rowOf(this.cities.indexOf(city)) : undefined;
    for (const row of [...troopRows, cityRow]) if (row) row.m_time.text = timeToReward(city);
  }

  private showList(tab: number): void {
    this.m_nowPage = tab;
    this.display();
    // Choosing a tab raises a lowered panel; one that is already up stays as it is, without a
    // second animation.
    if (!this.m_nowShow) this.slide(true);
  }

  private slide(up: boolean): void {
    const { m_up, m_down } = this.m_uiSlider;
    // The opposite transition may still be running, and both would then move the same panel.
    (up ? m_down : m_up).stop();
    (up ? m_up : m_down).play();
    this.turnArrow(up);
  }

  private turnArrow(isRaised: boolean): void {
    this.m_nowShow = isRaised;
    this.m_ui.m_arrow.rotation = isRaised ? 90 : -90;
  }

  private drawTroop(troop: CrossSvsGodTroop, row: CampPart<'TroopLine'>, index: number): void {
    const city = war().getCampNode(troop.cityId);
    row.m_city.text = cityName(city, ' ');
    drawGods(row.m_gods, troop);
    // The reward, the time and the tap all need the city, so with an unknown id only the name and
    // the gods are drawn.
    if (city) this.drawLine(city, row, index);
  }

  private drawCity(city: CampCity, row: CampPart<'CityLine'>, index: number): void {
    // A record without a player's id counts as no master: the icon is hidden then, and there is no
    // name to cut.
    const master = city.masterInfo?.playerId ? city.masterInfo : undefined;
    row.m_city.text = cityName(city);
    row.m_troops.text = troopsIn(city);
    row.m_gm.visible = !!master;
    row.m_roleName.text = CutName(master?.playerName);
    if (master) setGMIcon(row.m_gm, master.truncheonLv, master.officeMarkCnt);
    this.drawLine(city, row, index);
  }

  private drawLine(city: CampCity, row: CampPart<'CityLine' | 'TroopLine'>, index: number): void {
    // Stripes: rows 0, 2, 4 and so on have the background.
    row.m_bg.visible = index % 2 === 0;
    row.m_reward.url = CampUtil.getCityRewardIcon(city.row.q_defprofit1);
    row.m_time.text = timeToReward(city);
    onTap(row, () => this.onMoveToCity(city.id));
  }
}
