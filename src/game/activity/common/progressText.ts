import { BAD, coloured } from "../../shared/colours"

/** Returns markup for a `RichText` such as "23/50", with the reached number in red. */
export const progressText = (done: number, goal: number) => `${coloured(done, BAD)}/${goal}`
