/*
 * Fills the shared DenPage with the den's texts and the skin.
 */
import { DenPage } from "../common/den/parts"
import { crime } from "./skin"

/**
 * The land comes after the spread skin, so "cave" replaces the skin's "ruins".
 */
export default (
  <DenPage
    title="Thieves' den"
    search="Search the pockets"
    done="All of today's thieves are caught. The next band sneaks in at midnight."
    glyph="prisoner"
    tellsMore
    {...crime}
    land="cave"
  />
)
