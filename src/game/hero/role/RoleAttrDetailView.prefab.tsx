/*
 * Adds a help button to the shared attribute window.
 */
import { HelpButton } from "../../../ui/kit"
import { AttributeWindow } from "../../shared/attributes/AttributeWindow"

export default (
  <AttributeWindow>
    <HelpButton left={4} top={-76} />
  </AttributeWindow>
)
