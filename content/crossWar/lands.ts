/**
 * The lands over which realms fight: 25000 units wide and 10000 high, their middle at the origin. The build writes a world
 * map of each (`tools/build/warLands.ts`); the world sets the holy objects where these stand.
 */
export interface WarLand {
  /** The file's name; rows of `Scene` name it as their `map_path`. */
  name: string
  /** What grows in groves, and what stands about. */
  groves: readonly string[]
  stray: readonly string[]
  holy: readonly { x: number; y: number }[]
}

const middle = [{ x: 0, y: 800 }]

export const lands: readonly WarLand[] = [
  {
    name: "meadow",
    groves: ["tree", "poplar", "bush"],
    stray: ["rock", "bush", "camp"],
    holy: middle,
  },
  {
    name: "autumn",
    groves: ["maple", "pine", "bush"],
    stray: ["mushroom", "rock", "camp"],
    holy: middle,
  },
  {
    name: "desert",
    groves: ["cactus", "palm", "rock"],
    stray: ["cactus", "column", "rock"],
    holy: middle,
  },
  {
    name: "snow",
    groves: ["pine", "pine", "rock"],
    stray: ["dead", "crystal", "rock"],
    // Here those at home can see who is after them.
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
