/*
 * Picks a handler by the type of the touched thing and runs it. Some handlers only open a dialog;
 * boxes, doors and obstacles first let AdvSceneMsg act on the scene and send their request from
 * its callback. sealed, box and offer build handlers from smaller ones, so a rule such as the
 * relation check is written once. What a reply brings is told by a reward dialog or a floating
 * tip.
 */
import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
import { type AdvEvent, q_god_adventure, ThingType } from '../../../data/config/adventure/advTables';
import { q_god } from '../../../data/config/godTables';
import { isRelationFinished } from '../../../data/nodes/adventure/relations';
import { AdvSceneMsg } from '../../../fight/explore/adventure/advSceneMsg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResGodAdventureProcessThingMsg } from '../../../protocol/godAdventure';
import { ifConfirmed } from '../../common/askFirst';
import { alert, alertOK } from '../../framework/alerts';
import { openDialog } from '../../framework/openDialog';
import type { AdvFightCtrl } from './advFightCtrl';
import { AdvUtils } from './advUtils';
import { SOULS_LOOK } from './souls/soulModes';

// What happens when the god touches a thing.

type Handler = (event: AdvEvent, controls: AdvFightCtrl) => void;
type OnReply = (paramList: readonly string[]) => void;

const tables = AdvProtoMgr.Instance;
/**
 * Looked up at each call, not when the module loads as tables is.
 */
const node = () => services.data.AdventureData;

/**
 * Wraps a handler so that it runs only once the event's relations are finished, judged by the list
 * of collected keys at the moment of the touch. Until then the player just gets a tip.
 */
const sealed =
  (handle: Handler): Handler =>
  (event, controls) => {
    if (isRelationFinished(event, node().chaterInfo.collectList)) handle(event, controls);
    else services.floatTip(lang('110001'));
  };

/**
 * The scene opens the box first, and its callback sends the request. The reward is shown only if
 * the reply is of the expected kind.
 */
const box = (showReward: OnReply): Handler =>
  sealed(event =>
    AdvSceneMsg.onOpenBox(event, () =>
      node().reqAdvProcessThing(event.q_key, [], reply => {
        if (reply instanceof ResGodAdventureProcessThingMsg) showReward(reply.paramList);
      }),
    ),
  );

const offer =
  (onUsed?: OnReply): Handler =>
  event =>
    openDialog(Type.AdvEventDlg, { event, canUse: true, onUsed });

const _handSpecialDoor = sealed((door, controls) =>
  AdvSceneMsg.onTPOut(door, () => controls._handDoor(door)),
);
const _handCommon = box(AdvUtils.openGetRwardDlg);
const _handHallows = box(AdvUtils.openGetHallowDlg);
const _handUseItem = offer();
const _handlDevilBoss: Handler = event => openDialog(Type.AdvEventDlg4, event, { isModal: true });
const meetTroop: Handler = event => openDialog(Type.AdvEventDlg2, event);

/** A big totem wakes by its pieces, and can only be looked at. */
const _handlTotem: Handler = event =>
  openDialog(Type.AdvEventDlg, { event, canUse: tables.thingOf(event)?.q_type === ThingType.totemPiece });

/**
 * Without bombs there is just a notice, and the trigger closes when it is confirmed. With bombs
 * the trigger closes on either answer, before the blast, and ifConfirmed lets only a yes go on to
 * the scene and the request.
 */
const _handCandestroy: Handler = (event, controls) => {
  if (node().bombCount <= 0) {
    alertOK(lang('110009'), () => controls.closeTrigger());
    return;
  }
  const blast = ifConfirmed(() => AdvSceneMsg.onUseBoom(event, () => node().reqAdvProcessThing(event.q_key)));
  alert(lang('110010'), answer => {
    controls.closeTrigger();
    blast(answer);
  });
};

function tellBlessing() {
  // One buff with the skill value 1 is enough. Ids the table does not know count for nothing.
  const isStronger = node().chaterInfo.buffIdList.some(id => q_god_adventure.find(id)?.q_advSkills === 1);
  services.floatTip(lang(isStronger ? '110023' : '110022'));
}

function tellAfterglow([first = '']: readonly string[]) {
  // BigInt throws on text that is no number, so only plain digits pass. An empty list becomes ''
  // and ends here too.
  if (!/^\d+$/.test(first)) return;
  // The player's own gods are asked first, then the temporary ones. A god found in neither gives
  // no tip.
  const god = services.data.GodData.getGodPicInfo(BigInt(first)) ?? node().getTempGodPic(BigInt(first));
  if (god) services.floatTip(lang('110024', q_god.find(god.modelId)?.q_name ?? ''));
}

const handlers: Readonly<Record<number, Handler | undefined>> = {
  [ThingType.door]: _handSpecialDoor,
  [ThingType.gate]: _handSpecialDoor,
  [ThingType.passage]: _handSpecialDoor,
  [ThingType.smallBox]: _handCommon,
  [ThingType.bigBox]: _handCommon,
  [ThingType.troop]: meetTroop,
  [ThingType.guardian]: meetTroop,
  [ThingType.soul]: event => openDialog(Type.AdvSoulSelDlg, event.q_key, SOULS_LOOK),
  [ThingType.helper]: event => openDialog(Type.AdvEventDlg3, event),
  [ThingType.blessing]: offer(tellBlessing),
  [ThingType.afterglow]: offer(tellAfterglow),
  [ThingType.item]: _handUseItem,
  [ThingType.upKey]: _handUseItem,
  [ThingType.downKey]: _handUseItem,
  [ThingType.poison]: _handUseItem,
  [ThingType.obstacle]: _handCandestroy,
  [ThingType.hallow]: _handHallows,
  [ThingType.devil]: _handlDevilBoss,
  [ThingType.bigTotem]: _handlTotem,
  [ThingType.totemPiece]: _handlTotem,
};

export function _triggerAdvEvent(event: AdvEvent, controls: AdvFightCtrl) {
  const type = tables.thingOf(event)?.q_type ?? 0;
  H5Console.log(`遗迹探险事件触发类型：${type}`);
  // A type with no handler does nothing beyond the log line.
  handlers[type]?.(event, controls);
}
