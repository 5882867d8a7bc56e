/** Where one, two or three callings to choose from stand: from the middle, and above the lower edge. */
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
