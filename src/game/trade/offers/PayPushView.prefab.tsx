/*
 * Adds the remaining count, the page dots and the arrows that `PayPushView` uses for paging.
 */
import { Label, PageDots } from "../../../ui/kit"
import { Arrows } from "../../shared/blocks"
import { OfferWindow } from "./parts"

export default (
  <OfferWindow>
    <Label name="txtCount" size="small" color="soft" width={300} />
    <PageDots />
    <Arrows width={700} left={-30} top={300} />
  </OfferWindow>
)
