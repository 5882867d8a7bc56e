import { PassWindow } from "../common/parts"
import { term } from "./skin"

export default <PassWindow title="Report book" thing="reader_teal" {...term} />
