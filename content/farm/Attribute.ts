import { type Both, both } from "../both"

/** The attributes of farms and their names. The first is an amount, the others are percentages. */
const attributes: [id: number, key: string, name: Both][] = [
  [1201, "seed_store", ["Seed storage", "Platz für Samen"]],
  [1202, "harvest", ["Larger harvests", "Größere Ernten"]],
  [1203, "growth", ["Faster growth", "Schnelleres Wachstum"]],
]

export default attributes.map(([id, key, name]) => ({
  id,
  key,
  name: both(name),
  desc: both(name),
  type: 4,
  module: 4,
  num_type: key === "seed_store" ? 1 : 2,
  show_type: key === "seed_store" ? 1 : 2,
}))
