import { FontAsset } from "../engine/Asset"
import { addMaker } from "../engine/makers"

/** The typeface that comes with the page. */
addMaker({ kind: "font", paths: /^fonts\/font$/, make: path => new FontAsset(path) })
