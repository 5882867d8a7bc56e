/*
 * Lays out the quantity window with a price and the button `btnBuy`.
 */
import { QuantityWindow } from "../../../ui/kit"

export default <QuantityWindow title="Buy" priced action={{ name: "btnBuy", text: "Buy", look: "gold" }} />
