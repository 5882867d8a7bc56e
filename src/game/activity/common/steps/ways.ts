import { StepPrice } from "../../../../config/contract/eventGames"

/** Whether a step is free. */
export const isFree = ([way]: readonly number[]): boolean => way !== StepPrice.Ad && way !== StepPrice.Bundle
