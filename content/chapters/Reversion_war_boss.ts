/*
 * Describes the defenders of each chapter in one flat list, using each defender's id as its unit
 * id too.
 */
import { levels } from "../curve"
import { CHAPTERS, defenders } from "./reverse"

const about = { en: "Holds its lane and doesn't move.", de: "Hält seine Bahn und rührt sich nicht." }

/**
 * Chosen by lane, so a fourth defender would have no name.
 */
const names = [
  { en: "First guard", de: "Erste Wache" },
  { en: "Second guard", de: "Zweite Wache" },
  { en: "Third guard", de: "Dritte Wache" },
]

export default levels(CHAPTERS, chapter =>
  defenders(chapter).map((id, lane) => ({
    id,
    unitId: id,
    name: names[lane],
    desc: about,
    range: { en: "Near", de: "Nah" },
  })),
).flat()
