import { PictureView } from "../../../shared/pictures/PictureView"

/** Shows a picture from a chat message in full size. */
export class checkPicView extends PictureView {}
