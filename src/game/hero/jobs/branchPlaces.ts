/** Positions of one, two or three jobs to choose from: x from the centre, y from the lower edge. */
export const branchPlaces = [
  [[0, 360]],
  [
    [-200, 360],
    [200, 360],
  ],
  [
    [0, 150],
    [-200, 500],
    [200, 500],
  ],
] as const
