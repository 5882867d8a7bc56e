import { AttribDefine } from "../../src/config/contract/attributes"

/** Wings that feathers unlock, by ascending quality. */
export const grown = [
  {
    id: 70001,
    spine: "prefab/wing/feathered",
    quality: 3,
    name: ["First Flutter", "Erstes Flattern"],
  },
  { id: 70002, spine: "prefab/wing/swan", quality: 5, name: ["Swan's Promise", "Schwanenwort"] },
  {
    id: 70003,
    spine: "prefab/wing/phoenix_sun",
    quality: 6,
    name: ["Wings of Dawn", "Flügel der Morgenröte"],
  },
] as const

/** Wings that are unlocked with goods. Each has its own skill, which adds `value` to an attribute in units of 0.01 %. */
export const found = [
  {
    id: 70101,
    goods: 10701,
    skill: 6901,
    spine: "prefab/wing/moth",
    icon: "butterfly",
    quality: 4,
    name: ["Lamp Moth", "Lampenmotte"] as const,
    attribute: AttribDefine.miss,
    value: 200,
    art: ["Restless Light", "Unruhiges Licht"] as const,
  },
  {
    id: 70102,
    goods: 10702,
    skill: 6902,
    spine: "prefab/wing/bat",
    icon: "bat-wing",
    quality: 5,
    name: ["Belfry Bat", "Turmfledermaus"] as const,
    attribute: AttribDefine.hp_recovery,
    value: 15,
    art: ["Midnight Thirst", "Mitternachtsdurst"] as const,
  },
  {
    id: 70103,
    goods: 10703,
    skill: 6903,
    spine: "prefab/wing/leaf",
    icon: "curled-leaf",
    quality: 6,
    name: ["Last Leaf", "Letztes Blatt"] as const,
    attribute: AttribDefine.boss_dam,
    value: 500,
    art: ["Autumn Storm", "Herbststurm"] as const,
  },
]

/** Returns the icon of wings in lists and of their goods. */
export const pictureOf = ({ spine }: { readonly spine: string }) => spine.replace("prefab/wing/", "wing_")
