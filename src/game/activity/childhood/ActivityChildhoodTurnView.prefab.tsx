import { usualWays, WheelPage } from "../common/parts"
import { toys } from "./skin"

export default <WheelPage title="Toy wheel" ways={usualWays} {...toys} />
