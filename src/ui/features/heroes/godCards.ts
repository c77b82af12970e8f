import { GetGodModelDisplayId } from '../../../d3/ui/godLook';
import type { ShownGod } from '../../../d3/ui/shownModels';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { type God, q_god } from '../../../data/config/godTables';
import { Message } from '../../../framework/message';
import { UIMsgType } from '../../../framework/uiMsgType';
import { HeroClick } from '../../framework/icons/clicks';
import { writeElement } from '../../framework/icons/elements';
import { godItemUI, textGodQuality } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { PageGod } from '../../packages/PageGod';

const View = layout(PageGod, 'GodHall', {
  place: 'm_place',
  element: 'm_troop',
  name: 'm_name',
  title: 'm_title',
  cards: 'm_cards',
});

/** All heroes, and one of them in full size: it turns with the finger, and shows itself when it is tapped. */
export class GodCards extends page(View) {
  private scene!: UI3DScene;
  private chosen: God | undefined;

  initLogic() {
    const { place, cards } = this.ui;
    this.scene = new UI3DScene(place);
    this.listen(Message.STAGE_RESIZE, () => this.scene.onResize());
    cards.rows<God>((god, card) => {
      godItemUI(card.m_item, god.q_id, null, null, HeroClick.own);
      this.click(card, () => this.choose(god));
    });
  }

  refresh() {
    const gods = q_god.values().filter(god => !god.q_lock);
    this.ui.cards.items = gods;
    const [first] = gods;
    if (first) this.choose(this.chosen ?? first);
  }

  private choose(god: God) {
    const { place, element, name, title } = this.ui;
    this.chosen = god;
    writeElement(element, god.q_troopId);
    name.ubb = textGodQuality(god.q_initStar, god.q_name);
    title.text = god.q_title;
    const { q_id: id, q_showPose: pose } = god;
    const data: ShownGod = [GetGodModelDisplayId(id), pose, this.scene, place, id, null, place];
    this.sendUIMsg(UIMsgType.model, { show: true, caller: this, type: 0, data });
  }

  onRemove() {
    this.sendUIMsg(UIMsgType.model, { show: false });
  }
}
