import attributes from "../character/Attribute"
import { levels } from "../curve"
import { found, SKIN_TOP, worth } from "./wings"

export default found.flatMap(({ skill, attribute, value }) => {
  const { name } = attributes.find(({ id }) => id === attribute)!
  return levels(SKIN_TOP, level => {
    // The fifth and the tenth level bring more than the others.
    const share = worth(value, level) + (level >= 5 ? value : 0) + (level >= 10 ? 2 * value : 0)
    return {
      id: skill,
      level,
      ownEffect: [[attribute, share]],
      desc_parm: [share / 100],
      power: 30 * level,
      desc: { en: `${name.en} +##1%`, de: `${name.de} +##1 %` },
    }
  })
})
