/*
 * Draws the three parts of the player's box: what he has reached, who defends him and his
 * strongest dragons. The constructor writes the fixed captions and tells each list how to draw a
 * row; afterwards the other methods only hand over new items and texts. The server's card and the
 * sign that it has come are shared state, set by drawCard and read while the honours are drawn. A
 * refresh redraws power, honours and dragons but not the defenders, who change only with a new
 * card.
 */
import { playButtonSound } from '../../../core/soundType';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { canHaveDragons, getGodHeadUrl } from '../../../data/nodes/holyLand/dragonUtils';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { getGodStars } from '../../../data/text/godStars';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { DragonBean } from '../../../protocol/dragons';
import type { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import type { DefenceGod } from '../../../protocol/shownRecords';
import { slotWidth } from '../../common/godIcons';
import {
  drawArenaGrade,
  drawLeagueGrade,
  drawPlace,
  drawTrophies,
  type HonourItem,
  isNone,
} from '../../common/honours';
import { onTap } from '../../framework/buttonEffects';
import { HeroClick, setTap } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { ShowPlayerTalk } from '../../framework/tips/playerTalk';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { setGodTroop } from '../../framework/utils/rewards';
import type { PageSetting } from '../../packages/PageSetting';

type Box = View<(typeof PageSetting)['components']['PlayerInfo']>;

/** A sign of what the player has reached, and the function that must be open for it. */
interface Honour {
  /**
   * Left out where the honour needs no open function; drawHonour then shows it without asking.
   */
  functionId?: number;
  title: () => string;
  draw: (item: HonourItem, title: string, card: RoleInfo) => void;
}

const POWER_RANKING = 2;
const ARENA_RANKING = -1;
/**
 * The position of the trophies in honours, counted from 0. Whoever adds or moves an entry must
 * adapt this number and the bound of 4 in drawHonour.
 */
const TROPHIES = 5;

const honours: readonly Honour[] = [
  {
    title: () => langList('107401')[2],
    // A ranking not yet known gives undefined here, which drawPlace shows as "None yet".
    draw: (item, title) => drawPlace(item, title, services.data.RankNode.getMyRankInfo(POWER_RANKING)?.rank),
  },
  {
    functionId: 155,
    title: () => langList('107401')[3],
    draw: (item, title) =>
      drawPlace(item, title, services.data.RankNode.getMyRankInfo(ARENA_RANKING)?.myRank),
  },
  {
    functionId: 701,
    title: () => lang('107409'),
    // The arena's node knows the grade only once the player has been there.
    draw: (item, title, card) =>
      drawArenaGrade(item, title, services.data.crossArenaNode.mGrade || card.troyGrade),
  },
  {
    functionId: 703,
    title: () => lang('129010'),
    draw: (item, title) => drawPlace(item, title, services.data.LadderNode.getData().myRank),
  },
  {
    functionId: 704,
    title: () => lang('130014'),
    draw: (item, title) => drawLeagueGrade(item, title, services.data.ExtraRank.getData().grade),
  },
  {
    title: () => lang('107410'),
    draw: (item, title) => drawTrophies(item, title, services.data.CharactorInfo.cupSize),
  },
];

const SLOTS = 5;
const SHOWN_DRAGONS = 3;

/** What the player has reached, who defends him, and his strongest dragons. */
export class PlayerBox {
  /**
   * Never null, so that a grade can be read from it before the server has answered.
   */
  private card = new RoleInfo();
  /** The card is asked for last, so with it all has been told. */
  private isTold = false;

  constructor(
    private readonly view: Box,
    private readonly openTrophies: () => void,
  ) {
    const { m_honourCom: reached, m_troopCom: troop, m_dragonCom: dragons } = view;
    reached.m_n5.text = langList('107401')[0];
    reached.m_n3.arrange({ foldHidden: true });
    reached.m_n3.rows<Honour>((honour, item, index) => this.drawHonour(honour, item, index));
    troop.m_n6.text = lang('116014');
    troop.m_n7.text = langList('547')[1];
    troop.m_n9.text = lang('107420');
    // A null entry is a place without a defender and is drawn as an empty icon.
    troop.m_n4.rows<DefenceGod | null>((god, slot, index) => {
      slot.width = slotWidth(index);
      drawDefender(slot.m_god, god);
    });
    dragons.m_title.text = lang('107418');
    dragons.m_dragonList.rows<DragonBean>(({ dragonId, level, stars }, head) => {
      head.m_n1.url = getGodHeadUrl(dragonId);
      head.m_n2.text = LvStr + level;
      head.m_n3.text = getGodStars(stars);
    });
  }

  refresh(): void {
    this.drawHonours();
    this.view.m_troopCom.m_n3.m_num.text = String(services.data.CharactorAllInfo.totalFightPower);
    this.drawDragons();
  }

  /**
   * Hands over the same constant array each time; the new assignment is what makes the list draw
   * its rows again with current data.
   */
  drawHonours(): void {
    this.view.m_honourCom.m_n3.items = honours;
  }

  /** What the server tells others of the player, above all who defends him; nothing until it has told. */
  drawCard(info?: ResPlayerInfoMsg): void {
    this.card = new RoleInfo(info?.roleInfo);
    // Both fields must be set before drawHonours below, since its rows read them.
    this.isTold = !!info;
    this.view.m_troopCom.m_n4.items = info ? setGodTroop(info.arenaGods, SLOTS) : [];
    this.drawHonours();
  }

  private drawHonour({ functionId, title, draw }: Honour, item: HonourItem, index: number): void {
    draw(item, title(), this.card);
    // Before the card has come, an empty honour may only mean that its answer is still on the way,
    // so "None yet" is wiped out. This must follow draw, whose result isNone looks at.
    if (!this.isTold && isNone(item)) item.m_n5.text = '';
    item.visible = !functionId || funcHasOpen(functionId);
    const { m_honourCom } = this.view;
    // Worked out at the tap and not while drawing, so it uses the place the item has by then. With
    // the list at x 20 and the item at 100, the talk gets x 190.
    const at = () => ({ x: m_honourCom.m_n3.x + item.x + 70, y: m_honourCom.m_n3.y });
    // Positions 0 to 3 pass 1 to the talk and position 4 passes 0, while position 5 opens the
    // trophy wall instead.
    onTap(item, () => {
      if (index === TROPHIES) this.openTrophies();
      else ShowPlayerTalk(m_honourCom, at(), title(), index < 4 ? 1 : 0);
    });
  }

  private drawDragons(): void {
    const held = services.data.DragonNode.getData();
    const { dragons } = held;
    const { m_power, m_dragonList, m_none } = this.view.m_dragonCom;
    // An empty list counts as an answer only if the server has told of the dragons or the player
    // can't have them; until then both power and notice stay blank.
    const isKnown = services.data.DragonNode.knowsDragons || !canHaveDragons();
    m_power.m_num.text = isKnown ? String(held.getAllPower()) : '';
    // Sorts a copy, so the node's own order is untouched. Powers of 10, 40, 30 and 20 leave 40, 30
    // and 20 to be shown.
    m_dragonList.items = dragons.toSorted((a, b) => b.fightPower - a.fightPower).slice(0, SHOWN_DRAGONS);
    m_none.text = isKnown && !dragons.length ? lang('107419') : '';
  }
}

function drawDefender(icon: Parameters<typeof godItemUI>[0], god: DefenceGod | null): void {
  if (!god) {
    godItemUInil(icon);
    return;
  }
  const { godDetailInfo: info } = god;
  const { modelId, godId, level, starCnt, skinModelId, reincarnateLv } = info;
  const { personId } = services.data.CharactorInfo;
  // The icon gets no click of its own, because the tap set below opens the details with the record
  // from the card.
  godItemUI(icon, {
    modelId,
    godId,
    ownerId: personId,
    click: HeroClick.none,
    level,
    starCnt,
    skinModelId,
    reincarnateLv,
  });
  setTap(icon, () => {
    playButtonSound();
    openGodDetailDialog({ ownerId: personId, godId, modelId, god: info });
  });
}
