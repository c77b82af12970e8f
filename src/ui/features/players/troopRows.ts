/*
 * Draws the troops on a player's card, whichever of five record shapes they come in.
 * `onGListRender` fills one row: `describe` brings the troop to a common form of heroes, power,
 * hiding and slot count, and `drawGods` turns that into a list of icons. Heroes then go through
 * `lookOf`, which evens out their records in the same way. Nothing is kept between calls; whose
 * troops they are comes in as an argument.
 */
import { ResPath } from '../../../core/resPath';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { warpWords2 } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { ArenaRankDefGodInfo, ArenaRankEntryInfo } from '../../../protocol/arena';
import type { CrossArenaGodInfo, CrossArenaGodTroop } from '../../../protocol/crossArena';
import { type CrossGvgGodInfo, CrossGvgGodTroop } from '../../../protocol/crossGuildWar';
import type { GodTroop } from '../../../protocol/playerInfo';
import { DefenceGod } from '../../../protocol/shownRecords';
import { HeroClick, setTap } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { openGodDetailDlg } from '../../framework/utils/heroDialogs';
import { setGodTroop } from '../../framework/utils/rewards';
import type { CommonCom } from '../../packages/CommonCom';

// The troops on a player's card. Each mode tells of them in records of its own.

type Rows = (typeof CommonCom)['components'];
type Slots = View<Rows['TroopLineCom']>['m_n2'];

export type ShownGod = DefenceGod | CrossArenaGodInfo | ArenaRankDefGodInfo | CrossGvgGodInfo;
export type ShownTroop = ArenaRankEntryInfo | CrossArenaGodTroop | GodTroop | CrossGvgGodTroop | DefenceGod[];

/** Whose troops they are. */
export interface TroopOwner {
  id: bigint;
  fightPower: number;
  isOfGuildWar: boolean;
  troopCount: number;
}

const USUAL_SLOTS = 5;
const SlotWidth = { usual: 120, second: 140 } as const;

export function onGListRender(
  troop: ShownTroop,
  row: View<Rows['ModeTroopCom']>,
  index: number,
  owner: TroopOwner,
) {
  // A `CrossGvgGodTroop` counts as guild war even when the owner's flag is not set. The result
  // picks both the list to fill and the way the slots are counted.
  const isOfGuildWar = owner.isOfGuildWar || troop instanceof CrossGvgGodTroop;
  const { gods, power, isHidden, slots } = describe(troop, owner, isOfGuildWar);
  row.m_title.text = warpWords2(CrossArenaProtoManager.Instance.Lang109006(1), index + 1);
  row.m_gvg.selectedIndex = Number(isOfGuildWar);
  row.m_showIndex.selectedIndex = Number(owner.troopCount > 1);
  row.m_power.visible = power > 0 && !isHidden;
  row.m_power.m_num.text = String(power);
  drawGods(isOfGuildWar ? row.m_n3 : row.m_n2, gods, owner.id, slots, isHidden);
}

export function drawGods(
  list: Slots,
  gods: readonly ShownGod[],
  ownerId: bigint,
  slots = USUAL_SLOTS,
  isHidden = false,
) {
  list.rows<ShownGod | null>((god, slot, index) => {
    // With 5 slots the second is 140 wide and the others 120; with 3 or fewer all of them are 120.
    slot.width = index === 1 && slots > 3 ? SlotWidth.second : SlotWidth.usual;
    onGodRender(slot.m_god, isHidden ? null : god, ownerId, isHidden);
  });
  // The heroes are `readonly` here, so a copy is handed on and the caller's list stays as it was.
  list.items = setGodTroop([...gods], slots);
}

function describe(troop: ShownTroop, owner: TroopOwner, isOfGuildWar: boolean) {
  const open = { isHidden: false, slots: USUAL_SLOTS };
  // A bare list of `DefenceGod` carries no power of its own, so the owner's is shown.
  if (Array.isArray(troop)) return { ...open, gods: troop, power: owner.fightPower };
  if (troop instanceof ArenaRankEntryInfo)
    return { ...open, gods: troop.defGodInfo, power: troop.teamFightPower };
  const slots = isOfGuildWar
    ? CopyAllProtoManager.Instance.get_max_fight_god_num(WarTeamMsg.troopIndexs[troop.index])
    : USUAL_SLOTS;
  return { gods: troop.gods, power: troop.fightPower, isHidden: !!troop.hide, slots };
}

function onGodRender(
  icon: View<Rows['ItemIconCom']>,
  god: ShownGod | null,
  ownerId: bigint,
  isHidden: boolean,
) {
  const look = god && lookOf(god);
  // A null hero, or one with model id 0, leaves the slot empty. A hidden troop passes null for
  // every slot, and so shows the cover picture in all of them.
  if (!look?.modelId) {
    godItemUInil(icon, isHidden ? `${ResPath.sysUrl}gvg_icon_h.png` : '');
    return;
  }
  godItemUI(icon, { ...look, ownerId, click: HeroClick.none });
  icon.m_name.visible = false;
  // Only a `DefenceGod` brings the detail record that this dialog is opened with; the other kinds
  // get no tap here.
  if (god instanceof DefenceGod) setTap(icon, () => openGodDetailDlg(god.godDetailInfo));
}

function lookOf(god: ShownGod) {
  if (god instanceof DefenceGod) return god.godDetailInfo;
  const [modelId, starCnt] =
    god instanceof ArenaRankDefGodInfo ? [god.godModelId, god.godStarCnt] : [god.modelId, god.star];
  return {
    modelId,
    starCnt,
    level: god.level,
    reincarnateLv: god.reincarnateLv,
    godId: null,
    skinModelId: 0,
  };
}
