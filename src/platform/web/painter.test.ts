/*
 * Renders a small tree twice with a real Painter and compares the left edges of the quads handed
 * over for upload. Stubs take the place of the GPU, the ink atlas and the sheet textures; vitest
 * hoists the mocks above the imports, so the painter is built with them and needs no WebGL.
 */
import { expect, test, vi } from 'vitest';
import { Picture } from '../leaves';
import { DisplayNode, stage } from '../node';
import { Painter } from './painter';
import { floatsPerQuad, type QuadList } from './quadList';

/** The left edges of the quads that were handed to the GPU last. */
let lefts: number[] = [];

vi.mock('./gpu', () => ({
  Gpu: class {
    upload({ data, count }: QuadList) {
      lefts = Array.from({ length: count }, (_, quad) => data[quad * floatsPerQuad]);
    }
    /**
     * The painter passes its whole list here too, so a patched frame also refills every left edge.
     */
    uploadPatches = this.upload;
    play() {}
  },
}));
vi.mock('./inkAtlas', () => ({
  InkAtlas: class {
    beginFrame() {}
  },
}));
vi.mock('./sheetTextures', () => ({
  SheetTextures: class {
    beginFrame() {}
    get = (sheet: object) => ({ texture: sheet });
  },
}));

const texture = {
  sheet: { url: 'a.png', width: 8, height: 8, pixels: null },
  x: 0,
  y: 0,
  width: 8,
  height: 8,
};
const painter = new Painter({ canvas: { width: 720, height: 1280 } } as WebGL2RenderingContext);

function holding(child: DisplayNode, x: number): DisplayNode {
  const holder = new DisplayNode();
  holder.x = x;
  holder.add(child);
  return holder;
}

const card = (x: number) => holding(new Picture(texture), x);

test('a node that goes to another holder leaves its old quads to the one that takes its place', () => {
  const wanderer = card(1);
  const first = stage.add(holding(card(2), 100));
  const second = stage.add(holding(wanderer, 200));
  painter.render(stage);
  expect(lefts).toEqual([102, 201]);

  first.removeChildren();
  wanderer.x = 3;
  second.add(card(4));
  first.add(wanderer);
  painter.render(stage);
  // 100 + 3 and 200 + 4: the wanderer's quad has moved from the second slot to the first, and the
  // new card fills the second.
  expect(lefts).toEqual([103, 204]);
});
