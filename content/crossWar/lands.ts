/**
 * The scenery of a map of the war, 25000 units wide and 10000 high, with the origin in its centre. `tools/build/warLands.ts`
 * writes its file.
 */
export interface WarLand {
  /** The name of the file, and the `map_path` in `Scene`. */
  name: string
  /** Prefabs that stand in groups. */
  groves: readonly string[]
  /** Prefabs that stand alone. */
  stray: readonly string[]
  /** The positions of the holy objects. */
  holy: readonly { x: number; y: number }[]
}

const centre = [{ x: 0, y: 800 }]

export const lands: readonly WarLand[] = [
  {
    name: "meadow",
    groves: ["tree", "poplar", "bush"],
    stray: ["rock", "bush", "camp"],
    holy: centre,
  },
  {
    name: "autumn",
    groves: ["maple", "pine", "bush"],
    stray: ["mushroom", "rock", "camp"],
    holy: centre,
  },
  {
    name: "desert",
    groves: ["cactus", "palm", "rock"],
    stray: ["cactus", "column", "rock"],
    holy: centre,
  },
  {
    name: "snow",
    groves: ["pine", "pine", "rock"],
    stray: ["dead", "crystal", "rock"],
    // Defenders can open the list of wanted players only on maps without holy objects.
    holy: [],
  },
  {
    name: "sakura",
    groves: ["blossom", "poplar", "bush"],
    stray: ["column", "rock", "crystal"],
    holy: [
      { x: -6000, y: 0 },
      { x: 0, y: 800 },
      { x: 6000, y: 0 },
    ],
  },
]

export function holyPlacesOf(name: string): WarLand["holy"] {
  return lands.find(land => land.name === name)?.holy ?? []
}
