/*
 * Draws one place of the sea: the player's own ship or an event, which is another ship, a boss or
 * a box. Drawing first chooses the look, then fills in the texts and taps, and starts the motions
 * and 3D effects, the effects a frame or two later. Each look keeps its scene in stages, so it is
 * built once and used again. The page must call clear when it goes, which cancels the waiting
 * steps and lets the next showing load its effects anew.
 */
import { GameConfig } from '../../../core/gameConfig';
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ScreenConfig } from '../../../core/screenConfig';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { AnyShipPart } from '../../../data/config/voyage/sailRobProtoMgr';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { ESailEventType, type SailEvent, seaBossOf } from '../../../data/nodes/voyage/sailRecords';
import { SailRobUtils, voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { services } from '../../../framework/services';
import { serverLabel } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { stopTweens } from '../../../platform/tween';
import { BossBean, BoxBean, ResWarshipMsg, WarshipFacadeBean } from '../../../protocol/voyage';
import { drawRoleHead } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { monsterHead } from '../../framework/icons/heroIcon';
import { boxTween, shipTween } from '../../framework/utils/idleMotions';
import { opBoatDetail, opBossDlg, opRobDetail } from '../../framework/utils/uiOpeners';
import { type Part, setShipTexture, voyagePicture } from './shipParts';

type Kind = keyof typeof Look;
type Effect = Parameters<UI3DScene['setEffectPos']>[0];

interface Stage {
  scene: UI3DScene;
  /**
   * Set as soon as loading has been started, not when it is done; the effect field is filled
   * later, by the callback.
   */
  loaded: boolean;
  effect?: Effect;
}

/**
 * The numbers are the page indices of the view's m_type, which doTween also compares with.
 */
const Look = { ship: 0, boss: 1, box: 2 } as const;
/** How far below its anchor the water rings. */
const WATER_Y = { box: 35, boss: 74 } as const;
const ALREADY_OPEN = 210001;

const shipEffectPlace = (offY = 0) => ({ x: 127, y: 264 + offY });

/** One slot of the sea, and what lies in it: a ship, a boss or a box. */
export class SeaItem {
  /**
   * Filled on first use: a slot that never shows a boss never makes a scene for one.
   */
  private stages: Partial<Record<Kind, Stage>> = {};
  /** The boss whose time it shows. */
  private boss?: SailEvent;
  private readonly ship: Part<'ShipCom'>;
  private readonly rest: { x: number; y: number };

  constructor(readonly view: Part<'SailEventItemCom'>) {
    this.ship = view.m_n1.m_n0;
    // Must be read before the first motion starts, since later the ship's own position may be
    // anywhere along its swing.
    this.rest = { x: this.ship.x, y: this.ship.y };
    view.m_n4.url = voyagePicture('chest');
    view.m_n2.m_whirl.url = voyagePicture('whirl');
    view.m_n3.m_raft.url = voyagePicture('raft');
  }

  showOwnShip(): void {
    const { m_n1: panel, m_n4: chest } = this.view;
    const role = voyage().roleInfo;
    const serverId = GameConfig.Server?.serverID ?? 0;
    panel.m_n3.visible = SailRobUtils.myBoatRp;
    drawRoleHead(panel.m_n6, role);
    // Has to be set before drawShip, because doTween reads it to decide whether the chest moves.
    this.view.m_box.selectedIndex = Number(voyage().checkCanHarvest);
    onTap(panel, opBoatDetail);
    onTap(chest, () => voyage().reqGetResources());
    // Until its sail is known, nobody knows how many troops defend it.
    const power = hasTold(ResWarshipMsg) ? SailRobUtils.mDefPower : '';
    this.drawShip(role.name, serverId, power, [...voyage().getData().shipParts.values()]);
  }

  showEvent(event: SailEvent): void {
    const { view } = this;
    const { type, info } = event;
    // A box that has been opened leaves its place empty; everything else makes the slot visible
    // again.
    view.visible = !(info instanceof BoxBean && info.openFlg);
    if (!view.visible) return;
    // Otherwise showTime would go on writing the time of a boss that no longer lies here.
    this.boss = undefined;
    this.stopMoving();
    // The look comes before the drawing, as doTween reads it to decide whether the ship swings.
    if (type === ESailEventType.BATTLE_ROB) this.setLook('ship');
    else if (type === ESailEventType.TREASURE_BOX) this.setLook('box');
    else if (type === ESailEventType.BATTLE_BOSS) this.setLook('boss');
    if (info instanceof WarshipFacadeBean) this.drawEnemy(event, info);
    else if (info instanceof BossBean) this.drawBoss(event, info);
    else if (info instanceof BoxBean) this.drawSeaBox(event);
  }

  showTime(): void {
    if (this.boss) this.view.m_n2.m_n4.text = toDateTime(this.boss.cdExpire);
  }

  /** After the window has changed its size. */
  placeEffects(pageWidth: number): void {
    for (const kind of ['boss', 'box'] as const) {
      const { scene, effect } = this.stages[kind] ?? {};
      // Skipped while the effect is still loading or was never asked for.
      if (effect) scene?.setEffectPos(effect, this.anchorOf(kind), this.waterPlace(kind));
    }
    const { scene, effect } = this.stages.ship ?? {};
    if (!effect) return;
    // The ship is stopped and put back to rest, so that the effect is placed from its resting
    // position and not from somewhere in its swing. The motion starts again a frame later, after
    // the placing.
    stopTweens(this.ship);
    this.ship.setPosition(this.rest.x, this.rest.y);
    clock.frameOnce(1, this, () => {
      // Moves the effect with the page's width. A page as wide as the design gives 0; one twice as
      // wide gives 20 * (0.5 - 1) = -10, which turns the y of 264 into 254.
      const offY = 20 * (ScreenConfig.WINDOW_DESIGN_WIDTH / pageWidth - 1);
      scene?.setEffectPos(effect, this.ship.m_n6, shipEffectPlace(offY));
      this.doTween();
    });
  }

  /** The page has gone. */
  clear(): void {
    // Drops the steps still waiting for a later frame, which would otherwise load effects and
    // start motions after the page has gone.
    clock.clearAll(this);
    this.stopMoving();
    // The scenes stay with their nodes, for the next showing.
    for (const stage of Object.values(this.stages)) {
      stage.scene.clearEffect();
      // Without this the next showing would take the cleared effect for a loaded one and show
      // none.
      stage.loaded = false;
      stage.effect = undefined;
    }
  }

  private setLook(kind: Kind): void {
    this.view.m_type.selectedIndex = Look[kind];
    this.view.m_n4.touchable = kind === 'ship';
  }

  private drawEnemy(event: SailEvent, { ownerFacade, fightPower, warship }: WarshipFacadeBean): void {
    const { m_n1: panel, m_box } = this.view;
    const role = new RoleInfo(ownerFacade);
    // Page 0 also keeps doTween from moving the chest.
    m_box.selectedIndex = 0;
    panel.m_n6.visible = false;
    onTap(panel, () => opRobDetail(event));
    this.drawShip(role.name, role.serverId, fightPower, warship.parts);
  }

  private drawShip(name: string, serverId: number, power: bigint | '', parts: readonly AnyShipPart[]): void {
    const panel = this.view.m_n1;
    panel.m_n4.text = CutName(name);
    panel.m_n2.m_num.text = String(power);
    panel.m_n5.m_n1.text = serverLabel(serverId);
    const stage = this.stageOf('ship', this.ship);
    // Texts change at once, the ship itself two frames later, and by then the view may be
    // disposed. The effect's name is passed on only while the stage isn't loaded, so a second
    // drawing changes the parts without loading the effect twice.
    clock.frameOnce(2, this, () => {
      if (this.view.disposed) return;
      setShipTexture(
        this.ship,
        stage.scene,
        shipEffectPlace(),
        parts,
        stage.loaded ? '' : 'UIEffect_voyage_ship',
        effect => {
          stage.effect = effect;
        },
      );
      stage.loaded = true;
    });
    this.doTween();
  }

  private drawBoss(event: SailEvent, { mId, hpRate }: BossBean): void {
    const { m_n2: panel, m_box } = this.view;
    const boss = seaBossOf(mId);
    // A boss without health left is treated as loot: the chest begins to move, and a tap sends the
    // request for the event instead of opening the boss dialog.
    const isDead = hpRate <= 0;
    if (boss?.monster) monsterHead(panel.m_n3, boss.monster, boss.level);
    this.boss = event;
    // Draws the time now rather than waiting for the next call from outside; it needs this.boss to
    // be set first.
    this.showTime();
    panel.m_dead.selectedIndex = m_box.selectedIndex = Number(isDead);
    onTap(panel, () => (isDead ? voyage().reqDoEvent(event.id) : opBossDlg(event)));
    this.float('boss');
  }

  private drawSeaBox(event: SailEvent): void {
    this.view.m_box.selectedIndex = 1;
    onTap(this.view.m_n3, () => {
      // Looked up at the time of the tap, since the box may have been opened after it was drawn.
      if (event.info instanceof BoxBean && event.info.openFlg === 1) services.showPrompt(ALREADY_OPEN);
      else voyage().reqDoEvent(event.id);
    });
    this.float('box');
  }

  private float(kind: 'boss' | 'box'): void {
    clock.frameOnce(1, this, () => {
      if (this.view.disposed) return;
      this.doTween();
      const anchor = this.anchorOf(kind);
      const stage = this.stageOf(kind, anchor);
      // The motion starts on each drawing, but the water is loaded once per stage. The flag is set
      // before the loading begins, so a second drawing in the meantime doesn't load it again.
      if (stage.loaded) return;
      stage.loaded = true;
      stage.scene.loadEffectAtSprite(
        'UIEffect_voyage_water',
        anchor,
        this.waterPlace(kind),
        undefined,
        effect => {
          stage.effect = effect;
        },
      );
    });
  }

  private anchorOf(kind: 'boss' | 'box'): DisplayNode {
    return kind === 'boss' ? this.view.m_n2.m_n5 : this.view.m_n3.m_n1;
  }

  private waterPlace(kind: 'boss' | 'box') {
    // The middle of the anchor, moved down by the kind's offset. For a box anchor of 100 by 80
    // that is x 50 and y 40 + 35 = 75.
    const { width, height } = this.anchorOf(kind);
    return { x: width / 2, y: height / 2 + WATER_Y[kind] };
  }

  private stageOf(kind: Kind, holder: DisplayNode): Stage {
    // The holder matters only on the first call for a kind; afterwards the existing scene is
    // returned.
    return (this.stages[kind] ??= { scene: new UI3DScene(holder), loaded: false });
  }

  private doTween(): void {
    const { m_type, m_box, m_n4: chest } = this.view;
    // Stops and resets before starting, so that repeated calls neither run two motions at once nor
    // let the ship and chest drift from their resting state.
    this.stopMoving();
    this.ship.setPosition(this.rest.x, this.rest.y);
    chest.rotation = 0;
    if (m_type.selectedIndex === Look.ship) shipTween(this.ship, this.rest.y);
    if (m_box.selectedIndex) boxTween(chest);
  }

  private stopMoving(): void {
    stopTweens(this.ship);
    stopTweens(this.view.m_n4);
  }
}
