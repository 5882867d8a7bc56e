import { PageDots } from "../../../ui/kit"
import { Arrows } from "../../shared/blocks"
import { OfferWindow } from "./parts"

export default (
  <OfferWindow>
    <PageDots />
    <Arrows width={700} left={-30} top={300} />
  </OfferWindow>
)
