/*
 * Builds the pantheon page and keeps it in step with the server. On display it draws what is
 * already known and asks for the info; the replies listed in REDRAWN_AFTER then draw the page and
 * the bar again from the data node, which is the one source of what is shown. The state computed
 * from energy, level and stage governs both the bar and the button, and the button hands it back
 * to choose between charging, raising the level and breaking through. Two timers watch the
 * cooldowns: one redraws the fire cells, the other asks for the info when a cell falls free.
 */
import { ResPath } from '../../../core/resPath';
import { asCost } from '../../../data/config/gods/costs';
import { PantheonProtoManager, ResonState } from '../../../data/config/holyLand/pantheonProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { isLocked } from '../../../data/nodes/holyLand/pantheonCells';
import { RESONANCE_FROM_LEVEL } from '../../../data/nodes/holyLand/pantheonDataNode';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/pantheon';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { page } from '../../framework/page';
import { PagePantheon } from '../../packages/PagePantheon';
import { ButtonCom } from './buttonCom';
import { _renderGods, drawFireCell, type Entry, offerCell } from './cells';
import { openBreach, openUpLevel, type PantheonView, pantheon } from './pantheonUtils';
import { Progress } from './progress';
import { TopGods } from './topGods';

const View = layout(PagePantheon, 'Pantheon', {
  // Not a `picture` that widens with the screen: the gods stand on its pedestals.
  temple: 'm_bg',
  cellCount: 'm_cellNum',
  down: 'm_down',
  bar: 'm_progress',
  type: 'm_type',
});

const protos = PantheonProtoManager.Instance;
const TOP_GODS_TOO_LOW = 100614;
const TICK_MS = 1000;
/**
 * Replies after which cells, top gods or the resonance may all look different. The reply to a
 * charge is left out, because it touches only the bar and the button and has a lighter handler,
 * _updateFill.
 */
const REDRAWN_AFTER = [
  wire.ResPantheonInfoMsg,
  wire.ResPantheonAddMsg,
  wire.ResPantheonRemoveMsg,
  wire.ResPantheonUnlockMsg,
  wire.ResPantheonBuyCellMsg,
  wire.ResPantheonClearCdMsg,
  wire.ResPantheonActiveMsg,
  wire.ResPantheonUpgradeMsg,
  wire.ResPantheonUpstageMsg,
  wire.ResPantheonAddInFireMsg,
  wire.ResPantheonRemoveInFireMsg,
  wire.ResPantheonUnlockInFireMsg,
  wire.ResPantheonClearCdInFireMsg,
];

/** The temple with its five top gods, the cells of those whom they lift, and the resonance. */
export class Pantheon extends page(View) {
  private topGods!: TopGods;
  private progress!: Progress;
  private button!: ButtonCom;

  override initLogic() {
    const { temple, cellCount, down, bar } = this.ui;
    temple.url = ResPath.getBgUrlByName('wsd_bg');
    this.topGods = new TopGods(this.View as PantheonView<'Pantheon'>);
    this.progress = new Progress(bar);
    this.button = new ButtonCom(down.m_buttonCom);
    // The state comes from the button, so a press acts on what the button was showing.
    this.button.addClicke(state => this._addEnergy(state));
    down.m_cells.m_godCardsList.rows<Entry>(_renderGods);
    down.m_cells.m_fireGods.rows<wire.GodCellBean>(drawFireCell);
    down.m_active.m_about.text = lang('pantheonAsleep', RESONANCE_FROM_LEVEL);
    down.m_active.m_activate.title = lang('pantheonAwaken');
    this.click(down.m_active.m_activate, () => this.activate());
    this.offers(cellCount, offerCell);
    // Before the first info the node has nothing to tell, so the count and the lower part stay
    // hidden and show no false emptiness.
    this.hideUntilTold(wire.ResPantheonInfoMsg, cellCount, down);
    for (const reply of REDRAWN_AFTER)
      this.listen(reply, () => {
        this._setPantheon();
        this._setProgress();
      });
    this.listen(wire.ResPantheonFillMsg, () => this._updateFill());
    this.every(TICK_MS, () => this.countDown());
    // When the next cooldown has run out, the server is asked again, since a cell's remainTime
    // comes from its answer and is not cleared here.
    this.whenOver(
      () => pantheon().nextFreeCell,
      () => pantheon().reqPantheonInfo(),
    );
  }

  override onDisplay() {
    pantheon().setEnterFlag(true);
    this.ui.down.m_cells.m_godCardsList.scrollPane.scrollToStart();
    // Drawn at once from what the node holds; the answer to the request below brings a second
    // drawing, this time with the bar.
    this._setPantheon();
    pantheon().reqPantheonInfo();
  }

  override onRemove() {
    this.progress.clear();
    this.topGods.clear();
  }

  /** All but the bar of the resonance, which moves when the server has told of a change. */
  private _setPantheon() {
    const { type, cellCount, down } = this.ui;
    const node = pantheon();
    const cells = node.getCells();
    const look = node.isActiveReson() ? 1 : 0;
    // Left alone until the resonance is known, so that the page doesn't show it asleep merely
    // because nothing has been told.
    if (node.reson) type.selectedIndex = look;
    this.topGods._setGodModel();
    // Occupied cells over open ones: with five cells, two of them locked and two holding gods,
    // this reads 2/3.
    cellCount.m_numTxt.text = `${cells.filter(cell => cell.godId).length}/${cells.filter(cell => !isLocked(cell)).length}`;
    // One list holds both sorts of entry, top gods first; _renderGods tells them apart by whether
    // an entry has a cell.
    down.m_cells.m_godCardsList.items = [
      ...node.getTopGodIds().map(godId => ({ godId })),
      ...cells.map(cell => ({ cell })),
    ];
    this.topGods.setShowGodModel();
    down.m_type.selectedIndex = look;
    this.drawButton();
    this.drawFireCells();
  }

  private _updateFill() {
    this._setProgress();
    this.drawButton();
  }

  private _setProgress() {
    const { reson } = pantheon();
    if (!reson) return;
    const { energy, level, stage } = reson;
    const state = protos.getResonState(energy, level, stage);
    // At the last level as well as at the end of a stage there is nothing to charge, so both count
    // as full.
    const isFull = state === ResonState.full || state === ResonState.breach;
    // The second number is the limit of the present stage. At the very end there is no further
    // limit, so the level itself stands there.
    this.progress.setLevel(level, state === ResonState.full ? level : protos.getBreackMaxLevel(stage));
    this.progress.setProcessText(isFull ? lang('118023') : '');
    // The bar is filled to the brim whatever the energy is, because the energy alone would not
    // show that the level is at its limit.
    if (isFull) this.progress.setProcess(protos.fullEnergy, protos.fullEnergy);
    else this.progress.setProcess(energy, protos.fullEnergy, true);
  }

  private drawButton() {
    const { reson } = pantheon();
    // Without a resonance there is no state to compute, and the button keeps its last look.
    if (!reson) return;
    this.button.setState(protos.getResonState(reson.energy, reson.level, reson.stage));
    this.button.setCosts(protos.getEnergyCosts(reson.level));
  }

  private drawFireCells() {
    const { m_fireGods, m_fireMark } = this.ui.down.m_cells;
    const { fireCells } = pantheon().getFireInfo();
    // Setting the items has the rows drawn again, and with them the text of each cooldown;
    // countDown relies on this.
    m_fireGods.items = fireCells;
    m_fireMark.visible = fireCells.length > 0;
  }

  private countDown() {
    if (
      pantheon()
        .getFireInfo()
        .fireCells.some(cell => cell.remainTime)
    )
      this.drawFireCells();
  }

  private activate() {
    if (pantheon().isGodsMaxLevel()) pantheon().reqPantheonActive();
    else PromptProtoMgr.ShowText(TOP_GODS_TOO_LOW);
  }

  private _addEnergy(state: number) {
    // The top gods are checked before the state, so none of the three steps can be started while
    // they are too low. The full state matches no branch and does nothing.
    if (!pantheon().isGodsMaxLevel()) PromptProtoMgr.ShowText(TOP_GODS_TOO_LOW);
    else if (state === ResonState.levelUp) openUpLevel();
    else if (state === ResonState.breach) openBreach();
    else if (state === ResonState.fill) this.fillEnergy();
  }

  private fillEnergy() {
    // Given as a function, so that the costs follow the resonance's level at the time they are
    // asked for.
    takeUp(() => ({
      costs: protos.getEnergyCosts(pantheon().resonLevel).map(asCost),
      does: () => pantheon().reqPantheonFill(),
    }));
  }
}
