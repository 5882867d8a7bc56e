import { BeastWindow } from "./parts"

export default <BeastWindow facts={["hearts", "sprint", "crossed-swords", "arrow-scope"]} />
