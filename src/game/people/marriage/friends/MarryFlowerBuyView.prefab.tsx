/*
 * Lays out the window for buying roses, with a price.
 */
import { QuantityWindow } from "../../../../ui/kit"

export default <QuantityWindow title="Buy roses" priced action={{ name: "btnBuy", text: "Buy", look: "gold" }} />
