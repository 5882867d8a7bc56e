import { both } from "../both"
import { artOf, suits } from "./cards"

/** The server counts what they give into the hero's attributes. */
export default suits.map(({ art, icon }, i) => ({ id: artOf(i + 1), name: both(art), icon, quality: 4, type: 2 }))
