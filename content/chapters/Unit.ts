import { bossUnits } from "./bosses"
import { guards } from "./dungeons"

export default [...guards, ...bossUnits]
