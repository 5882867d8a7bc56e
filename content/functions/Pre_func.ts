import functions from "./NewFuncOpen"

const tab = (number: number) => `tab/scrollTab/view/content/${number}`
const growth = (name: string) => `subRoots/equipRoot/${name}`

/** What players may look forward to: the function, its picture, its button on the main screen, and diamonds. */
const previews: [number, string, string, number][] = [
  [11, "magic-swirl", tab(1), 20],
  [13, "checklist", "btnRoot/btnTask", 20],
  [24, "clockwork", "subRoots/boxRoot/btnAuto", 30],
  [17, "house", tab(4), 30],
  [3, "two-coins", tab(3), 40],
  [4, "cut-diamond", tab(3), 50],
  [7, "materials-science", tab(4), 60],
  [12, "gem-pendant", growth("left/relic"), 80],
  [39, "deer", tab(3), 80],
  [42, "stone-bust", tab(4), 100],
  [74, "spell-book", growth("attributes/btnPlan"), 120],
  [81, "feathered-wing", growth("right/wing"), 150],
  [60, "sunrise", tab(1), 200],
]

export default previews.map(([id, icon, falling_end, diamonds], i) => {
  const { level, desc } = functions.find(row => row.id === id)!
  return {
    id: i + 1,
    desc,
    condition: [id],
    reward: [[2, diamonds]],
    main_desc: { en: `Level ${level}`, de: `Stufe ${level}` },
    condition_desc: { en: `Opens at level ${level}`, de: `Öffnet sich auf Stufe ${level}` },
    icon,
    icon_atlas: "function",
    icon_scale: 1,
    falling_end,
  }
})
