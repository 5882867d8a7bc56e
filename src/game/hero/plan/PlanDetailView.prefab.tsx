/*
 * Puts the common plan page on a page without a background picture.
 */
import { Page } from "../../../ui/kit"
import { PlanPage } from "./PlanPage"

export default (
  <Page background="">
    <PlanPage />
  </Page>
)
