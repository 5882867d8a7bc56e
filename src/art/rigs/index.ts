/*
 * Registers two makers when it is imported: one builds skeletons from `figure/` paths, the other
 * builds prefabs that refer to those skeletons by path. `familyOf` sorts a prefab by its folder
 * and name, `spine` writes the family into the skeleton's path, and the first maker reads it back
 * to choose the function in `dolls`. A family must therefore appear in the type, in `dolls` and in
 * the pattern of the skeleton maker.
 */
import { PrefabAsset } from "../../engine/assets/Asset"
import { addMaker } from "../../engine/assets/makers"
import type { PrefabNode } from "../../engine/Prefab"
import { beast } from "./beast"
import { buildDoll, type Doll } from "./doll"
import { gearOf, headSlots } from "./gear"
import { animationsOf, type Motion } from "./motion"
import { mount } from "./mount"
import { person } from "./person"
import { wing } from "./wing"

/** Generated figures: the skeletons `figure/<family>/<name>`, and the prefabs that play them. */
type Family = "person" | "beast" | "mount" | "wing" | "gear"

const people = /^(person|npc|role|human|hero|job|boy|girl|juese|qx_j_)/i

/**
 * The order decides when several words occur. `wing(?!ed)` lets "weapon/winged-sword" pass on to
 * gear instead of becoming a wing. What matches nothing is a beast.
 */
function familyOf(folder: string, name: string): Family {
  const text = `${folder}/${name}`.toLowerCase()
  if (/mount|zuoqi/.test(text)) return "mount"
  if (/wing(?!ed)|chibang|\/back/.test(text)) return "wing"
  if (/look|artifact|shenqi|weapon|wuqi|equip/.test(text)) return "gear"
  return people.test(name) ? "person" : "beast"
}

const dolls: Record<Family, (name: string) => Doll> = {
  person,
  beast,
  mount,
  wing,
  gear,
}

addMaker({
  kind: "skeleton",
  paths: /^figure\/(person|beast|mount|wing|gear)\/([\w.-]+)$/,
  // The cast holds because the pattern admits only the five families.
  make: (path, [, family, name]) => buildDoll(path, dolls[family as Family](name!)),
})

const floating: Motion = { grip: { move: "0 0 0, .8 0 6, 1.6 0 0", turn: "0 0, .8 6, 1.6 0" } }

/** Equipment uses the same bones as a person, so that its attachments fit there. */
function gear(name: string): Doll {
  // Without its prefix, "weapon_katana" finds the row of "katana".
  const { slots, lean } = gearOf(name.replace(/^(artifact|weapon)_/, ""))
  return {
    size: 0.7,
    joints: {
      grip: ["", 0, 0],
      Qx_j_wuqi: ["grip", 0, 0],
      neck: ["", 0, -86],
      ...Object.fromEntries(headSlots.map(slot => [slot, ["neck", 0, -86] as const])),
    },
    slots: ["Qx_j_maozi2", "Qx_j_toushi2", "Qx_j_mianju", "Qx_j_toushi1", "Qx_j_maozi", "Qx_j_wuqi"].flatMap(slot =>
      // Weapons have only the weapon's slot. Hats have all slots of the head, so that they replace the previous hat.
      (slot === "Qx_j_wuqi") === !!slots.Qx_j_wuqi
        ? [{ name: slot, piece: slots[slot], ...(slot === "Qx_j_wuqi" && { lean }) }]
        : [],
    ),
    animations: animationsOf({ "*": floating }, 0.7),
  }
}

const spine = (family: Family, name: string, defaultAnimation = "idle"): PrefabNode["components"] => [
  { type: "SpineSkeleton", skeleton: `figure/${family}/${name}`, defaultAnimation, loop: true, mix: 0.1 },
]

/** The children of a person's model. Wings are added behind the body at runtime, artifacts in front of it. */
const body = (name: string): PrefabNode[] => [
  { name: "bottom" },
  {
    name: "model",
    children: [{ name: "wing" }, { name: "spine", components: spine("person", name) }, { name: "shenqi" }],
  },
  { name: "top" },
]

// The lookahead leaves out folders that start with "map", "effect" or "ui-effect".
addMaker({
  kind: "prefab",
  paths: /^(?:ui\/)?prefab\/((?!map|effect|ui-effect)[\w-]+)\/([\w.-]+)$/,
  // With `anchorY` 0, only persons get the nested model with places for wings and artifacts.
  make(path, [, folder, name]) {
    const family = familyOf(folder!, name!)
    const box = { name: name!, anchorY: 0 }
    if (family === "person") return new PrefabAsset(path, { ...box, width: 70, height: 120, children: body(name!) })
    if (family === "beast")
      return new PrefabAsset(path, {
        ...box,
        width: 80,
        height: 80,
        children: [{ name: "bottom" }, { name: "model", components: spine(family, name!) }, { name: "top" }],
      })
    // Wings and gear start with animations of their own names, not with "idle".
    const first = family === "mount" ? "idle" : family === "wing" ? "idel1" : "wuqi"
    return new PrefabAsset(path, { ...box, width: 80, height: 80, components: spine(family, name!, first) })
  },
})
