/*
 * The wheel's page, whose own `land` follows the spread and so replaces the skin's.
 */
import { usualWays, WheelPage } from "../common/parts"
import { toys } from "./skin"

export default <WheelPage title="Toy wheel" sure ways={usualWays} {...toys} land="toys_meadow" />
