import { OfferWindow } from "./parts"

export default <OfferWindow />
