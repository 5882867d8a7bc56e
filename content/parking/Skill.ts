import { levels } from "../curve"

const BUFF = 1590

/** The skills of `Park_pvp_debuff`. Each recent fight reduces the attack by another 10%. */
export default levels(5, level => ({
  id: BUFF + level,
  name: { en: "Tired arm", de: "Müder Arm" },
  type: 3,
  action: "passive",
  quality: 2,
  icon: "arm-bandage",
  buffGroup: [BUFF],
  skillPar: [1000 * level],
}))
