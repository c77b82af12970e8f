import { DgaEventType, EVENT_DONE, q_dungeon_item } from '../../../../data/config/adventure/dgaProtoMgr';
import { DgaSceneMsg } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import {
  type DungeonBossBean,
  type DungeonTriggerEvent,
  ResDungeonEventDoMsg,
} from '../../../../protocol/dungeon';
import { openDialog } from '../../../framework/openDialog';
import { SOULS_LOOK } from '../souls/soulModes';
import type { DgaFightCtrl } from './dgaFightCtrl';
import { DgaUtils, dungeon, ShopKind } from './dgaUtils';

// What happens when the god touches what a boss has left behind.

type Handler = (boss: DungeonBossBean, event: DungeonTriggerEvent, controls: DgaFightCtrl) => void;

/** Tells the merchant that the player walks on. */
const FAREWELL = 'leave';
const MODAL = { isModal: true };

/** An event that has been carried out meanwhile isn't asked for again. */
export function carryOut(
  { pos }: DungeonBossBean,
  event: DungeonTriggerEvent,
  params: string[] = [],
  done?: () => void,
) {
  if (event.step !== EVENT_DONE) dungeon().reqDgaEventDo(pos, event.qid, event.eventType, params, done);
}

const chooseSoul: Handler = (boss, event, controls) =>
  openDialog(
    Type.DgaBuffEventDlg,
    { boss, event, playBuffEffect: (id, card) => controls.playBuffEffect(id, card) },
    SOULS_LOOK,
  );

/** What the player doesn't buy, the merchant leaves in the dungeon's shop. */
const trade: Handler = (boss, event, controls) =>
  carryOut(boss, event, [], () => {
    const hideHandler = () => carryOut(boss, event, [FAREWELL]);
    if (controls.isActive) openDialog(Type.DgaShopDlg, ShopKind.merchant, { ...MODAL, hideHandler });
  });

const openBox: Handler = (boss, event) => DgaSceneMsg.onOpenBox(boss, event, () => carryOut(boss, event));

/** An item that the player holds already needs no introduction. */
const _trgItem: Handler = (boss, event) => {
  const item = q_dungeon_item.find(event.subIds[0]);
  if (item && dungeon().getItem(item.q_id)?.num) carryOut(boss, event);
  else openDialog(Type.DgaItemEventDlg, [boss, event], MODAL);
};

const handlers: Readonly<Record<number, Handler | undefined>> = {
  [DgaEventType.soul]: chooseSoul,
  [DgaEventType.shop]: trade,
  [DgaEventType.box]: openBox,
  [DgaEventType.bigBox]: openBox,
  [DgaEventType.quiz]: (boss, event) => openDialog(Type.DgaQuizDlg, [boss, event], MODAL),
  [DgaEventType.mora]: (boss, event) => openDialog(Type.DgaMoraDlg, [boss, event], MODAL),
  [DgaEventType.item]: _trgItem,
};

/** The player may have left the dungeon before the server answers. */
MsgDispatcher.Instance.addNetListen(
  handlers,
  ({ eventType, params: [goods = ''] }) => {
    if (eventType === DgaEventType.bigBox) DgaUtils.openHappyGets(goods);
    else DgaUtils.floatGetItems(goods);
  },
  ResDungeonEventDoMsg,
);

export const serveEvent: Handler = (boss, event, controls) =>
  handlers[event.eventType]?.(boss, event, controls);
