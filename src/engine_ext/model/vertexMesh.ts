/** What a vertex element is for, by the numbers that meshes and shaders share. */
export const VertexUsage = {
  POSITION: 0,
  COLOR: 1,
  UV: 2,
  NORMAL: 3,
  TANGENT: 4,
  BLENDINDICES: 5,
  BLENDWEIGHT: 6,
  UV1: 7,
} as const;

export type VertexAttribute = keyof typeof VertexUsage;

export interface VertexElement {
  name: VertexAttribute;
  usage: number;
  /** Where it begins within a vertex, in bytes. */
  offset: number;
  /** Numbers that it holds. */
  size: number;
}

export interface VertexDeclaration {
  elements: VertexElement[];
  /** Bytes of one vertex. */
  stride: number;
}

const SIZES: Record<VertexAttribute, number> = {
  POSITION: 3,
  NORMAL: 3,
  COLOR: 4,
  UV: 2,
  UV1: 2,
  BLENDWEIGHT: 4,
  BLENDINDICES: 4,
  TANGENT: 4,
};

export function vertexAttributes(flag: string): VertexAttribute[] {
  return flag.split(',').map(name => {
    if (!Object.hasOwn(SIZES, name)) throw new Error(`unknown vertex attribute "${name}"`);
    return name as VertexAttribute;
  });
}

/** Where an element begins within a vertex, in floats; none for an element that the vertex lacks. */
export function floatOffset({ elements }: VertexDeclaration, usage: number): number | undefined {
  const element = elements.find(e => e.usage === usage);
  return element && element.offset / 4;
}

const declarations = new Map<string, VertexDeclaration>();

export const VertexMesh = {
  /**
   * The layout in memory of a comma-separated list of attributes, made once for each list and form.
   * In the compatible form, blend indices are four floats in place of four bytes.
   */
  getVertexDeclaration(flag: string, compatible = true): VertexDeclaration {
    const key = `${flag}${compatible ? '_0' : '_1'}`;
    const known = declarations.get(key);
    if (known) return known;
    const declaration: VertexDeclaration = { elements: [], stride: 0 };
    for (const name of vertexAttributes(flag)) {
      const size = SIZES[name];
      declaration.elements.push({ name, usage: VertexUsage[name], offset: declaration.stride, size });
      declaration.stride += name === 'BLENDINDICES' && !compatible ? size : size * 4;
    }
    declarations.set(key, declaration);
    return declaration;
  },
};
