/**
 * Does vector arithmetic in place, to spare new objects. The static methods write their result to
 * a vector that the caller passes, and the instance methods can be chained because they return the
 * vector itself. Whoever needs the old value must `clone` first.
 */
export interface Point {
  x: number
  y: number
}

/** A two-dimensional vector. Its methods change it in place and return it. */
export class V2 implements Point {
  /**
   * Frozen because it is shared: calling `set` or `add` on it throws a `TypeError`.
   */
  static readonly ZERO: Readonly<V2> = Object.freeze(new V2())

  static add(out: V2, a: Readonly<V2>, b: Readonly<V2>): V2 {
    // Both sums are calculated before `set` stores them, so `out` may also be `a` or `b`.
    return out.set(a.x + b.x, a.y + b.y)
  }

  static subtract(out: V2, a: Readonly<V2>, b: Readonly<V2>): V2 {
    return out.set(a.x - b.x, a.y - b.y)
  }

  static distance(a: Readonly<V2>, b: Readonly<V2>): number {
    return Math.sqrt((a.x - b.x) ** 2 + (a.y - b.y) ** 2)
  }

  x = 0
  y = 0

  constructor(x: number | Readonly<V2> = 0, y = 0) {
    this.set(x, y)
  }

  set(x: number | Readonly<V2>, y = 0): this {
    // With a vector as the first argument, `y` is ignored. With one number, `y` becomes 0.
    if (typeof x === "number") {
      this.x = x
      this.y = y
    } else {
      this.x = x.x
      this.y = x.y
    }
    return this
  }

  add(v: Readonly<V2>): this {
    return this.add2f(v.x, v.y)
  }

  add2f(x: number, y: number): this {
    this.x += x
    this.y += y
    return this
  }

  subtract(v: Readonly<V2>): this {
    return this.add2f(-v.x, -v.y)
  }

  multiplyScalar(factor: number): this {
    this.x *= factor
    this.y *= factor
    return this
  }

  /** Sets the length to 1. Doesn't change the zero vector. */
  normalize(): this {
    const length = this.length()
    // Without this check, 0 times infinity would make both coordinates NaN.
    return length === 0 ? this : this.multiplyScalar(1 / length)
  }

  clone(): V2 {
    return new V2(this.x, this.y)
  }

  length(): number {
    return Math.sqrt(this.lengthSqr())
  }

  lengthSqr(): number {
    return this.x * this.x + this.y * this.y
  }

  equals(v: Readonly<V2>): boolean {
    return this.x === v.x && this.y === v.y
  }

  /** Returns the angle to another vector in radians. Counter-clockwise angles are positive. */
  signAngle(v: Readonly<V2>): number {
    // The arguments are the cross and the dot product, so the vectors needn't have length 1. From
    // (1, 0) to (0, 1) they are 1 and 0, which gives a quarter turn.
    return Math.atan2(this.x * v.y - this.y * v.x, this.x * v.x + this.y * v.y)
  }
}
