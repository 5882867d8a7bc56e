/*
 * Expands the skill of each relic into level rows.
 */
import attributes from "../character/Attribute"
import { levels } from "../curve"
import { RELIC_TOP, relics, worth } from "./relics"

export default relics.flatMap(relic => {
  // Every relic's attribute needs a row in `Attribute`, otherwise this destructuring throws while
  // the module loads.
  const { name } = attributes.find(({ id }) => id === relic.attribute)!
  return levels(RELIC_TOP, level => ({
    id: relic.skill,
    level,
    ownEffect: [[relic.attribute, worth(relic, level)]],
    desc: { en: `${name.en} +##1%`, de: `${name.de} +##1 %` },
    desc_parm: [worth(relic, level) / 100],
    power: 10 * level,
  }))
})
