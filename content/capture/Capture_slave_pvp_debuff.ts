import { levels } from "../curve"

/** Whoever watches over prisoners has a tired arm, as robbers in the stables have. */
const [MOST, SKILL, EACH] = [5, 1590, 10]

export default levels(MOST + 1, level => {
  const num = level - 1
  return {
    num,
    skill_id: num ? SKILL + num : 0,
    desc: num
      ? {
          en: `Prisoners want to be watched. With ${num} of them, one strikes ${EACH * num}% weaker when there is a fight for a prisoner.`,
          de: `Gefangene wollen bewacht sein. Wer ${num} davon hat, schlägt im Kampf um Gefangene ${EACH * num} % schwächer zu.`,
        }
      : {
          en: "Each prisoner wants to be watched. Whoever has one strikes 10% weaker when there is a fight for a prisoner.",
          de: "Jeder Gefangene will bewacht sein. Schon wer einen hat, schlägt im Kampf um Gefangene 10 % schwächer zu.",
        },
  }
})
