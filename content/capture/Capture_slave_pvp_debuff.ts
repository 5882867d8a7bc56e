import { levels } from "../curve"

/** The more captives players have, the less damage they deal in capture fights. The stables use the same skills. */
const [MAX_CAPTIVES, SKILL, PERCENT_EACH] = [5, 1590, 10]

export default levels(MAX_CAPTIVES + 1, level => {
  const num = level - 1
  return {
    num,
    skill_id: num ? SKILL + num : 0,
    desc: num
      ? {
          en: `Prisoners want to be watched. With ${num} of them, one strikes ${PERCENT_EACH * num}% weaker when there is a fight for a prisoner.`,
          de: `Gefangene wollen bewacht sein. Wer ${num} davon hat, schlägt im Kampf um Gefangene ${PERCENT_EACH * num} % schwächer zu.`,
        }
      : {
          en: "Each prisoner wants to be watched. Whoever has one strikes 10% weaker when there is a fight for a prisoner.",
          de: "Jeder Gefangene will bewacht sein. Schon wer einen hat, schlägt im Kampf um Gefangene 10 % schwächer zu.",
        },
  }
})
