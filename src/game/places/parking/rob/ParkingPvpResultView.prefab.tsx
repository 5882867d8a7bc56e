/*
 * Uses the shared outcome of a duel as the whole layout.
 */
import { DuelOutcome } from "../../../shared/fights/DuelOutcome"

export default <DuelOutcome height={310} />
