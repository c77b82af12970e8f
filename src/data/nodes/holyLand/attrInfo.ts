import { GlobalConst } from '../../../framework/utils/globalConst';
import { GetAttrFontStyle, warpColorStr } from '../../../framework/utils/markup';
import { attributeIcon, attributeValueText } from '../../config/gods/attributeTexts';
import { type Property, q_property } from '../../config/propertyTables';

/** One attribute, with what a screen shows of it. */
export class AttrInfo {
  /** The value at the next level or star, or what a trainer adds. */
  num2 = 0;
  /** Of a training slot: whether a trainer gives it. */
  isActive = false;
  readonly attrCfg: Property | undefined;
  readonly name: string;
  readonly icon: string;
  readonly type: number;

  constructor(
    readonly id: number,
    readonly num1: number,
  ) {
    this.attrCfg = q_property.get(id);
    this.name = this.attrCfg?.q_property_name ?? '';
    this.icon = attributeIcon(this.attrCfg);
    this.type = Number(this.attrCfg?.q_type ?? 0);
  }

  setNum2(num2: number): this {
    this.num2 = num2;
    return this;
  }

  setActive(isActive: boolean): this {
    this.isActive = isActive;
    return this;
  }

  getNum1Text(): string {
    return this.textOf(this.num1);
  }

  getNum2Text(): string {
    return this.textOf(this.num2);
  }

  getNumTotlaText(): string {
    return this.textOf(this.num1 + this.num2);
  }

  getStyleName(): string {
    return GetAttrFontStyle(this.name);
  }

  getStyleColorName(): string {
    return warpColorStr(GlobalConst.BLUE_GRAY, this.getStyleName());
  }

  private textOf(value: number): string {
    return this.attrCfg ? attributeValueText(this.attrCfg.q_isPercent, value) : '';
  }
}
