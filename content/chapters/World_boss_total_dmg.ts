import { growth, levels, tidy } from "../curve"

/** What the whole server must do together, and what each who helped gets for it. Later days repeat the last. */
export default levels(30, day => ({
  day,
  total_dmg: [1, 2, 4, 7, 12].map(share => tidy(share * 40_000 * growth(3 * day))),
  reward_participate: [1, 2, 3, 4, 5].map(step => [[2, 20 * step]]),
}))
