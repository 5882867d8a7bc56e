export enum EDire {
  Up = 0,
  Down = 1,
  Left = 2,
  Right = 3,
}

/** The offset of each direction, in cells. */
export const offsets: Readonly<Record<EDire, readonly [x: number, y: number]>> = {
  [EDire.Up]: [0, 1],
  [EDire.Down]: [0, -1],
  [EDire.Left]: [-1, 0],
  [EDire.Right]: [1, 0],
}

/** Width and height of a cell. */
export const CELL = 50
