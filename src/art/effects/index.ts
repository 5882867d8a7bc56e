import { PrefabAsset } from "../../engine/assets/Asset"
import { addMaker } from "../../engine/assets/makers"
import type { PrefabNode } from "../../engine/Prefab"
import { buildDoll, type Doll } from "../rigs/doll"
import { effectDoll } from "./Effect"
import { battleEffect, screenEffect, tints } from "./names"
import { props } from "./props"
import { titled } from "./titled"

/**
 * Generated effects: `prefab/effect/<name>` for fights, `prefab/ui-effect/<name>` for screens. Their skeletons are
 * `effect/battle/<name>` and `effect/screen/<name>`; prefabs of screens can also use these directly.
 */
const isScreen = (place: string) => place !== "battle"

function dollOf(place: string, name: string): Doll {
  const prop = isScreen(place) && props.find(({ names }) => names.test(name))
  if (prop) return prop.build(name)
  const { look, colour, colours } = (isScreen(place) ? screenEffect : battleEffect)(name)
  const others = colours
    .split(" ")
    .filter(Boolean)
    .map(word => [word, look(tints[word] ?? tints[word.replace(/^chixu_|_?\d$|_loop$/g, "")] ?? colour)] as const)
  // Battle effects are smaller than effects on screens.
  return effectDoll(look(colour), isScreen(place) ? 1 : 0.8, Object.fromEntries(others))
}

addMaker({
  kind: "skeleton",
  paths: /^effect\/(battle|screen)\/([\w.-]+)$/,
  make: (path, [, place, name]) => buildDoll(path, dollOf(place!, name!)),
})

addMaker({
  kind: "prefab",
  paths: /^prefab\/(ui-)?effect\/([\w.-]+)$/,
  make(path, [, screen, name]) {
    const place = screen ? "screen" : "battle"
    const { look, colour } = (screen ? screenEffect : battleEffect)(name!)
    const isProp = !!screen && props.some(({ names }) => names.test(name!))
    const own: PrefabNode = {
      name: name!,
      components: [
        {
          type: "SpineSkeleton",
          skeleton: `effect/${place}/${name}`,
          defaultAnimation: "idle",
          // 0: effects on screens keep playing while the fight is paused.
          animationType: screen ? 0 : 1,
          loop: isProp || !!look(colour).loops,
        },
      ],
    }
    return new PrefabAsset(path, (screen && titled(name!)) || own)
  },
})
