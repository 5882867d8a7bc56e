import { levels } from "../curve"
import { panelSkills } from "./panel"

const TOP = 30

export default panelSkills.flatMap(({ id, goods, quality, coefficients, desc }) =>
  levels(TOP, level => {
    const grown = coefficients.map((value, i) => (i ? value : Math.round(value * (1 + 0.05 * (level - 1)))))
    const own = 10 * quality * level
    return {
      id,
      level,
      desc,
      // The price of reaching this level: the first piece teaches the skill.
      expend: [[goods, level === 1 ? 1 : 2 + Math.floor(level ** 1.4)]],
      desc_parm: [Math.round(grown[0]! / 100)],
      skillCoefficient: grown,
      ownEffect: [[3001, own]],
      ownDesc: { en: "Attack bonus +##1%", de: "Angriffsbonus +##1 %" },
      ownDesc_parm: [own / 100],
      power: 20 * quality * level,
    }
  }),
)
