/*
 * Lists the places where relics belong, without the relics themselves.
 */
import { both } from "../both"
import { places } from "./relics"

export default places.map(({ id, icon, name }) => ({ id, icon, name: both(name) }))
