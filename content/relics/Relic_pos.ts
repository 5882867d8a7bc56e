import { both } from "../both"
import { places } from "./relics"

export default places.map(({ icon, name }, i) => ({ id: i + 1, icon, name: both(name) }))
