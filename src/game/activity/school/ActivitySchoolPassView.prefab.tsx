/*
 * Builds the pass window around a teal reader, in the term's skin.
 */
import { PassWindow } from "../common/parts"
import { term } from "./skin"

export default <PassWindow title="Report book" thing="reader_teal" boxRow={300} point={0.6} {...term} />
