/*
 * Configures the shared quantity window with a price and the button `btnBuy`.
 */
import { QuantityWindow } from "../../../../ui/kit"

export default <QuantityWindow title="Tickets" priced action={{ name: "btnBuy", text: "Buy", look: "gold" }} />
