import { PictureView } from "../../shared/pictures/PictureView"

/** Shows the picture of a post in full size. */
export class CircleOfFriendsPicCheckView extends PictureView {}
