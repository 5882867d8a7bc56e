/*
 * Lays out the result page of a fight, with stars.
 */
import { ResultPage } from "../common/chapters/parts"

export default <ResultPage step="Defenders down" starred />
