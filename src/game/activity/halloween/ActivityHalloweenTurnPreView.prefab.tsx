/*
 * Shows the shared window of chances in the orange look.
 */
import { RatesWindow } from "../common/parts"

export default <RatesWindow title="Chances" look="orange" />
