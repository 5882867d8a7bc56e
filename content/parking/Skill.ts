import { levels } from "../curve"

const BUFF = 1590

/** One for each row of `Park_pvp_debuff`: every fight takes another tenth of the strength. */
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
