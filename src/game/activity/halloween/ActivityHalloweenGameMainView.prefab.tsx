/*
 * Shows the shared chapter page as a night scene with a pumpkin beast.
 */
import { ChapterPage } from "../common/chapters/parts"

export default <ChapterPage title="Sweets at midnight" land="night" figure="beast/beast_pumpkin" look="orange" />
