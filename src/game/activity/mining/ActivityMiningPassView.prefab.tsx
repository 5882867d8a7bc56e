import { PassWindow } from "../common/parts"

export default <PassWindow title="Shaft pass" thing="war-pick" land="cave" look="violet" rounds guide />
