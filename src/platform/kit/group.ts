import { DisplayNode } from '../node';

/**
 * Stands for siblings that belong together: they are shown, hidden, faded and moved with it. A place
 * names its group in `group`.
 */
export class Group extends DisplayNode {
  override opaque = false;
  override touchable = false;
  readonly members: DisplayNode[] = [];

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value;
    for (const member of this.members) member.visible = value;
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    super.alpha = value;
    for (const member of this.members) member.alpha = value;
  }

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    const way = value - super.x;
    super.x = value;
    for (const member of this.members) member.x += way;
  }

  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    const way = value - super.y;
    super.y = value;
    for (const member of this.members) member.y += way;
  }
}
