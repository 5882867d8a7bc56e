import { PictureView } from "../../shared/pictures/PictureView"

/** The picture of a post. */
export class CircleOfFriendsPicCheckView extends PictureView {}
