/*
 * Uses the shared picture page unchanged as the layout.
 */
import { PicturePage } from "../../shared/pictures/PicturePage"

export default <PicturePage />
