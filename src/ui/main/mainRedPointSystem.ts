import { Dictionary } from '../../framework/dictionary';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';

interface Mark {
  visible: boolean;
}
interface Label extends Mark {
  text: string;
}
/** A mark, or a mark with a label. */
type Widget = Mark | readonly [Mark, Label];

const BAG = 102;

/** Shows on the buttons of the main page behind which something waits for the player. */
export class MainRedPointSystem {
  static readonly Instance = new MainRedPointSystem();

  private readonly widgets = new Dictionary<number, Widget>();

  /** One widget for each function: a later one takes the place of the one before. */
  regRedPoint(id: number, widget: Widget | null | undefined): void {
    if (!widget) return;
    this.widgets.set(id, widget);
    this.updateRedPoint(id);
  }

  /** The widget stays as it is. */
  removeRegRedPoint(id: number): void {
    this.widgets.remove(id);
  }

  getRedPoint(id: number): Widget | undefined {
    return this.widgets.get(id);
  }

  setRedPoint(id: number, show = false, text = ''): void {
    const widget = this.widgets.get(id);
    if (!widget) return;
    if ('visible' in widget) {
      widget.visible = show;
      return;
    }
    const [mark, label] = widget;
    mark.visible = label.visible = show;
    label.text = text;
  }

  updateRedPoint(id: number): void {
    const { RPData } = services.data;
    const isFilling = id === BAG && (RPData.getData().get(BAG) ?? 0) > 0;
    this.setRedPoint(id, RPData.hasRP(id), isFilling ? this.getBagRedNum() : '');
  }

  setAllRegRp(): void {
    for (const id of this.widgets.keys()) this.updateRedPoint(id);
  }
  addRedPointEvent(): void {
    this.setAllRegRp();
  }

  runRedPoint(): void {
    for (const id of this.widgets.keys()) this.setRedPoint(id);
  }

  initRedPoint(): void {
    this.runRedPoint();
    this.setAllRegRp();
  }

  /** How many cells of the bag are free. What is won may fill it beyond its cells. */
  getBagRedNum(): string {
    const { CharactorAllInfo, BagPack } = services.data;
    const free = CharactorAllInfo.cellnum - BagPack.length;
    return free > 0 ? String(free) : lang('102084');
  }
}
