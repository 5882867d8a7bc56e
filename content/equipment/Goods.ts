/*
 * Lists the helmets of the five highest qualities as goods, with the same ids as in Equipment.ts,
 * from 20061 to 20101.
 */
import { equipmentId, iconOf, pieces, qualityNames } from "./kinds"

const helmet = pieces.find(({ part }) => part === 2)!

/** Helmets that are also given as prizes. */
export default qualityNames.slice(5).map(([en, de], i) => {
  // slice(5) starts at the sixth name, so i = 0 means quality 6.
  const quality = 6 + i
  return {
    id: equipmentId(helmet, quality),
    type: 2,
    quality,
    icon: iconOf(helmet, quality),
    icon_group: "icon_equip",
    name: { en: `${en} ${helmet.en}`, de: de + helmet.de },
    desc: { en: "Ready to be worn.", de: "Zum Aufsetzen bereit." },
  }
})
