/*
 * Uses the same land, figure and look as the slingshot's panel in `ActivitySevenView2`.
 */
import { ChapterPage } from "../common/chapters/parts"

export default <ChapterPage title="Slingshot" land="meadow" figure="beast/beast_raccoon" look="coral" />
