import { ChoiceWindow } from "../../trade/payment/public/choiceParts"

export default <ChoiceWindow />
