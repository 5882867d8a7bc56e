/*
 * Turns the id of a job into the clothes that person.ts draws. The last two digits choose a row of
 * the table, and the digit before them, the tier, chooses one entry from each of the row's lists.
 * Settings without a list, such as the robe or the fighting style, pass through unchanged for
 * every tier.
 */
import { brown, hairs, papers, shade } from "../colours"
import type { Dress } from "./person"

/** The clothes of a job. Lists have an entry for each of the five tiers. */
interface JobLook extends Omit<Dress, "weapon" | "hat" | "cape" | "hair"> {
  /** Number of the hair colour's skin. */
  hair: number
  weapons: string
  /**
   * A leading space makes the first entry empty, so the first tier goes without a hat.
   */
  hats?: string
  /**
   * Null means no cape. A tier past the end of the list gets undefined instead, and with it a cape
   * shaded from the cloth.
   */
  capes?: readonly (string | null)[]
}

/** Clothes by the last two digits of a job's id: its branch and its path. */
const jobLooks: Readonly<Record<string, JobLook>> = {
  "01": { cloth: "#E3A53A", leather: "#7A5A36", hair: 1, weapons: "wood-stick", capes: ["#8A6A4A"] },
  "02": { cloth: "#6DC3E8", leather: brown, hair: 1, weapons: "bo", shield: papers.coral, capes: [null] },
  "11": {
    cloth: papers.blue,
    hair: 1,
    armour: true,
    weapons: "broadsword katana winged-sword rune-sword relic-blade",
    hats: "barbute winged-helm crested-helmet crested-helmet crown",
    capes: ["#2F5FA8", "#2F5FA8", papers.danger, papers.danger, papers.danger],
    shield: papers.blue,
  },
  "12": {
    cloth: papers.coral,
    leather: "#6B4630",
    hair: 4,
    fur: true,
    weapons: "sharp-axe battle-axe magic-axe fire-axe battered-axe",
    hats: " band band horned-helm horned-helm",
    capes: [null, null, "#6B4630", "#6B4630", "#8C2F2A"],
  },
  "21": {
    cloth: "#4FA968",
    leather: "#7A5A36",
    hair: 4,
    weapons: "bow-arrow high-shot pocket-bow crossbow bow-string",
    hats: "feather feather feather feather feather",
    capes: [brown, brown, "#2F7A4C", "#2F7A4C", papers.gold],
    style: "shoot",
  },
  "22": {
    cloth: "#1FA396",
    leather: papers.ink,
    hair: 3,
    weapons: "thrown-daggers plain-dagger stiletto sacrificial-dagger bone-knife",
    hats: "hood hood hood hood hood",
    capes: ["#14665E", "#14665E", "#14665E", papers.ink, papers.ink],
    style: "thrust",
  },
  "31": {
    cloth: papers.violet,
    leather: papers.gold,
    hair: 5,
    robe: true,
    weapons: "wizard-staff crystal-wand bird-scepter orb-wand winged-scepter",
    hats: "pointy-hat pointy-hat pointy-hat pointy-hat pointy-hat",
    capes: [null, null, "#5B45A0", "#5B45A0", "#3A2E7A"],
    style: "cast",
  },
  "32": {
    cloth: "#E0483F",
    leather: papers.gold,
    hair: 2,
    robe: true,
    weapons: "fairy-wand lunar-wand fire-ring flame-claws sun-priest",
    hats: " flame-crown flame-crown flame-crown flame-crown",
    capes: [null, papers.orange, papers.orange, papers.orange, papers.gold],
    style: "cast",
  },
}

/** Returns the clothes of a job. Higher tiers have deeper colours and richer trim. */
export function jobClothes(id: string): Dress {
  const { weapons, hats = "", capes = [], ...dress } = jobLooks[id.slice(-2)] ?? jobLooks["01"]!
  // Index of the tier, from 0: "1311" has tier 3 and gives 2. Tier 0 also gives 0. The id needs at
  // least three digits, or the result is NaN.
  const step = Math.max(0, Number(id.at(-3)) - 1)
  const cloth = shade(dress.cloth, 1.04 - 0.05 * step)
  // The spread comes first so that the shaded cloth and the hair colour replace the raw values of
  // the row. A row with a single weapon keeps it in later tiers, as the missing entry falls back
  // to the whole text.
  return {
    ...dress,
    cloth,
    hair: hairs[dress.hair - 1],
    weapon: weapons.split(" ")[step] ?? weapons,
    hat: hats.split(" ")[step],
    cape: capes[step],
    trim: step > 1 ? papers.gold : shade(cloth, 0.78),
    ...(step > 0 && { pads: step > 2 ? papers.gold : shade(cloth, 0.7) }),
  }
}
