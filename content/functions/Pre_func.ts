import functions from "./NewFuncOpen"

const tab = (number: number) => `tab/scrollTab/view/content/${number}`
const growth = (name: string) => `subRoots/equipRoot/${name}`

const [diamonds, shards, oil, oats, whetstones, wishes, feathers, silver] = [2, 7, 9, 1008, 1017, 1021, 1084, 1114]

/** What players may look forward to: the function, its picture, its button on the main screen, and a gift: what it begins with. */
const previews: [number, string, string, readonly [gtid: number, num: number]][] = [
  [11, "magic-swirl", tab(1), [diamonds, 20]],
  [13, "checklist", "btnRoot/btnTask", [diamonds, 20]],
  [24, "clockwork", "subRoots/boxRoot/btnAuto", [diamonds, 30]],
  [17, "house", tab(4), [diamonds, 30]],
  [3, "two-coins", tab(3), [diamonds, 40]],
  [4, "cut-diamond", tab(3), [diamonds, 50]],
  [7, "materials-science", tab(4), [diamonds, 60]],
  [34, "horseshoe", growth("left/mount"), [oats, 20]],
  [12, "gem-pendant", growth("left/relic"), [shards, 60]],
  [39, "deer", tab(3), [diamonds, 80]],
  [41, "barn", tab(4), [diamonds, 80]],
  [42, "stone-bust", tab(4), [oil, 100]],
  [77, "horse-head", tab(4), [diamonds, 100]],
  [47, "winged-sword", growth("left/artifact"), [whetstones, 40]],
  [304, "diamond-ring", growth("right/ring"), [silver, 20]],
  [52, "card-random", growth("right/fate"), [wishes, 3]],
  [74, "spell-book", growth("attributes/btnPlan"), [diamonds, 120]],
  [81, "feathered-wing", growth("right/wing"), [feathers, 60]],
  [60, "sunrise", tab(1), [diamonds, 200]],
]

export default previews.map(([id, icon, falling_end, gift], i) => {
  const { level, desc } = functions.find(row => row.id === id)!
  return {
    id: i + 1,
    desc,
    condition: [id],
    reward: [gift],
    main_desc: { en: `Level ${level}`, de: `Stufe ${level}` },
    condition_desc: { en: `Opens at level ${level}`, de: `Öffnet sich auf Stufe ${level}` },
    icon,
    icon_atlas: "function",
    icon_scale: 1,
    falling_end,
  }
})
