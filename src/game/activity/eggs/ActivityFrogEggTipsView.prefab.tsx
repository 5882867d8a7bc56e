/*
 * Gives the shared `RatesWindow` a gold look, a title and a height.
 */
import { RatesWindow } from "../common/parts"

export default <RatesWindow height={776} title="Chances" look="gold" />
