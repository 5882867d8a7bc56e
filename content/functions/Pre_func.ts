import functions from "./NewFuncOpen"

const tab = (number: number) => `tab/scrollTab/view/content/${number}`
const growth = (name: string) => `subRoots/equipRoot/${name}`

/** What players may look forward to: the function, its picture, its button on the main screen, diamonds, and a word on it. */
const previews: [number, string, string, number, string, string][] = [
  [11, "magic-swirl", tab(1), 20, "Learn to do more than strike", "Lerne mehr als nur zuzuschlagen"],
  [10, "paw-print", tab(2), 30, "Somebody to walk beside you", "Jemand, der mit dir geht"],
  [17, "house", tab(4), 30, "A place to come back to", "Ein Ort zum Heimkommen"],
  [3, "two-coins", tab(3), 40, "Gold, still warm", "Gold, noch warm"],
  [15, "trophy", "btnRoot/btnPvp", 50, "Measure yourself against others", "Miss dich mit anderen"],
  [35, "vertical-banner", tab(6), 60, "Friends with a flag", "Freunde mit Fahne"],
  [34, "horseshoe", growth("left/mount"), 80, "Four legs are faster than two", "Vier Beine sind schneller als zwei"],
  [12, "gem-pendant", growth("left/relic"), 80, "Old things with new powers", "Alte Dinge mit neuen Kräften"],
  [47, "winged-sword", growth("left/artifact"), 100, "A weapon with a will", "Eine Waffe mit eigenem Willen"],
  [52, "card-random", growth("right/fate"), 100, "Draw a card, any card", "Zieh eine Karte, irgendeine"],
  [74, "checklist", growth("attributes/btnPlan"), 120, "Change everything at once", "Alles auf einmal wechseln"],
  [81, "feathered-wing", growth("right/wing"), 150, "Up, up and away", "Auf und davon"],
  [60, "sunrise", tab(1), 200, "The last step of your calling", "Der letzte Schritt deiner Berufung"],
]

export default previews.map(([id, icon, falling_end, diamonds, en, de], i) => {
  const { level, desc } = functions.find(row => row.id === id)!
  return {
    id: i + 1,
    desc,
    condition: [id],
    reward: [[2, diamonds]],
    main_desc: { en, de },
    condition_desc: { en: `Opens at level ${level}`, de: `Öffnet sich auf Stufe ${level}` },
    ...{ icon, icon_atlas: "function", icon_scale: 1, falling_end },
  }
})
