import { PictureView } from "../../../shared/pictures/PictureView"

/** A picture that somebody has sent. */
export class checkPicView extends PictureView {}
