import { usualWays, WheelPage } from "../common/parts"
import { crime } from "./skin"

export default <WheelPage title="Searchlight" ways={usualWays} {...crime} />
