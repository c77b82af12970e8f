import { type Tagged, ViewKind, type WasmModule } from './loadWasm';

/** Reads what the module has left in its memory, field by field, and follows addresses. */
export class MemoryCursor {
  private readonly places: number[] = [];

  constructor(
    readonly module: WasmModule,
    private at: number,
  ) {}

  /** Goes to an address until `ret`. */
  jmp(address: number) {
    this.places.push(this.at);
    this.at = address;
  }
  ret() {
    this.at = this.places.pop()!;
  }

  getUint32() {
    return this.view(4).getUint32(0, true);
  }
  getUint16() {
    return this.view(2).getUint16(0, true);
  }
  getInt16() {
    return this.view(2).getInt16(0, true);
  }
  getFloat32() {
    return this.view(4).getFloat32(0, true);
  }

  /** Views on the module's memory, of so many numbers. */
  getUint16Ptr(count: number) {
    return this.module.view(ViewKind.uint16, this.at, count) as Tagged<Uint16Array>;
  }
  getFloat32Ptr(count: number) {
    return this.module.view(ViewKind.float32, this.at, count) as Tagged<Float32Array>;
  }

  /** A copy. */
  getUint32Arr(count: number) {
    return Uint32Array.from({ length: count }, () => this.getUint32());
  }

  getAscii(length: number) {
    const text = this.module.readAscii(this.at, length);
    this.at += length;
    return text;
  }

  /** Reads at the address that comes next, and goes on behind it. */
  follow<T>(read: () => T): T {
    this.jmp(this.getUint32());
    const result = read();
    this.ret();
    return result;
  }

  /** A count, then the address of so many entries. */
  list<T>(read: () => T, count = this.getUint32()): T[] {
    return this.follow(() => Array.from({ length: count }, read));
  }

  private view(bytes: number) {
    const view = new DataView(this.module.memory.buffer, this.at, bytes);
    this.at += bytes;
    return view;
  }
}

export interface SubMeshRecord {
  ibStart: number;
  ibCount: number;
  /** Number of draw parts. */
  poseIdxCnt: number;
  ibStartArr: Uint32Array;
  ibCntArr: Uint32Array;
}

export interface MeshRecord {
  module: WasmModule;
  /** The attributes, four bits each from the lowest on. */
  vertexFlag: number;
  vbBufCnt: number;
  subMeshCnt: number;
  ibBuf: Tagged<Uint16Array>;
  vbBufArr: Tagged<Float32Array>[];
  subMeshArr: SubMeshRecord[];
}

/** Leaves the cursor behind the record, where the next one may lie. */
export function readMeshRecord(cursor: MemoryCursor): MeshRecord {
  const vertexFlag = cursor.getUint32();
  const vbBufCnt = cursor.getUint16();
  const subMeshCnt = cursor.getUint16();
  const indexBytes = cursor.getUint32();
  return {
    module: cursor.module,
    vertexFlag,
    vbBufCnt,
    subMeshCnt,
    ibBuf: cursor.follow(() => cursor.getUint16Ptr(indexBytes / 2)),
    vbBufArr: cursor.list(() => {
      const bytes = cursor.getUint32();
      return cursor.follow(() => cursor.getFloat32Ptr(bytes / 4));
    }, vbBufCnt),
    subMeshArr: cursor.list(() => {
      const [ibStart, ibCount, poseIdxCnt] = [cursor.getUint32(), cursor.getUint32(), cursor.getUint32()];
      const ibStartArr = cursor.follow(() => cursor.getUint32Arr(poseIdxCnt));
      const ibCntArr = cursor.follow(() => cursor.getUint32Arr(poseIdxCnt));
      return { ibStart, ibCount, poseIdxCnt, ibStartArr, ibCntArr };
    }, subMeshCnt),
  };
}

/** A shown copy of a model as the module animates it. Time and end are read and written in the module's memory. */
export class AnimRecord {
  readonly _playTime: number;
  readonly _finish: number;
  readonly _enable: number;
  readonly skinMeshCnt: number;
  /** For each mesh, submesh and draw part the matrices of its bones. */
  readonly skinMeshArr: Tagged<Float32Array>[][][];

  constructor(
    readonly module: WasmModule,
    readonly _memLoc: number,
  ) {
    const cursor = new MemoryCursor(module, _memLoc);
    this._playTime = cursor.getFloat32();
    this._finish = cursor.getUint16();
    this._enable = cursor.getUint16();
    this.skinMeshCnt = cursor.getUint32();
    const part = () => {
      const bytes = cursor.getUint32();
      return cursor.follow(() => cursor.getFloat32Ptr(bytes / 4));
    };
    this.skinMeshArr = cursor.list(() => cursor.list(() => cursor.list(part)), this.skinMeshCnt);
  }

  /** Seconds by which the next `updateAnims` moves the animation on. */
  set playTime(seconds: number) {
    this.module.HEAPF32[this._memLoc >> 2] = seconds;
  }

  /** Not 0 once a clip that plays once has ended. */
  get finish() {
    return this.module.HEAPU16[(this._memLoc + 4) >> 1];
  }
}

export interface ClipRecordNode {
  owner: string;
  paths: string[];
  props: string[];
  type: number;
  keyFrames: Tagged<Float32Array>;
}

export interface ClipRecord {
  duration: number;
  looping: boolean;
  nodes: ClipRecordNode[];
}

export function readClipRecord(module: WasmModule, address: number): ClipRecord {
  const cursor = new MemoryCursor(module, address);
  const text = () => {
    const length = cursor.getUint32();
    return cursor.follow(() => cursor.getAscii(length));
  };
  const duration = cursor.getFloat32();
  const looping = cursor.getInt16() === 1;
  const nodeCount = cursor.getInt16();
  const nodes = cursor.list((): ClipRecordNode => {
    const [owner, paths, props] = [text(), cursor.list(text), cursor.list(text)];
    return cursor.follow(() => {
      const type = cursor.getUint32();
      const floats = cursor.getUint32();
      return { owner, paths, props, type, keyFrames: cursor.follow(() => cursor.getFloat32Ptr(floats)) };
    });
  }, nodeCount);
  return { duration, looping, nodes };
}
