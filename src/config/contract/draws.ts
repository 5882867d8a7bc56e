export enum DrawPool {
  Skills = 1,
  Pets = 2,
}

/** How many prizes are drawn, as requests name it. */
export enum Draws {
  One = 1,
  Ten = 2,
}
