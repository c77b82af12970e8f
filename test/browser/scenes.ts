import { BoxGeometry, Mesh, MeshBasicMaterial, OrthographicCamera, Scene } from 'three';
import { Picture, Shape, type Texture, View3D } from '../../src/platform/leaves';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { startBrowser } from '../../src/platform/web/browser';

// The page of the picture tests: each scene fills the stage, and the test looks at single points.

const { painter } = startBrowser(document.querySelector('canvas')!);

type Draw = (context: CanvasRenderingContext2D) => void;

function drawn(width: number, height: number, draw: Draw, slice?: Texture['slice']): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  draw(canvas.getContext('2d')!);
  return { sheet: { url: 'drawn', width, height, pixels: canvas }, x: 0, y: 0, width, height, slice };
}

const filled = (color: string, width = 16, height = 16) =>
  drawn(width, height, g => {
    g.fillStyle = color;
    g.fillRect(0, 0, width, height);
  });

function put<T extends DisplayNode>(
  node: T,
  x: number,
  y: number,
  w: number,
  h: number,
  parent = stage as DisplayNode,
) {
  node.setPosition(x, y);
  node.setSize(w, h);
  return parent.add(node);
}

/** Red corners of 8 pixels around green. */
const framed = drawn(
  32,
  32,
  g => {
    g.fillStyle = '#ff0000';
    g.fillRect(0, 0, 32, 32);
    g.fillStyle = '#00ff00';
    g.fillRect(8, 8, 16, 16);
  },
  [8, 8, 8, 8],
);

const disc = drawn(100, 100, g => {
  g.arc(50, 50, 50, 0, 7);
  g.fill();
});

/** A cube that fills the middle half of its view. */
function cube(color: number): object {
  const scene = new Scene();
  scene.add(new Mesh(new BoxGeometry(1, 1, 1), new MeshBasicMaterial({ color })));
  const camera = new OrthographicCamera(-1, 1, 1, -1, 0.1, 10);
  camera.position.z = 3;
  return { scene, camera };
}

const scenes = {
  slices() {
    put(new Picture(framed), 100, 100, 200, 100);
  },
  text() {
    put(new Shape({ fill: '#0000ff' }), 0, 0, 720, 400);
    const field = new TextField('■■■');
    field.fontSize = 100;
    field.color = '#ffff00';
    field.stroke = 12;
    field.strokeColor = '#ff0000';
    put(field, 100, 100, 500, 120);
  },
};

Object.assign(window, {
  show(name: keyof typeof scenes) {
    stage.removeChildren();
    scenes[name]();
  },
  /** The colours at points of the stage, as "#rrggbb". */
  look(points: readonly (readonly [number, number])[]) {
    const { gl } = painter!;
    painter!.render(stage);
    return points.map(([x, y]) => {
      const pixel = new Uint8Array(4);
      gl.readPixels(x, gl.drawingBufferHeight - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return `#${[...pixel.slice(0, 3)].map(c => c.toString(16).padStart(2, '0')).join('')}`;
    });
  },
});
void [filled, disc, cube, View3D];
