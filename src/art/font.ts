import { FontAsset } from "../engine/Asset"
import { addMaker } from "../engine/makers"
import { fontFamily } from "../engine/text/advances"

/** The typeface that comes with the page. */
addMaker({ kind: "font", paths: /^fonts\/font$/, make: path => new FontAsset(path, fontFamily) })
