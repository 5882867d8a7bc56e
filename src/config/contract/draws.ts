export enum DrawPool {
  Skills = 1,
  Pets = 2,
}

/** The number of draws, as requests encode it. */
export enum Draws {
  One = 1,
  Ten = 2,
}
