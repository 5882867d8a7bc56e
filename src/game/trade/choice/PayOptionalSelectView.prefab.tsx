import { ChoiceWindow } from "./parts"

export default <ChoiceWindow />
