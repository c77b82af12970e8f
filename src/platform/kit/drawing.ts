import { Leaf, Picture, Shape, type ShapeStyle, type Texture } from '../leaves';
import type { DisplayNode } from '../node';
import { pictures } from '../pictures';

/** Lines and pictures drawn by code, for maps that change often: clear it and draw again. */
export class Drawing extends Leaf {
  private readonly styles = new Map<string, ShapeStyle>();
  private readonly textures = new Map<string, Texture | undefined>();
  private used = 0;

  clear(): void {
    this.used = 0;
    for (const part of this.children) part.visible = false;
  }

  line(fromX: number, fromY: number, toX: number, toY: number, color: string, width = 1): void {
    const line = this.next(Shape);
    let style = this.styles.get(color);
    if (!style) this.styles.set(color, (style = { fill: color }));
    line.style = style;
    line.setPivot(0, 0.5, true);
    line.setSize(Math.hypot(toX - fromX, toY - fromY), width);
    line.setPosition(fromX, fromY);
    line.rotation = (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI;
  }

  /**
   * Draws a picture with its anchor, a share of its size, at a point. One that is still on its way
   * shows with a later drawing.
   */
  picture(url: string, x: number, y: number, scale = 1, anchorX = 0.5, anchorY = 0.5): void {
    if (!this.textures.has(url)) {
      this.textures.set(url, undefined);
      pictures.request(url, texture => this.textures.set(url, texture));
    }
    const texture = this.textures.get(url);
    if (!texture) return;
    const picture = this.next(Picture);
    picture.texture = texture;
    picture.setPivot(anchorX, anchorY, true);
    picture.setSize(texture.width * scale, texture.height * scale);
    picture.setPosition(x, y);
  }

  /** The next part in drawing order: the one of the last drawing, if it is of the same type. */
  private next<T extends DisplayNode>(type: new () => T): T {
    const old = this.children[this.used];
    if (old instanceof type) {
      this.used++;
      old.visible = true;
      return old;
    }
    old?.dispose();
    return this.add(new type(), this.used++);
  }
}
