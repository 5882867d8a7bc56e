import { levels } from "../curve"

const MAX_CAPTIVES = 5
/** The id before those of the skills. The stables use the same skills. */
const SKILL = 1590
/** The loss of attack per captive, in percent. */
const PERCENT_EACH = 10

/** The more captives players have, the less damage they deal in capture fights. */
export default levels(MAX_CAPTIVES + 1, level => {
  const num = level - 1
  return {
    num,
    skill_id: num ? SKILL + num : 0,
    desc: num
      ? {
          en: `Prisoners want to be watched. Whoever has ${num} of them fights for prisoners with ${PERCENT_EACH * num}% less attack.`,
          de: `Gefangene wollen bewacht sein. Wer ${num} davon hat, kämpft um Gefangene mit ${PERCENT_EACH * num} % weniger Angriff.`,
        }
      : {
          en: "Each prisoner wants to be watched. Whoever has one fights for prisoners with 10% less attack.",
          de: "Jeder Gefangene will bewacht sein. Schon wer einen hat, kämpft um Gefangene mit 10 % weniger Angriff.",
        },
  }
})
