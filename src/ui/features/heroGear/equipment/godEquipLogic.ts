/*
 * Shows one hero's equipment tab and turns taps on it into dialogs, tips or requests to the
 * server. onDisplay has to come first, since it stores the hero and his pieces that the later
 * taps, button states and bursts read. The ordinary slots are drawn by the list's row callback,
 * the artifact slot by this class itself, and the two weapons by WeaponSlots. After pieces are put
 * on, their model ids are turned into slot indexes, and those into places in the scene where an
 * effect plays. onRemove takes the delayed bursts off the clock and clears the effect layers.
 */
import { ResPath } from '../../../../core/resPath';
import { playSound, SoundType } from '../../../../core/soundType';
import { tutorial } from '../../../../core/tutorial';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { ARTIFACTS, STRENGTHENING } from '../../../../data/config/gods/godEquipTables';
import { funcHasOpen } from '../../../../data/config/qFuncopenProtoManger';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import type { GodInfo } from '../../../../protocol/godRecords';
import type { GodPageView, GodTabLogic } from '../../../common/gods/godPage';
import { GodTab } from '../../../common/gods/godPage';
import * as GodUtils from '../../../common/gods/godUtils';
import { onPress } from '../../../framework/buttonEffects';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI, itemUInil } from '../../../framework/icons/itemIcon';
import { itemGodEquipKuang, itemUIRedPoint } from '../../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { openDialog } from '../../../framework/openDialog';
import { getItemDialogShow } from '../../../framework/utils/itemDialogs';
import { openGotoDlg } from '../../../framework/utils/uiOpeners';
import { oneOf } from '../shared/choiceDialog';
import { EffectLayer } from '../shared/effectLayer';
import { setButton } from '../shared/parts';
import { drawSlot, equipmentParts, GearPart, isStrengthOffered, partName, whyNoArtifacts } from './slots';
import { WeaponSlots } from './weaponSlots';

const gear = GodEquipProtoManager.Instance;
const redPoints = GodRedPointCtrl.Instance;

const ARTIFACT_WAYS = '1202,7176';
const ARTIFACT_FRAME = 2;
const ONE_KEY_TAPPED = 100072;
/** What the guide is told when a part is tapped. */
const GUIDE_POINTS: Readonly<Record<number, number>> = { 1: 100091, 2: 200023 };

/** Where a piece bursts in the scene, by the index of its slot. */
const BURSTS = [-3.56, -1.17, 1.21, 3.59].map(x => [x, -12.56] as const);
/**
 * Stands in for an index beyond the four entries of BURSTS, as the artifact's slot has.
 */
const ARTIFACT_BURST = [-1.47, -14.8] as const;
/**
 * Milliseconds between the bursts of pieces that were put on together.
 */
const BURST_STEP = 100;
/**
 * The one-key button gives way when the strengthening button is shown: it moves from 207 to 75 and
 * narrows from 306 to 236.
 */
const OneKey = { alone: { x: 207, width: 306 }, beside: { x: 75, width: 236 } } as const;

/** The equipment tab of a hero's page. */
export class GodEquipLogic implements GodTabLogic {
  readonly m_index = GodTab.Equip;
  private m_godInfo!: GodInfo;
  /**
   * Indexed like gear.godEquipParts, not by part number, so a part has to be looked up there
   * first, as worn does.
   */
  private m_equipsData: (number | undefined)[] = [];
  /** As its button says, whatever the server has told since it was drawn. */
  private offersBetter?: boolean;
  private readonly bursts: EffectLayer;
  private readonly weapons: WeaponSlots;

  constructor(private readonly view: GodPageView['m_equip']) {
    this.bursts = new EffectLayer(view.m_sqk);
    this.weapons = new WeaponSlots(view);
    setButton(view.m_unload, lang('122002'), 'blue');
    onPress(view.m_unload, () => GodUtils.openGodEquipStrength(this.m_godInfo.godId));
    onPress(view.m_wear, () => this.oneKey());
    onPress(view.m_sqk, () => this.tapPart(GearPart.artifact));
    // The callbacks look up the hero when a row is drawn or tapped, so they need not be attached
    // again for another hero.
    view.m_equipList.rows<number>((part, slot) => {
      const { godId } = this.m_godInfo;
      drawSlot(slot, godId, part);
      itemUIRedPoint(slot.m_item, redPoints.getGodEquipIconRedPoint(godId, part));
      onPress(slot, () => this.tapPart(part));
    });
  }

  /**
   * For another tab this just hides the view: the fields keep the former hero and nothing is
   * redrawn.
   */
  onDisplay(godInfo: GodInfo, tab: number): void {
    this.view.visible = tab === this.m_index;
    if (!this.view.visible) return;
    this.m_godInfo = godInfo;
    this.m_equipsData = services.data.GodEquipData.getGodEquips(godInfo.godId);
    // The rows read m_godInfo, so the hero must be stored before the list gets its items.
    this.view.m_equipList.items = equipmentParts();
    this.drawArtifact();
    this.weapons.draw(godInfo);
    this.drawButtons();
  }

  onRemove(): void {
    clock.clearAll(this);
    this.bursts.clear();
    this.weapons.clear();
  }

  /** The slot is found by the piece's part: the tab is drawn with the piece only in the next frame. */
  playWearEffect(itemModelId: number): void {
    // A part that is not in the list gives -1, which burst passes over.
    this.burst(gear.godEquipParts.indexOf(gear.partOf(itemModelId) ?? 0));
  }

  /**
   * For a part missing from the list the index is -1, and reading that yields undefined, just as
   * for an empty slot.
   */
  private worn(part: number): number | undefined {
    return this.m_equipsData[gear.godEquipParts.indexOf(part)];
  }

  private drawArtifact() {
    const { m_item, m_part } = this.view.m_sqk;
    const open = funcHasOpen(ARTIFACTS);
    // False while artifacts are closed, so the default icon is drawn then even if the hero has a
    // piece in this slot.
    const artifact = open && this.worn(GearPart.artifact);
    if (artifact) itemUI(m_item, artifact, { click: ItemClick.none });
    else itemUInil(m_item, ResPath.getEquipDefualtIcon(GearPart.artifact), '');
    if (!open) itemUIMask(m_item, Overlay.closedSlot);
    m_part.text = partName(GearPart.artifact);
    itemUIRedPoint(m_item, redPoints.getArtifactRp(this.m_godInfo.godId));
    itemGodEquipKuang(m_item, ARTIFACT_FRAME);
  }

  private drawButtons() {
    const { m_wear, m_unload: strengthen } = this.view;
    const { godId } = this.m_godInfo;
    this.offersBetter = this.hasBetter();
    // An undefined answer, when the hero has no record, also lands in the else branch; oneKey
    // tells it apart from false.
    if (this.offersBetter) setButton(m_wear, lang('106702'));
    else setButton(m_wear, lang('106701'), 'blue');
    m_wear.m_redPoint.visible = redPoints.getGodEquipOneKeyRedPoint(godId);
    strengthen.m_redPoint.visible = redPoints.getGodEquipStengthRp(godId);
    strengthen.visible = isStrengthOffered(godId);
    // Reads the visibility that was set just above, so the two lines can't change places.
    Object.assign(m_wear, strengthen.visible ? OneKey.beside : OneKey.alone);
  }

  /**
   * A worn piece opens its card, and an empty part opens the choice of pieces. The early returns
   * also skip the guide, so it hears of a tap only when one of those dialogs was asked for.
   */
  private tapPart(part: number) {
    const { godId } = this.m_godInfo;
    const piece = this.worn(part);
    const isArtifact = part === GearPart.artifact;
    const whyNot = isArtifact && whyNoArtifacts();
    if (whyNot) return services.floatTip(whyNot);
    // Its like in the bag may be sold meanwhile.
    if (piece) getItemDialogShow(oneOf(piece), 'GodPage', { extra: [godId] });
    else {
      const hasAny = services.data.BagPack.some(({ itemModelId }) => gear.partOf(itemModelId) === part);
      if (!hasAny && isArtifact) return openGotoDlg(lang('106015'), ARTIFACT_WAYS);
      // Once strengthening is open, the choice opens even when the bag has nothing for this part.
      if (!hasAny && !funcHasOpen(STRENGTHENING)) return services.floatTip(lang('106015'));
      openDialog(DialogWindowType.GodEquipChangeTips, [godId, part, null], { isFullScreen: true });
    }
    if (part in GUIDE_POINTS) tutorial.guide?.triggerGuideByCodeModel(GUIDE_POINTS[part]);
  }

  /** Whether the bag has something for the hero; nothing without its record. */
  private hasBetter(): boolean | undefined {
    // Keeps three outcomes apart: undefined without a record, false when nothing can be put on or
    // replaced, true otherwise.
    const god = GodDataCtrl.Instance.getGodInfoByGodId(this.m_godInfo.godId);
    return god && gear.hasGodEquipCanWearOrReplace(god.equips, god.reincarnateLv) > 0;
  }

  /**
   * Follows the label that was last drawn and doesn't compare the bag again, so a tap does what
   * the button promised.
   */
  private oneKey() {
    const { godId } = this.m_godInfo;
    const { GodEquipData } = services.data;
    tutorial.guide?.triggerGuideByCodeModel(ONE_KEY_TAPPED);
    if (this.offersBetter === undefined) H5Console.log(`no god id : ${godId}`);
    else if (this.offersBetter)
      GodEquipData.sendOneKeyWearMsg(godId, ({ itemModelId }) => this.burstAll(godId, itemModelId));
    else GodEquipData.sendOneKeyDemountMsg(godId);
  }

  private burstAll(godId: bigint, putOn: readonly number[]) {
    // The reply may come after the page has turned to another hero, whose slots must not burst.
    if (godId !== this.m_godInfo.godId) return;
    // Reads the pieces anew, as m_equipsData may be older than the reply. With pieces [a, none, c,
    // d] and a and d put on, the result is slots [0, 3]: slot 0 bursts at once and slot 3 after
    // 100 ms, because the delay counts bursts and not slots.
    const slots = services.data.GodEquipData.getGodEquips(godId).flatMap((piece, slot) =>
      piece && !gear.isGodArtifact(piece) && putOn.includes(piece) ? slot : [],
    );
    slots.forEach((slot, k) => {
      if (k === 0) this.burst(slot);
      else clock.once(k * BURST_STEP, this, () => this.burst(slot));
    });
  }

  private burst(slot: number) {
    // A delayed burst may find the view hidden or disposed, so this is checked at the time of
    // playing.
    if (slot < 0 || this.view.disposed || !this.view.visible) return;
    const [x, y] = BURSTS[slot] ?? ARTIFACT_BURST;
    this.bursts.playInScene('UIEffect_DuanZaoSucceed', x, y);
    playSound(SoundType.DRESS_EQUIP);
  }
}
