/*
 * Shows one trophy with its story, the day it was won and the ways to get it. The looks come from
 * the config by the trophy's id, while winning is known only for the player's own wall, from the
 * data the server has sent. The ways also decide the height of the window. A tap on one of them
 * leads to another panel, and the share button passes the trophy on.
 */
import { ResPath } from '../../../core/resPath';
import { EgoWallProtoManager, q_trophy } from '../../../data/config/honourProtoManagers';
import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { plainClock } from '../../../framework/utils/calendar';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { timestampFormat } from '../../../framework/utils/times';
import { dialog } from '../../framework/dialog';
import { ownId } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { HandlerClickEventWithCloseAndOpenOther, isKeptByFight } from '../../framework/utils/links';
import { drawGetWay } from '../../framework/widgets/getWayCom';
import { CommonCom } from '../../packages/CommonCom';

/** `others` is 0 where it is opened from the wall of its owner. */
export interface EgoCupArgs {
  roleId: bigint;
  cupId: number;
}

const View = layout(CommonCom, 'WallCupDlg', {
  close: 'm_n16',
  icon: 'm_n3',
  name: 'm_n8',
  experience: 'm_n11',
  date: 'm_n10',
  missing: 'm_n15',
  aboutTitle: 'm_n12',
  about: 'm_n13',
  waysTitle: 'm_n14',
  ways: 'm_n7',
  share: 'm_n5',
  isMissing: 'm_c1',
  hasNoWays: 'm_c2',
});

/**
 * Compared strictly with others, so an opening that leaves others undefined doesn't count as one
 * from the wall.
 */
const FROM_THE_WALL = 0;
const SHARED_TROPHY = 2;
const Height = { withWays: 860, plain: 560 } as const;

/** One trophy of an honour wall. */
export class EgoCup extends dialog(View) {
  override initLogic() {
    const { aboutTitle, waysTitle, ways, share } = this.ui;
    aboutTitle.text = lang('cupStory');
    waysTitle.text = lang('cupWays');
    share.title = lang('shareCup');
    ways.rows<GetWay>((way, row) => drawGetWay(way, row, () => go(way)));
    // The id is read at the tap, so the button shares the trophy shown at that time.
    this.click(share, () => openDialog(DialogWindowType.ShareDlg, [SHARED_TROPHY, this.args.cupId]));
  }

  override fill({ roleId, cupId }: EgoCupArgs) {
    const { icon, name, experience, date, missing, about, ways, isMissing, hasNoWays } = this.ui;
    const protos = EgoWallProtoManager.Instance;
    const texts = ModeTextProtoManager.Instance;
    // A line of the chat may speak of one that this client doesn't know.
    const { q_icon = '', q_name = 0, q_desc = 0, q_exp = '', q_getway = '' } = q_trophy.get(cupId) ?? {};
    // An empty name stays an empty url instead of becoming a path that leads to no picture.
    icon.url = q_icon && ResPath.getEgoIcon(q_icon);
    name.text = texts.get_q_trophy_desc(q_name);
    about.text = texts.get_q_trophy_desc(q_desc, 1);
    experience.text = `${lang('107411')} ${q_exp}`;

    // Undefined for somebody else's trophy, which then gets neither a date nor a note that it is
    // missing.
    const own = roleId === ownId() ? services.data.CharactorNode.egoInfo : undefined;
    const won = own?.cups.find(cup => cup.cupId === cupId);
    // Page 0 needs both a trophy that is won and an opening from the wall. The player's own trophy
    // in a line of the chat gets page 1, though it has its date.
    isMissing.selectedIndex = won && this.dataVO?.others === FROM_THE_WALL ? 0 : 1;
    date.text = won ? dayOf(won.time) : '';
    // Of another's trophy, or before the server has told, nobody can say so.
    missing.text = own && !won ? lang('107412') : '';

    ways.items = protos.getItemGetWays(q_getway);
    // Counted from the list just filled. With no ways the window shrinks from 860 to 560.
    hasNoWays.selectedIndex = ways.numItems ? 0 : 1;
    this.growTo(ways.numItems ? Height.withWays : Height.plain);
  }
}

/** By the server's clock. */
const dayOf = (time: bigint) => timestampFormat(GameUtils.timeToSrvZoneMs(Number(time)), plainClock);

/**
 * A way with q_typeId 12 becomes the link panel_12. While a fight keeps the player, the tap does
 * nothing.
 */
function go({ q_typeId }: GetWay): void {
  if (!isKeptByFight()) HandlerClickEventWithCloseAndOpenOther(`panel_${q_typeId}`, 2);
}
