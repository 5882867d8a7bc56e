import { AttributeWindow } from "../../shared/attributes/AttributeWindow"

export default <AttributeWindow />
