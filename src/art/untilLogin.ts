/** What the login is drawn and heard with. */
import { glyphs } from "../../build/generated/glyphs"
import { addGlyphs } from "./glyphSet"
import "./font"
import "./kit"
import "./sounds"

addGlyphs(glyphs)
