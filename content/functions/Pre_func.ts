/*
 * Builds the announcements of functions that the player hasn't unlocked yet. Each entry of
 * `previews` is joined by id with its row in `NewFuncOpen`, which supplies the level and the
 * description, while the icon, the button path and the gift come from here.
 */
import { Goods } from "../../build/generated/goods"
import functions from "./NewFuncOpen"

/**
 * `tab(4)` gives `tab/scrollTab/view/content/4`. Several functions share a tab, so a path doesn't
 * identify a function.
 */
const tab = (number: number) => `tab/scrollTab/view/content/${number}`
/**
 * `growth("left/mount")` gives `subRoots/equipRoot/left/mount`.
 */
const growth = (name: string) => `subRoots/equipRoot/${name}`

/**
 * Functions that are announced before they unlock. Each unlocks at another level, so that they are announced one at a
 * time. `button` is the path of the function's button on the main screen.
 */
const previews: [id: number, glyph: string, button: string, gift: readonly [gtid: number, num: number]][] = [
  [11, "magic-swirl", tab(1), [Goods.Diamond, 20]],
  [13, "scroll-unfurled", "btnRoot/btnTask", [Goods.Diamond, 20]],
  [24, "clockwork", "subRoots/boxRoot/btnAuto", [Goods.Diamond, 30]],
  [10, "paw-heart", tab(2), [Goods.Diamond, 30]],
  [17, "house", tab(4), [Goods.Diamond, 30]],
  [3, "two-coins", tab(3), [Goods.Diamond, 40]],
  [15, "trophy", "btnRoot/btnPvp", [Goods.Diamond, 40]],
  [4, "cut-diamond", tab(3), [Goods.Diamond, 50]],
  [7, "materials-science", tab(4), [Goods.Diamond, 60]],
  [35, "castle", tab(6), [Goods.Diamond, 60]],
  [34, "horseshoe", growth("left/mount"), [Goods.Oats, 20]],
  [12, "gem-pendant", growth("left/relic"), [Goods.RelicShard, 60]],
  [39, "deer", tab(3), [Goods.Diamond, 80]],
  [41, "barn", tab(4), [Goods.Diamond, 80]],
  [42, "stone-bust", tab(4), [Goods.SunOil, 100]],
  [77, "horse-head", tab(4), [Goods.Diamond, 100]],
  [47, "winged-sword", growth("left/artifact"), [Goods.Whetstone, 40]],
  [304, "diamond-ring", growth("right/ring"), [Goods.RingSilver, 20]],
  [52, "card-random", growth("right/fate"), [Goods.WishRibbon, 3]],
  [74, "spell-book", growth("attributes/btnPlan"), [Goods.Diamond, 120]],
  [81, "feathered-wing", growth("right/wing"), [Goods.Feather, 60]],
  [60, "sunrise", tab(1), [Goods.Diamond, 200]],
]

/**
 * The order of `previews` sets the ids of the rows, so moving an entry renumbers its neighbours.
 */
export default previews.map(([id, icon, falling_end, gift], i) => {
  // The `!` only silences the type checker. An id without a row in `functions` makes this
  // destructuring throw while the module loads.
  const { level, desc } = functions.find(row => row.id === id)!
  // Two ids meet here: `id` is the place in the list, and `condition` holds the function's own id.
  // The first row has id 1 and condition `[11]`.
  return {
    id: i + 1,
    desc,
    condition: [id],
    reward: [gift],
    main_desc: { en: `Level ${level}`, de: `Stufe ${level}` },
    condition_desc: { en: `From level ${level}`, de: `Ab Stufe ${level}` },
    icon,
    icon_atlas: "function",
    icon_scale: 1,
    falling_end,
  }
})
