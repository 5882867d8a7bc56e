import { Notice } from "./parts"

export default <Notice title="A lucky day" glyph="shamrock" look="go" goods />
