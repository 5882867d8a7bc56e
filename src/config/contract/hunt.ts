/** How far today's hunt is. */
export enum Stage {
  SignUp = 0,
  Camp = 1,
  Fight = 2,
}

/** Chests from the den. */
export enum Chest {
  Plain = 1,
  Golden = 2,
}
