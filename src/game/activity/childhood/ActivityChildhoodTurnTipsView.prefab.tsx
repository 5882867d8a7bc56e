/*
 * The window for choosing the grand prize, with a plain blue look.
 */
import { ChoiceWindow } from "../common/parts"

export default <ChoiceWindow title="Your grand prize" look="blue" />
