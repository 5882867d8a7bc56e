/*
 * Enters the two preview views under the path "ui/module/role".
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PreviewNewFuncView } from "./PreviewNewFuncView"
import { PreviewView } from "./PreviewView"

enterViews("ui/module/role", { PreviewView, PreviewNewFuncView })
