/*
 * Uses the shared attribute window with the event's look.
 */
import { AttributeWindow } from "../../shared/attributes/AttributeWindow"
import { skin } from "./skin"

export default <AttributeWindow look={skin.look} />
