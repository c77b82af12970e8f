/*
 * Draws the player's ship in a 3D scene, with a button for each part type and lists of what some
 * parts yield. Opening it requests the ship's data, and each ship message from the model runs
 * refresh, which redraws everything from the shared ship record. The scene is made once for the
 * dialog, and its effects are cleared on removal.
 */
import { commonPicture } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { EShipPartType, PartPicture, SailRobProtoMgr } from '../../../data/config/voyage/sailRobProtoMgr';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { opPartDetail } from '../../framework/utils/uiOpeners';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { setItemList, showDialogShip } from './shipParts';

const View = layout(PageOnePiece, 'BoatInfoDlgCom', {
  frame: 'm_n0',
  backdrop: 'm_n1',
  ship: 'm_n2',
  SAIL: 'm_n4',
  HEAD: 'm_n5',
  CANNON: 'm_n6',
  DEPOT: 'm_n7',
  PADDLE: 'm_n8',
  BODY: 'm_n9',
  output: 'm_n12',
  values: 'm_n13',
  caption: 'm_n14',
  outputLabel: 'm_n15',
});

/**
 * Part type and text id of each row in the values list. PADDLE is not among them, as refresh draws
 * it into output instead.
 */
const VALUE_ROWS = [
  [EShipPartType.CANNON, '117008'],
  [EShipPartType.BODY, '117009'],
  [EShipPartType.DEPOT, '117010'],
] as const;

/** The player's ship: its six parts, and what they do. */
export class BoatInfoDlg extends dialog(View) {
  private scene!: UI3DScene;
  /**
   * Set at the end of refresh and reset on display, so showDialogShip gets true as its last
   * argument only on the first refresh after each display.
   */
  private effLoaded = false;

  override initLogic() {
    const { backdrop, ship, outputLabel, values } = this.ui;
    this.title = lang('117005');
    backdrop.url = commonPicture('dhh_bg2.jpg');
    outputLabel.text = lang('117007');
    this.scene = new UI3DScene(ship);
    values.rows<(typeof VALUE_ROWS)[number]>(([type, label], row) => {
      row.m_n2.text = lang(label);
      setItemList(type, row.m_n1, 'q_param1', 22);
    });
    this.listen(SailRobModel.MSG_UPDATE_SHIP_INFO, this.refresh);
    this.listen(SailRobModel.MSG_UPDATE_SHIP_PART, this.refresh);
  }

  override onDisplay() {
    this.effLoaded = false;
    services.data.sailRob.reqShipInfo();
  }

  override onRemove() {
    this.scene.clearEffect();
  }

  override refresh() {
    const { shipParts } = services.data.sailRob.getData();
    showDialogShip(this.ui, this.scene, [...shipParts.values()], !this.effLoaded);
    // The keys of EShipPartType are also the button names in the layout above, so a new part type
    // needs an entry of the same name there.
    for (const [name, type] of Object.entries(EShipPartType)) {
      const part = shipParts.get(type);
      if (!part) continue;
      const button = this.ui[name as keyof typeof EShipPartType];
      part.setRedObj(button.m_n2);
      button.name = name;
      // A part of level -1 reads as level 0 here, and its click handler returns before it opens
      // anything.
      button.title = `${LvStr}${Math.max(part.level, 0)}`;
      button.icon = SailRobProtoMgr.Instance.get_part_texture(type, part.level, PartPicture.icon) ?? '';
      this.click(button, () => {
        if (part.level < 0) return;
        opPartDetail(part);
        part.setCheckValue(true);
      });
    }
    setItemList(EShipPartType.PADDLE, this.ui.output, 'q_param1', 18);
    this.ui.values.items = VALUE_ROWS;
    this.effLoaded = true;
  }
}
