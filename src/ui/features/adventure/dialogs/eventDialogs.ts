/*
 * Holds the dialogs behind the events of the adventure scene: things to use, enemy troops, helping
 * gods and a devil. Their shared path is processThing, which sends the event and hands on the
 * wanted message once the event is confirmed. The troop and helper dialogs ask on filling and
 * again when the chapter is entered anew, because they depend on data from the server; choosing to
 * fight or picking a god is a second request. Those with a choice release the scene's trigger on
 * leaving.
 */
import { ResPath } from '../../../../core/resPath';
import { AdvProtoMgr } from '../../../../data/config/adventure/advProtoMgr';
import { type AdvEvent, ThingType } from '../../../../data/config/adventure/advTables';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { changeGodInfo } from '../../../../data/gods/godRecordCopies';
import type { ThingReply } from '../../../../data/nodes/adventure/adventureNode';
import { formForExploring } from '../../../../data/zoneFights/exploreEntry';
import { AdvSceneMsg } from '../../../../fight/explore/adventure/advSceneMsg';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import * as wire from '../../../../protocol/godAdventure';
import type { ResZoneFightSelectorMsg } from '../../../../protocol/troops';
import type { SglZoneGodElfInfo } from '../../../../protocol/zoneRecords';
import { DevilArrival } from '../../../common/bosses/devilArrival';
import { drawGod } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { openGodDetailDlg } from '../../../framework/utils/heroDialogs';
import { PageAdventure } from '../../../packages/PageAdventure';
import { AdvFightCtrl } from '../advFightCtrl';
import { thingTexts } from '../parts';
import { setUpTroopView, showTroop, TroopView } from './enemyTroop';
import { drawThing, ThingView } from './thingView';

export interface AdvEventArgs {
  event: AdvEvent;
  /** Without it the thing is only looked at. */
  canUse: boolean;
  onUsed?: (paramList: readonly string[]) => void;
}

const HelperView = layout(PageAdventure, 'AdvEventDlg3', {
  frame: 'm_n0',
  desc: 'm_desc',
  gods: 'm_list',
  sure: 'm_sure',
});
const DevilView = layout(PageAdventure, 'AdvEventDlg4', { coming: 'm_n0', banner: 'm_n1', words: 'm_n3' });

const DEVIL = { stays: 1500, patience: 5000 };
const tables = AdvProtoMgr.Instance;
const node = () => services.data.AdventureData;
const closeTrigger = () => AdvFightCtrl.Instace.closeTrigger();

/**
 * Processes an event, and goes on when the server has confirmed it and sent a message of this class, in any order. One
 * that doesn't name its event may belong to an earlier question, so each that follows is handed over as well.
 */
function processThing<Reply extends ThingReply>(
  { q_key }: AdvEvent,
  Wanted: new () => Reply,
  then: (reply: Reply) => void,
) {
  // Both flags outlive a single reply, which is what lets the order vary. If the wanted message
  // comes first it is kept; the confirmation then hands it over, and a later wanted message is
  // handed over at once.
  let isConfirmed = false;
  let wanted: Reply | undefined;
  node().reqAdvProcessThing(q_key, [], reply => {
    // Once set it stays set. When the wanted class is the confirmation itself, one reply meets
    // both conditions.
    isConfirmed ||= reply instanceof wire.ResGodAdventureProcessThingMsg;
    if (reply instanceof Wanted) wanted = reply;
    if (!isConfirmed || !wanted) return;
    const told = wanted;
    // Emptied before the callback, so a further reply of another class doesn't hand over the same
    // message twice.
    wanted = undefined;
    then(told);
  });
}

/** A thing that is used or taken where it stands. */
export class AdvEventDlg extends dialog(ThingView) {
  override initLogic() {
    this.click(this.ui.button, this.use);
    // After a lost connection the chapter is entered anew.
    this.closeWhenGone(wire.ResGodAdventureEnterChapterMsg);
  }

  /**
   * A thing that is only looked at stays open even when its event is done.
   */
  override hasGone() {
    const { event, canUse } = this.args;
    return canUse && node().isDone(event.q_key);
  }

  override fill({ event, canUse }: AdvEventArgs) {
    const thing = tables.thingOf(event);
    drawThing(this.ui, thing);
    this.ui.button.title = thingTexts(thing).button;
    this.ui.button.visible = canUse;
  }

  override onLeave = closeTrigger;

  /**
   * Event, type and closer are read before the request, as the arguments may have changed by the
   * time of the reply.
   */
  private use() {
    const { event, onUsed } = this.args;
    const type = tables.thingOf(event)?.q_type;
    const close = this.closesThis;
    processThing(event, wire.ResGodAdventureProcessThingMsg, ({ paramList }) => {
      if (this.isDispose) return;
      // The dialog closes before the scene and the opener are told, so whatever they open next
      // isn't closed along with it.
      close();
      if (type === ThingType.blessing) AdvSceneMsg.onUseBlessing(event);
      if (type === ThingType.afterglow) AdvSceneMsg.onUseAfterglow(event);
      onUsed?.(paramList);
    });
  }
}

/** An enemy troop, with what earlier fights have left of it. */
export class AdvEventDlg2 extends dialog(TroopView) {
  override readonly renewal = 'showsAnew';
  override initLogic() {
    setUpTroopView(this.ui);
    this.click(this.ui.fight, this.join);
    // After a lost connection the chapter is entered anew.
    this.listen(wire.ResGodAdventureEnterChapterMsg, this.ask);
  }

  override hasGone() {
    return node().isDone(this.args.q_key);
  }

  override fill(event: AdvEvent) {
    const { name, desc } = thingTexts(tables.thingOf(event));
    this.ui.name.text = name;
    this.ui.desc.html = desc;
    // Clears the slots of the previous troop, which also keeps the fight button without effect
    // until the reply fills them.
    showTroop(this.ui, []);
    this.ask();
  }

  private ask() {
    const event = this.args;
    const show = this.ifStillThis((saved: wire.ResGodAdventureMonsterAbilityMsg) => {
      // The saved health goes into the node first, because advMonsters is read from there for the
      // display and later for the fight.
      node().setMonsterHp(event.q_key, saved);
      showTroop(this.ui, node().advMonsters);
    });
    processThing(event, wire.ResGodAdventureMonsterAbilityMsg, show);
  }

  override onLeave = closeTrigger;

  /**
   * Requests the fight for the troop on show. The reply leads to the choice of gods, and their
   * confirmation hides this dialog and hands both sides to the scene.
   */
  private join() {
    // Until the server has answered, the node still holds the last troop.
    if (!this.ui.slots.numItems) return;
    const foe = this.args;
    const onFinish = (isWon: boolean) => {
      H5Console.log(`遗迹探险战斗结果${isWon}`);
      AdvSceneMsg.onRefreshAdvAfterFight();
    };
    // The node holds the troop that was looked at last.
    const form = this.ifStillThis((selector: ResZoneFightSelectorMsg, request: object) =>
      formForExploring(selector, request, (zone, gods) => {
        // Gods for whom the node has no health record are left out of the list: of three gods with
        // one unrecorded, two entries are passed on.
        const godsHp = gods.flatMap(({ godInfo: { godId: id } }) => {
          const health = node().getGodHp(id);
          return health ? { id, hp: health.hp, anger: health.anger } : [];
        });
        this.onHideSelf();
        AdvSceneMsg.onAdvEnterFight({ zone, gods, godsHp, monsters: node().advMonsters, onFinish, foe });
      }),
    );
    node().reqAdvJoinFB(foe.q_key, CopyTypeName.copyAdventure, form);
  }
}

/** Gods of whom one joins the player for the chapter. */
export class AdvEventDlg3 extends dialog(HelperView) {
  private chosenId: bigint | undefined;

  override initLogic() {
    const { desc, gods, sure } = this.ui;
    desc.html = lang('110006');
    sure.title = lang('sure');
    gods.rows<SglZoneGodElfInfo>((god, row) => {
      drawGod(row.m_item, god);
      // The tick is derived from chosenId on each drawing, so a redraw after a tap moves it
      // without touching the rows one by one.
      itemUIMask(row.m_item, god.godId === this.chosenId ? Overlay.ticked : Overlay.none);
      row.m_power.m_Power.text = String(god.baseInfo.abilityInfo.fightPower);
      this.click(row.m_check, () => openGodDetailDlg(changeGodInfo(god)));
      this.click(row.m_item, () => {
        this.chosenId = god.godId;
        gods.redraw();
      });
    });
    // The condition is given as a function, so it reads the choice as it stands when called, not
    // as it was during setup.
    this.offers(sure, () => ({
      whyNot: !this.chosenId && lang('110007'),
      does: () => this.choose(),
    }));
    // After a lost connection the chapter is entered anew.
    this.listen(wire.ResGodAdventureEnterChapterMsg, this.ask);
  }

  override onOpen() {
    // The dialog object can be opened again, and a god chosen for an earlier event must not count
    // for the next.
    this.chosenId = undefined;
  }

  override hasGone() {
    return node().isDone(this.args.q_key);
  }

  override fill(_event: AdvEvent) {
    this.ask();
  }

  /**
   * After a reconnect the event may already be done, for instance when the choice got through but
   * its reply was lost. There is nothing left to ask then, and the dialog hides.
   */
  private ask() {
    if (this.hasGone()) {
      this.onHideSelf();
      return;
    }
    // The old offers disappear before the request, so none of them can be tapped while the new
    // ones are on their way.
    this.ui.gods.items = [];
    const show = this.ifStillThis(({ assistGodsInfos }: wire.ResGodAdventureAssistGodsMsg) => {
      this.ui.gods.items = assistGodsInfos;
    });
    processThing(this.args, wire.ResGodAdventureAssistGodsMsg, show);
  }

  override onLeave = closeTrigger;

  /**
   * The closer serves as the reply handler, so the dialog stays open until the choice has been
   * answered.
   */
  private choose() {
    if (!this.chosenId) return;
    const close = this.closesThis;
    node().reqAdvChooseGod(this.args.q_key, this.chosenId, close);
  }
}

/** A devil is let loose. It closes by itself, also when the server says nothing. */
export class AdvEventDlg4 extends dialog(DevilView) {
  override readonly renewal = 'goesOn';
  private arrival!: DevilArrival;

  override initLogic() {
    this.arrival = new DevilArrival(this.ui.coming);
    this.ui.banner.url = `${ResPath.UIPath}shendeng_jianglinzi.png`;
    this.ui.words.text = lang('101001');
  }

  override fill(event: AdvEvent) {
    const { coming, banner, words } = this.ui;
    // The parts stay hidden until the event is confirmed, so a devil isn't announced too early.
    coming.visible = banner.visible = words.visible = false;
    // Set before the request: without any reply the dialog hides after 5000 ms and the player
    // isn't held up.
    this.later(DEVIL.patience, this.onHideSelf);
    processThing(event, wire.ResGodAdventureProcessThingMsg, () => {
      // The reply may come after that time has run out, and an effect must not start in a dialog
      // that has left the stage.
      if (!this.hasParent) return;
      coming.visible = banner.visible = words.visible = true;
      this.arrival.playEffect();
      this.later(DEVIL.stays, this.onHideSelf);
    });
  }

  override onRemove() {
    this.arrival.clearEffect();
  }
}
