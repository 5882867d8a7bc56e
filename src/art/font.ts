import { FontAsset } from "../engine/assets/Asset"
import { addMaker } from "../engine/assets/makers"

/** The typeface that comes with the page. */
addMaker({ kind: "font", paths: /^fonts\/font$/, make: path => new FontAsset(path) })
