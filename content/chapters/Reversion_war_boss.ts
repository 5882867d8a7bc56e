import { levels } from "../curve"
import { CHAPTERS, defenders, titles } from "./reverse"

const about = { en: "Holds its lane and doesn't move.", de: "Hält seine Bahn und rührt sich nicht." }

export default levels(CHAPTERS, chapter =>
  defenders(chapter).map(id => ({
    id,
    unitId: id,
    name: titles[chapter - 1],
    desc: about,
    range: { en: "near", de: "nah" },
  })),
).flat()
