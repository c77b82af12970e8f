/** A place on the ground. */
export class PointXZ {
  constructor(
    public x = 0,
    public z = 0,
  ) {}

  set(x: number, z: number) {
    this.x = x;
    this.z = z;
  }

  /** From "x,z". */
  readFromString(text: string): this {
    // Parts past the second are dropped, and a missing one becomes NaN: "7" gives x 7 and z NaN.
    const [x, z] = text.split(',');
    this.set(Number(x), Number(z));
    return this;
  }
}

/** A place in space. */
export class PointXYZ {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
  ) {}

  set(x: number, y: number, z: number) {
    this.x = x;
    this.y = y;
    this.z = z;
  }

  /** From "x,y,z". */
  readFromString(text: string): this {
    // An empty part counts as 0: "1,,3" gives y 0, while "1,2" leaves z NaN.
    const [x, y, z] = text.split(',');
    this.set(Number(x), Number(y), Number(z));
    return this;
  }
}
