/*
 * Lays out a blank page without a list or buttons.
 */
import { Node } from "../../../../ui/kit"

export default <Node width={652} height={992} />
