import { usualWays, WheelPage } from "../common/parts"
import { blossom } from "./skin"

export default <WheelPage title="Wishing wheel" ways={usualWays} {...blossom} />
