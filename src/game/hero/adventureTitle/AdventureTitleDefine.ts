/** On `normalEvent`. */
export const AdventureTitleEventDefine = {
  /** The rank has been told. */
  OnAdventureTitleUpdate: "OnAdventureTitleUpdate",
} as const
