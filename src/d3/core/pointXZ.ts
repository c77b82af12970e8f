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
  readFromString(text: string) {
    const [x, z] = text.split(',').map(Number);
    this.set(x, z);
  }
}
