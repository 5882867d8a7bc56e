/*
 * Enters the two preview views, and exports the result of `enterViews`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PreviewNewFuncView } from "./PreviewNewFuncView"
import { PreviewView } from "./PreviewView"

export default enterViews("ui/module/role", { PreviewView, PreviewNewFuncView })
