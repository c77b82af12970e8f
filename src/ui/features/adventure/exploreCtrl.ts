import { fights } from '../../../core/fights';
import { q_god } from '../../../data/config/godTables';
import { q_portrait } from '../../../data/config/roleProtoManagers';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { type SceneHost, WalkingScene } from '../../../fight/explore/walkingScene';
import { Message } from '../../../framework/message';
import type { PageType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { Composite } from '../../framework/composite';
import { type Exploration, neighbours } from '../../framework/neighbours';
import { openPage } from '../../framework/openPage';
import { coverHead } from '../../framework/utils/placing';
import { JoystickCtrl, type JoystickInfo } from '../../framework/widgets/joystickCtrl';

const HEAD_HEIGHT = 92;
const Mode = { city: 0, idleFight: 1, fight: 2 } as const;

/** The controls over a scene that is explored. They lie on the main page, and give it back as they found it. */
export abstract class ExploreCtrl<Ui extends { headBack: DisplayNode; joystick: JoystickCtrl['view'] }>
  extends Composite<Ui>
  implements SceneHost, Exploration
{
  /** Opens again for a player who came from the city. */
  protected abstract readonly homePage: PageType;
  protected joystick!: JoystickCtrl;
  private m_lastType: number = Mode.city;
  /** The connection was lost during the fight, or the floor has gone. */
  protected isBehind = false;

  /** Starts the mode's scene, with this as its host. */
  protected abstract enterScene(): void;
  protected abstract exitScene(): void;
  /** Asks how things stand: with the connection, requests and replies may have been lost. */
  protected abstract catchUp(): void;

  /** Overrides call it first. */
  override initLogic() {
    this.joystick = new JoystickCtrl(this.ui.joystick);
    this.joystick.on('update', this._updateXY, this);
    this.listen(Message.CHANGE_ACCOUNT, this._removeView);
    this.listen(Message.RECONNECT_SOCKET, () => {
      this.isBehind = this.isFighting;
      if (!this.isBehind) this.catchUp();
    });
  }

  override onResize() {
    coverHead(this.ui.headBack, HEAD_HEIGHT);
  }

  get isActive(): boolean {
    return this.hasParent;
  }

  get isFighting(): boolean {
    return !!this.scene?.isFighting();
  }

  open() {
    const page = neighbours.mainPage;
    if (!page?.View || this.isActive) return;
    if (this.isDispose || this.View?.disposed) this.init();
    this.m_lastType = page.m_Type;
    this.isBehind = false;
    page.View.m_ChildCom.add(this.View!);
    neighbours.explorations.push(this);
    this.enterScene();
    page.m_Type = Mode.fight;
    this.closeFight();
  }

  close() {
    if (!this.isActive) return;
    const page = neighbours.mainPage;
    this._removeView();
    this.exitScene();
    if (page) page.m_Type = this.m_lastType === Mode.idleFight ? Mode.idleFight : Mode.city;
    if (this.m_lastType === Mode.city) openPage(this.homePage);
  }

  /** The god of the player's portrait; for a portrait without one, his first own god. */
  getGodMid() {
    const { CharactorInfo, GodData } = services.data;
    const portrait = q_portrait.get(CharactorInfo.avatar);
    if (portrait?.q_get) return portrait;
    return { q_id: 0, q_get: GodData.getPicData().values()[0]?.modelId ?? q_god.keys()[0] };
  }

  /** The battle page takes the place of these controls. */
  enterFight() {
    this.joystick.cancel();
    this.View!.visible = false;
    fights.page?.setDisplay();
    fights.page?.showAutoFightIcon(false);
  }

  closeFight() {
    fights.page?.close();
    this.View!.visible = true;
    if (this.isBehind) this.catchUp();
    this.isBehind = false;
  }

  /** The controls go too, unless the mode has built another scene at once. */
  onSceneGone() {
    if (this.isActive) clock.frameOnce(1, this, () => this.scene || this._removeView());
  }

  private get scene() {
    const fight = GameCenter.tempFight;
    return fight instanceof WalkingScene && fight.host === this ? fight : null;
  }

  private _updateXY({ x, y }: JoystickInfo) {
    if (this.scene?.canWalk) fights.handler?.onJoystickUpdate(x, y);
  }

  private _removeView() {
    this.View?.removeSelf();
    neighbours.explorations = neighbours.explorations.filter(other => other !== this);
  }
}
