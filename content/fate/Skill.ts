import { both } from "../both"
import { artOf, suits } from "./cards"

/** Skills of fate cards. The server adds their attributes to those of the hero. */
export default suits.map(({ id, art, icon }) => ({ id: artOf(id), name: both(art), icon, quality: 4, type: 2 }))
